/*
 * Finds out whether the words of a lesson hide what they speak of. FindCovered takes the panel and
 * the lesson's icon as boxes in the world and names what they lie over, or the picture's edge if
 * they reach past it. AreaOf makes such boxes from sprites and their transforms.
 */
using System.Numerics;
using Tavi.Presentation;
using Tavi.Puzzle;

namespace Tavi.Drive;

/// <summary>Looks at a lesson as a player does: what it speaks of must be seen beside its words.</summary>
public static class LessonEye
{
    /// <summary>Shadows and empty rims of pictures may touch.</summary>
    const float Rim = 0.12f;

    /// <summary>What the words lie over in this frame.</summary>
    public static IEnumerable<string> FindCovered(World world, PuzzleController board)
    {
        // This runs only while the result is enumerated, so read it before the next frame. Nothing
        // is judged until the window has finished coming and the icon shows.
        if (world.FindFirst<TutorialGimmick>() is not { IsWindowAnimDone: true } lesson || !lesson.CharaIcon.Object.IsActiveInScene
            || lesson.CharaIcon.Transform.WorldScale.X < 0.1f)
            yield break;
        var pictures = world.FindAll<SpriteRenderer>();
        Spot[] words = [AreaOf(pictures.Find(static picture => picture.Object.Name == "Panel")!), AreaOf(lesson.CharaIcon)];
        var lights = world.FindAll<SpriteMask>().Where(mask => mask.Transform.Parent == lesson.MaskPlace && mask.Sprite is not null);
        if (lights.Any(light => IsUnder(AreaOf(light.Transform, light.Sprite!, light.Sprite!.WorldSize))))
            yield return "what is lit";
        if (pictures.Find(static picture => picture.Object.Name == "handObject") is { } hand && IsUnder(AreaOf(hand)))
            yield return "the hand";
        if (board.MainUI.IsEnableGauge && board.MainUI.TransformGauge.Object.IsActiveInScene
            && IsUnder(Spot.Around(board.MainUI.TransformGauge)))
            yield return "a face";
        // With the eye at 0 and half a view of 8, a box that begins at -9 gives a minimum of -9
        // instead of -8 and is reported; one that ends exactly at the edge is not.
        var (eye, view) = (Camera.Main!.Transform.Position.AsVector2(), Camera.Main.ViewSize / 2);
        if (Array.Exists(words, part => Vector2.Min(part.Min, eye - view) != eye - view || Vector2.Max(part.Max, eye + view) != eye + view))
            yield return "the edge of the picture";

        bool IsUnder(Spot thing) => Array.Exists(words, part => part.Touches(thing, -Rim));
    }

    static Spot AreaOf(SpriteRenderer picture) =>
        picture.Sprite is { } sprite ? AreaOf(picture.Transform, sprite, picture.Size)
            : new Spot(picture.Transform.Position.AsVector2(), picture.Transform.Position.AsVector2());

    static Spot AreaOf(Transform place, Sprite sprite, Vector2 size)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        // All four corners count because the place may be turned: a sprite of 4 by 2 has a box of
        // 2 by 4 after a quarter turn.
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, Vector2.UnitX, Vector2.UnitY, Vector2.One])
        {
            var point = Vector3.Transform(new Vector3((corner - sprite.Pivot) * size, 0), place.ToWorld).AsVector2();
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
        return new Spot(min, max);
    }
}
