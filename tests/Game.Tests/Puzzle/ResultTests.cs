/*
 * Checks the grade that the board gives an attempt, the two counters that keep the latest and the
 * previous grade, and the wait for a life after a lost stage. Grading works on the board of the
 * class fixture, which is laid anew for each case before the result is written into it. The other
 * two tests work on the shared World and ParameterManager and put a ManualTime in place of the
 * device clock, so that time passes only when they advance it.
 */
using Tavi.Engine;
using Tavi.Puzzle;
using Tavi.Storage;
using static Tavi.Storage.PuzzleClearStateTemp;

namespace Tavi.Tests;

/// <summary>How an attempt went, for the characters who speak of it.</summary>
public sealed class ResultTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// The cases sit at the edges of the grades: of 30 moves, 12 left is Safe but 11 is not, and a
    /// lost attempt is Barely with 90 of 99 collected but None with 89.
    /// </summary>
    [Theory]
    [InlineData(true, 12, 99, 0, Clear | Safe)]
    [InlineData(true, 11, 99, 0, Clear)]
    [InlineData(true, 3, 99, 0, Clear | Barely)]
    [InlineData(true, 4, 99, 3, Clear | UseMoreSkill)]
    [InlineData(false, 0, 90, 0, Barely)]
    [InlineData(false, 0, 89, 0, None)]
    public void An_attempt_is_graded(bool isWon, int movesLeft, int collected, int skills, PuzzleClearStateTemp grade)
    {
        // 30 moves, 99 to collect.
        table.Lay("rgb/pyk/rgb");
        (table.Board.IsStageClear, table.Board.MoveCount, table.Board.PuzzleTargetManager.TargetInformations[0].Count) =
            (isWon, movesLeft, collected);
        for (var i = 0; i < skills; i++)
            table.Board.PuzzleLogger.AddSkillUseCount();
        Assert.Equal(grade, table.Board.GetPuzzleClearState());
    }

    [Fact]
    public void The_attempt_before_is_remembered_for_a_day()
    {
        var time = new ManualTime(new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.Zero));
        World.Current.DeviceTime = time;
        var counters = ParameterManager.Instance.GameParameter.EtcParameter;
        // Each call builds on the counters that the one before left, so the order matters. Barely
        // changes neither counter, while None moves the latest grade to the previous place.
        Assert.Equal((Clear, None), After(Clear));
        Assert.Equal((Clear | Safe, Clear), After(Clear | Safe));
        Assert.Equal((Clear | Safe, Clear), After(Barely));
        Assert.Equal((None, Clear | Safe), After(None));
        time.Advance(TimeSpan.FromHours(13));
        Assert.Equal((Clear, None), After(Clear));

        (PuzzleClearStateTemp, PuzzleClearStateTemp) After(PuzzleClearStateTemp grade)
        {
            PuzzleManager.SavePuzzleClearState(grade, isMoved: true);
            return (counters.PuzzleClearStateTempHistory, counters.PuzzleClearStateTempHistoryPrev);
        }
    }

    [Theory]
    [InlineData(2, true, 5, 0)]
    [InlineData(2, false, 5, 15)]
    [InlineData(2, false, 25, 0)]
    [InlineData(1, false, 5, 0)]   // the first stage costs nothing
    public void The_life_of_a_lost_stage_is_on_its_way_back_from_the_first_move(int stage, bool isWon, int minutes, int minutesLeft)
    {
        var time = new ManualTime(new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.Zero));
        World.Current.DeviceTime = time;
        var lives = ParameterManager.Instance.GameParameter.HeartParameter;
        lives.SetMaxHeart();
        ParameterManager.Instance.SetPuzzleStageNo(stage);
        // The wait starts here and not at UseHeart: with 20 minutes for a life, 5 minutes of play
        // leave 15, and 25 leave none.
        PuzzleManager.PreUseHeart();
        time.Advance(TimeSpan.FromMinutes(minutes));
        if (isWon)
            PuzzleManager.RestoreHeart();
        else
            PuzzleManager.UseHeart();
        Assert.Equal(minutesLeft, lives.TimeToRecovery.TotalMinutes);
    }
}
