/*
 * Looks through a loaded stage for data that would keep it from being built or won, and reports
 * each finding as text with the word, layer or line it belongs to. FindMistakes checks the general
 * settings and then, if the board has a valid size, the layers and the things that cover several
 * cells. FindGoalMistake and FindUnreachable are separate entries that compare the goals with what
 * CountAll finds on the board. Layers are read through Values, which treats a missing layer as
 * empty. The sequences are lazy, so a check runs only as its results are enumerated.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>What must hold for every stage that can be built and played to its end.</summary>
public static class StageCheck
{
    /// <summary>The highest value of layers that stand for a strength, a number or a kind.</summary>
    static readonly (MapDataType Layer, int Highest)[] Limits =
    [
        (MapDataType.Lawn, LawnBehaviour.Highest), (MapDataType.Grass, GrassBehaviour.Highest), (MapDataType.Gnome, GnomeType.Last),
        (MapDataType.Soil, SoilObject.Deepest * SoilObject.Kinds), (MapDataType.BottleCap, BottleCapObject.Most),
        (MapDataType.FireFly, FireFlyObject.EFFECT_MAX), (MapDataType.Mushroom, 2), (MapDataType.Ivy, IvyGimmick.Thickest),
        (MapDataType.JamJar, (int)JamJarType.Random)
    ];

    /// <returns>The word or the layer of the stage's file that each is about, and what is wrong.</returns>
    public static IEnumerable<(string Word, string Text)> FindMistakes(ScriptablePuzzleStage stage)
    {
        // Also decides whether the layers are looked at below, since their checks work out rows
        // and columns from mapWidth.
        var isBoard = stage.mapWidth is >= 3 and <= PuzzleDrop.LargestWidth
            && stage.mapHeight is >= 3 and <= PuzzleDrop.LastNewPieceRow + 1;
        // The points of entry are looked for only on a board of valid size, so at most one of
        // these two is reported.
        if (!isBoard)
            yield return ("board", $"a board has 3 to {PuzzleDrop.LargestWidth} columns and 3 to {PuzzleDrop.LastNewPieceRow + 1} rows");
        else if (!Values(stage, MapDataType.PlaceType)
            .Any(static place => (PlaceType)place is PlaceType.NewPiece or PlaceType.NewPieceWithLemonade))
            yield return ("board", "no new pieces can enter: the board needs a \"v\"");
        // One of the three is enough: 0 moves with 1 minute and 30 seconds gives 90 and passes.
        if (stage.moveMax + stage.limitMinute * 60 + stage.limitSecond == 0)
            yield return ("moves", "the stage has neither moves nor seconds");
        // The mask keeps the six lowest bits, so other kinds of piece do not count as colours. A
        // value of 67 leaves 3 after the mask, which is two colours and is reported.
        if (BitOperations.PopCount(stage.bitPieceType & 63) < 3)
            yield return ("colors", "fewer than 3 colours always match by themselves");
        // An empty array of goals is reported too, because the test holds when there is nothing to
        // test.
        if (Array.TrueForAll(stage.arrTargetType, static goal => goal == 0))
            yield return ("goal", "the stage has no goal");
        // Rates and bits are paired by position, and the pairing stops at the shorter of the two.
        // A rate of 0 passes whether or not its kind is in the stage.
        var (rates, kinds) = (stage.arrPieceAppearRate.Zip(PuzzleAppearPiece.SlotBits), (PieceBit)stage.bitPieceType);
        foreach (var (_, kind) in rates.Where(rate => rate.First > 0 && (rate.Second & kinds) == 0))
            yield return ("rates", $"there is a rate for {kind}, but it is not among the colors");
        if ((kinds & PieceBit.Mud) != 0 && stage.arrAppearTimingData.Length == 0)
            yield return ("colors", "mud drops in only with arrAppearTimingData");
        foreach (var mistake in isBoard ? FindLayerMistakes(stage).Concat(FindLargeThings(stage)) : [])
            yield return mistake;
    }

    /// <param name="index">Of one of the stage's goals.</param>
    public static string? FindGoalMistake(ScriptablePuzzleStage stage, int index)
    {
        // The index must lie within both arrays, as goal and amount are read from the same
        // position.
        var (goal, asked) = ((TargetType)stage.arrTargetType[index], stage.arrTargetMax[index]);
        // Goal n belongs to bit n - 1; the subtraction binds tighter than the shift, and the shift
        // tighter than the mask. With kinds 5 (binary 101), goal 3 finds its bit and goal 2 does
        // not.
        if (goal.IsGummy())
            return (stage.bitPieceType >> (int)goal - 1 & 1) == 0 ? $"the goal {goal} is no colour of the stage" : null;
        // Too many is as wrong as too few here. With 8 cells of honey and 1 pot the goal must ask
        // for exactly 9.
        return goal is TargetType.Ivy or TargetType.Honey && CountAll(stage, goal) is var all && all != asked
            ? $"the goal {goal} asks for {asked}, but the board has {all}, and all of it has to go"
            : null;
    }

    /// <summary>Goals that nobody can reach, with their lines. Such a stage can be played, but not won.</summary>
    public static IEnumerable<(int Line, string Text)> FindUnreachable(ScriptablePuzzleStage stage)
    {
        // GoalLines sets how many goals are checked, and entry i belongs to goal i. Goals whose
        // supply cannot be counted give null and are passed over.
        for (var i = 0; i < stage.GoalLines.Count; i++)
            if (CountAll(stage, (TargetType)stage.arrTargetType[i]) is { } all && all < stage.arrTargetMax[i])
                yield return (stage.GoalLines[i],
                    $"the goal {(TargetType)stage.arrTargetType[i]} asks for {stage.arrTargetMax[i]}, "
                        + $"but the board never has more than {all}");
    }

    /// <summary>All of a kind that the board has for its goal; none where more can drop in or be made.</summary>
    static int? CountAll(ScriptablePuzzleStage stage, TargetType goal)
    {
        // Arms with a condition count only while nothing can add to the supply; if it fails, the
        // last arm looks for an obstacle with that target, and null means that no limit is known.
        // Fireflies are summed, since a cell holds a number of them. Soil values run in groups of
        // SoilObject.Kinds, whose first value has no emerald: with 3 kinds, 1 and 4 would not
        // count, but 2, 3, 5 and 6 would. Gnomes inside leaf bags are added through the bag's
        // record.
        return goal switch
        {
            TargetType.Ivy => Count(MapDataType.Ivy),
            TargetType.Honey => Count(MapDataType.Honey) + Count(MapDataType.HoneyPot),
            TargetType.HoneyPot => Count(MapDataType.HoneyPot),
            TargetType.Grass => Count(MapDataType.Grass),
            TargetType.FireFly => Values(stage, MapDataType.FireFly).Sum(static number => number),
            TargetType.Emerald => Values(stage, MapDataType.Soil).Count(static soil => soil > 0 && (soil - 1) % SoilObject.Kinds > 0),
            TargetType.Gnome => Count(MapDataType.Gnome) + Values(stage, MapDataType.LeafBag).Where(static bag => bag > 0)
                .Sum(bag => stage.arrLeafBagData.ElementAtOrDefault(bag - 1)?.gnomeMap.Count(static gnome => gnome > 0) ?? 0),
            TargetType.Frog when !Array.Exists(stage.arrFrogData, static data => data is { appearRate: > 0, appearMax: > 0 }) =>
                Count(MapDataType.Frog),
            TargetType.PaperBag when !Array.Exists(stage.arrPaperBagData, static data => data is { appearRate: > 0, appearMax: > 0 }) =>
                Count(MapDataType.PaperBag),
            TargetType.JamJar when stage.arrJamJarData is not [{ appearRate: > 0, appearMax: > 0 }, ..] => Count(MapDataType.JamJar),
            TargetType.Butterfly when Count(MapDataType.Butterfly) == 0 => Count(MapDataType.Butterfly2),
            TargetType.Lemonade when !Values(stage, MapDataType.PlaceType).Contains((byte)PlaceType.NewPieceWithLemonade) =>
                Values(stage, MapDataType.FixPiece).Count(static piece => piece == (byte)PieceType.Lemonade),
            _ => Array.Find(Obstacles.All, kind => kind.Target == goal) is { } kind ? Count(kind.Layer) : null
        };

        // Counts cells and not strengths: a cell with 3 counts once.
        int Count(MapDataType layer) => Values(stage, layer).Count(static value => value > 0);
    }

    static IEnumerable<(string, string)> FindLayerMistakes(ScriptablePuzzleStage stage)
    {
        // Burrows pair up as 1 with 2, 3 with 4 and so on, and each value may stand on the board
        // once. With 1, 2 and 4 the partner 3 is missing, so the layer is reported.
        var burrows = Values(stage, MapDataType.Warp).Where(static value => value > 0).ToArray();
        if (burrows.Distinct().Count() < burrows.Length
            || burrows.Any(value => !burrows.Contains((byte)(value % 2 == 1 ? value + 1 : value - 1))))
            yield return ("warps", "every burrow has one way in and one way out");
        // Cells name their record counting from 1, so the highest value may equal the number of
        // records but not pass it. An empty layer counts as 0 and passes.
        foreach (var (layer, records) in ((MapDataType, int)[])[
            (MapDataType.LawnMower, stage.arrLawnMowerData.Length), (MapDataType.PaperBag, stage.arrPaperBagData.Length),
            (MapDataType.Sheet, stage.arrSheetData.Length), (MapDataType.LeafBag, stage.arrLeafBagData.Length),
            (MapDataType.StageLight, stage.arrStageLightData.Length)])
            if (Values(stage, layer).DefaultIfEmpty().Max() is var highest && highest > records)
                yield return ($"{layer}", $"the layer {layer} asks for record {highest}, but there are {records}");
        // The limits are inclusive, and only the highest value of a layer is reported.
        foreach (var (layer, most) in Limits)
            if (Values(stage, layer).DefaultIfEmpty().Max() is var highest && highest > most)
                yield return ($"{layer}", $"the layer {layer} goes to \"{StageReader.SignOf(most)}\", but has \"{StageReader.SignOf(highest)}\"");
        // Compared as plain numbers, so a layer whose number MapDataType does not know is reported
        // as well.
        foreach (var layer in stage.listMapType.Where(
            static layer => PuzzleController.Initializers.All(step => (int)step.MapDataType != layer)))
            yield return ($"{(MapDataType)layer}",
                $"nobody lays the layer {(MapDataType)layer}: it lacks a row in Obstacles.All or a line in PuzzleController.Initializers");
        // Zeros are skipped because 0 is also what the search gives when it finds nothing. Only
        // the first wrong value of a layer is named.
        foreach (var kind in Obstacles.All)
            if (Values(stage, kind.Layer).FirstOrDefault(value => value != 0 && !kind.Accepts(value)) is > 0 and var wrong)
                yield return ($"{kind.Layer}", $"the layer {kind.Layer} has no \"{StageReader.SignOf(wrong)}\"");
        // Every record is checked, whether or not a cell uses it.
        foreach (var light in stage.arrStageLightData)
            if (light.type >= StageLightObject.Templates.Length || light.arrColor.Length != light.type + 4
                || light.arrColor.Distinct().Count() != light.type + 4)
                yield return (nameof(stage.arrStageLightData),
                    "a stage light has the type 0 with 4 colours or 1 with 5, and every colour once");
    }

    /// <summary>What covers several cells has to fit on the board. A river would tear a cloth.</summary>
    static IEnumerable<(string, string)> FindLargeThings(ScriptablePuzzleStage stage)
    {
        foreach (var layer in (MapDataType[])[MapDataType.Gnome, MapDataType.LeafBag, MapDataType.StageLight, MapDataType.Sheet])
        {
            // The values come row by row, so i % mapWidth is the column and i / mapWidth the row
            // of the top left corner. On a board 9 wide, index 17 is column 8, row 1; something 2
            // wide would reach column 10 and is reported.
            var values = Values(stage, layer).ToArray();
            for (var i = 0; i < values.Length; i++)
                if (values[i] > 0 && SizeOf(stage, layer, values[i]) is var (width, height)
                    && (i % stage.mapWidth + width > stage.mapWidth || i / stage.mapWidth + height > stage.mapHeight
                        || layer == MapDataType.Sheet && HasRiver(stage, i, width, height)))
                    yield return ($"{layer}", $"the {layer} at {i % stage.mapWidth}, {i / stage.mapWidth} does not fit on the board");
        }
    }

    /// <summary>
    /// Leaf bags and stage lights cover 2 x 2 whatever their value, which is the number of a
    /// record. A sheet without its record gets 0 x 0 and so passes the test of size;
    /// FindLayerMistakes reports it instead.
    /// </summary>
    static (int Width, int Height) SizeOf(ScriptablePuzzleStage stage, MapDataType layer, byte value) => layer switch
    {
        MapDataType.Gnome => new GnomeType(value) is var gnome ? (gnome.Width, gnome.Height) : default,
        MapDataType.Sheet => stage.arrSheetData.ElementAtOrDefault(value - 1) is { } cloth ? (cloth.width, cloth.height) : default,
        _ => (2, 2)
    };

    /// <summary>
    /// Tests the ground under the rectangle, with the corner included and the far edges not. On a
    /// board 9 wide, corner 10 with 2 x 2 covers the cells 10, 11, 19 and 20.
    /// </summary>
    static bool HasRiver(ScriptablePuzzleStage stage, int corner, int width, int height) => Values(stage, MapDataType.BlockType)
        .Where((_, i) => i % stage.mapWidth - corner % stage.mapWidth is var x && x >= 0 && x < width
            && i / stage.mapWidth - corner / stage.mapWidth is var y && y >= 0 && y < height)
        .Any(static ground => ((BlockType)ground).IsRiver());

    /// <summary>
    /// Flattens the layer row by row, the order on which the index arithmetic above relies. A layer
    /// shorter than the board is not reported as a mistake: GetMapData throws, and the exception
    /// reaches whoever enumerates the checks.
    /// </summary>
    static IEnumerable<byte> Values(ScriptablePuzzleStage stage, MapDataType layer) => stage.GetMapData(layer)?.Cast<byte>() ?? [];
}
