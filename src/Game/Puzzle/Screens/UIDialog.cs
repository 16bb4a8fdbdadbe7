namespace Tavi.Puzzle;

/// <summary>A question in the middle of the stage with two answers. The answer counts once the window has closed.</summary>
public abstract class UIDialog : PuzzleScreenBehaviour
{
    Animator animator = null!;
    UIBreak.Choice chosen;
    int state;

    /// <summary>The answer; none until the window has closed.</summary>
    public UIBreak.Choice Result { get; private set; }

    protected Transform Window { get; private set; } = null!;

    /// <summary>Whether the buttons answer now.</summary>
    protected virtual bool CanChoose => true;

    protected override void OnCreate()
    {
        base.OnCreate();
        Window = Child("Base");
        animator = Part<Animator>("Base");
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
        switch (state)
        {
            case 0:
                animator.Play("Open");
                state = 1;
                break;
            case 1 when animator.Is("Open") && animator.NormalizedTime >= 1:
                state = 2;
                break;
            case 2 when chosen != UIBreak.Choice.None:
                animator.Play("Close");
                state = 3;
                break;
            case 3 when animator.Is("Close") && animator.NormalizedTime >= 1:
                Result = chosen;
                state = 4;
                break;
        }
    }
}
