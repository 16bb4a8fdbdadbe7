using System.Numerics;
using System.Text;

namespace Tavi.Drive;

/// <summary>Finds what is on the screen, as a player would name it.</summary>
sealed class Screenplay(World world)
{
    readonly List<Graphic> touched = [];

    /// <summary>An object that is there and active, by the end of its path.</summary>
    public SceneObject? Find(string path)
    {
        var parts = path.Split('/');
        foreach (var transform in world.FindAll<Component>())
            if (transform.Object is { IsActiveInScene: true } thing && Fits(thing, parts))
                return thing;
        return null;
    }

    static bool Fits(SceneObject thing, string[] parts)
    {
        var at = thing.Transform;
        for (var i = parts.Length - 1; i >= 0; i--, at = at.Parent)
            if (at is null || at.Object.Name != parts[i] && at.Object.Name != parts[i] + "(Clone)")
                return false;
        return true;
    }

    /// <summary>A text that can be read now and has these words; one that says nothing else comes first.</summary>
    public Text? FindText(string words, bool onButton = false)
    {
        var sought = words.Replace('\'', '’');
        return world.FindAll<Text>().Where(text => text.Words.Contains(sought, StringComparison.OrdinalIgnoreCase) && CanBeSeen(text)
            && (!onButton || text.Object.GetInParents<Button>() is not null)).MinBy(text => text.Words.Length > sought.Length);
    }

    public static bool CanBeSeen(Text text) => CanBeSeen(text.Object, text.Color.A);

    /// <summary>No group that it belongs to has faded, and it has not shrunk to nothing.</summary>
    public static bool CanBeSeen(SceneObject thing, float opacity)
    {
        if (MathF.Abs(thing.Transform.WorldScale.X) < 0.001f)
            return false;
        for (var at = thing.Transform; at is not null; at = at.Parent)
            opacity *= at.Object.Get<CanvasGroup>()?.Alpha ?? 1;
        return opacity > 0.2f;
    }

    /// <summary>
    /// Where to tap something, by its path or by what is written on it. False when nothing is there, or something lies over it.
    /// </summary>
    public bool FindPlace(string name, out Vector2 place, out string? obstacle)
    {
        (place, obstacle) = (default, null);
        if ((Find(name) ?? FindText(name, onButton: true)?.Object ?? FindText(name)?.Object) is not { } thing
            || Camera.Main is not { } camera)
            return false;
        var pixel = camera.WorldToScreen(Middle(thing));
        place = Journey.FromPixels(pixel);
        if (thing.Rect is null)
            return true;
        world.Pointer.FindAll(pixel, touched);
        var top = touched.FirstOrDefault()?.Object;
        var target = thing.GetInParents<Button>()?.Object ?? thing;
        for (var at = top?.Transform; at is not null; at = at.Parent)
            if (at.Object == target)
                return target.Get<Button>() is not { CanBeUsed: false };
        obstacle = top?.Path;
        return false;
    }

    static Vector3 Middle(SceneObject thing) =>
        thing.Rect is { } rect
            ? Vector3.Transform(new Vector3((rect.Min + rect.Max) / 2, 0), thing.Transform.ToWorld)
            : thing.Transform.Position;

    /// <summary>What can be read and what can be tapped.</summary>
    public string Describe()
    {
        var told = new StringBuilder("On the screen:");
        foreach (var text in world.FindAll<Text>().Where(static text => text.Words.Length > 0 && CanBeSeen(text)).Take(40))
            told.Append($"\n  \"{text.Words}\"  {text.Object.Path}");
        foreach (var button in world.FindAll<Button>().Take(40))
            told.Append($"\n  {(button.CanBeUsed ? "button" : "button, not to be used,")} {button.Object.Path}");
        return told.ToString();
    }
}
