using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>
/// An object that fills two by two cells. It lies in the upper left one; in each of the others an <see cref="AreaObject"/> passes on what
/// happens there.
/// </summary>
public abstract class SquareObject : GimmickObject
{
    static readonly BlockPosition[] Others = [new(1, 0), new(0, 1), new(1, 1)];

    readonly List<BlockInfo> cells = [];

    /// <summary>Takes its cells, from which nothing can be moved. What may hit it must have been said before.</summary>
    protected void Cover(BlockInfo cell, int order)
    {
        var objects = PuzzleController.PuzzleGimmickObjectManager;
        objects.GetContainer(cell).AddGimmickObject(this);
        Transform.LocalPosition = new Vector3(PuzzleController.CellPitch / 2, -PuzzleController.CellPitch / 2, 0);
        SortingOrderControl.SetSortingOrder(order);
        cells.Add(cell);
        foreach (var way in Others)
        {
            var other = PuzzleController.GetBlockInfo(cell.Position + way)
                ?? throw new InvalidDataException($"The {Type} at {cell.Position.X}, {cell.Position.Y} does not fit on the board.");
            var area = new SceneObject(Type + "Area").Add<AreaObject>();
            area.Owner = this;
            objects.GetContainer(other).AddGimmickObject(area);
            area.SetJudgeFlag(JudgeFlags & ~JudgeFlag.TargetFireworks, true);
            cells.Add(other);
        }
        foreach (var own in cells)
            own.IsDontArrange = true;
    }

    /// <summary>Leaves its cells empty. It is destroyed with them.</summary>
    protected void DeleteAll()
    {
        for (var i = cells.Count - 1; i >= 0; i--)
            cells[i].DestroyGimmick();
    }

    public override void DestroySelf()
    {
        SetMoving(false);
        base.DestroySelf();
    }
}
