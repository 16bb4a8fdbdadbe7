using System.Numerics;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A character who is glad about the win.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_001")]
public sealed class PuzzleResultChar001 : EffectBehaviour
{
    [Part] readonly AnimationEvent marks = null!;

    [Setting] public Vector2 Start { get; set; }

    [Setting] public Vector2 End { get; set; }

    [Setting] public float MoveTime { get; set; }

    public bool IsFinishedAnimation { get; private set; }

    public static PuzzleResultChar001 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar001>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        marks.AddActions(0, () => PlaySE(SeID.Clear_LilyGlad));
        Begin(Start);
        PlaySE(SeID.Clear_LilyAppear);
        StartMove(End, MoveTime, CubicEasingOut, CubicEasingOut);
        SetPosition(InCorner(Start));
    }

    public void RequestClose()
    {
        FirstAnimator?.SetTrigger("Close");
        State = 3;
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0 when UpdateMoveInCorner():
                State = 1;
                break;
            case 1 when HasAnimationEnded:
                IsFinishedAnimation = true;
                State = 2;
                break;
            case 1 or 2:
                SetPosition(InCorner(End));
                break;
            case 3:
                State = 4;
                break;
            case 4 when HasAnimationEnded:
                DestroySelf();
                break;
        }
    }
}
