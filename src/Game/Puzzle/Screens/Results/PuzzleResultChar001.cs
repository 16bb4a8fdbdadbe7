/*
 * Slides a cheering character from Start to End, both taken relative to a corner of the view, and
 * then holds it there. OnCreate prepares the move and hands the rest to the Cheer routine, which
 * raises IsFinishedAnimation once the cheer has been played. Leaving is up to the inherited
 * RequestClose.
 */
using System.Collections;
using System.Numerics;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A character who is glad about the win.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_001")]
public sealed class PuzzleResultChar001 : LeavingBehaviour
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
        // Begin was given the bare Start, so this puts the character at its place in the corner
        // before the first step of the move.
        SetPosition(InCorner(Start));
        Do(Cheer());
    }

    IEnumerator Cheer()
    {
        while (!UpdateMoveInCorner())
            yield return null;
        yield return null;
        while (!HasAnimationEnded)
        {
            SetPosition(InCorner(End));
            yield return null;
        }
        IsFinishedAnimation = true;
        // Has no end of its own: it keeps the character in its corner when the window changes
        // shape.
        while (true)
        {
            yield return null;
            SetPosition(InCorner(End));
        }
    }
}
