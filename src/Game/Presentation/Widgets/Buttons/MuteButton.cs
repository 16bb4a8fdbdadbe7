using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Switches the music or the sounds off and on, at once and for good, and shows which it is.</summary>
public sealed class MuteButton : Component
{
    public enum Kind
    {
        Music, Sounds
    }

    /// <summary>What is shown while it is off.</summary>
    [Part("Off")] readonly SceneObject off = null!;

    [Setting] public Kind What { get; set; }

    static OptionParameter Options => ParameterManager.Instance.GameParameter.OptionParameter;

    bool IsMuted
    {
        get => What == Kind.Music ? Options.MuteBGM : Options.MuteSE;
        set
        {
            if (What == Kind.Music)
                Options.MuteBGM = value;
            else
                Options.MuteSE = value;
        }
    }

    public void Toggle()
    {
        IsMuted = !IsMuted;
        SaveDataManager.Instance.SaveInPlay();
        Show();
    }

    protected override void OnActivate() => Show();

    void Show() => off.SetActive(IsMuted);
}
