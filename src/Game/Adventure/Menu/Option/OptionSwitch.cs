namespace Tavi.Adventure;

/// <summary>Something that can be switched on and off. It acts at once, and is saved at once.</summary>
sealed class OptionSwitch : Component
{
    [Part] readonly Toggle toggle = null!;
    Func<bool> isOn = static () => false;

    /// <param name="change">May also refuse: what counts is the state afterwards.</param>
    public void Set(Func<bool> isOn, Action<bool> change)
    {
        this.isOn = isOn;
        toggle.Changed.Add(wanted =>
        {
            change(wanted);
            Show();
            AdventureManager.Instance.DoSaveGameParameter();
        });
        Show();
    }

    public void Show() => toggle.Set(isOn(), tells: false);

    protected override void OnActivate() => Show();
}
