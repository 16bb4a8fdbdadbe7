/*
 * Checks how the text of a stage becomes data, which mistakes in it are reported, and how its
 * settings steer the supply of new pieces. Tests of a playable board lay it through the shared
 * BoardTable, adding lines with the argument more. Tests of mistakes and goals call StageReader
 * directly on a small text, and the goals then go through StageCheck. The two tests of supply ask
 * PuzzleAppearPiece for pieces at the first point of entry, without playing moves.
 */
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>What stage files say beyond their board.</summary>
public sealed class StageDataTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Fact]
    public void Layers_and_settings_of_obstacles_are_read()
    {
        table.Lay("rpg/pgr/ybk", more: """
            layer PlaceProhibit
              ..1..
              ...aB
              .....
            arrSheetData=[{width=2 height=1 color=3} {width=1}]  boosterHintCount=4
            """);
        var stage = table.Board.PuzzleManager.StageData;
        // The layer is read row by row into one run of bytes. A dot is 0, digits stand for
        // themselves, small letters go on from a = 10 and capitals from A = 36, which makes B 37.
        Assert.Equal([0, 0, 1, 0, 0, 0, 0, 0, 10, 37, 0, 0, 0, 0, 0], stage.GetMapData(MapDataType.PlaceProhibit)!.Cast<byte>());
        Assert.Equal(
            (2, 3, 1, 4), (stage.arrSheetData[0].width, stage.arrSheetData[0].color, stage.arrSheetData[1].width, stage.boosterHintCount));
        Assert.Empty(table.Errors);
    }

    /// <summary>
    /// Each text holds exactly one mistake, since Assert.Single below fails on a second one. The
    /// row given here becomes the middle row of the board, and the line follows after the board.
    /// </summary>
    [Theory]
    [InlineData("###", "layer Sheet\n  .2.\n  ...\n  ...\narrSheetData=[{width=2}]", "the layer Sheet asks for record 2, but there are 1")]
    [InlineData("###", "layer Box\n  .z.\n  ...\n  ...", "the layer Box has no \"z\"")]
    [InlineData("###", "layer Bees", "\"Bees\" is none of None, BlockType")]
    [InlineData("###", "arrSheetDate=[]", "did you mean \"arrSheetData\"?")]
    [InlineData("→↓←", "", "two rivers flow together")]
    [InlineData("↓##", "", "each of 2 cells or more")]
    [InlineData("###", "rates 30 0 30 0 30 0 10", "there is a rate for Acorn")]
    public void Mistakes_are_named(string row, string line, string complaint)
    {
        var mistakes = new List<Mistake>();
        // A stage with a mistake gives null, and what is wrong arrives only in the list.
        Assert.Null(StageReader.Read(new AssetStore(), "Test", "test.stage",
            $"moves 9\ngoal Red 9\ncolors Red Green Blue\nboard\n  vvv\n  {row}\n  ###\n{line}\n", mistakes));
        Assert.Contains(complaint, Assert.Single(mistakes).Text);
    }

    /// <summary>
    /// What the layer holds limits the goal: two statues cannot meet 3, while fireflies of 4 and 3
    /// just meet 7. Jam jars may pass the number on the board once arrJamJarData lets more appear.
    /// </summary>
    [Theory]
    [InlineData("Statue 3", "layer Statue\n  ...\n  1.1\n  ...", "but the board never has more than 2")]
    [InlineData("FireFly 7", "layer FireFly\n  ...\n  4.3\n  ...", "")]
    [InlineData("JamJar 3", "layer JamJar\n  ...\n  1.1\n  ...", "but the board never has more than 2")]
    [InlineData("JamJar 3", "arrJamJarData=[{appearRate=10 appearMax=1}]", "")]
    public void A_goal_that_nobody_can_reach_is_named_with_its_line(string goal, string board, string complaint)
    {
        var stage = StageReader.Read(new AssetStore(), "Test", "test.stage",
            $"moves 9\ncolors Red Green Blue\nboard\n  vvv\n  ###\n  ###\ngoal {goal}\n{board}\n", [])!;
        Assert.Equal(
            complaint.Length > 0 ? [(7, $"the goal {goal.Replace(" ", " asks for ")}, {complaint}")] : [],
            StageCheck.FindUnreachable(stage));
    }

    [Fact]
    public void An_obstacle_brings_its_pieces_when_they_are_due()
    {
        table.Lay("rpg/pgr/ybk", more: "arrAppearTimingData=[{} {appearTimingType=1 moveCountInterval=2}]");
        var (board, supplier) = (table.Board, new Supplier(table.Board));
        // The supplier joins the board before Initialize2, so it is already there when the supply
        // of pieces is set up.
        board.PuzzleGimmickManager.Add(supplier);
        board.PuzzleAppearPiece.Initialize2();
        // The steps change the board and run only while the assertion goes through them, so this
        // sequence must not be enumerated twice.
        var offers = Enumerable.Range(1, 5).Select(move =>
        {
            board.PuzzleAppearPiece.MoveCountDecremented(LimitType.Move, 30 - move);
            var point = board.NewPiecePointList[0];
            board.PuzzleAppearPiece.DecideNewDropObject(point, board.PuzzleGimmickObjectManager.GetContainer(point, PieceOrigin.None));
            return supplier.Offers;
        });
        // With an interval of 2 the supplier is asked at moves 2 and 4 only, so its count stays
        // the same at moves 3 and 5.
        Assert.Equal([0, 1, 1, 2, 2], offers);
    }

    [Fact]
    public void A_point_of_entry_brings_its_own_pieces_first()
    {
        table.Lay("rpg/pgr/ybk", more: "arrAppearPointData=[{arrAppearPiece=[3 0 3 3]}]");
        var board = table.Board;
        var point = board.NewPiecePointList[0];
        var pieces = Enumerable.Range(0, 4).Select(_ =>
        {
            var container = board.PuzzleGimmickObjectManager.GetContainer(point, PieceOrigin.None);
            board.PuzzleAppearPiece.DecideNewDropObject(point, container);
            return container.PieceType;
        }).ToArray();
        // A 3 in the list brings Green and a 0 leaves the choice open. The second piece is
        // therefore compared with itself here, and only its being a gummy is checked below.
        Assert.Equal([PieceType.Green, pieces[1], PieceType.Green, PieceType.Green], pieces);
        Assert.True(pieces[1].IsGummy());
    }

    sealed class Supplier(PuzzleController board) : GimmickBase(board)
    {
        public int Offers { get; private set; }

        public override AppearTimingDataType? AppearTiming => AppearTimingDataType.Lemonade;

        /// <summary>
        /// Counts the call and takes the offer, as the count is above 0 from the first call on.
        /// </summary>
        public override bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container) => ++Offers > 0;
    }
}
