/*
 * Builds a tree of scene objects from the lines of a template and reports what cannot be read as
 * mistakes. The order of its passes matters: the lines are walked recursively to create, place,
 * change or cut objects, while component settings are only queued; then a ValueReader applies the
 * queue; last, images take the size of their pictures. Settings wait because one may name an
 * object that a later line creates. An instance serves one document, and its methods share the
 * queue, the set of sized objects and the tally of copied ones.
 */
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Reads a template: a tree of objects with their components. <c>/Name</c> begins a new child, <c>/Name = Path</c> one that is another
/// template, <c>@Name</c> changes a part that is there already; words in small letters place an object, a capital begins a component.
/// </summary>
sealed class TemplateReader : ContentReader
{
    /// <summary>
    /// X runs from left to right and Y from bottom to top, so top-left is (0, 1). Both anchor and
    /// pivot look here.
    /// </summary>
    static readonly Dictionary<string, Vector2> Corners = new()
    {
        ["center"] = new(0.5f, 0.5f), ["left"] = new(0, 0.5f), ["right"] = new(1, 0.5f), ["top"] = new(0.5f, 1), ["bottom"] = new(0.5f, 0),
        ["top-left"] = new(0, 1), ["top-right"] = new(1, 1), ["bottom-left"] = new(0, 0), ["bottom-right"] = new(1, 0)
    };

    /// <summary>Templates within templates multiply, and a few lines could ask for all memory.</summary>
    const int MostObjects = 20_000;

    readonly AssetStore assets;
    /// <summary>
    /// Settings that wait for the finished tree, in the order they were written. Self is the object
    /// from which "." in a value starts, and Line lets a mistake be told where it stands.
    /// </summary>
    readonly List<(object Target, string Word, SceneObject Self, int Line)> settings = [];
    /// <summary>
    /// Objects that got a size or fill in this document. A size that was written out may equal
    /// PlainSize, and FitToPictures could not tell it from none.
    /// </summary>
    readonly HashSet<SceneObject> sized = [];
    /// <summary>
    /// Objects in the templates asked for so far, held against MostObjects; those written in this
    /// document itself are not counted.
    /// </summary>
    int copied;

    TemplateReader(AssetStore assets, string file, List<Mistake> mistakes) : base(file, mistakes) => this.assets = assets;

    /// <summary>Reads what can be read; what is wrong is told and left out.</summary>
    public static SceneObject Read(AssetStore assets, string file, string text, List<Mistake> mistakes)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        return new TemplateReader(assets, file, mistakes).Read(name, ContentText.Read(file, text, mistakes));
    }

    SceneObject Read(string name, List<ContentLine> lines)
    {
        SceneObject? root = null;
        // Only the first line can be a base. When the copy fails, root stays null, the other lines
        // are dropped and an empty object is returned.
        if (lines.Count > 0 && lines[0].First == "base")
        {
            Try(lines[0].Number, () => root = CopyOf(
                lines[0].Words.Count == 2 ? lines[0].Words[1] : throw new FormatException("after \"base\" comes the path of a template")));
            // Without it nothing below would find its place.
            lines = root is null ? [] : lines[1..];
        }
        root ??= new SceneObject(name, world: null);
        root.Name = name;
        foreach (var line in lines)
            ReadLine(line, root);

        var values = new ValueReader(assets, root);
        foreach (var (target, word, self, line) in settings)
            Try(line, () => values.Set(target, word, self));
        // Has to follow the settings, since they may give an Image its sprite.
        FitToPictures(root);
        return root;
    }

    void ReadLine(ContentLine line, SceneObject thing)
    {
        switch (line.First[0])
        {
            case '/':
                ReadChild(line, thing);
                break;
            case '@':
                var path = line.First[1..];
                if (thing.Transform.At(path) is not { } part || path.Length == 0)
                    Complain(line.Number, $"\"{thing.Name}\" has no part \"{path}\"{thing.Transform.Nearest(path)}");
                else if (line.Words is [_, "gone"])
                    part.Cut();
                else
                    ReadObject(line, part.Object, 1);
                break;
            case '+' or (>= 'A' and <= 'Z'):
                ReadComponent(line, thing);
                break;
            default:
                ReadPlacement(line, thing, 0);
                foreach (var below in line.Below)
                    Complain(below.Number, "this line stands too far in");
                break;
        }
    }

    void ReadChild(ContentLine line, SceneObject parent)
    {
        var name = ContentText.Unquote(line.First[1..]);
        // In "/Door = Props/Door at 10 20" the placement begins at word 3, after the path. "/Door
        // =" is no copy, and Place refuses the "=".
        var isCopy = line.Words.Count > 2 && line.Words[1] == "=";
        var child = new SceneObject(name, world: null);
        // If the copy fails, the plain object made above stays, so the lines below still have
        // something to work on.
        if (isCopy)
            Try(line.Number, () => child = CopyOf(line.Words[2]));
        child.Name = name;
        if (name.Length == 0)
            Complain(line.Number, "after \"/\" comes the name of an object, without a space");
        // Hung in and given its LayoutRect before its own lines are read, so that "at" on a child
        // of a laid-out parent sets AnchoredPosition and not LocalPosition.
        child.Transform.Hang(parent.Transform);
        if (parent.Rect is not null && child.Rect is null)
            child.Add<LayoutRect>();
        child.Rect?.Refresh();
        ReadObject(line, child, isCopy ? 3 : 1);
    }

    void ReadObject(ContentLine line, SceneObject thing, int firstWord)
    {
        ReadPlacement(line, thing, firstWord);
        foreach (var below in line.Below)
            ReadLine(below, thing);
    }

    /// <summary>
    /// "+Name" adds another component even where one of that type exists. "Name" takes the first of
    /// exactly that type, which is how a part of a copied template is changed, and adds one only if
    /// there is none.
    /// </summary>
    void ReadComponent(ContentLine line, SceneObject thing)
    {
        var isAdded = line.First[0] == '+';
        Try(line.Number, () =>
        {
            var type = assets.Types.Find(isAdded ? line.First[1..] : line.First, typeof(Component));
            var component = isAdded ? null : thing.Components.FirstOrDefault(c => c.GetType() == type);
            component ??= thing.Add(type);
            for (var i = 1; i < line.Words.Count; i++)
                settings.Add((component, line.Words[i], thing, line.Number));
            foreach (var below in line.Below)
                foreach (var word in below.Words)
                    settings.Add((component, word, thing, below.Number));
        });
    }

    /// <summary>
    /// Words that place an object: <c>at 10 20 size 300 80 scale 1.2 turn 30 anchor top-left pivot 0 1 fill 12 inactive tag X layer 5</c>.
    /// </summary>
    void ReadPlacement(ContentLine line, SceneObject thing, int from)
    {
        // One Try spans the line: the first wrong word ends it, and what stood before keeps its
        // effect. In "at 10 20 sice 5" the position is set and the rest is skipped.
        var words = new Queue<string>(line.Words.Skip(from));
        Try(line.Number, () =>
        {
            while (words.TryDequeue(out var word))
                Place(thing, word, words);
        });
    }

    /// <summary>
    /// Takes from the queue the words that belong to this one, so that the loop in ReadPlacement
    /// finds the next placement word at its head.
    /// </summary>
    void Place(SceneObject thing, string word, Queue<string> words)
    {
        switch (word)
        {
            case "at":
                // A third number is the depth and is taken only without a LayoutRect; with one it
                // stays in the queue and is refused as the next word.
                var (x, y) = (Next(), Next());
                if (thing.Rect is { } placed)
                    placed.AnchoredPosition = new Vector2(x, y);
                else
                    thing.Transform.LocalPosition = new Vector3(x, y, MoreNumbers() ? Next() : 0);
                break;
            case "scale":
                // "scale 2" gives (2, 2, 1) and "scale 2 3" gives (2, 3, 1).
                var scale = Next();
                thing.Transform.LocalScale = new Vector3(scale, MoreNumbers() ? Next() : scale, 1);
                break;
            case "turn":
                thing.Transform.LocalAngles = new Vector3(0, 0, Next());
                break;
            case "size":
                Rect(thing).SizeDelta = new Vector2(Next(), Next());
                sized.Add(thing);
                break;
            case "anchor":
                // Only peeked at, because a word that is no corner must still be there for Range.
                if (words.TryPeek(out var corner) && Corners.TryGetValue(corner, out var at))
                {
                    words.Dequeue();
                    (Rect(thing).AnchorMin, Rect(thing).AnchorMax) = (at, at);
                    break;
                }
                // A range holds start and end along one axis. "anchor 0..1 0.5" gives across (0,
                // 1) and up (0.5, 0.5), so AnchorMin becomes (0, 0.5) and AnchorMax (1, 0.5).
                var (across, up) = (Range(), Range());
                (Rect(thing).AnchorMin, Rect(thing).AnchorMax) = (new Vector2(across.X, up.X), new Vector2(across.Y, up.Y));
                break;
            case "pivot":
                Rect(thing).Pivot = words.TryPeek(out var side) && Corners.TryGetValue(side, out var point)
                    ? Take(point)
                    : new Vector2(Next(), Next());
                break;
            case "fill":
                Rect(thing).Stretch(MoreNumbers() ? Next() : 0);
                sized.Add(thing);
                break;
            case "inactive" or "active":
                thing.TakeSwitch(word == "active");
                break;
            case "tag":
                thing.Tag = words.TryDequeue(out var tag) ? tag : throw new FormatException("after \"tag\" comes a word");
                break;
            case "layer":
                thing.Layer = (int)Next();
                break;
            default:
                // The list only feeds the hint at a similar word; a new case above belongs in it
                // too.
                throw new FormatException($"\"{word}\" is no way to place an object" + ContentTypes.Closest(
                    word, ["at", "scale", "turn", "size", "anchor", "pivot", "fill", "inactive", "active", "tag", "layer"]));
        }

        Vector2 Take(Vector2 value)
        {
            words.Dequeue();
            return value;
        }

        float Next() =>
            words.TryDequeue(out var next) ? ValueReader.Number(next) : throw new FormatException($"a number is missing after \"{word}\"");

        // Looks without taking, so an optional number can be left out before the next placement
        // word.
        bool MoreNumbers() => words.TryPeek(out var next) && float.TryParse(next, Numbers.Float, Numbers.Plain, out _);

        // "0.2" for a point, "0..1" for a stretch.
        Vector2 Range()
        {
            var text = words.TryDequeue(out var next)
                ? next
                : throw new FormatException("after \"anchor\" comes a corner such as top-left, or two numbers or ranges such as 0..1");
            // "0..1" has its dots at 1 and gives (0, 1); "0.2" has none and gives (0.2, 0.2),
            // where start and end are the same.
            var dots = text.IndexOf("..", StringComparison.Ordinal);
            return dots < 0
                ? new Vector2(ValueReader.Number(text))
                : new Vector2(ValueReader.Number(text[..dots]), ValueReader.Number(text[(dots + 2)..]));
        }
    }

    static LayoutRect Rect(SceneObject thing) => thing.Rect ?? thing.Add<LayoutRect>();

    /// <summary>
    /// Counts before it copies, so that no memory goes into a copy that is refused. The tally only
    /// grows: of a template with 9,000 objects two copies make 18,000, the third would make 27,000
    /// and throws, and after that this reader refuses further copies of any size.
    /// </summary>
    SceneObject CopyOf(string path)
    {
        var template = (SceneObject)assets.LoadReferenced(ContentText.Unquote(path), typeof(SceneObject), out _);
        if ((copied += Count(template.Transform)) > MostObjects)
            throw new FormatException($"with \"{path}\" it has more than {MostObjects} objects");
        return Copier.CopyTemplate(template);
    }

    static int Count(Transform part)
    {
        var count = 1;
        foreach (var child in part.ChildList)
            count += Count(child);
        return count;
    }

    /// <summary>An image without a size of its own is as large as its picture.</summary>
    void FitToPictures(SceneObject thing)
    {
        // Stretched anchors are left alone, and so is a SizeDelta other than PlainSize, which may
        // have come with a copied template.
        if (thing.Get<Image>() is { Sprite: { } sprite } && thing.Rect is { } rect && !sized.Contains(thing)
            && rect.AnchorMin == rect.AnchorMax && rect.SizeDelta == LayoutRect.PlainSize)
            rect.SizeDelta = sprite.Size;
        foreach (var child in thing.Transform.ChildList)
            FitToPictures(child.Object);
    }
}
