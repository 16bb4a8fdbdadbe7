using System.Text;
using Tavi.Debugging;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>
/// The real game with stages drawn as text. New pieces enter only in a column of their own at the left, so that a board shows what a
/// move has taken: "." is a hole in the board, "-" an empty cell, "?" any piece, the letters and water are those of stage files.
/// </summary>
public sealed class BoardTable : IDisposable
{
    /// <summary>By <see cref="PieceType"/>.</summary>
    const string Letters = "-rpgybkCBDL*alfch!!!!!!!wwwwww??????RPGYUKFj";

    const string HolesAndWater = ".~%↑↓←→";

    readonly Journey journey = new(new JourneyOptions());
    int stages;

    public BoardTable()
    {
        journey.Take("scene", "adventure");
        // The tests take their frames themselves, as fast as they can.
        journey.World.LoadsOnThread = false;
    }

    public IReadOnlyList<string> Errors => journey.Errors;

    public PuzzleController Board => PuzzleController.Instance!;

    /// <summary>Begins a stage with exactly these pieces.</summary>
    /// <param name="layers">Obstacles, drawn like the board after the name of their layer: "Ice 1../... Box .../.2.".</param>
    /// <param name="more">Further lines of its file.</param>
    public void Lay(string rows, string walls = "", int seed = 1, string layers = "", string more = "")
    {
        var lines = Lines(rows);
        var stage = new StringBuilder("moves 30\ngoal Barrel 99\ncolors Red Purple Green Yellow Blue Pink\nskill Cracker\nboard\n");
        for (var y = 0; y < lines.Length; y++)
            stage.Append($"  {(y == 0 ? 'v' : '.')}.{string.Concat(lines[y].Select(static c => HolesAndWater.Contains(c) ? c : '#'))}\n");
        stage.Append("pieces\n");
        foreach (var line in lines)
            stage.Append(
                $"  ..{string.Concat(line.Select(static c => HolesAndWater.Contains(c) || c == '?' ? '.' : c == '-' ? 'x' : c))}\n");
        if (walls.Length > 0)
            stage.Append("walls\n" + string.Concat(Lines(walls).Select(static line => $"  ..{line}\n")));
        foreach (var layer in layers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Chunk(2))
            stage.Append($"layer {layer[0]}\n" + string.Concat(Lines(layer[1]).Select(static line => $"  ..{line}\n")));
        stage.Append(more);
        Begin(stage.ToString(), seed);
    }

    /// <summary>Begins a stage as its file has it, ready for the first move.</summary>
    public void Begin(string stage, int seed)
    {
        journey.World.Assets.Mount(new WrittenContent(($"Puzzle/Stage/Test/std_t{++stages:D5}.stage", stage)));
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        StageShortcut.Begin(stages, StageType.Test, lesson: "");
        for (var frames = 0; !(StageBot.IsReady && PuzzleManager.GetInstance()?.StageNo == stages); frames++)
        {
            Assert.True(frames < 3600, $"The stage does not begin. {string.Join(' ', Errors)}");
            journey.Step();
        }
    }

    /// <summary>Swipes from a cell, counted from the first column that was drawn, and waits until the board is still.</summary>
    public string Swap(int x, int y, FlickDir direction)
    {
        BeginSwap(x, y, direction);
        return Settle();
    }

    public void BeginSwap(int x, int y, FlickDir direction) => journey.Take("swap", (x + 2).ToString(), y.ToString(), direction.ToString());

    public void Tap(string path) => journey.Take("tap", path);

    /// <summary>Presses a cell and lets go over its neighbour, all between two frames.</summary>
    public string Flick(int x, int y, FlickDir direction, int held = 3)
    {
        var to = new BlockPosition(x, y) + direction.Step();
        Point(x, y, isPressed: true, held);
        Point(to.X, to.Y, isPressed: false);
        return Settle();
    }

    /// <summary>Holds the finger over a cell, or lifts it there.</summary>
    public void Point(int x, int y, bool isPressed, int frames = 1)
    {
        var place = Board.CalcBlockWorldPosition(new BlockPosition(x + 2, y));
        journey.World.Input.Point(Camera.Main!.WorldToScreen(new System.Numerics.Vector3(place, 0)), isPressed);
        for (var i = 0; i < frames; i++)
            journey.Step();
    }

    /// <summary>Sets off the special piece in a cell.</summary>
    public string Fire(int x, int y)
    {
        var (from, _) = StageBot.PlacesOf(x + 2, y, "Up")!.Value;
        for (var i = 0; i < 2; i++)
            journey.Take("tap", from.X.ToString(), from.Y.ToString());
        return Settle();
    }

    /// <summary>
    /// Does what a word and a place say, and waits until the board is still: "left 3,1" and so on swipe, "fire 3,1" sets off a special
    /// piece, "hammer 3,1" and "mower 3,1" strike, "nothing" only waits, "elsewhere" is a move that touches nothing here.
    /// </summary>
    public string Do(string what)
    {
        if (what is "nothing" or "elsewhere")
        {
            if (what == "elsewhere")
            {
                Board.DecMoveCount();
                journey.Step();
            }
            return Settle();
        }
        var (word, (x, y)) = what.Split(' ') is [var first, var place] && place.Split(',') is [var column, var row]
            ? (first, (int.Parse(column), int.Parse(row)))
            : throw new ArgumentException(what);
        switch (word)
        {
            case "fire":
                return Fire(x, y);
            case "hammer" or "mower":
                var cell = Board.BlockInfoMap[y, x + 2];
                Board.MatchParamList.Add(
                    word == "hammer" ? PuzzleMatchChecker.CheckHelpSmash(cell) : PuzzleMatchChecker.CheckFullBreak(cell));
                return Settle();
            default:
                return Swap(x, y, Enum.Parse<FlickDir>(word, ignoreCase: true));
        }
    }

    string Settle()
    {
        // Some obstacles answer a move once the board is still, and keep the player's hands off until then.
        WaitUntil(() => !Board.IsMovingAll && !Board.PuzzleFlag.Check(PuzzleFlag.Type.DisableTouch));
        Assert.False(Board.IsMovingAll, $"The board does not come to rest. {string.Join(' ', Errors)}");
        return Read();
    }

    public void WaitUntil(Func<bool> isSo)
    {
        for (var frames = 0; !isSo() && frames < 3600; frames++)
            journey.Step();
    }

    public string Read() => Draw(static cell => cell.BlockType == BlockType.None ? '.' : Letters[(int)cell.PieceType]);

    /// <summary>The levels of something that cells can have, as in a stage's layers.</summary>
    public string Read(Func<BlockInfo, int> level) => Draw(cell => level(cell) is var found and > 0 ? (char)('0' + found) : '.');

    string Draw(Func<BlockInfo, char> letter)
    {
        var text = new StringBuilder();
        for (var y = 0; y < Board.BlockInfoMapHeight; y++)
        {
            for (var x = 2; x < Board.BlockInfoMapWidth; x++)
                text.Append(letter(Board.BlockInfoMap[y, x]));
            text.Append('\n');
        }
        return text.ToString().TrimEnd();
    }

    /// <summary>What has reached a goal. Nothing may be on its way any more.</summary>
    public int CountOf(TargetType target)
    {
        var goal = Board.PuzzleTargetManager.GetTargetInfo(target)!;
        Assert.Equal(0, goal.Reserved);
        return goal.Count;
    }

    /// <summary>Boards written in one line each, with all that was found where they differ.</summary>
    public void Same(string what, string expected, string actual)
    {
        actual = actual.Replace('\n', '/');
        Assert.True(expected == actual, $"{what}: {actual}");
        Assert.Empty(Errors);
    }

    public static string[] Lines(string rows) =>
        [.. rows.Split(['\n', '/'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];

    public void Dispose() => journey.Dispose();
}
