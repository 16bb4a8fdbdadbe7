/*
 * Compares boards before and after moves, hits and explosions, written as rows of letters from the
 * top, with "-" for an empty cell. Check lays a board, swaps and hands the result to Same, which
 * compares it and makes sure that the table recorded no errors; the other tests use Same or look
 * at the running board themselves. BoardTable is shared by the class, so each test starts by
 * laying its own board.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Puzzle;
using MatchType = Tavi.Puzzle.MatchType;

namespace Tavi.Tests;

/// <summary>Boards before and after a move. "/" ends a row.</summary>
public sealed class MatchTests(BoardTable table) : IClassFixture<BoardTable>
{
    /// <summary>
    /// For the four reds, the red at 2,0 moves down into "rrgr" and the green goes up. The cracker
    /// stays at 2,1, the other three columns fall by one, and the green rests on the cracker:
    /// "--g-/pkCy". Where a match waits, the red at 2,1 falls one cell and completes three, but the
    /// red at 3,0 is still on its way; four together leave a cracker.
    /// </summary>
    [Theory]
    [InlineData("three vanish, what lies above falls", "pbyk/rrgr/gybp", 3, 1, "Left", "---k/pbyg/gybp")]
    [InlineData("four make a cracker where the player moved", "pkry/rrgr/gybp", 2, 0, "Down", "--g-/pkCy/gybp")]
    [InlineData("a corner makes a bomb", "rrgr/kyrb/gkry", 3, 0, "Left", "----/kygb/gkBy")]
    [InlineData("six make dynamite", "prky/rgrr/krby/yrpg", 1, 0, "Down", "----/p-ky/kgby/yDpg")]
    [InlineData("seven make a barrel", "prkyb/rgrrr/krbyp/yrpgk", 1, 0, "Down", "-----/p-kyb/kgbyp/yLpgk")]
    [InlineData("pieces fall through shallow water", "pbyk/~~~~/rrgr/gybp", 3, 2, "Left", "---k/----/pbyg/gybp")]
    [InlineData("both pieces of a move make a match", "ybpk/rrgb/ggrp", 2, 1, "Down", "----/--kb/ybpp")]
    [InlineData("a match waits for what will make it larger", "pkpry/byr~g/rrggb", 4, 1, "Down", "p----/bk---/Cypyb")]
    [InlineData("a move without a match is taken back", "pbyk/rpgr/gybp", 0, 0, "Right", "pbyk/rpgr/gybp")]
    public void A_move_takes_its_match_and_the_rest_falls(string what, string before, int x, int y, string direction, string after) =>
        Check(what, before, x, y, direction, after);

    /// <summary>
    /// What falls may match in cells that it only passes, and columns that refill together draw in turn: both decide how it ends.
    /// </summary>
    [Theory]
    [InlineData(14, "ppyryr/rrpgrp/yrypgy/ygprry/rpygpr/pyrrgr/yyggrp")]
    [InlineData(23, "gprryr/ygrgrp/rgppgy/ypprry/rpygpr/pyrrgr/yyggrp")]
    public void A_chain_always_ends_the_same(int seed, string after)
    {
        table.Begin("""
            moves 9
            goal Barrel 9
            colors Red Purple Green Yellow
            skill Bomb
            board
              ..vvvvvv
              ..######
              ..######
              ..######
              ..######
              ..######
              ..######
            pieces
              ..ygpryr
              ..rpygrp
              ..pyrpgy
              ..ygprry
              ..grygpr
              ..rgrrgr
              ..ryggrp
            """, seed);
        // Set after the stage is built and just before the move, so that the draws of the refill
        // start from a known point whatever the setup has used. The swap brings a red above two
        // others in the first filled column.
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        Same($"seed {seed}", after, table.Swap(0, 4, FlickDir.Right));
    }

    /// <summary>The rules let pieces go one by one, and wait while others burst. Nobody must see that.</summary>
    [Fact]
    public void What_falls_is_not_seen_to_stop_in_mid_air()
    {
        table.Begin("""
            moves 9
            goal Barrel 9
            colors Red Purple Green Yellow
            skill Bomb
            board
              vvvvvvv
              #######
              #######
              #######
              #######
              #######
              #######
            pieces
              .......
              .......
              .......
              ..BBB..
              .......
              .......
              .......
            """, seed: 4);
        // Kept from frame to frame: the last speed and place of each piece, and how many sudden
        // stops were seen.
        var (speeds, places, stops) = (new Dictionary<GimmickObjectBase, float>(), new Dictionary<GimmickObjectBase, Vector2>(), 0);
        table.BeginSwap(0, 3, FlickDir.Right);
        // The condition runs at every check, so it serves as the observer too; it returns true
        // only when all movement is over.
        table.WaitUntil(() =>
        {
            // A falling piece may be listed both in its cell and among the falling objects. Union
            // drops the repeat, which would otherwise make ToDictionary throw.
            var pieces = table.Board.BlockInfoMap.Cast<BlockInfo>().Select(static cell => cell.Gimmick).OfType<GimmickObjectBase>()
                .Union(table.Board.FallingObjects)
                .ToDictionary(static piece => piece, static piece => piece.Transform.Position.AsVector2());
            foreach (var (piece, place) in pieces)
            {
                // Height grows upwards, so falling gives a positive speed. A piece seen for the
                // first time counts as standing still.
                var speed = places.TryGetValue(piece, out var before) ? before.Y - place.Y : 0;
                // A drop from, say, 0.3 in one frame to 0 in the next is a stop, unless the piece
                // is being matched or has something to rest on.
                if (speeds.GetValueOrDefault(piece) > 0.2f && speed < 0.001f && !IsMatched(piece) && !IsSupported(place))
                    stops++;
                speeds[piece] = speed;
            }
            places = pieces;
            return !table.Board.IsMovingAll;

            // A piece without a cell fails the pattern and counts as not matched.
            static bool IsMatched(GimmickObjectBase piece) =>
                piece.BlockInfo is { State: not (BlockState.Normal or BlockState.PieceDropStart or BlockState.PieceDropping) };

            // The bottom of the board supports a piece, and so does another piece in the same
            // column less than 1.15 cells below.
            bool IsSupported(Vector2 place) => table.Board.GetBlockInfo(table.Board.CalcBlockPosition(place) + FlickDir.Down.Step()) is null
                || pieces.Values.Any(other => other.X == place.X && place.Y - other.Y is > 0 and < 1.15f * PuzzleController.CellPitch);
        });
        Assert.Equal(0, stops);
    }

    [Fact]
    public void A_swipe_may_end_between_frames()
    {
        table.Lay("pbyk/rrgr/gybp");
        Same("a swipe between two frames", "---k/pbyg/gybp", table.Flick(3, 1, FlickDir.Left));
    }

    [Fact]
    public void A_swipe_may_begin_before_the_last_move_is_over()
    {
        table.Lay("pbyk/rrgr/gybp");
        // This swap matches nothing, so its two pieces are still turning back when the next swipe
        // begins.
        table.BeginSwap(0, 0, FlickDir.Right);
        Assert.True(table.Board.PuzzleFlag.Check(PuzzleFlag.Type.Moving));
        Same("a swipe while others turn back", "---k/pbyg/gybp", table.Flick(3, 1, FlickDir.Left, held: 40));
    }

    [Fact]
    public void A_swipe_may_begin_before_its_piece_has_landed()
    {
        table.Lay("bybk/rrgr/gbyp");
        table.BeginSwap(3, 1, FlickDir.Left);
        // GetBlockInfo takes the column first, so this is 1,1, where the yellow is dropping in.
        // Swapping it down with the blue below makes three blues in the middle row.
        table.WaitUntil(() => table.Board.GetBlockInfo(3, 1)!.DropGimmick is not null);
        Same("a swipe of a falling piece", "----/--kg/gyyp", table.Flick(1, 1, FlickDir.Down, held: 30));
    }

    [Fact]
    public void A_lesson_leaves_only_its_own_moves()
    {
        const string Before = "pbyk/rrgr/gybp";
        table.Lay(Before);
        var touches = table.Board.TouchChecker;
        // With the control handed over and no cell set free, all swaps are refused. Refused swaps
        // leave the board as it was, so the steps below can share it.
        touches.TransferControl = true;
        Same("no cell is free", Before, table.Swap(3, 1, FlickDir.Left));
        touches.SetFlickBlockInfo(table.Board.GetBlockInfo(5, 1), FlickDir.Left);
        // The same two pieces swapped from the other side: the lesson frees a cell with a
        // direction, not a pair.
        Same("another cell", Before, table.Swap(2, 1, FlickDir.Right));
        Same("another way", Before, table.Swap(3, 1, FlickDir.Up));
        touches.DisableFlick = true;
        Same("no swaps", Before, table.Swap(3, 1, FlickDir.Left));
        touches.DisableFlick = false;
        Same("the lesson's own", "---k/pbyg/gybp", table.Swap(3, 1, FlickDir.Left));
    }

    /// <summary>
    /// The moved cracker lands at 2,1 and takes a cross of five cells there. Afterwards pieces
    /// slide sideways into the empty third column, which is why a green ends at 2,2.
    /// </summary>
    [Theory]
    [InlineData("a star takes all of a colour", "*rpg/grkr/prgk", 0, 0, "Right", "----/g-kg/ppgk")]
    [InlineData("a line that the star's partner makes still earns its cracker", "pbrk/rr*r/gybp", 2, 1, "Up", "----/pbCk/gybp")]
    [InlineData("two stars take everything", "pgrk/k**b/gyrp", 1, 1, "Right", "----/----/----")]
    [InlineData("a moved cracker goes off where it lands", "pgyk/kCbr/ygpb", 1, 1, "Right", "----/kp-k/yggb")]
    public void Special_pieces_take_more(string what, string before, int x, int y, string direction, string after) =>
        Check(what, before, x, y, direction, after);

    /// <summary>
    /// The colours never repeat side by side: the index grows by 2 along a row and by 3 or 4 down a
    /// column, modulo 6. So the empty cells come from the blast alone, such as 5 for the cracker
    /// and its four neighbours.
    /// </summary>
    [Theory]
    [InlineData('C', 5)]
    [InlineData('B', 21)]
    [InlineData('D', 37)]
    [InlineData('L', 57)]
    public void Explosions_empty_their_rings(char bomb, int emptied)
    {
        // Six colours in an order that gives no match, also after the fall.
        var rows = Enumerable.Range(0, 9).Select(y =>
            string.Concat(Enumerable.Range(0, 9).Select(x => (x, y) == (4, 4) ? bomb : "rpgybk"[(x * 2 + y * 3 + y / 2) % 6])));
        table.Lay(string.Join('/', rows));
        Assert.Equal(emptied, table.Fire(4, 4).Count(static c => c == '-'));
    }

    [Theory]
    [InlineData("a hammer takes a piece", MatchType.HelpSmash, "pbyk/rCgr/gybp", "-byk/pCgr/gybp", 0)]
    [InlineData("a hammer sets a cracker off", MatchType.HelpSmash, "pbyk/rCgr/gybp", "---k/--yr/gpbp", 1)]
    [InlineData("a lawn mower takes a piece", MatchType.FullBreak, "pbyk/rCgr/gybp", "-byk/pCgr/gybp", 0)]
    [InlineData("a stage light takes everything but stars", MatchType.StageLight, "pbyk/r*gr/gCbp", "----/----/-*--", 0)]
    public void Some_hits_need_no_move(string what, MatchType hit, string before, string after, int x)
    {
        table.Lay(before);
        var (board, cell) = (table.Board, table.Board.BlockInfoMap[1, x + 2]);
        // Puts the hit straight into the controller's list, without a swipe. The stage light takes
        // a world position, the other two a cell.
        board.MatchParamList.Add(hit switch
        {
            MatchType.HelpSmash => PuzzleMatchChecker.CheckHelpSmash(cell),
            MatchType.FullBreak => PuzzleMatchChecker.CheckFullBreak(cell),
            _ => board.MatchChecker.CheckStageLight(board.CalcBlockWorldPosition(cell.Position))
        });
        table.WaitUntil(() => !board.IsMovingAll);
        Same(what, after, table.Read());
        // None of these hits may cost a move.
        Assert.Equal(30, board.MoveCount);
    }

    void Check(string what, string before, int x, int y, string direction, string after)
    {
        table.Lay(before);
        Same(what, after, table.Swap(x, y, Enum.Parse<FlickDir>(direction)));
    }

    void Same(string what, string after, string result)
    {
        // Layouts are written with "/" but read with line breaks; the message turns the result
        // back into one line that can be copied into a case.
        Assert.True(after.Replace('/', '\n') == result, $"{what}: {result.Replace('\n', '/')}");
        Assert.Empty(table.Errors);
    }
}
