/*
 * Checks that a stage ends, is won, is mixed or goes on when events meet at awkward moments. Each
 * test lays a small board on the shared table, brings about a special state by setting goals,
 * moves, gauges or the pointer directly, and lets time pass with WaitUntil until a sequence or
 * flag appears. Rows are parted by slashes, and positions are given as column and row from 0:
 * moving the piece at 3,1 to the left turns rrgr into rrrg, the match that several tests start
 * with.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>What follows what in a stage.</summary>
public sealed class FlowTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_full_gauge_without_a_place_for_its_pieces_lets_the_stage_end(bool isWon)
    {
        table.Lay("pbyk/rrgr/gybp", more: "noitems\n  x.xxxx\n  ..xxxx\n  ..xxxx\n");
        var board = table.Board;
        board.NotifySkillEnergy(0, 1);
        if (isWon)
            board.PuzzleTargetManager.TargetInformations[0].Count = 99;
        else
            board.MoveCount = 0;
        table.WaitUntil(HasEnded);
        Assert.True(HasEnded());

        bool HasEnded() => isWon ? board.IsStageClear : board.PuzzleSequenceManager.IsSequence<GameOverSequence>();
    }

    [Fact]
    public void A_gauge_that_is_all_but_full_lets_the_stage_end()
    {
        table.Lay("pbyk/rrgr/gybp");
        var board = table.Board;
        foreach (var power in (float[])[0.2f, 0.2f, 0.3f])
            board.PuzzleEffectManager.EffectSkillEnergyPool.Get().Show(default, default, 0, power);
        // With 0.7 on its way in three effects this makes 0.9999999, just short of the 1 that
        // fills the gauge.
        board.NotifySkillEnergy(0, 0.2999999f);
        board.MoveCount = 0;
        table.WaitUntil(board.PuzzleSequenceManager.IsSequence<GameOverSequence>);
        Assert.True(board.PuzzleSequenceManager.IsSequence<GameOverSequence>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_stage_is_won_with_the_hammer_in_hand(bool isGaugeFull)
    {
        table.Lay("pbyk/rrgr/gybp");
        var board = table.Board;
        ParameterManager.Instance.GameParameter.StatusParameter.SpoonNum = 1;
        board.IsRequestUseHelpItem = true;
        // The hammer must already be waiting for its target when the goal is met; otherwise the
        // win would come from ordinary play.
        table.WaitUntil(board.PuzzleSequenceManager.IsSequence<HelpSequenceInputWait>);
        board.NotifySkillEnergy(0, isGaugeFull ? 1 : 0);
        board.PuzzleTargetManager.TargetInformations[0].Count = 99;
        table.WaitUntil(() => board.IsStageClear);
        Assert.True(board.IsStageClear);
    }

    [Fact]
    public void A_stage_light_that_goes_off_before_a_full_gauge_is_used_holds_nothing_up()
    {
        table.Lay("pbyk/rrgr/gybp");
        var board = table.Board;
        table.BeginSwap(3, 1, FlickDir.Left);
        board.PuzzleSkillItemManager.Charged();
        table.WaitUntil(board.PuzzleSequenceManager.IsSequence<SkillItemSequence>);
        board.MatchParamList.Add(board.MatchChecker.CheckStageLight(default));
        table.WaitUntil(() => !board.IsMovingAll);
        Assert.False(board.IsMovingAll);
    }

    [Fact]
    public void Explosions_hold_the_game_still_for_a_moment_and_no_longer()
    {
        table.Lay("ppyy/yBDp/ppyy/yypp");
        table.BeginSwap(1, 1, FlickDir.Right);
        table.WaitUntil(static () => Global.GameSpeed == 0);
        Assert.Equal(0, Global.GameSpeed);
        table.Do("nothing");
        // Speed is back at 1 and the camera stands at its place again; its depth is set to 0 as it
        // plays no part here.
        Assert.Equal((1, Vector3.Zero), (Global.GameSpeed, Camera.Main!.Transform.Position with { Z = 0 }));
    }

    [Fact]
    public void Who_taps_after_the_last_goal_waits_less_for_the_board()
    {
        table.Lay("pbyk/rrgr/gybp");
        var board = table.Board;
        table.BeginSwap(3, 1, FlickDir.Left);
        board.PuzzleTargetManager.TargetInformations[0].Count = 99;
        table.Point(0, 0, isPressed: true);
        table.Point(0, 0, isPressed: false);
        // The swap is still under way, so the tap speeds the game up to 4 before the stage counts
        // as won.
        Assert.Equal((4, false), (Global.GameSpeed, board.IsStageClear));
        table.WaitUntil(() => board.IsStageClear);
        table.Point(0, 0, isPressed: false);
        Assert.Equal(1, Global.GameSpeed);
    }

    /// <summary>
    /// The first board has four red pieces, so some order offers a move. In the second no colour
    /// occurs more than twice, so no mixing can help and the stage must restart.
    /// </summary>
    [Theory]
    [InlineData("rgr/bpb/ryr", true)]
    [InlineData("rgb/bpy/gyk", false)]
    public void Pieces_are_mixed_until_there_is_a_move_but_only_four_times(string rows, bool isPossible)
    {
        table.Lay(rows);
        var board = table.Board;
        // What a stage has set stays where it is; here only the piece of the entry does.
        foreach (var cell in board.BlockInfoMap)
            cell.PieceOrigin = cell.IsNewPiecePoint ? PieceOrigin.Initial : PieceOrigin.None;
        table.WaitUntil(() => board.IsRecommending || board.PuzzleSequenceManager.IsSequence<RestartSequence>());
        Assert.Equal(isPossible, board.IsRecommending);
        // A move must turn up after one to four shuffles; for the hopeless board the count must
        // lie outside that range.
        Assert.Equal(isPossible, board.ShuffleCount is > 0 and < 5);
    }

    [Fact]
    public void Whoever_taps_on_and_on_sees_what_a_box_holds()
    {
        table.Lay("pbyk/rrgr/gybp");
        var (events, now) = (ParameterManager.Instance.GameParameter.EventDataSaveParameter, TimeManager.Instance.ServerUTCTime());
        events.SetEventScheduleData("EVENT_PANCAKE_1", now, now.AddDays(3));
        events.SetPancakeEventData("PEDI_BRUNCH", "EVENT_PANCAKE_1", ParameterManager.Instance.GetPuzzleStageNo() - 8);
        var pile = UIPuzzleScenePancake.Instantiate(table.Board, PancakeEventController.Run!);
        for (var taps = 0; taps < 4; taps++)
            Tap();
        Assert.False(pile.IsEnd);
        var frames = 0;
        // The condition counts its own calls, so this lets 120 of them pass without a tap: time
        // alone must not end the pile.
        table.WaitUntil(() => ++frames > 120);
        Assert.False(pile.IsEnd);
        Tap();
        Assert.True(pile.IsEnd);
        // The table serves the other tests too, so the pile and its event must not stay behind.
        pile.Object.Destroy();
        events.ResetPancakeEventData();

        void Tap()
        {
            table.Point(0, 0, isPressed: true);
            table.Point(0, 0, isPressed: false);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(290)]
    public void A_win_fills_the_savings_jar(int before)
    {
        table.Lay("pbyk/rrgr/gybp");
        var (board, events) = (table.Board, ParameterManager.Instance.GameParameter.EventDataSaveParameter);
        var step = DataBaseManager.Instance.EventDataBase.GetFreeBankSavingsData("FBS_ORMAND")[0];
        events.SetEventScheduleData("EVENT_BANK", TimeManager.Instance.CurrentUTCTime(), DateTime.MaxValue);
        events.SetBankEventData("FBED_ORMAND", "EVENT_BANK", 0, step.ID, before, isGetCoinLimit: true);
        board.PuzzleTargetManager.TargetInformations[0].Count = 99;
        table.WaitUntil(() => board.ResultDirector is not null);
        Assert.Equal(
            Math.Min(step.LimitValue, before + board.ResultInfo.AcquireCoin), events.GetStartedBankEventData()!.SavingsCoinNum);
        // The result reports what went into the jar, not what was won: if the prize exceeds the
        // room left, only the rest up to LimitValue.
        Assert.Equal(events.GetStartedBankEventData()!.SavingsCoinNum - before, board.ResultInfo.BankEventAddCoin);
    }
}
