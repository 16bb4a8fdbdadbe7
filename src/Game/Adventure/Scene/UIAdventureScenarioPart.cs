namespace Tavi.Adventure;

/// <summary>The words of a scene.</summary>
public sealed class UIAdventureScenarioPart : Component
{
    /// <summary>The player rushes through.</summary>
    public bool IsFastMode => false;

    public bool GetWritingComplete() => true;

    public bool GetCenterWritingComplete() => true;

    public void ForceWritingDone() { }

    public void ForceCenterWritingDone() { }

    public void OnScenarioEnd() { }
}
