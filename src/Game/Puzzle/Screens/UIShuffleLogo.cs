using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Tells that there is no move left and the pieces are mixed, or that it was once too often.</summary>
[Template("Puzzle/Prefabs/UI/uiShuffleLogo")]
public sealed class UIShuffleLogo : PuzzleScreenBehaviour
{
    [Part] readonly Animator animator = null!;
    [Part] readonly AnimationEvent marks = null!;

    public bool IsFinished { get; private set; }

    public static UIShuffleLogo Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIShuffleLogo>();

    protected override void OnCreate()
    {
        base.OnCreate();
        marks.AddActions(0, () => IsFinished = true);
        marks.AddActions(1, () => PlaySE(SeID.Font_CantMovePiece));
        marks.AddActions(2, () => PlaySE(SeID.Font_Shuffle));
        marks.AddActions(3, () => PlaySE(SeID.Font_ClearFailed));
    }

    public void PlayAnimation()
    {
        IsFinished = false;
        animator.SetInteger("shuffle", PuzzleController.ShuffleCount);
        animator.SetTrigger("Play");
    }
}
