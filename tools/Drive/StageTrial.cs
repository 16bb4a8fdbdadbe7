using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Plays stages again and again without a window and counts how they end. A stage that does not end is a fault.</summary>
public sealed class StageTrial(Journey journey)
{
    /// <summary>Seconds of game time after which no stage can still be under way.</summary>
    const float LongestStage = 1800;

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
            StaticFunctions.SetInitializeSeedToPCG32((ulong)(seed + i));
            // Each counts as the first try: no help after losses.
            ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = 0;
            journey.Take("stage", stage);
            var board = PuzzleController.Instance!;
            journey.Play(int.MaxValue, LongestStage, careless);
            seconds += board.PlayTime;
            if (!board.PuzzleTargetManager.IsAllClear())
                continue;
            won++;
            left += board.LimitType == LimitType.Time ? board.LimitTimer : board.MoveCount;
        }
        return new Result(stage, times, won, won == 0 ? 0 : left / won, seconds / times);
    }
}
