using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Plays stages again and again without a window and tells how they end. A stage that does not end is a fault.</summary>
public sealed class StageTrial(Journey journey)
{
    /// <summary>Seconds of game time after which no stage can still be under way.</summary>
    const float LongestStage = 1800;

    /// <summary>Seconds that somebody looks at the board before a move.</summary>
    const float ThinkingTime = 4;

    /// <summary>For so long a lost stage is played on.</summary>
    const int MostMoves = 12, MostSeconds = 40;

    public StagePlay[] Play(int stage, int times, StageBot.Player player = StageBot.Player.Good, int lost = 0, bool isBoosted = false) =>
        Play(stage.ToString(), times, player, lost, isBoosted, seed: stage * 1000);

    /// <param name="stage">Its number, or its file.</param>
    /// <param name="lost">Tries before each: after some the board helps.</param>
    /// <param name="isBoosted">Takes dynamite and a star along.</param>
    /// <param name="seed">Of the first; the others follow.</param>
    public StagePlay[] Play(string stage, int times, StageBot.Player player = StageBot.Player.Good, int lost = 0,
        bool isBoosted = false, int seed = 1) =>
        [.. Enumerable.Range(seed, times).Select(seed => PlayOnce(stage, player, lost, isBoosted, seed))];

    StagePlay PlayOnce(string stage, StageBot.Player player, int lost, bool isBoosted, int seed)
    {
        StaticFunctions.SetSeed(seed);
        ParameterManager.Instance.GameParameter.StatusParameter.StagePlayCount = lost;
        var taken = ParameterManager.Instance.TempParameter;
        taken.UseBooster[(int)BoosterType.Dynamite - 1] = taken.IsBoosterInfinity[(int)BoosterType.Dynamite - 1] = isBoosted;
        journey.Take("stage", stage);
        var board = PuzzleController.Instance!;
        var isTimed = board.LimitType == LimitType.Time;
        var moves = journey.Play(int.MaxValue, LongestStage, player);
        // Who has no clock thinks as long as they like.
        var seconds = board.PlayTime + (isTimed ? 0 : moves * ThinkingTime);
        if (!board.PuzzleTargetManager.IsAllClear())
            return new StagePlay(board.LimitType, -GoOn(board), seconds, Coins: 0);
        var left = isTimed ? board.LimitTimer : board.MoveCount;
        // What the bonus brings is paid before it is shown.
        while (!board.IsStageClear)
            journey.Step();
        var coins = (int)(ParameterManager.Instance.GetCoinNum() - board.ResultInfo.CurrentCoin);
        return new StagePlay(board.LimitType, left, seconds, coins);
    }

    /// <summary>
    /// How many moves, or seconds, would have won a lost stage. Good ones, whoever plays: that is what one sees on the board when it is
    /// over.
    /// </summary>
    float GoOn(PuzzleController board)
    {
        (board.MoveCount, board.LimitTimer) = (MostMoves, MostSeconds);
        board.ChangeSequence<NormalSequence>();
        journey.Play(int.MaxValue, LongestStage);
        var isTimed = board.LimitType == LimitType.Time;
        if (!board.PuzzleTargetManager.IsAllClear())
            return isTimed ? MostSeconds : MostMoves + 1;
        return Math.Max(1, isTimed ? MostSeconds - board.LimitTimer : MostMoves - board.MoveCount);
    }
}
