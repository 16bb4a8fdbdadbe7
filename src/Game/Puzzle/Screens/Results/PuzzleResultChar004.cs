/*
 * Stands a character on the lower edge of the view, following it each frame, and lets the owner
 * know through IsAppeared when mark 0 of its animation has been reached. RequestGet then starts
 * the taking; it reports nothing back, and the character does not remove itself here.
 */
using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The character who takes what the endless stages bring.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_004")]
public sealed class PuzzleResultChar004 : EffectBehaviour
{
    [Part] readonly AnimationEvent marks = null!;

    [Setting] public Vector2 Place { get; set; }

    public bool IsAppeared { get; private set; }

    public static PuzzleResultChar004 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar004>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        Begin(OnLowerEdge(Place));
        marks.AddActions(0, () => IsAppeared = true);
    }

    public void RequestGet() => FirstAnimator?.SetTrigger("Get");

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnFrame() => SetPosition(OnLowerEdge(Place));
}
