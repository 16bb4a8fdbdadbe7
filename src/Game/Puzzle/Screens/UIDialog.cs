using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A question in the middle of the stage with two answers. The answer counts once the window has closed.</summary>
public abstract class UIDialog : PuzzleScreenBehaviour
{
    [Part] readonly WindowMotion motion = null!;
    [Part("Button_Continue")] readonly Button goOn = null!;
    [Part("Button_Exit")] readonly Button exit = null!;
    UIBreak.Choice chosen;

    /// <summary>The answer; none until the window has closed.</summary>
    public UIBreak.Choice Result => motion.IsHidden ? chosen : UIBreak.Choice.None;

    /// <summary>It has opened and waits for the player.</summary>
    public bool IsOpen => motion.IsOpen;

    /// <summary>Whether the button of an answer takes presses now.</summary>
    protected virtual bool CanChoose(UIBreak.Choice choice) => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        motion.Open();
        goOn.Clicked.Add(() => Choose(UIBreak.Choice.Continue));
        exit.Clicked.Add(() => Choose(UIBreak.Choice.Exit));
    }

    protected void Choose(UIBreak.Choice choice)
    {
        if (CanChoose(choice) && chosen == UIBreak.Choice.None)
            chosen = choice;
    }

    protected override void OnFrame()
    {
        if (!motion.IsOpen || chosen == UIBreak.Choice.None)
            return;
        SystemSound.PlayClose();
        motion.Close();
    }
}
