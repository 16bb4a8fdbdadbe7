using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The hole that is seen: on the lower edge of its cell where things sink, on the upper one where they come out.</summary>
[Template(WarpBehaviour.TemplateIn)]
public sealed class WarpBehaviour : PuzzleBehaviour
{
    public const string TemplateIn = "Puzzle/Prefabs/Objects/Warp/WarpIn", TemplateOut = "Puzzle/Prefabs/Objects/Warp/WarpOut";

    const float EdgeHeight = 0.6f, TouchRadius = 0.35f;

    static readonly int PopState = Animator.Hash("Pop");

    [Part] readonly Animator animator = null!;
    [Part("Mark")] readonly SceneObject mark = null!;
    bool isWayIn;

    /// <param name="isMarked">Shows which holes belong together.</param>
    public static WarpBehaviour Instantiate(WarpInfo hole, bool isMarked)
    {
        var burrow = PuzzleManager.Make<WarpBehaviour>(hole.IsWayIn ? TemplateIn : TemplateOut);
        var board = burrow.PuzzleController;
        var place = board.CalcBlockWorldPosition(hole.BlockInfo.Position) + new Vector2(0, hole.IsWayIn ? -EdgeHeight : EdgeHeight);
        burrow.isWayIn = hole.IsWayIn;
        burrow.Transform.SetParent(board.PuzzleObjectParents.EffectParent);
        burrow.SetPosition(place);
        burrow.SortingOrderControl.SetSortingOrder(Priority.WARP.Order());
        burrow.SwitchSprite(hole.Number - 1);
        burrow.mark.SetActive(isMarked);
        // Who asks where it leads sees both ends.
        board.TouchChecker.AddTouchAction(place, TouchRadius, () =>
        {
            burrow.Pop();
            hole.Partner?.Burrow.Pop();
        });
        return burrow;
    }

    /// <summary>Something passes through it.</summary>
    public void Pop()
    {
        animator.Play(PopState);
        if (isWayIn)
            PlaySE(SeID.WarpIn);
    }
}
