using Tavi.Framework;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Relief for those who fail again and again: weak moves earn points, and enough of them bring a run of new pieces in which three colours
/// are frequent, those that the goals ask for and that butterflies wear among them. Where there are only three, it is two.
/// </summary>
public sealed class PuzzleHelpManager(PuzzleController puzzleController, ScriptablePuzzleCommon commonData, ScriptablePuzzleStage stageData)
{
    const int MAIN_PIECE_TYPE_NUMBER = 3;

    readonly List<PieceType> goals = [], others = [];
    PieceType[] sequence = [];
    int dealt, points;

    /// <summary>Lost tries after which relief comes.</summary>
    public int ReliefRetryCount { get; } = GetReliefRetryCount(stageData, puzzleController.PuzzleManager.StageNo);

    /// <summary>Relief is possible in this attempt.</summary>
    public bool IsEnabled { get; private set; }

    /// <summary>A run of helpful pieces is being dealt.</summary>
    public bool IsStart { get; private set; }

    /// <summary>The stage's own number, unless the service has another for it; without either the difficulty decides.</summary>
    static int GetReliefRetryCount(ScriptablePuzzleStage stage, int stageNo)
    {
        var count = stage.reliefRetryCount;
        SDKManager.Instance.Variables.ChangePuzzleRelifeRetryCount(stageNo, ref count);
        return count > 0 ? count : stage.Difficulty switch { DifficultyType.VeryHard => 15, DifficultyType.Hard => 10, _ => 5 };
    }

    public void Initialize()
    {
        IsEnabled = CheckEnable(ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount - 1, ReliefRetryCount,
            puzzleController.PuzzleManager.PuzzleComebackHelpParameter);
        foreach (var color in puzzleController.PuzzleAppearPiece.NormalPieceTypeArray)
            (puzzleController.PuzzleTargetManager.GetTargetInfo((TargetType)color) is null ? others : goals).Add(color);
    }

    /// <param name="tries">Attempts at the stage before this one.</param>
    public static bool CheckEnable(int tries, int period, PuzzleComebackHelpParameter comeback)
    {
        if (tries >= 0 && comeback.IsComeback)
        {
            if (comeback.IsSuper)
                return true;
            period = comeback.ComebackNum == 0 ? 1 : Math.Max(1, period / comeback.ComebackNum);
            if (period > 5)
            {
                // Relief comes sooner each time, down to every fifth try.
                for (; period < tries; period = period < 6 ? 5 : period - period / 5)
                    tries -= period;
                return tries == period;
            }
        }
        return tries >= period;
    }

    /// <summary>Counts the move that is over.</summary>
    public void AddReliefPoint()
    {
        var (threes, fours) = (puzzleController.Match3Count, puzzleController.Match4Count);
        if (!IsEnabled || IsStart || threes + fours == 0)
            return;
        points += threes == 1 && fours == 0
            ? commonData.reliefPointMax
            : StaticFunctions.RandomForPCG32(commonData.reliefPointMin, commonData.reliefPointMax + 1);
        IsStart = points >= commonData.reliefPointFull && PrepareRelief();
    }

    /// <summary>The next helpful piece; none when there is no relief.</summary>
    public PieceType DecideNewPieceType()
    {
        if (!IsStart || puzzleController.IsStageClear)
            return PieceType.None;
        var next = sequence[dealt++];
        if (dealt == sequence.Length)
            (points, IsStart) = (0, false);
        return next;
    }

    bool PrepareRelief()
    {
        var (count, number) = (commonData.reliefPieceNumber, Math.Min(MAIN_PIECE_TYPE_NUMBER, goals.Count + others.Count - 1));
        if (number < 2 || count < 1)
            return false;
        PieceType[] colors = [.. goals.Concat(FindButterflies()).Concat(others).Distinct()];
        var (main, rest) = (colors[..number], colors[number..]);
        var ofMain = count * commonData.reliefPieceRate / 100;
        sequence = [.. Enumerable.Range(0, count).Select(i => i < ofMain ? main[i % main.Length] : rest[(i - ofMain) % rest.Length])];
        Mixing.Mix(sequence);
        // The next run has others beside the goals' colours.
        var used = others.FindAll(main.Contains);
        others.RemoveAll(used.Contains);
        others.AddRange(used);
        dealt = 0;
        return true;
    }

    /// <summary>Colours in which butterflies wait to be caught.</summary>
    IEnumerable<PieceType> FindButterflies() => puzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Butterfly) is null ? []
        : puzzleController.BlockInfoMap.Cast<BlockInfo>().Select(static cell => cell.PieceType).Where(PieceTypeExtension.IsButterfly)
            .Select(static type => type - PieceType.Butterfly_Red + PieceType.Red);
}
