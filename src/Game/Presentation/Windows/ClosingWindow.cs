namespace Tavi.Presentation;

/// <summary>A window that opens as soon as it is made, and is gone once it has closed.</summary>
public abstract class ClosingWindow : Component
{
    [Part] readonly WindowMotion motion = null!;

    /// <summary>Runs once, when it has closed.</summary>
    public Action? Closed { get; set; }

    /// <summary>It waits for the player, and neither opens nor closes.</summary>
    public bool IsOpen => motion.IsOpen;

    /// <summary>A tap ends somewhere, and it was meant for the open window.</summary>
    protected bool IsTapped => motion.IsTapped;

    /// <summary>It has been told to close: what is tapped now counts no more.</summary>
    protected bool IsClosing { get; private set; }

    public void Close()
    {
        if (IsClosing)
            return;
        IsClosing = true;
        SystemSound.PlayClose();
        motion.Close();
    }

    protected override void OnCreate()
    {
        motion.Open();
        SystemSound.PlayOpen();
    }

    protected override void OnFrame()
    {
        if (!motion.IsHidden)
            return;
        Object.Destroy();
        Closed?.Invoke();
    }
}
