using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Plays stages again and again without a window and counts how they end. A stage that does not end is a fault.</summary>
public sealed class StageTrial(Journey journey)
{
    /// <summary>Seconds of game time after which no stage can still be under way.</summary>
    const float LongestStage = 1800;

    /// <summary>Seconds that somebody looks at the board before a move.</summary>
    const float ThinkingTime = 2.5f;

    /// <summary>Moves, or seconds, with which everybody wins in the end.</summary>
    const int Plenty = 150;

    /// <param name="Stage">Its number, or its file.</param>
    /// <param name="Won">How many of them were won.</param>
    /// <param name="Left">Moves, or seconds, that were left on average when it was won.</param>
    /// <param name="Near">Percent of the lost ones in which of each goal one thing was missing at most, or a tenth.</param>
    public readonly record struct Result(string Stage, int Played, int Won, float Left, float Seconds, int Near);

    public Result Play(int stage, int times, StageBot.Player player = StageBot.Player.Good) =>
        Play(stage.ToString(), times, player, seed: stage * 1000);

    /// <param name="lost">Tries before each: after some the board helps.</param>
    /// <param name="seed">Of the first; the others follow.</param>
    public Result Play(string stage, int times, StageBot.Player player = StageBot.Player.Good, int lost = 0, int seed = 1)
    {
        var (won, near, left, seconds) = (0, 0, 0f, 0f);
        for (var i = 0; i < times; i++)
        {
            var board = Begin(stage, seed + i, lost);
            journey.Play(int.MaxValue, LongestStage, player);
            seconds += board.PlayTime;
            if (!board.PuzzleTargetManager.IsAllClear())
            {
                near += IsNear(board) ? 1 : 0;
                continue;
            }
            won++;
            left += LeftOf(board);
        }
        return new Result(stage, times, won, won == 0 ? 0 : left / won, seconds / times, won == times ? 0 : 100 * near / (times - won));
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

    /// <summary>Plays once, to the last coin.</summary>
    /// <param name="lost">Tries before this one.</param>
    /// <param name="boosted">Takes dynamite and a star along.</param>
    public StagePlay PlayOnce(int stage, int seed, StageBot.Player player, int lost, bool boosted)
    {
        var taken = ParameterManager.Instance.TempParameter;
        taken.UseBooster[(int)BoosterType.Dynamite - 1] = taken.IsBoosterInfinity[(int)BoosterType.Dynamite - 1] = boosted;
        var board = Begin(stage.ToString(), seed, lost);
        var moves = journey.Play(int.MaxValue, LongestStage, player);
        var isWon = board.PuzzleTargetManager.IsAllClear();
        var (left, time) = (LeftOf(board), board.PlayTime);
        while (isWon && board.PuzzleSequenceManager.Sequence is not ResultSequence)
            journey.Step();
        return new StagePlay(isWon, IsNear(board), moves, left,
            // Who has no clock thinks as long as they like.
            time + (board.LimitType == LimitType.Time ? 0 : moves * ThinkingTime), board.ResultInfo.AcquireCoin);
    }

    PuzzleController Begin(string stage, int seed, int lost = 0)
    {
        StaticFunctions.SetSeed(seed);
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = lost;
        journey.Take("stage", stage);
        return PuzzleController.Instance!;
    }

    static bool IsNear(PuzzleController board) => board.PuzzleTargetManager.TargetInformations.All(static goal =>
        goal.TargetType == TargetType.None || goal.Max - goal.Count <= Math.Max(1, goal.Max / 10));

    static float LeftOf(PuzzleController board) => board.LimitType == LimitType.Time ? board.LimitTimer : board.MoveCount;
}
