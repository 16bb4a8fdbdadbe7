using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A picture of the board that only stands there.</summary>
public sealed class BoardPicture : Component
{
    [Part] readonly SpriteRenderer picture = null!;
    [Part] readonly SpriteVariationControl variations = null!;

    public static void Place(TemplateID template, Transform parent, Vector2 position, int variation, Priority priority)
    {
        var thing = PuzzleManager.Instance.Make(template, parent).Get<BoardPicture>()!;
        thing.Transform.Position = new Vector3(position, 0);
        thing.variations.Select(variation);
        thing.picture.Order = priority.Order();
    }
}
