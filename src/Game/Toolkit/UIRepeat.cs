namespace Tavi.Toolkit;

/// <summary>Lets animations call whoever listens, as often as they like.</summary>
public sealed class UIRepeat : Component
{
    [Setting] public SceneEvent onRepeat { get; set; } = new();

    public void DoRepeat() => onRepeat.Invoke();
}
