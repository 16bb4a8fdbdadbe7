/*
 * Plays 25 random acts in each of three stages and keeps a second account beside the game's own.
 * Each act drives the journey with text steps and changes purse by what it should cost or bring;
 * then the theory compares purse with Read. A PowerCut may be thrown between two frames or after
 * an act: purse is then read anew, the program is killed and started again, and nothing may
 * differ. GoIn begins a stage by choosing the boosters, which the first Move pays for, and by
 * resetting hasMoved and hasStruck.
 */
using Tavi.Drive;
using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>A player who does anything in any order, and whose program ends in the midst of it, while the test counts along.</summary>
public sealed class CountingTests : IDisposable
{
    const int ContinuePrice = 900;

    readonly Journey journey = new(new JourneyOptions());
    readonly bool[] boosters = new bool[3];
    Random chance = new();
    Purse purse;
    bool hasMoved, hasStruck;
    /// <summary>
    /// Frames until the power is cut. At 0 there is no cut, since the hook lowers it to -1 before
    /// it compares.
    /// </summary>
    int framesLeft;

    record struct Purse(int Lives, long Coins, int Bombs, int Stars, int Dynamites, int Hammers, int Ideas, int Stage);

    sealed class PowerCut : Exception;

    static ParameterManager Player => ParameterManager.Instance;

    static PuzzleController Board => PuzzleController.Instance!;

    /// <summary>What the player has. A stage that was won counts from then on, though the adventure is told of it later.</summary>
    static Purse Read()
    {
        var (game, status) = (Player.GameParameter, Player.GameParameter.StatusParameter);
        // Before the adventure hears of a win in stage 20, this is 20 + 1; the sum stays 21 if the
        // number moves on and the result is no longer Success.
        return new Purse(game.HeartParameter.Value, Player.GetCoinNum(), status.BombNum,
            status.RainbowNum, status.DynamiteAndRainbowNum, status.SpoonNum, status.SparkleNum,
            status.PuzzleStageNo + (game.PuzzleResultParameter.ResultType == ResultType.Success ? 1 : 0));
    }

    [Theory]
    [InlineData(20)]
    [InlineData(23)]   // against the clock
    [InlineData(40)]   // gives two ideas
    public void Nothing_is_lost_or_given_twice(int stage)
    {
        const int Acts = 25;
        // The stage is the seed, so a failing run can be repeated act by act.
        chance = new Random(stage);
        Do("scene adventure");
        Player.SetPuzzleStageNo(stage);
        Player.SetItemNum(9, 9, 9, 9);
        Player.AddCoinNum(3 * ContinuePrice);
        // Pancake days would give boxes in between.
        Player.GameParameter.EventDataSaveParameter.EndSchedule("EVENT_PANCAKE_1");
        SaveDataManager.Instance.Save();
        purse = Read();
        journey.Stepping = frame =>
        {
            frame();
            if (--framesLeft == 0)
                throw new PowerCut();
        };
        for (var i = 0; i < Acts; i++)
        {
            framesLeft = Perhaps(4) ? chance.Next(1, 900) : 0;
            try
            {
                Act();
                Assert.Equal(purse, Read());
                if (Perhaps(4))
                    throw new PowerCut();
            }
            catch (PowerCut)
            {
                // An act may end with frames still to count; without this the hook could throw
                // again outside the try.
                framesLeft = 0;
                // The cut may have come halfway through an act, so its sums no longer hold; what
                // the game had at that moment must survive the kill.
                purse = Read();
                Do("kill");
                Do("scene adventure");
                Assert.Equal(purse, Read());
            }
        }
        Assert.Empty(journey.Errors);
    }

    void Do(string step) => journey.Take(step.Split(' '));

    bool Perhaps(int times) => chance.Next(times) == 0;

    void Act()
    {
        if (GameSceneManager.Instance.CurrentSceneType == GameSceneType.ADVENTURE)
        {
            if (purse.Lives == 0)
            {
                // No act accounts for this refill, so it is saved at once and purse is read again.
                Player.SetMaxHeart();
                SaveDataManager.Instance.Save();
                purse = Read();
            }
            Do("tap PuzzleMove_Button");
            GoIn();
            return;
        }
        Action[] acts = [Move, Strike, Leave, RunOut, Win];
        acts[chance.Next(acts.Length)]();
    }

    /// <summary>Takes some boosters along.</summary>
    void GoIn()
    {
        // The assignment in the condition is meant: it keeps each choice for Move, which takes the
        // boosters from purse.
        for (var i = 0; i < boosters.Length; i++)
            if (boosters[i] = Perhaps(2))
                Do($"tap Button_Booster_{i}");
        var before = PuzzleController.Instance;
        Do("tap Text_Play");
        // On a second try the old board may still be there and ready, so a different one is waited
        // for as well.
        WaitUntil(() => StageBot.IsReady && Board != before);
        hasMoved = hasStruck = false;
        // Moves alone do not win, and nobody recommends a booster.
        Board.PuzzleTargetManager.TargetInformations[0].Max = 9999;
        Player.GameParameter.StatusParameter.StagePlayCount = 3;
    }

    /// <summary>
    /// The first move in a stage costs a life and the chosen boosters, later ones nothing. Moves
    /// and time are filled up each time, so that playing one move does not run the stage out.
    /// </summary>
    void Move()
    {
        if (!hasMoved)
            purse = purse with
            {
                Lives = purse.Lives - 1,
                Bombs = purse.Bombs - (boosters[0] ? 1 : 0),
                Stars = purse.Stars - (boosters[1] ? 1 : 0),
                Dynamites = purse.Dynamites - (boosters[2] ? 1 : 0)
            };
        hasMoved = true;
        (Board.MoveCount, Board.LimitTimer) = (20, 60);
        journey.Play(1, 60);
        WaitUntil(() => StageBot.IsReady);
    }

    void Strike()
    {
        Do("tap Image_Spoon");
        var piece = Board.BlockInfoMap.Cast<BlockInfo>().First(static cell => cell.PieceType.IsGummy()).Position;
        var place = StageBot.PlacesOf(piece.X, piece.Y, "Up")!.Value.From;
        Do(FormattableString.Invariant($"tap {place.X} {place.Y}"));
        purse.Hammers--;
        hasStruck = true;
        WaitUntil(() => StageBot.IsReady);
    }

    /// <summary>
    /// Only a stage that was touched asks before it lets go. purse stays as it is: Move has taken
    /// the life already, and a strike alone costs none.
    /// </summary>
    void Leave()
    {
        Do("back");
        if (hasMoved || hasStruck)
        {
            Do("tap uiBreak/Base/Button_Exit");
            TryAgainOrNot();
        }
        else
            Do("scene adventure");
    }

    void RunOut()
    {
        Move();
        (Board.MoveCount, Board.LimitTimer) = (0, 0);
        if (purse.Coins < ContinuePrice || Perhaps(2))
        {
            Do("tap uiContinue/Base/Button_Exit");
            TryAgainOrNot();
            return;
        }
        Do("tap uiContinue/Base/Button_Continue");
        purse.Coins -= ContinuePrice;
        WaitUntil(() => StageBot.IsReady);
    }

    void TryAgainOrNot()
    {
        if (purse.Lives > 0 && Perhaps(2))
        {
            Do("shown uiPuzzleStart");
            GoIn();
            return;
        }
        if (purse.Lives > 0)
            Do("tap Base_Play/Button_Exit");
        Do("scene adventure");
    }

    void Win()
    {
        Move();
        foreach (var goal in Board.PuzzleTargetManager.TargetInformations)
            goal.Count = goal.Max;
        var (board, hurry) = (Board, chance.Next(600));
        WaitUntil(() =>
        {
            if (--hurry == 0)
                Do("tap 300 500");
            return board.ResultDirector is { IsFinished: true };
        });
        var isVeryHard = board.DifficultyType == DifficultyType.VeryHard;
        // The life taken by the first move comes back, so a win at the first move leaves Lives as
        // they were.
        purse = purse with
        {
            Lives = purse.Lives + 1,
            Coins = purse.Coins + board.ResultInfo.AcquireCoin,
            Ideas = purse.Ideas + (isVeryHard ? 2 : 1),
            Stage = purse.Stage + 1
        };
        Assert.Equal((purse.Coins, purse.Ideas), (board.ResultInfo.CurrentCoin, board.ResultInfo.CurrentSparkle));
        Do("scene adventure");
    }

    void WaitUntil(Func<bool> isSo)
    {
        for (var frames = 0; !isSo(); frames++)
        {
            Assert.True(frames < 6000, "This does not end.");
            Do("wait 0.01");
        }
    }

    public void Dispose() => journey.Dispose();
}
