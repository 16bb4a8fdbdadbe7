/*
 * Turns a seed into the text of a random stage. Mix makes one instance, whose constructor fixes
 * the size; Write then fills the shared state: ground in board, layers in grids, and the settings
 * and goals that go with them. The ground comes first because Scatter, Place and SowLawn use only
 * cells where it is plain, '#'. Colors, the choice of goals and the printing come last, when all
 * is laid. All chance comes from one generator, so adding, dropping or moving a draw changes what
 * a seed gives.
 */
using System.Text;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>Draws stages on which obstacles of all kinds lie together by chance. A seed always gives the same one.</summary>
public sealed class StageMixer
{
    /// <summary>Kinds that stand in cells of their own, by their layers, with the values that the layer may take.</summary>
    static readonly (MapDataType Layer, string Values, string Record, string Goal)[] Standing =
    [
        // Honey has a goal of its own, and presents have a second layer.
        .. Obstacles.All.Where(static kind => kind != Obstacles.Honey && !kind.HasColor).OrderBy(static kind => kind.Layer)
            .Select(static kind => (kind.Layer, string.Concat(Enumerable.Range(1, kind.Levels)), "",
                kind.Target > 0 ? $"{kind.Target}" : "")),
        (MapDataType.Fireworks, "8", "fireworksAppearRate=10 fireworksAppearMax=4", "Fireworks"),
        (MapDataType.LawnMower, "1234",
            "arrLawnMowerData=[{direction=3 chargeMax=5} {color=1 chargeMax=4} {color=2 direction=1 chargeMax=3}"
            + " {color=3 direction=2 chargeMax=1}]", ""),
        (MapDataType.Soil, "123456789", "", "Emerald"), (MapDataType.Mushroom, "12", "", ""), (MapDataType.FireFly, "1234", "", "FireFly"),
        (MapDataType.BottleCap, "123", "", ""), (MapDataType.Grass, "12", "", "Grass"),
        (MapDataType.Butterfly2, "123",
            "arrButterflyGroupData=[{pointBit=1} {pointBit=3 appearInterval=1} {pointBit=7 startInterval=1 reappearInterval=1}]",
            "Butterfly"),
        (MapDataType.Ivy, "12", "", "Ivy"), (MapDataType.Honey, "12", "", "Honey"), (MapDataType.HoneyPot, "1", "", "HoneyPot"),
        (MapDataType.HoneyNest, "1", "", ""),
        (MapDataType.JamJar, "123456789", "arrJamJarData=[{appearJamJarType=8 appearRate=10 appearMax=4}]", "JamJar"),
        (MapDataType.PaperBag, "12", "arrPaperBagData=[{appearRate=10 appearMax=3 arrAppearItem=[2 3 4 5 6 7 8 9 10 11 12 13 14 15 16]"
            + " arrAppearItemRate=[7 7 7 7 7 7 7 7 7 7 7 7 7 7 7]} {appearColor=1 arrAppearItem=[17 18 19 20 21 22 23 24 25 31 32]"
            + " arrAppearItemRate=[9 9 9 9 9 9 9 9 9 9 9]}]", "PaperBag")
    ];

    /// <summary>Kinds that cover more than one cell, with their size.</summary>
    static readonly (MapDataType Layer, char Value, int Width, int Height, string Record, string Goal)[] Large =
    [
        (MapDataType.LeafBag, '1', 2, 2,
            "arrLeafBagData=[{gnomeMap=[0 0 0 0 0 0  0 1 0 0 0 0  0 0 0 0 0 0  0 0 0 0 1 0  0 0 0 0 0 0  0 0 0 0 0 0]}]", "Gnome"),
        (MapDataType.StageLight, '1', 2, 2, "arrStageLightData=[{arrColor=[0 1 2 3]}]", ""), (MapDataType.Gnome, '1', 1, 2, "", "Gnome")
    ];

    const string Frogs =
        "arrFrogData=[{appearRate=70 appearMax=2} {level=1 color=2 appearColor=3 appearRate=50 appearMax=1 reappearInterval=1}]";

    const string Targets = "arrFireworksTargetType=[13 10 17 20 32 28] arrFireworksTargetRate=[20 20 10 20 10 10]";

    readonly Random random;
    readonly int width, height;
    readonly char[,] board;
    /// <summary>
    /// By the heading under which Write prints them, such as "layer Ivy" or "warps". '.' means an
    /// empty cell, and the checks for free cells rely on that.
    /// </summary>
    readonly Dictionary<string, char[,]> grids = [];
    readonly StringBuilder settings = new();
    /// <summary>
    /// Candidates only: Write shuffles them and asks for two at most.
    /// </summary>
    readonly List<string> goals = [];

    StageMixer(int seed)
    {
        // The order counts: the size needs the generator, and Grid needs the size. The upper bound
        // of Next is exclusive, so each side has 5 to 9 cells.
        random = new Random(seed);
        (width, height) = (random.Next(5, 10), random.Next(5, 10));
        board = Grid('#');
    }

    public static string Mix(int seed) => new StageMixer(seed).Write();

    char[,] Grid(char filler)
    {
        var grid = new char[height, width];
        // Counts through the cells row by row: with a width of 7, i = 9 is row 1, column 2. Grids
        // are indexed row first, [y, x].
        for (var i = 0; i < grid.Length; i++)
            grid[i / width, i % width] = filler;
        return grid;
    }

    /// <summary>
    /// True once in so many times on average. It uses up a draw whatever the result.
    /// </summary>
    bool Perhaps(int times) => random.Next(times) == 0;

    string Write()
    {
        LayGround();
        foreach (var (layer, values, record, goal) in Standing)
            if (Perhaps(3))
                Scatter($"layer {layer}", values, record, goal);
        // After the scattered kinds, because Place marks only one cell of a large piece: Scatter
        // would take the others for free. The width and height here are the piece's and hide the
        // fields.
        foreach (var (layer, value, width, height, record, goal) in Large)
            if (Perhaps(4))
                Place($"layer {layer}", value, width, height, record, goal);
        // A Gnome layer makes the lawn certain, and then the draw is skipped.
        if (grids.ContainsKey("layer Gnome") || Perhaps(5))
            SowLawn();
        if (Perhaps(4))
            LaySheet();
        if (Perhaps(3))
            DigBurrows();

        var colors = (string[])["Red", "Purple", "Green", "Yellow", "Blue", "Pink"];
        var count = random.Next(4, 7);
        // Drawn from the first count colors only, the same ones that the "colors" line lists, so
        // the stage never asks for a color it leaves out. With a count of 4 that is Red to Yellow.
        goals.Add(colors[random.Next(count)]);
        var text = new StringBuilder($"moves {random.Next(8, 25)}\nskill {(SkillType)random.Next(5)}\n{Targets}\n{settings}");
        text.Append($"colors {string.Join(' ', colors.Take(count))} FireworksRed FireworksBlue\n");
        foreach (var goal in goals.OrderBy(_ => random.Next()).Take(2))
        {
            // Ivy and honey are asked for by what was really laid: three Honey cells and two
            // HoneyPot cells make 5. Other goals get 2 to 19 by chance.
            var asked = goal is "Ivy" ? Count("Ivy") : goal is "Honey" ? Count("Honey") + Count("HoneyPot") : random.Next(2, 20);
            text.Append($"goal {goal} {asked}\n");
        }
        Append(text, "board", board);
        foreach (var (name, grid) in grids)
            Append(text, name, grid);
        return text.ToString();
    }

    int Count(string layer) => grids.TryGetValue($"layer {layer}", out var grid) ? grid.Cast<char>().Count(char.IsDigit) : 0;

    void Append(StringBuilder text, string name, char[,] grid)
    {
        text.Append(name).Append('\n');
        for (var y = 0; y < height; y++)
            text.Append("  ").Append(string.Concat(Enumerable.Range(0, width).Select(x => grid[y, x]))).Append('\n');
    }

    /// <summary>Holes, shallow and overgrown water, flower beds, and a river with pads, frogs and cargo.</summary>
    void LayGround()
    {
        // Row 0 is left out, as it is filled below. Later grounds may overwrite earlier ones, so
        // fewer cells than drawn can remain.
        foreach (var ground in ".~%f")
            for (var i = Perhaps(3) ? random.Next(1, 6) : 0; i > 0; i--)
                board[random.Next(1, height), random.Next(width)] = ground;
        if (Perhaps(3))
        {
            // The river takes a whole row, whatever ground lay there. Of the five characters for
            // pads one is '.', so about a fifth of the row stays without.
            var (row, pads) = (random.Next(1, height), grids["layer Lily"] = Grid('.'));
            for (var x = 0; x < width; x++)
                (board[row, x], pads[row, x]) = ('→', ".1123"[random.Next(5)]);
        }
        for (var x = 0; x < width; x++)
            board[0, x] = x == 0 || !Perhaps(6) ? 'v' : '#';
        // Only after the top row is filled, which would otherwise overwrite the 'l'.
        if (Perhaps(4))
            OrderLemonade();
        // Asked this late because the river may have covered the last '%'.
        if (!board.Cast<char>().Contains('%'))
            return;
        settings.Append(Frogs).Append('\n');
        goals.Add("Frog");
        var frogs = grids["layer Frog"] = Grid('.');
        for (var i = 0; i < board.Length; i++)
            if (board[i / width, i % width] == '%' && Perhaps(2))
                frogs[i / width, i % width] = "12"[random.Next(2)];
    }

    /// <summary>Comes in above and leaves below.</summary>
    void OrderLemonade()
    {
        goals.Add("Lemonade");
        board[0, random.Next(width)] = 'l';
        for (var x = 0; x < width; x++)
            if (board[height - 1, x] == '#' && Perhaps(2))
                board[height - 1, x] = 'g';
    }

    void Scatter(string name, string values, string record, string goal)
    {
        // Entered before the loop, so that the check below sees this layer too and a cell drawn
        // twice keeps its first value.
        var grid = grids[name] = Grid('.');
        for (var i = random.Next(2, 9); i > 0; i--)
        {
            var (x, y) = (random.Next(width), random.Next(1, height));
            // A try that hits other ground or a taken cell is lost, not repeated: 2 to 8 tries may
            // fill fewer cells.
            if (board[y, x] == '#' && !grids.Values.Any(other => other[y, x] != '.'))
                grid[y, x] = values[random.Next(values.Length)];
        }
        if (record.Length > 0)
            settings.Append(record).Append('\n');
        if (goal.Length > 0)
            goals.Add(goal);
    }

    void Place(string name, char value, int width, int height, string record, string goal)
    {
        var (x, y) = (random.Next(this.width - width + 1), random.Next(1, this.height - height + 1));
        // Every cell under the piece has to be plain and free. There is one try; when it fails,
        // neither layer, settings nor goal are added. Otherwise only the top left cell carries the
        // value.
        for (var i = 0; i < width * height; i++)
            if (board[y + i / width, x + i % width] != '#' || grids.Values.Any(grid => grid[y + i / width, x + i % width] != '.'))
                return;
        (grids[name] = Grid('.'))[y, x] = value;
        if (record.Length > 0)
            settings.Append(record).Append('\n');
        if (goal.Length > 0)
            goals.Add(goal);
    }

    /// <summary>It lies under everything else.</summary>
    void SowLawn()
    {
        var lawn = grids["layer Lawn"] = Grid('.');
        // Starts at the second row. Other layers are not looked at, and since this runs after
        // Scatter and Place, the lawn takes no cells from them. The cell that marks a gnome always
        // gets some.
        for (var i = width; i < lawn.Length; i++)
            if (board[i / width, i % width] == '#'
                && (Perhaps(3) || grids.TryGetValue("layer Gnome", out var gnomes) && gnomes[i / width, i % width] != '.'))
                lawn[i / width, i % width] = "123"[random.Next(3)];
    }

    void LaySheet()
    {
        // Leaves room for at least two columns and one row: with a width of 7, x is 4 at most and
        // the right edge then 5 or 6.
        var (x, y) = (random.Next(width - 2), random.Next(1, height - 1));
        var (right, lower) = (random.Next(x + 1, width), random.Next(y, height));
        var cells = Enumerable.Range(y, lower - y + 1)
            .SelectMany(row => Enumerable.Range(x, right - x + 1).Select(column => (row, column))).ToArray();
        // Checked before anything changes, so a sheet that would cut the river leaves the board as
        // it was.
        if (cells.Any(cell => board[cell.row, cell.column] == '→'))
            return;
        foreach (var (row, column) in cells)
            board[row, column] = '#';
        // Doubled braces print as single ones. Both edges belong to the sheet, hence the + 1.
        settings.Append(
            $"arrSheetData=[{{width={right - x + 1} height={lower - y + 1} color={random.Next(4)} chargeMax={random.Next(1, 8)}}}]\n");
        (grids["layer Sheet"] = Grid('.'))[y, x] = '1';
    }

    void DigBurrows()
    {
        var holes = grids["warps"] = Grid('.');
        // One to three pairs of a capital and its small letter, from B and b up to D and d.
        for (var i = random.Next(1, 4); i > 0; i--)
            foreach (var letter in (char[])[(char)('A' + i), (char)('a' + i)])
            {
                int x, y;
                // Tries until a cell has no other hole; ground and layers do not matter. It comes
                // to an end because at most 6 holes share at least 25 cells.
                do
                    (x, y) = (random.Next(width), random.Next(height));
                while (holes[y, x] != '.');
                holes[y, x] = letter;
            }
    }
}
