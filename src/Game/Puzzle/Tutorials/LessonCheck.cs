/*
 * Checks a lesson against the stored map of its stage and yields mistakes lazily, in the order of
 * the steps. A step is tested for its cells, the thing it names, the owner of the gauge and its
 * move, and local functions read the map for these tests. Moves are judged on the starting layout
 * through GuidedMove, so columns where an earlier step made a special piece are exempt.
 */
namespace Tavi.Puzzle;

/// <summary>What must hold for a lesson and the stage that it begins.</summary>
public static class LessonCheck
{
    /// <summary>Mistakes with the line of the lesson that they are about.</summary>
    public static IEnumerable<(int Line, string Text)> FindMistakes(Lesson lesson, ScriptablePuzzleStage stage)
    {
        // Special pieces that the lesson has made by then: what they are used for shows only in play.
        var made = new HashSet<int>();
        // Without a layer of fixed pieces a grid of zeros takes its place, so that PieceAt can
        // index it.
        var pieces = stage.GetMapData(MapDataType.FixPiece) ?? new byte[stage.mapHeight, stage.mapWidth];
        if (lesson.Steps.Count == 0)
            yield return (1, "the lesson says nothing");
        foreach (var step in lesson.Steps)
        {
            // A step with cells off the board gets no further tests, because Holds indexes the
            // layers without looking at bounds.
            if (step.Places.Concat(step.Others)
                .Any(place => place.Part == LessonPart.None && !(IsOnBoard(place.First) && IsOnBoard(place.Last))))
            {
                yield return (step.Line, $"{stage.Name} has only {stage.mapWidth} columns and {stage.mapHeight} rows");
                continue;
            }
            if (step.Thing.Length > 0 && step.Places.Any(place => !Holds(place, step.Thing)))
                yield return (step.Line, $"{stage.Name} has no {step.Thing} there");
            // Speakers count one lower than characters: speaker 0 fits a skill of character 1.
            if (step.Places.Any(static place => place.Part == LessonPart.Gauge)
                && stage.SkillType.GetCharacterNo() != (int)lesson.Speaker + 1)
                yield return (step.Line, $"the gauge of {stage.Name} is not the speaker's: its skill is {stage.SkillType}");
            if (step.Act is not (LessonAct.Swap or LessonAct.Fire) || step.Places[0].Part != LessonPart.None || made.Contains(step.Cell.X))
                continue;
            var to = step.Cell + step.Direction.Step();
            // A special piece on either side makes a swap worthwhile without a match; firing needs
            // a bomb in the cell itself.
            if (step.Act == LessonAct.Fire ? PieceAt(step.Cell).IsBomb() : IsSpecial(step.Cell) || IsOnBoard(to) && IsSpecial(to))
                continue;
            var matches = step.Act == LessonAct.Fire
                ? [] : GuidedMove.FindMatches(cell => PieceAt(cell).GetMatchColor(), step.Cell, step.Direction);
            if (matches.Count == 0)
                yield return (step.Line,
                    $"{stage.Name} has nothing there that this move would {(step.Act == LessonAct.Fire ? "set off" : "match")}");
            // Two lines, or one of four cells (0 to 3 gives 3, which is over 2), count as making a
            // special piece. Only its column is kept, so a later move that begins anywhere in that
            // column goes unchecked.
            if (matches.Count > 1 || matches.Exists(static line => line.Last.X - line.First.X + line.Last.Y - line.First.Y > 2))
                made.Add(to.X);
        }

        bool IsOnBoard(BlockPosition cell) => cell.X >= 0 && cell.Y >= 0 && cell.X < stage.mapWidth && cell.Y < stage.mapHeight;

        PieceType PieceAt(BlockPosition cell) => IsOnBoard(cell) ? FixPieceType.GetPieceType(pieces[cell.Y, cell.X]) : PieceType.None;

        bool IsSpecial(BlockPosition cell) => PieceAt(cell).IsBomb() || PieceAt(cell).IsRainbowBlast();

        bool Holds(LessonPlace place, string thing)
        {
            for (var y = place.First.Y; y <= place.Last.Y; y++)
                for (var x = place.First.X; x <= place.Last.X; x++)
                    if (Enum.TryParse<PieceType>(thing, out var piece) && PieceAt(new BlockPosition(x, y)) == piece
                        || Enum.TryParse<MapDataType>(thing, out var layer) && stage.GetMapData(layer)?[y, x] > 0
                        || Enum.TryParse<PlaceType>(thing, out var ground)
                            && stage.GetMapData(MapDataType.PlaceType)?[y, x] == (byte)ground)
                        return true;
            return false;
        }
    }
}
