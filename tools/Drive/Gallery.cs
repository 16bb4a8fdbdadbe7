using System.Numerics;
using Tavi.Debugging;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Opens every window and screen of <see cref="WindowList"/> in both languages, takes its picture in windows of several shapes, and names
/// texts that cannot be read well, and what lies over words and faces.
/// </summary>
sealed class Gallery(Journey journey, string folder, Action<string> tell)
{
    /// <summary>Smaller letters than these are hard to read, in pixels of a picture that is 1080 high.</summary>
    const float SmallestText = 20;

    static readonly (string Name, int Width, int Height)[] Shapes = [("wide", 1920, 1080), ("small", 1280, 720), ("narrow", 1000, 1400)];

    readonly SortedSet<string> found = [];

    static World World => World.Current;

    /// <summary>True when there is nothing to name.</summary>
    /// <param name="word">Only windows with this in their names.</param>
    public bool Run(string word)
    {
        var chosen = WindowList.All.Where(window => window.Name.Contains(word, StringComparison.OrdinalIgnoreCase)).ToList();
        // The title comes last: from there on the services run, and the way to anywhere else is long.
        var places = chosen.OrderBy(static window => window.Place == GameSceneType.TITLE)
            .GroupBy(static window => (window.Place, Stage: window.Place == GameSceneType.PUZZLE ? window.Stage : 0)).ToList();
        foreach (var place in places)
            foreach (var language in (string[])["en", "ja"])
            {
                Go(place.Key.Place, place.Key.Stage, language);
                foreach (var window in place)
                    if (!Show(window, language))
                        Go(place.Key.Place, place.Key.Stage, language);
            }
        foreach (var fault in found)
            tell(fault);
        tell($"{chosen.Count} windows in {folder}, {found.Count} faults");
        return found.Count == 0;
    }

    void Go(GameSceneType place, int stage, string language)
    {
        journey.Take("size", "1920", "1080");
        journey.Take(place == GameSceneType.TITLE ? "services" : "restart");
        journey.Take("scene", place == GameSceneType.TITLE ? "title" : "adventure");
        // Everything is read anew in that language.
        journey.Take("language", language);
        SaveDataManager.Instance.Save();
        journey.Take("restart");
        journey.Take("scene", place == GameSceneType.TITLE ? "title" : "adventure");
        if (stage > 0)
            journey.Take("stage", $"{stage}");
        journey.Take("wait", "4");
    }

    /// <summary>True when everything is as it was before.</summary>
    bool Show(WindowEntry window, string language)
    {
        var (canvases, texts) = (Canvases(), World.FindAll<Text>().ToHashSet());
        // A screen that was there already is looked at as a whole.
        var isScreen = window.Open is null;
        window.Open?.Invoke();
        journey.Take("wait", $"{window.After:0.0}");
        foreach (var (shape, width, height) in Shapes)
        {
            journey.Take("size", $"{width}", $"{height}");
            journey.Take("wait", "0.1");
            var name = $"{window.Name.Replace('/', '-')}-{language}-{shape}";
            journey.TakePicture(Path.Combine(folder, name + ".png"));
            foreach (var fault in ScreenEye.FindCoveredWords(World).Concat(ScreenEye.FindCoveredFaces(World)))
                found.Add($"{name}: {fault}");
            foreach (var text in World.FindAll<Text>())
                if ((isScreen || !texts.Contains(text)) && Check(text) is { } fault)
                    found.Add($"{name}: {fault}: \"{text.Words.Replace("\n", "\\n")}\" ({text.Object.Path})");
        }
        journey.Take("size", "1920", "1080");
        if (isScreen)
            return true;
        journey.Take("back");
        journey.Take("wait", "1");
        return canvases.SetEquals(Canvases());
    }

    static HashSet<Canvas> Canvases() => [.. World.FindAll<Canvas>()];

    static string? Check(Text text)
    {
        if (text.Layout.Characters.Count == 0 || !Screenplay.CanBeSeen(text) || Camera.Main is not { } camera)
            return null;
        if (text.Words == MasterData.TextManager.DefaultText || text.Words.Contains("{0}"))
            return "has no words";
        var toWorld = text.Transform.ToWorld;
        var unit = new Vector2(toWorld.M21, toWorld.M22).Length() * camera.PixelSize.Y / camera.ViewSize.Y;
        var size = text.Layout.Characters.Max(static letter => letter.Size) * unit * Math.Max(1, 1080 / camera.PixelSize.Y);
        // Some wait at the size of nothing until they spring up.
        if (size < 1)
            return null;
        if (!text.Fits)
            return "does not fit";
        if (size < SmallestText - 0.5f)
            return $"is {size:0} pixels high";
        var (min, max) = text.Extent;
        return text.Rect is not null && text.Object.GetInParents<RectMask>() is null
            && !(IsSeen(min) && IsSeen(max)) ? "leaves the picture" : null;

        bool IsSeen(Vector2 corner)
        {
            var pixel = camera.WorldToScreen(Vector3.Transform(new Vector3(corner, 0), toWorld));
            return pixel.X > -1 && pixel.Y > -1 && pixel.X < camera.PixelSize.X + 1 && pixel.Y < camera.PixelSize.Y + 1;
        }
    }
}
