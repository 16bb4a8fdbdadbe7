using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Lights a cell of the move that the hint shows, and points the way that its piece could take.</summary>
[Template("Puzzle/Prefabs/Effect/EffectHint")]
public sealed class EffectHint : EffectBehaviour
{
    [Part("Way")] readonly SceneObject way = null!;

    /// <param name="direction">Where the piece could go; none for those that wait for it.</param>
    public static void Instantiate(Vector2 position, FlickDir direction)
    {
        var hint = PuzzleManager.Instance.Make<EffectHint>();
        hint.Begin(position);
        hint.SortingOrderControl.SetSortingOrder(RelativePriority.PIECE.Order() - 2);
        hint.way.SetActive(direction != FlickDir.None);
        hint.way.Transform.LocalAngles = new Vector3(0, 0, direction switch
        {
            FlickDir.Down => 180,
            FlickDir.Left => 90,
            FlickDir.Right => -90,
            _ => 0
        });
    }

    protected override void OnFrame()
    {
        if (!PuzzleController.IsRecommending)
            DestroySelf();
    }
}
