/*
 * Lays the bags of a stage and lets new ones drop in. Initialize handles groups with a fixed
 * colour, and Initialize2 those whose colour must be worked out so that it makes no match. During
 * play the manager's DecideNewDropObject event asks for each new container whether a bag should
 * fill it. Both ways end in PaperBagObject.Instantiate with the record of the group.
 */
namespace Tavi.Puzzle;

/// <summary>Paper bags with surprises. The stage has groups of them, each with its own contents and its own way of dropping in.</summary>
public sealed class PaperBagGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    public override AppearTimingDataType? AppearTiming => AppearTimingDataType.PaperBag;

    public override string[] Templates => [EffectPaperBagOpen.Template];

    public override bool IsWanted(byte[,] map) => StageData.arrPaperBagData.Length > 0;

    /// <summary>The layer names the group of each bag.</summary>
    public override void Initialize(byte[,] map)
    {
        // Groups count from 1 in the layer and from 0 in the array, so group 1 reads entry 0.
        foreach (var (cell, group) in CellsOf(map))
            if (StageData.arrPaperBagData[group - 1] is { color: > 0 } data)
                Lay(cell, data, (PieceType)data.color);
        // Set even if no bag was laid, because the manager drops controllers that are not
        // initialised and bags may still fall in later.
        IsInitialized = true;
    }

    /// <summary>Those whose colour is open get one that makes no match.</summary>
    public override void Initialize2(byte[,] map)
    {
        var work = new PieceUtilityWork(PuzzleController);
        // A cell gets no bag here if the colour decided on is not a gummy one.
        foreach (var (cell, group) in CellsOf(map))
            if (StageData.arrPaperBagData[group - 1] is { color: 0 } data
                && work.DecideNoMatchPieceType(cell.Position) is var color && color.IsGummy())
                Lay(cell, data, color);
    }

    void Lay(BlockInfo cell, PaperBagData data, PieceType color)
    {
        PaperBagObject.Instantiate(PuzzleController.PuzzleGimmickObjectManager.GetContainer(cell), data, color);
        cell.IsDontArrange = true;
    }

    public override void RegisterCallbacks() => PuzzleGimmickManager.DecideNewDropObject.Add(
        this, (PuzzleGimmickManager.DropNews news) => DecideNewDropObject(news.BlockInfo, news.Container));

    public override bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container)
    {
        // Groups are tried in the order of the stage data, and the first that may drop wins. The
        // filter counts only bags of the same group towards its limit.
        foreach (var data in StageData.arrPaperBagData)
            if (MayDropIn(data.appearRate, data.appearMax, other => other.Find<PaperBagObject>()?.Group == data))
            {
                // An appearColor of 0 means a random normal colour for each bag.
                PaperBagObject.Instantiate(container, data,
                    data.appearColor > 0 ? (PieceType)data.appearColor : PuzzleController.PuzzleAppearPiece.GetRandomNormalPieceType());
                return true;
            }
        return false;
    }
}
