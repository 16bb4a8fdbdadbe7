using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>
/// Picnic cloths over a part of the board. The basket in the middle of each gathers pieces of its colour, and then the cloth goes.
/// </summary>
public sealed class SheetGimmick(PuzzleController puzzleController) : ChargeGimmick(puzzleController)
{
    public override GimmickType GimmickType => GimmickType.Sheet;

    public override string[] Templates => [BasketBehaviour.Template, SheetObject.Template];

    /// <summary>The layer names the record of each cloth in its upper left cell.</summary>
    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, value) in CellsOf(map))
            if (StageData.arrSheetData.ElementAtOrDefault(value - 1) is { } data)
                Charges.Add(LaySheet(cell.Position, data));
        IsInitialized = Charges.Count > 0;
    }

    ColorCharge LaySheet(BlockPosition corner, SheetData data)
    {
        var cloth = new SheetObject[data.height, data.width];
        for (var y = 0; y < data.height; y++)
            for (var x = 0; x < data.width; x++)
            {
                cloth[y, x] = Lay<SheetObject>(PuzzleController.BlockInfoMap[corner.Y + y, corner.X + x], SheetObject.Template);
                cloth[y, x].Initialize(Edge(y, data.height) * 3 + Edge(x, data.width));
            }
        var (first, last) = (PuzzleController.CalcBlockWorldPosition(corner),
            PuzzleController.CalcBlockWorldPosition(corner + new BlockPosition(data.width - 1, data.height - 1)));
        return BasketBehaviour.Instantiate(data, cloth, Vector2.Lerp(first, last, 0.5f));

        // The first, any in between, the last.
        static int Edge(int index, int count) => index == 0 ? 0 : index == count - 1 ? 2 : 1;
    }
}
