using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Plays stages again and again without a window and counts how they end. A stage that does not end is a fault.</summary>
public sealed class StageTrial(Journey journey)
{
    /// <summary>Seconds of game time after which no stage can still be under way.</summary>
    const float LongestStage = 1800;

    /// <summary>Moves, or seconds, with which everybody wins in the end.</summary>
    const int Plenty = 150;

    /// <param name="Stage">Its number, or its file.</param>
    /// <param name="Won">How many of them were won.</param>
    /// <param name="Left">Moves, or seconds, that were left on average when it was won.</param>
    public readonly record struct Result(string Stage, int Played, int Won, float Left, float Seconds);

    /// <param name="careless">Makes any move that is possible instead of the best.</param>
    public Result Play(int stage, int times, bool careless = false) => Play(stage.ToString(), times, careless, stage * 1000);

    /// <param name="seed">Of the first; the others follow.</param>
    public Result Play(string stage, int times, bool careless = false, int seed = 1)
    {
        var (won, left, seconds) = (0, 0f, 0f);
        for (var i = 0; i < times; i++)
        {
            var board = Begin(stage, seed + i);
            journey.Play(int.MaxValue, LongestStage, careless);
            seconds += board.PlayTime;
            if (!board.PuzzleTargetManager.IsAllClear())
                continue;
            won++;
            left += LeftOf(board);
        }
        return new Result(stage, times, won, won == 0 ? 0 : left / won, seconds / times);
    }

    /// <summary>With how many moves, or seconds, a stage is won as often as it should be.</summary>
    public int FindLimit(string stage, int times, int seed = 1)
    {
        var needed = new float[times];
        var aim = 0;
        for (var i = 0; i < times; i++)
        {
            var board = Begin(stage, seed + i);
            aim = StageAim.Of(board.PuzzleManager.StageData.Difficulty).Best;
            (board.MoveCount, board.LimitTimer) = (Plenty, Plenty);
            journey.Play(int.MaxValue, LongestStage);
            needed[i] = board.PuzzleTargetManager.IsAllClear() ? Plenty - LeftOf(board) : Plenty;
        }
        Array.Sort(needed);
        return (int)MathF.Ceiling(needed[(times * aim - 1) / 100]);
    }

    /// <summary>Each counts as the first try: no help after losses.</summary>
    PuzzleController Begin(string stage, int seed)
    {
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 0;
        journey.Take("stage", stage);
        return PuzzleController.Instance!;
    }

    static float LeftOf(PuzzleController board) => board.LimitType == LimitType.Time ? board.LimitTimer : board.MoveCount;
}
