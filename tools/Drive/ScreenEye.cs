using System.Numerics;
using Tavi.Adventure;
using Tavi.Presentation;

namespace Tavi.Drive;

/// <summary>Sees what lies over something else that the player wants to see.</summary>
static class ScreenEye
{
    /// <summary>What covers so much of a face is in the way.</summary>
    const float MuchOfFace = 0.12f;

    /// <summary>The smallest colour's share at which something counts as seen, and as the dark behind a window.</summary>
    const float Seen = 0.5f, Dark = 0.25f;

    /// <summary>Words that lie over others.</summary>
    public static IEnumerable<string> FindCoveredWords(World world)
    {
        var touched = new List<Graphic>();
        var texts = world.FindAll<Text>()
            .Where(static text => text.Layout.Characters.Count > 0 && text.Rect is not null && Screenplay.CanBeSeen(text))
            .Select(static text => (Text: text, Area: AreaOf(text))).Where(static one => one.Area.Size.X > 0.04f).ToList();
        for (var i = 0; i < texts.Count; i++)
            for (var j = i + 1; j < texts.Count; j++)
            {
                // What a lesson says lies on a ground of its own, over the dark.
                if (!texts[i].Area.Touches(texts[j].Area, -0.08f) || IsLesson(texts[i].Text) != IsLesson(texts[j].Text))
                    continue;
                var both = (Vector2.Max(texts[i].Area.Min, texts[j].Area.Min) + Vector2.Min(texts[i].Area.Max, texts[j].Area.Max)) / 2;
                world.Pointer.FindAll(Camera.Main!.WorldToScreen(new Vector3(both, 0)), touched);
                if (IsInFront(texts[i].Text) && IsInFront(texts[j].Text))
                    yield return $"\"{texts[i].Text.Words}\" ({texts[i].Text.Object.Path}) and \"{texts[j].Text.Words}\""
                        + $" ({texts[j].Text.Object.Path}) lie over each other";
            }

        static bool IsLesson(Text text) => text.Object.GetInParents<TutorialGimmick>() is not null;

        // What it stands on is touched, and no other picture before that.
        bool IsInFront(Text text)
        {
            var ground = touched.FindIndex(graphic => text.Transform.IsWithin(graphic.Transform));
            return ground >= 0 && touched.FindIndex(static graphic => graphic is Image { Color.A: > 0.5f }) is var cover
                && (cover < 0 || cover >= ground);
        }
    }

    /// <summary>As much of it as its list shows.</summary>
    static Spot AreaOf(Text text)
    {
        var (min, max) = text.Extent;
        var (a, b) = (ToWorld(min), ToWorld(max));
        var area = new Spot(Vector2.Min(a, b), Vector2.Max(a, b));
        if (text.Object.GetInParents<RectMask>() is not { } list)
            return area;
        var view = AreaOf(list.Transform);
        return new Spot(Vector2.Max(area.Min, view.Min), Vector2.Min(area.Max, view.Max));

        Vector2 ToWorld(Vector2 corner) => Vector3.Transform(new Vector3(corner, 0), text.Transform.ToWorld).AsVector2();
    }

    static Spot AreaOf(Transform element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.Rect!.GetWorldCorners(corners);
        return new Spot(corners[0].AsVector2(), corners[2].AsVector2());
    }

    /// <summary>
    /// Faces of people in the place under something else. Behind a window they are in the dark, and only a picture that stands there by
    /// itself spoils them; nobody misses whoever is hidden as a whole.
    /// </summary>
    public static IEnumerable<string> FindCoveredFaces(World world)
    {
        if (world.FindFirst<MainPartInfoHolderManager>() is not { } place || Camera.Main is not { } camera)
            yield break;
        var things = world.FindAll<Image>()
            .Where(static image => image.Rect is not null && image.Color.A >= Dark && Screenplay.CanBeSeen(image.Object, image.Color.A))
            .Select(static image => (Image: image, Area: AreaOf(image.Transform))).ToList();
        // As a film, an advert or the curtain.
        bool IsWhole((Image Image, Spot Area) thing) => thing.Area.Size.X >= camera.ViewSize.X && thing.Area.Size.Y >= camera.ViewSize.Y;
        if (things.Exists(thing => IsWhole(thing) && thing.Image.Color.A > 0.95f))
            yield break;
        var isDark = things.RemoveAll(IsWhole) > 0;
        foreach (var person in place.InfoHolders)
        {
            if (person is not { IsHere: true, Object.IsActiveInScene: true, Info.InfoType: MainPartInfoHolder.InfoType.Character })
                continue;
            var face = person.Bust with { Min = person.Bust.Middle };
            face = face with { Min = face.Min with { X = person.Bust.Min.X } };
            var over = things.FindAll(thing => thing.Image.Color.A >= Seen && Covers(thing.Area, face));
            if (over.Count > 0 && !IsHidden(person.Bust)
                && !(isDark && over.Exists(static thing => thing.Image.Sprite?.Border != Vector4.Zero)))
                yield return $"{over[0].Image.Object.Path} covers the face of {person.Info.CharaID}";
        }

        // The curtain has two halves.
        bool IsHidden(Spot person) => Array.TrueForAll<Vector2>(
            [person.Min, person.Max, new(person.Min.X, person.Max.Y), new(person.Max.X, person.Min.Y)],
            corner => things.Exists(thing => thing.Area.Holds(corner)));
    }

    static bool Covers(Spot thing, Spot face)
    {
        var both = Vector2.Min(thing.Max, face.Max) - Vector2.Max(thing.Min, face.Min);
        return both is { X: > 0, Y: > 0 } && both.X * both.Y > MuchOfFace * face.Size.X * face.Size.Y;
    }
}
