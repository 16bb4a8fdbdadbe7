/*
 * Lays grass from the map layer into the cells and passes on hits to it. Five kinds of events, in
 * the cell or beside it, lead to Cut, which takes levels from the grass and frees the cell after
 * the last one.
 */
namespace Tavi.Puzzle;

/// <summary>Cuts high grass wherever something happens in it or beside it.</summary>
public sealed class GrassGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    public override string[] Templates => [GrassBehaviour.Template];

    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, level) in CellsOf(map))
        {
            cell.Grass = GrassBehaviour.Instantiate(level, cell.Position);
            cell.IsDontArrange = true;
        }
        IsInitialized = true;
    }

    public override void RegisterCallbacks()
    {
        foreach (var news in (ReadOnlySpan<GimmickEvent<GimmickBaseCallbackParameter>>)[PuzzleGimmickManager.Exploded,
            PuzzleGimmickManager.BlastDouble, PuzzleGimmickManager.AdjacentMatch, PuzzleGimmickManager.AdjacentBlastSingle,
            PuzzleGimmickManager.FullBreak])
            news.Add(this, Cut);
    }

    void Cut(GimmickBaseCallbackParameter parameter)
    {
        var cell = parameter.BlockInfo;
        // An ordinary event takes one level and returns. With IsDamageAll the loop goes on until
        // the cell has no grass: level 2 becomes 1, then 0, and the cleared reference ends it.
        while (cell.Grass is { } grass)
        {
            grass.Cut();
            if (grass.Level == 0)
            {
                // From now on pieces rest here, while the last blades still fly.
                cell.Grass = null;
                PuzzleController.PuzzleDrop.RequestAnalyze(cell);
            }
            if (!parameter.IsDamageAll)
                return;
        }
    }
}
