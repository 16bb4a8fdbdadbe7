using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>Turns every touch of the screen into "go on", but for those on its own object, which guards what lies there.</summary>
public sealed class AdventureNextScenarioSystem : Component, IHovered
{
    bool isGuarded;

    [Setting] public SceneEvent onRepeat { get; set; } = new();

    public void OnEntered() => isGuarded = true;

    public void OnLeft() => isGuarded = false;

    protected override void OnFrame()
    {
        if (InputManager.GetInputDown() && !isGuarded)
            onRepeat.Invoke();
    }

    protected override void OnDeactivate() => isGuarded = false;
}
