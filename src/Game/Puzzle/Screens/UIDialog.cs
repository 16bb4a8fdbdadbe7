using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A question in the middle of the stage with two answers. The answer counts once the window has closed.</summary>
public abstract class UIDialog : PuzzleScreenBehaviour
{
    WindowMotion motion = null!;
    UIBreak.Choice chosen;

    /// <summary>The answer; none until the window has closed.</summary>
    public UIBreak.Choice Result => motion.IsHidden ? chosen : UIBreak.Choice.None;

    protected Transform Window => motion.Base;

    /// <summary>Whether the buttons answer now.</summary>
    protected virtual bool CanChoose => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        motion = new WindowMotion(Transform);
        motion.Open();
        Part<Button>("Button_Continue").Clicked.Add(() => Choose(UIBreak.Choice.Continue));
        Part<Button>("Button_Exit").Clicked.Add(() => Choose(UIBreak.Choice.Exit));
    }

    protected void Choose(UIBreak.Choice choice)
    {
        if (CanChoose && chosen == UIBreak.Choice.None)
            chosen = choice;
    }

    protected override void OnFrame()
    {
        motion.Run();
        if (!motion.IsOpen || chosen == UIBreak.Choice.None)
            return;
        SystemSound.PlayClose();
        motion.Close();
    }
}
