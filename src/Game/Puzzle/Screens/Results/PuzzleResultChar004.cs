using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The character who takes the candy of the endless stages.</summary>
public sealed class PuzzleResultChar004 : EffectBehaviour
{
    [Setting] public Vector2 Place { get; set; }

    public bool IsAppeared { get; private set; }

    public static PuzzleResultChar004 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar004>(TemplateID.RESULT_CHAR_004);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        Begin(OnLowerEdge(Place));
        Object.GetInChildren<AnimationEvent>(withInactive: true)?.AddActions(0, () => IsAppeared = true);
    }

    public void RequestGet() => FirstAnimator?.SetTrigger("Get");

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnFrame() => SetPosition(OnLowerEdge(Place));
}
