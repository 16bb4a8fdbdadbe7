/*
 * Turns the text of a lesson's file into a Lesson. Read makes one reader for the file and sends
 * the lines through Try to ReadLine, which sets a property of the lesson or has ReadStep build a
 * step from the words and the texts below them. Words that fit nothing raise a FormatException
 * that says what is wrong.
 */
namespace Tavi.Puzzle;

/// <summary>
/// Reads a lesson's file: a step a line, and below it what is said, as in files of texts.
/// <code>
/// by Lily
/// swap 0,1 right
///   001_001 Slide this piece to the right.
///     このピースを右にスライドして。
/// show 1,3 Gnome
///   001_005 Look!
///     見て！
/// </code>
/// </summary>
public sealed class LessonReader : ContentReader
{
    readonly Lesson lesson;

    LessonReader(string path, string file, List<Mistake> mistakes) : base(file, mistakes) => lesson = new Lesson { Name = path };

    /// <summary>Reads a lesson; none when anything about it is wrong.</summary>
    public static Lesson? Read(string path, string file, string text, List<Mistake> mistakes)
    {
        // The list may already hold mistakes from elsewhere, so only its growth during this call
        // decides.
        var (reader, before) = (new LessonReader(path, file, mistakes), mistakes.Count);
        foreach (var line in ContentText.Read(file, text, mistakes))
            reader.Try(line.Number, () => reader.ReadLine(line));
        return mistakes.Count == before ? reader.lesson : null;
    }

    void ReadLine(ContentLine line)
    {
        switch (line.Words)
        {
            // "by Lily" looks up Lily_0000, whatever the case of its letters; the hint cuts the
            // names at the underscore again.
            case ["by", var who]:
                lesson.Speaker = Choice<PuzzleTutorialDefine.FaceIconType>($"{who}_0000")
                    ?? throw new FormatException($"nobody called {who} teaches" + ContentTypes.Closest(
                        who, Enum.GetNames<PuzzleTutorialDefine.FaceIconType>().Select(static face => face.Split('_')[0])));
                break;
            case ["without", "gauge"]:
                lesson.HidesGauge = true;
                break;
            default:
                var act = Choice<LessonAct>(line.First) ?? throw new FormatException($"\"{line.First}\" is no step"
                    + ContentTypes.Closest(line.First, Enum.GetNames<LessonAct>().Select(static name => name.ToLowerInvariant())));
                lesson.Steps.Add(ReadStep(line, act));
                break;
        }
    }

    static LessonStep ReadStep(ContentLine line, LessonAct act)
    {
        var (places, others, direction, thing, picture) =
            (new List<LessonPlace>(), new List<LessonPlace>(), FlickDir.None, "", default(UITutorialWindow.SpriteType));
        // The order of these tests decides what an ambiguous word means. Cells after the first of
        // a swap or fire, or after a thing, are only lit: "swap 0,1 right 3,1..5,1" begins at 0,1
        // and puts 3,1..5,1 among the others, and "show 1,3 Gnome 2,3" looks for the gnome at 1,3
        // alone.
        foreach (var word in line.Words.Skip(1))
            if (char.IsDigit(word[0]))
                (places.Count > 0 && act is LessonAct.Swap or LessonAct.Fire || thing.Length > 0 ? others : places).Add(ReadCells(word));
            else if (Choice<LessonPart>(word) is { } part)
                places.Add(new LessonPlace(default, default, part));
            else if (Choice<FlickDir>(word) is { } dir)
                direction = dir;
            else if (act == LessonAct.Prize)
                picture = Choice<UITutorialWindow.SpriteType>(word) ?? throw new FormatException($"there is no picture of {word}");
            else if (Enum.TryParse<MapDataType>(word, out _) || Enum.TryParse<PlaceType>(word, out _)
                || Enum.TryParse<PieceType>(word, out _))
                thing = word;
            else
                throw new FormatException(
                    $"\"{word}\" is neither a place nor a direction nor what can lie on a board" + ContentTypes.Closest(
                    word, [.. Enum.GetNames<MapDataType>(), .. Enum.GetNames<PieceType>(), .. Enum.GetNames<FlickDir>(),
                        .. Enum.GetNames<LessonPart>()]));
        // The first word of a text is its id without the prefix: 001_001 becomes TUTORIAL_001_001.
        var texts = line.Below.Select(static text => Lesson.TextPrefix + text.First).ToArray();
        // StageTutorial relies on these counts: it reads a title and a body for a prize, nothing
        // for a gift and one sentence otherwise.
        var wanted = act switch
        {
            LessonAct.Prize => 2,
            LessonAct.Gift => 0,
            _ => 1
        };
        if (texts.Length != wanted)
            throw new FormatException($"\"{line.First}\" has {wanted} texts below it, not {texts.Length}");
        // LessonCheck and StageTutorial read the first place of a swap or fire without asking
        // whether there is one.
        if (act is LessonAct.Swap or LessonAct.Fire or LessonAct.Point && places.Count == 0)
            throw new FormatException($"\"{line.First}\" needs a cell");
        return new LessonStep(line.Number, act, [.. places], direction, thing, [.. others], picture, texts);
    }

    /// <summary>"3,4" or "1,4..8,7".</summary>
    static LessonPlace ReadCells(string word)
    {
        var ends = word.Split("..").Select(static end =>
            end.Split(',') is [var x, var y] && int.TryParse(x, out var column) && int.TryParse(y, out var row)
            ? new BlockPosition(column, row)
            : throw new FormatException($"\"{end}\" is no cell: it is written column,row, counted from 0 at the top left")).ToArray();
        // A single cell is both ends: "3,4" runs from 3,4 to 3,4.
        return new LessonPlace(ends[0], ends[^1]);
    }

    /// <summary>
    /// Enum.TryParse accepts numbers as well as names, so words that begin with a digit are turned
    /// away first. Null lets the caller try another kind of word or complain.
    /// </summary>
    static T? Choice<T>(string word) where T : struct, Enum =>
        !char.IsDigit(word[0]) && Enum.TryParse<T>(word, ignoreCase: true, out var value) ? value : null;
}
