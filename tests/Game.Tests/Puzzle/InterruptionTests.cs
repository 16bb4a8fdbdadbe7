/*
 * Plays out moments in which input and board get in each other's way: a hammer during a match, a
 * swipe that must wait, a pause, the last move, a stage left or lost. The class shares one
 * BoardTable, so each test first lays its own board with Lay or Begin and then acts through swaps,
 * touches or direct changes to the controller. WaitUntil runs the game until a condition holds,
 * and the outcome is read from the table, the controller or the objects in the world. The stock of
 * hammers lives in the global parameters and not on the board, so tests that use a hammer set it
 * themselves.
 */
using Tavi.Engine;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>Players who are quicker than the board, change their minds, or look away.</summary>
public sealed class InterruptionTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// Asked of the table at each use, so it is the controller of the board that was laid last.
    /// </summary>
    PuzzleController Board => table.Board;

    static StatusParameter Stock => ParameterManager.Instance.GameParameter.StatusParameter;

    /// <summary>
    /// The swap lines up three reds in the middle row, and the blow comes while they go. At 0,2 it
    /// takes the green, so column 0 ends as "-", "-", "p" and the hammer is spent. At 0,1 the red
    /// goes with the match, and at 0,2 with a second click the hammer is put back: both leave the
    /// plain result of the match and one hammer.
    /// </summary>
    [Theory]
    [InlineData(0, 2, false, "---k\n-byg\npybp", 0)]
    [InlineData(0, 1, false, "---k\npbyg\ngybp", 1)]   // gone with a match
    [InlineData(0, 2, true, "---k\npbyg\ngybp", 1)]
    public void A_hammer_hits_what_was_touched_or_nothing(int x, int y, bool isPutBack, string left, int hammers)
    {
        table.Lay("pbyk/rrgr/gybp");
        Stock.SpoonNum = 1;
        table.BeginSwap(3, 1, FlickDir.Left);
        Strike(x, y);
        if (isPutBack)
            Board.MainUI.HelpItemButton.Object.Get<Button>()!.Click();
        // Both conditions are needed: the sequence may be back to normal while pieces still fall,
        // and the board is read only when it is still.
        table.WaitUntil(() => Board.PuzzleSequenceManager.IsSequence<NormalSequence>() && !Board.IsMovingAll);
        Assert.Equal((left, hammers), (table.Read(), Stock.SpoonNum));
    }

    [Fact]
    public void A_blow_is_not_lost_in_frames_in_which_the_board_waits()
    {
        table.Lay("pbyk/rrgr/gybp");
        Stock.SpoonNum = 1;
        table.BeginSwap(3, 1, FlickDir.Left);
        TakeHammer();
        // Waits for a frame in which something holds the clock, so that the touch falls into just
        // such a frame.
        table.WaitUntil(static () => World.Current.Clock.HeldBy is not null);
        table.Point(0, 2, isPressed: true);
        // Checked straight after the touch with no further waiting, so a blow that was dropped or
        // put off would show here.
        Assert.True(Board.PuzzleSequenceManager.IsSequence<HelpSequence>());
    }

    /// <summary>Takes the hammer and touches a cell with it.</summary>
    void Strike(int x, int y)
    {
        TakeHammer();
        // Goes straight to the sequence instead of through a touch. The map is indexed row first,
        // and the four-column layouts begin at its column 2, hence x + 2.
        Board.ChangeSequence<HelpSequence>().Strike(Board.BlockInfoMap[y, x + 2]);
    }

    void TakeHammer()
    {
        // The button is made active first, so that it can be clicked whatever the stage shows.
        // Clicking it a second time puts the hammer back.
        Board.MainUI.HelpItemButton.Object.SetActive(true);
        Board.MainUI.HelpItemButton.Object.Get<Button>()!.Click();
        // Returns only when the game is waiting for a cell to be chosen; a blow must not come
        // sooner.
        table.WaitUntil(Board.PuzzleSequenceManager.IsSequence<HelpSequenceInputWait>);
    }

    [Fact]
    public void Whoever_has_struck_a_blow_is_asked_before_the_stage_is_left()
    {
        table.Lay("pbyk/rrgr/gybp");
        Stock.SpoonNum = 1;
        Strike(3, 1);
        // The blow has to be over before the break is requested. No swap is made in this test, so
        // the hammer alone must be what brings up the question.
        table.WaitUntil(() => Board.PuzzleSequenceManager.IsSequence<NormalSequence>() && !Board.IsMovingAll);
        Board.IsRequestBreak = true;
        // The request is a flag that the game clears when it has dealt with it; only then is there
        // a window to look for.
        table.WaitUntil(() => !Board.IsRequestBreak);
        Assert.Single(World.Current.FindAll<UIBreak>());
    }

    [Fact]
    public void Pieces_of_a_gauge_that_the_last_move_fills_may_still_win()
    {
        // The cracker swaps places with the red to its left, which gives "rCrr": no three in a
        // row, so only its blast can fill the gauge from 0.95.
        table.Lay("pbyk/rrCr/gybp");
        Board.NotifySkillEnergy(0, 0.95f);
        Board.MoveCount = 1;
        table.BeginSwap(2, 1, FlickDir.Left);
        // Waits for either outcome, so that a lost game fails at the assertion below and not by
        // waiting in vain.
        table.WaitUntil(() =>
            Board.PuzzleSequenceManager.IsSequence<GameOverSequence>() || Board.PuzzleSequenceManager.IsSequence<SkillItemSequence>());
        Assert.True(Board.PuzzleSequenceManager.IsSequence<SkillItemSequence>());
    }

    [Fact]
    public void A_swipe_that_had_to_wait_is_forgotten_when_the_finger_goes()
    {
        table.Lay("pbyk/rrgr/gybp");
        // Row 1, map column 4 is the green at 2,1, the partner of the swipe. While it is changing,
        // the swap cannot start.
        var neighbour = Board.BlockInfoMap[1, 4]!;
        neighbour.State = BlockState.PieceChanging;
        table.Point(3, 1, isPressed: true);
        table.Point(2, 1, isPressed: true, frames: 2);
        // Touches are shut off before the neighbour is free again, so the finger is lifted while
        // the board isn't listening. A swipe still remembered after that would match three reds
        // and change the board.
        Board.PuzzleFlag.Add(PuzzleFlag.Type.DisableTouch, "Test");
        neighbour.State = BlockState.Normal;
        table.Point(2, 1, isPressed: false, frames: 2);
        Board.PuzzleFlag.Remove(PuzzleFlag.Type.DisableTouch, "Test");
        // By the time the board recommends a move it has been idle for a while, so a late swap
        // would have happened.
        table.WaitUntil(() => Board.IsRecommending);
        Assert.Equal("pbyk\nrrgr\ngybp", table.Read());
    }

    [Fact]
    public void Nothing_stays_chosen_once_the_stage_is_over()
    {
        table.Lay("pbyk/rrgr/gybp");
        // Inactive objects are included because the cursor isn't shown until a piece is touched.
        var cursor = World.Current.FindAll<CursorBehaviour>(withInactive: true).Single();
        table.Point(2, 1, isPressed: true);
        Assert.True(cursor.Object.IsActive);
        // The moves run out while the finger is still down, so the choice has to be dropped by the
        // end of the stage.
        Board.MoveCount = 0;
        table.Point(2, 1, isPressed: false, frames: 2);
        Assert.False(cursor.Object.IsActive);
    }

    [Fact]
    public void Time_stands_still_while_the_player_reads_something_else()
    {
        table.Lay("pbyk/rrgr/gybp", more: "seconds 90");
        table.Swap(3, 1, FlickDir.Left);
        Assert.Equal(1, Board.PuzzleLogger.MoveNum);
        var before = Board.LimitTimer;
        World.Current.Input.IsElsewhere = true;
        // The board goes on running while the player is elsewhere, far enough to recommend a move;
        // only the limit must not shrink.
        table.WaitUntil(() => Board.IsRecommending);
        Assert.Equal(before, Board.LimitTimer);
        World.Current.Input.IsElsewhere = false;
        // This swap makes no match and is taken back, but the frames it needs are enough for the
        // timer to run down a little.
        table.Swap(0, 2, FlickDir.Right);
        Assert.True(Board.LimitTimer < before);
    }

    [Fact]
    public void One_game_over_counts_once_however_often_coins_are_missing()
    {
        table.Lay("pbyk/rrgr/gybp");
        var counters = ParameterManager.Instance.GameParameter.EtcParameter;
        var before = counters.PuzzleGameOverCount;
        Board.MoveCount = 0;
        var sequence = Board.PuzzleSequenceManager.Find<GameOverSequence>()!;
        for (var i = 0; i < 2; i++)
        {
            // Each round accepts the offer to continue and then answers the dialog about coins,
            // which leads back to the offer. The counter may rise only for the first.
            table.WaitUntil(() => sequence.UIContinue is not null);
            table.Tap("uiContinue/Base/Button_Continue");
            table.Tap("MessageDialog/Base/LeftButton");
        }
        Assert.Equal(before + 1, counters.PuzzleGameOverCount);
    }

    /// <summary>
    /// Both cases lack three pieces, but 4 of 7 is close and 0 of 3 is not, so only the first title
    /// names the number.
    /// </summary>
    [Theory]
    [InlineData(7, 4, "Only 3 kiwis to go!")]
    [InlineData(3, 0, "Out of moves")]
    public void After_a_near_defeat_the_offer_shows_what_is_missing(int asked, int found, string title)
    {
        table.Begin($"""
            moves 9
            goal Green {asked}
            colors Red Purple Green Yellow Blue Pink
            skill Cracker
            board
              vvvv
              ####
              ####
            pieces
              pbyk
              rrgr
              gybp
            """, seed: 1);
        // Sets the progress directly, before the moves run out, because the offer is made from the
        // count at that moment.
        Board.PuzzleTargetManager.TargetInformations[0].Count = found;
        Assert.Contains(RunOut().Object.GetAllInChildren<Text>(), text => text.Words == title);
        // The layout holds two greens, one in the middle row and one in the bottom row, so two are
        // marked though three are missing.
        Assert.Equal(2, World.Current.FindAll<EffectMissing>().Count);
    }

    /// <summary>
    /// The number expected is that of the marks on the board, not of the goal: two acorns lie there
    /// though three are asked for. Of the three cells with soil two count. Both gnomes have lawn on
    /// their first cell, but only the left one has it on the cell below too, and one is marked.
    /// </summary>
    [Theory]
    [InlineData("acorns", "goal Acorn 3", "pieces\n  paya\n  rrgr\n  gybp", 2)]
    [InlineData("emeralds, but no other earth", "goal Emerald 3", "layer Soil\n  1.2.\n  ..3.\n  ....", 2)]
    [InlineData("of two gnomes the one that has been found", "goal Gnome 2",
        "layer Gnome\n  1.1.\n  ....\n  ....\nlayer Lawn\n  1.1.\n  1...\n  ....", 1)]
    public void The_offer_shows_what_is_missing_of_any_goal(string what, string goal, string content, int expected)
    {
        table.Begin($"""
            moves 9
            {goal}
            colors Red Purple Green Yellow Blue Pink
            skill Cracker
            board
              vvvv
              ####
              ####
            {content}
            """, seed: 1);
        RunOut();
        var shown = World.Current.FindAll<EffectMissing>().Count;
        Assert.True(expected == shown, $"{what}: {shown}");
    }

    /// <summary>Uses up the moves, and waits for the offer.</summary>
    UIContinue RunOut()
    {
        // The sequence exists before it is active, so it can be found at once; its window is null
        // until the offer appears, which makes the wait the guard for the returned value.
        Board.MoveCount = 0;
        var sequence = Board.PuzzleSequenceManager.Find<GameOverSequence>()!;
        table.WaitUntil(() => sequence.UIContinue is not null);
        return sequence.UIContinue!;
    }

    [Theory]
    [InlineData("played on", true)]
    [InlineData("won", false)]
    [InlineData("paused", false)]
    public void The_greatest_blasts_are_praised_once_the_board_is_still_but_not_over_a_win_or_a_window(string stage, bool isPraised)
    {
        table.Lay("pbyk/rLLr/gybp");
        table.BeginSwap(1, 1, FlickDir.Right);
        // Set after the swap of the two barrels has begun, so that the win or the pause meets a
        // blast already on its way.
        Board.PuzzleTargetManager.TargetInformations[0].Count = stage == "won" ? 99 : 0;
        Board.IsRequestBreak = stage == "paused";
        var still = 0;
        // Praise or a win ends the wait. A pause brings neither, so it ends at the fifth check
        // that finds the board at rest, which gives wrong praise time to appear.
        table.WaitUntil(() => IsTold() || Board.IsStageClear || stage == "paused" && !Board.IsBoardMoving && ++still == 5);
        Assert.Equal((isPraised, stage == "won", false), (IsTold(), Board.IsStageClear, Board.IsBoardMoving));

        static bool IsTold() => World.Current.FindAll<Text>().Any(static text => text.Words == "Double bang!");
    }
}
