namespace Tavi.Presentation;

/// <summary>A window that opens as soon as it is made, and is gone once it has closed.</summary>
public abstract class ClosingWindow : Component
{
    [Part] readonly WindowMotion motion = null!;

    public void Close()
    {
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
        if (motion.IsHidden)
            Object.Destroy();
    }
}
