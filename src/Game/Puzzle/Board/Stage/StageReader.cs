/*
 * Turns a stage's text into a ScriptablePuzzleStage and gathers mistakes with the lines they stand
 * on. Read makes a reader for the one stage and passes each line to ReadLine, which sets a value
 * itself, hands name=value words to ValueReader, or lets ReadGrid write letters into byte layers.
 * The board grid sets the width and height that the other grids are measured against, so it has to
 * come before them. Only a stage read without a mistake goes on to StageCheck, whose findings are
 * led back to their lines through lines and GoalLines.
 */
namespace Tavi.Puzzle;

/// <summary>
/// Reads a stage's file: lines with its limits and goals, then the board drawn as grids of letters.
/// <code>
/// moves 20
/// goal Red 12
/// colors Red Purple Green Yellow
/// board
///   vvvvvvv
///   #######
/// pieces
///   ..C....
/// </code>
/// </summary>
public sealed class StageReader : ContentReader
{
    /// <summary>What the letters of each grid stand for: layers of the stage with the value that each gets.</summary>
    static readonly Dictionary<string, Dictionary<char, (MapDataType Layer, byte Value)[]>> Grids = new()
    {
        ["board"] = new()
        {
            ['.'] = [],
            ['#'] = Ground(BlockType.Block), ['~'] = Ground(BlockType.Shoal), ['%'] = Ground(BlockType.Marsh),
            ['↑'] = Ground(BlockType.River_U), ['↓'] = Ground(BlockType.River_D), ['←'] = Ground(BlockType.River_L),
            ['→'] = Ground(BlockType.River_R), ['v'] = [.. Ground(BlockType.Block), (MapDataType.PlaceType, (byte)PlaceType.NewPiece)],
            ['f'] = [.. Ground(BlockType.Block), (MapDataType.PlaceType, (byte)PlaceType.Kadan)],
            ['l'] = [.. Ground(BlockType.Block), (MapDataType.PlaceType, (byte)PlaceType.NewPieceWithLemonade)],
            ['g'] = [.. Ground(BlockType.Block), (MapDataType.PlaceType, (byte)PlaceType.LemonadeGoal)]
        },
        ["pieces"] = new()
        {
            ['.'] = [],
            ['r'] = Piece(PieceType.Red), ['p'] = Piece(PieceType.Purple), ['g'] = Piece(PieceType.Green), ['y'] = Piece(PieceType.Yellow),
            ['b'] = Piece(PieceType.Blue), ['k'] = Piece(PieceType.Pink), ['C'] = Piece(PieceType.Cracker), ['B'] = Piece(PieceType.Bomb),
            ['D'] = Piece(PieceType.Dynamite), ['L'] = Piece(PieceType.Barrel),
            ['*'] = Piece(PieceType.RainbowBlast), ['a'] = Piece(PieceType.Acorn), ['l'] = Piece(PieceType.Lemonade),
            ['R'] = Piece(PieceType.Mud_Red),
            ['P'] = Piece(PieceType.Mud_Purple), ['G'] = Piece(PieceType.Mud_Green), ['Y'] = Piece(PieceType.Mud_Yellow),
            ['U'] = Piece(PieceType.Mud_Blue), ['K'] = Piece(PieceType.Mud_Pink),
            ['x'] = Piece(PieceType.Fuka)
        },
        ["walls"] = new()
        {
            ['.'] = [],
            ['|'] = [(MapDataType.Wall, 1)],
            ['_'] = [(MapDataType.Wall, 2)],
            ['J'] = [(MapDataType.Wall, 3)]
        },
        ["warps"] = Burrows(),
        ["noitems"] = new() { ['.'] = [], ['x'] = [(MapDataType.PlaceProhibit, 1)] }
    };

    /// <summary>A letter for each: large where things sink, small where they come out.</summary>
    static Dictionary<char, (MapDataType, byte)[]> Burrows()
    {
        // Pair i takes the values 2i + 1 and 2i + 2: A is 1 and a is 2, B is 3 and b is 4. So odd
        // values sink, even ones come out, and 0 is left for cells without a burrow.
        var letters = new Dictionary<char, (MapDataType, byte)[]> { ['.'] = [] };
        for (var i = 0; i < WarpGimmick.MostPairs; i++)
        {
            letters[(char)('A' + i)] = [(MapDataType.Warp, (byte)(i * 2 + 1))];
            letters[(char)('a' + i)] = [(MapDataType.Warp, (byte)(i * 2 + 2))];
        }
        return letters;
    }

    /// <summary>
    /// An array, because a letter may write to several layers: v spreads this entry and adds one
    /// for PlaceType.
    /// </summary>
    static (MapDataType, byte)[] Ground(BlockType ground) => [(MapDataType.BlockType, (byte)ground)];

    /// <summary>The values of a layer that is written in digits: 1 to 9, then a to z, then A to Z.</summary>
    const string Digits = ".123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>How a layer's value is written.</summary>
    public static string SignOf(int value) => value < Digits.Length ? $"{Digits[value]}" : $"{value}";

    static (MapDataType, byte)[] Piece(PieceType piece) => [(MapDataType.FixPiece, FixPieceType.GetValue(piece))];

    /// <summary>
    /// Whoever has lost a stage twice is reminded of a booster that they have, and finds a kinder board, unless its file says otherwise.
    /// </summary>
    readonly ScriptablePuzzleStage stage = new()
    {
        version = PuzzleResourceDefine.STAGE_DATA_VERSION,
        reliefRetryCount = 2, boosterHintCount = 2
    };
    readonly ValueReader settings;

    /// <summary>Where each word, setting and layer stands.</summary>
    readonly Dictionary<string, int> lines = [];

    /// <summary>
    /// Private, as a reader serves a single stage: stage and lines fill up while it reads and are
    /// not reset.
    /// </summary>
    StageReader(AssetStore assets, string file, List<Mistake> mistakes) : base(file, mistakes) => settings = new ValueReader(assets);

    /// <summary>Reads a stage; none when anything about it is wrong.</summary>
    public static ScriptablePuzzleStage? Read(AssetStore assets, string path, string file, string text, List<Mistake> mistakes)
    {
        var reader = new StageReader(assets, file, mistakes);
        reader.stage.Name = path;
        // The list is the caller's and may hold mistakes already, so only growth beyond this count
        // tells against the stage.
        var before = mistakes.Count;
        foreach (var line in ContentText.Read(file, text, mistakes))
            reader.Try(line.Number, () => reader.ReadLine(line));
        // A line that failed leaves its values unset, and checking such a stage would only bring
        // complaints that follow from the first.
        if (mistakes.Count > before)
            return null;
        foreach (var (word, mistake) in StageCheck.FindMistakes(reader.stage))
            reader.Complain(reader.lines.GetValueOrDefault(word, 1), mistake);
        // Goals share one word, for which lines keeps only the last place; GoalLines has the line
        // of each, in the order of arrTargetType.
        for (var i = 0; i < reader.stage.GoalLines.Count; i++)
            if (StageCheck.FindGoalMistake(reader.stage, i) is { } mistake)
                reader.Complain(reader.stage.GoalLines[i], mistake);
        return mistakes.Count == before ? reader.stage : null;
    }

    void ReadLine(ContentLine line)
    {
        var words = line.Words;
        // Noted before the line is read; a word that stands twice keeps its later line.
        lines[line.First] = line.Number;
        switch (line.First)
        {
            case "name":
                stage.stageName = ContentText.Unquote(Word(1));
                break;
            case "moves":
                (stage.limitType, stage.moveMax) = ((int)LimitType.Move, Whole(Word(1)));
                break;
            // 90 becomes 1 minute and 30 seconds. This and "moves" both write limitType, so the
            // later of the two lines decides.
            case "seconds":
                (stage.limitType, stage.limitMinute, stage.limitSecond) = ((int)LimitType.Time, Whole(Word(1)) / 60, Whole(Word(1)) % 60);
                break;
            case "hard":
                stage.isHardStage = true;
                break;
            case "veryhard":
                stage.isVeryHardStage = true;
                break;
            // The number of goals read so far is the slot, 0 or 1. A third fails the guard and
            // ends in the default case, which says that it stands there too often. GoalLines grows
            // last, so a goal that can't be read takes no slot.
            case "goal" when stage.GoalLines.Count is var goal and < 2:
                (stage.arrTargetType[goal], stage.arrTargetMax[goal]) = ((int)Choice<TargetType>(Word(1)), Whole(Word(2)));
                stage.GoalLines.Add(line.Number);
                break;
            // Each colour is OR-ed in as a bit, so order and repeats make no difference, and a
            // second line adds to the first.
            case "colors":
                foreach (var word in words.Skip(1))
                    stage.bitPieceType |= (uint)Choice<PieceBit>(word);
                break;
            case "rates":
                stage.arrPieceAppearRate = [.. words.Skip(1).Select(Whole)];
                break;
            case "skill":
                (stage.skillType, stage.skillItemNumber) = ((int)Choice<SkillType>(Word(1)), words.Count > 2 ? Whole(words[2]) : 1);
                break;
            case "chance":
                stage.arrBombAppearRate = [.. words.Skip(1).Select(Whole)];
                break;
            case "relief":
                stage.reliefRetryCount = Whole(Word(1));
                break;
            case var grid when Grids.TryGetValue(grid, out var letters):
                ReadGrid(line, letters);
                break;
            case "layer":
                // "ColorBox*16" fills the upper half of the bytes.
                var (name, unit) = Word(1) is [.. var upper, '*', '1', '6'] ? (upper, 16) : (Word(1), 1);
                var layer = Choice<MapDataType>(name);
                // Noted without "*16" under the layer's own name, since "layer" itself is shared
                // by all such lines.
                lines[name] = line.Number;
                // With a unit of 16, the digit 3 writes 48 and f writes 240. ReadGrid ORs them in,
                // so a lower half from another grid of the same layer stays. Value 0 gets no entry
                // and so writes nothing.
                ReadGrid(line, Digits.Select((digit, value) => (digit, value * unit))
                    .ToDictionary(static d => d.digit, d => d.Item2 == 0 ? [] : new[] { (layer, (byte)d.Item2) }));
                break;
            // The first word decides that this is a line of settings; each word on it is then a
            // setting of its own, noted by the name before its "=".
            case var first when ContentLine.TrySplit(first, out _, out _):
                foreach (var word in words)
                {
                    lines[word.Split('=')[0]] = line.Number;
                    settings.Set(stage, word);
                }
                break;
            // A known word lands here when its case's guard has refused it; any other gets the
            // closest known word as a hint.
            default:
                string[] known =
                [
                    "name", "moves", "seconds", "hard", "veryhard", "goal", "colors",
                    "rates", "skill", "chance", "relief", "layer", .. Grids.Keys
                ];
                throw new FormatException(known.Contains(line.First)
                    ? $"\"{line.First}\" stands there too often, or is written otherwise: docs/puzzle.md shows how"
                    : $"\"{line.First}\" is no word of a stage{ContentTypes.Closest(line.First, known)}");
        }

        string Word(int index) =>
            index < words.Count ? words[index] : throw new FormatException($"something is missing after \"{line.First}\"");
    }

    /// <summary>
    /// 0 passes; a minus sign, or a number too large for an int, is refused like any other text.
    /// </summary>
    static int Whole(string word) =>
        int.TryParse(word, out var number) && number >= 0 ? number : throw new FormatException($"\"{word}\" is no whole number");

    static T Choice<T>(string word) where T : struct, Enum => (T)ValueReader.Choice(word, typeof(T));

    void ReadGrid(ContentLine line, Dictionary<char, (MapDataType Layer, byte Value)[]> letters)
    {
        var rows = line.Below;
        // The commonest row length becomes the width: rows of 7, 7, 6 and 7 cells give 7, and only
        // the row of 6 is complained of below. Without rows the board is 0 by 0.
        if (line.First == "board")
            // One row may have slipped; the others know better.
            (stage.mapWidth, stage.mapHeight) =
                (rows.GroupBy(static row => row.First.Length).MaxBy(static width => width.Count())?.Key ?? 0, rows.Count);
        // A wrong number of rows ends the grid, while a row of wrong width costs only itself, so
        // that one reading reports all such rows.
        if (rows.Count != stage.mapHeight)
            throw new FormatException($"\"{line.First}\" has {rows.Count} rows, but the board {stage.mapHeight}");
        for (var y = 0; y < rows.Count; y++)
        {
            if (rows[y].First.Length != stage.mapWidth || rows[y].Words.Count != 1)
            {
                Complain(rows[y].Number, $"the row has {rows[y].First.Length} cells, but the board {stage.mapWidth}");
                continue;
            }
            // Cell (2, 1) of a board 7 wide is byte 1 * 7 + 2 = 9. A dot is known but has no
            // values, so it neither writes nor creates a layer.
            for (var x = 0; x < stage.mapWidth; x++)
                if (letters.TryGetValue(rows[y].First[x], out var values))
                    foreach (var (layer, value) in values)
                        Layer(layer)[y * stage.mapWidth + x] |= value;
                else
                    Complain(rows[y].Number, $"\"{rows[y].First[x]}\" is none of {string.Join(' ', letters.Keys)}");
        }
        // Joined only now, because a river may flow into a row further down.
        if (line.First == "board")
            JoinRivers(line.Number);
    }

    /// <summary>What a river carries away comes back where the river begins: its two ends are joined.</summary>
    void JoinRivers(int line)
    {
        const int Most = 4;
        var ground = Layer(MapDataType.BlockType);
        // Each river cell with the cell that it flows into, or -1 where it ends. Three cells 7, 8,
        // 9 flowing right give 7 to 8, 8 to 9 and 9 to -1. The dictionary is complete before
        // ground changes below.
        var next = Enumerable.Range(0, ground.Length)
            .Where(cell => ((BlockType)ground[cell]).IsRiver()).ToDictionary(static cell => cell, Downstream);
        // A spring is a river cell that no other flows into, 7 in that example. A closed ring has
        // none and is left unjoined.
        var springs = next.Keys.Except(next.Values).ToArray();
        // With at most one cell flowing into each, the walk from a spring can't run into a ring,
        // so the loop below ends.
        if (next.Values.Where(static cell => cell >= 0).GroupBy(static cell => cell).Any(static flows => flows.Count() > 1))
            Complain(line, "two rivers flow together");
        else if (springs.Length > Most || springs.Any(spring => next[spring] < 0))
            Complain(line, $"there are at most {Most} rivers, each of 2 cells or more");
        else
            for (var i = 0; i < springs.Length; i++)
            {
                var end = springs[i];
                while (next[end] >= 0)
                    end = next[end];
                // The offset keeps the direction and moves the cell to the group of river i, four
                // values further for each river. Spring and end must be different cells, or both
                // offsets would add up on one; that is why a river of one cell is refused above.
                ground[springs[i]] += (byte)(BlockType.River_U_Out1 - BlockType.River_U + i * 4);
                ground[end] += (byte)(BlockType.River_U_In1 - BlockType.River_U + i * 4);
            }

        // x and y are checked apart, because an index alone would run on from the right edge into
        // the next row.
        int Downstream(int cell)
        {
            var step = ((BlockType)ground[cell]).GetFlowDirection().Step();
            var (x, y) = (cell % stage.mapWidth + step.X, cell / stage.mapWidth + step.Y);
            return x >= 0 && y >= 0 && x < stage.mapWidth && y < stage.mapHeight && ((BlockType)ground[y * stage.mapWidth + x]).IsRiver()
                ? y * stage.mapWidth + x
                : -1;
        }
    }

    byte[] Layer(MapDataType type)
    {
        // listMapType and arrMap run in parallel: the position of a type in one is that of its
        // bytes in the other. The array returned is the stage's own, so callers write straight
        // into it. A new one is all 0 and sized by the board as known at that moment.
        var index = stage.listMapType.IndexOf((int)type);
        if (index >= 0)
            return stage.arrMap[index]!;
        stage.listMapType.Add((int)type);
        stage.arrMap.Add(new byte[stage.mapWidth * stage.mapHeight]);
        return stage.arrMap[^1]!;
    }
}
