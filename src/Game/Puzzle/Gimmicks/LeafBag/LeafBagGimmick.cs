/*
 * Makes a bag for each cell that CellsOf finds in the layer and gives it its stage record; from
 * then on the bag handles its own hits.
 */
namespace Tavi.Puzzle;

/// <summary>Lays bags of leaves, each by its record of the stage.</summary>
public sealed class LeafBagGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    public override string[] Templates => [LeafBagObject.Template];

    public override bool IsWanted(byte[,] map) => StageData.arrLeafBagData.Length > 0 && base.IsWanted(map);

    public override void Initialize(byte[,] map)
    {
        // Layer values count the records from 1, so value 1 takes arrLeafBagData[0].
        foreach (var (cell, number) in CellsOf(map))
            PuzzleManager.Make<LeafBagObject>(LeafBagObject.Template).Initialize(cell, StageData.arrLeafBagData[number - 1]);
        IsInitialized = true;
    }
}
