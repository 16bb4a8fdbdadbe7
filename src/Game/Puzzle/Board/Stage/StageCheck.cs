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

    public static IEnumerable<string> FindMistakes(ScriptablePuzzleStage stage)
    {
        var isBoard = stage.mapWidth is >= 3 and <= PuzzleDrop.LargestWidth && stage.mapHeight is >= 3 and <= PuzzleDrop.LastNewPieceRow + 1;
        if (!isBoard)
            yield return $"a board has 3 to {PuzzleDrop.LargestWidth} columns and 3 to {PuzzleDrop.LastNewPieceRow + 1} rows";
        else if (!Values(stage, MapDataType.PlaceType).Any(static place => (PlaceType)place is PlaceType.NewPiece or PlaceType.NewPieceWithLemonade))
            yield return "no new pieces can enter: the board needs a \"v\"";
        if (stage.moveMax + stage.limitMinute * 60 + stage.limitSecond == 0)
            yield return "the stage has neither moves nor seconds";
        if (BitOperations.PopCount(stage.bitPieceType & 63) < 3)
            yield return "fewer than 3 colours always match by themselves";
        foreach (var mistake in FindGoalMistakes(stage).Concat(isBoard ? FindLayerMistakes(stage).Concat(FindLargeThings(stage)) : []))
            yield return mistake;
    }

    static IEnumerable<string> FindGoalMistakes(ScriptablePuzzleStage stage)
    {
        var goals = stage.arrTargetType.Where(static goal => goal != 0).ToArray();
        if (goals.Length == 0)
            yield return "the stage has no goal";
        foreach (var goal in goals)
            if (((TargetType)goal).IsGummy() && (stage.bitPieceType >> goal - 1 & 1) == 0)
                yield return $"the goal {(TargetType)goal} is no colour of the stage";
        // What spreads has to go altogether.
        foreach (var (goal, layers) in ((TargetType, MapDataType[])[])[
            (TargetType.Ivy, [MapDataType.Ivy]), (TargetType.Honey, [MapDataType.Honey, MapDataType.HoneyPot])])
            if (Array.IndexOf(stage.arrTargetType, (int)goal) is var index and >= 0
                && layers.Sum(layer => Values(stage, layer).Count(static value => value != 0)) is var all && all != stage.arrTargetMax[index])
                yield return $"the goal {goal} asks for {stage.arrTargetMax[index]}, but the board has {all}, and all of it has to go";
    }

    static IEnumerable<string> FindLayerMistakes(ScriptablePuzzleStage stage)
    {
        var burrows = Values(stage, MapDataType.Warp).Where(static value => value > 0).ToArray();
        if (burrows.Distinct().Count() < burrows.Length || burrows.Any(value => !burrows.Contains((byte)(value % 2 == 1 ? value + 1 : value - 1))))
            yield return "every burrow has one way in and one way out";
        foreach (var (layer, records) in ((MapDataType, int)[])[
            (MapDataType.LawnMower, stage.arrLawnMowerData.Length), (MapDataType.PaperBag, stage.arrPaperBagData.Length),
            (MapDataType.Sheet, stage.arrSheetData.Length), (MapDataType.LeafBag, stage.arrLeafBagData.Length),
            (MapDataType.StageLight, stage.arrStageLightData.Length)])
            if (Values(stage, layer).DefaultIfEmpty().Max() is var highest && highest > records)
                yield return $"the layer {layer} asks for record {highest}, but there are {records}";
        foreach (var (layer, most) in Limits)
            if (Values(stage, layer).DefaultIfEmpty().Max() is var highest && highest > most)
                yield return $"the layer {layer} goes to {most}, but has {highest}";
        foreach (var kind in Obstacles.All)
            if (Values(stage, kind.Layer).FirstOrDefault(value => value != 0 && !kind.Accepts(value)) is > 0 and var wrong)
                yield return $"the layer {kind.Layer} has no {wrong}";
        foreach (var light in stage.arrStageLightData)
            if (light.type >= StageLightObject.Templates.Length || light.arrColor.Distinct().Count() != light.type + 4 || light.arrColor.Length != light.type + 4)
                yield return "a stage light has the type 0 with 4 colours or 1 with 5, and every colour once";
    }

    /// <summary>What covers several cells has to fit on the board. A river would tear a cloth.</summary>
    static IEnumerable<string> FindLargeThings(ScriptablePuzzleStage stage)
    {
        foreach (var layer in (MapDataType[])[MapDataType.Gnome, MapDataType.LeafBag, MapDataType.StageLight, MapDataType.Sheet])
        {
            var values = Values(stage, layer).ToArray();
            for (var i = 0; i < values.Length; i++)
                if (values[i] > 0 && SizeOf(stage, layer, values[i]) is var (width, height)
                    && (i % stage.mapWidth + width > stage.mapWidth || i / stage.mapWidth + height > stage.mapHeight
                        || layer == MapDataType.Sheet && HasRiver(stage, i, width, height)))
                    yield return $"the {layer} at {i % stage.mapWidth}, {i / stage.mapWidth} does not fit on the board";
        }
    }

    static (int Width, int Height) SizeOf(ScriptablePuzzleStage stage, MapDataType layer, byte value) => layer switch
    {
        MapDataType.Gnome => new GnomeType(value) is var gnome ? (gnome.Width, gnome.Height) : default,
        MapDataType.Sheet => stage.arrSheetData.ElementAtOrDefault(value - 1) is { } cloth ? (cloth.width, cloth.height) : default,
        _ => (2, 2)
    };

    static bool HasRiver(ScriptablePuzzleStage stage, int corner, int width, int height) => Values(stage, MapDataType.BlockType)
        .Where((_, i) => i % stage.mapWidth - corner % stage.mapWidth is var x && x >= 0 && x < width
            && i / stage.mapWidth - corner / stage.mapWidth is var y && y >= 0 && y < height)
        .Any(static ground => ((BlockType)ground).IsRiver());

    static IEnumerable<byte> Values(ScriptablePuzzleStage stage, MapDataType layer) => stage.GetMapData(layer)?.Cast<byte>() ?? [];
}
