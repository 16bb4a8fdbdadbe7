using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>What follows what in a stage.</summary>
public sealed class FlowTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFullGaugeWithoutAPlaceForItsPiecesLetsTheStageEnd(bool isWon)
    {
        table.Lay("pbyk/rrgr/gybp", more: "noitems\n  x.xxxx\n  ..xxxx\n  ..xxxx\n");
        var board = table.Board;
        board.NotifySkillEnergy(0, 1);
        if (isWon)
            board.PuzzleTargetManager.TargetInformations[0].Count = 99;
        else
            board.MoveCount = 0;
        table.WaitUntil(() => isWon ? board.IsStageClear : board.PuzzleSequenceManager.IsSequence<GameOverSequence>());
        Assert.True(isWon ? board.IsStageClear : board.PuzzleSequenceManager.IsSequence<GameOverSequence>());
    }
}
