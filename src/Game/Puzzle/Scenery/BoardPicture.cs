using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A picture of the board that only stands there.</summary>
static class BoardPicture
{
    public static void Place(TemplateID template, Transform parent, Vector2 position, int variation, Priority priority)
    {
        var thing = PuzzleManager.Instance.Make(template, parent);
        thing.Transform.Position = new Vector3(position, 0);
        thing.GetInChildren<SpriteVariationControl>(withInactive: true)?.Select(variation);
        thing.GetInChildren<SpriteRenderer>(withInactive: true)?.Order = priority.Order();
    }
}
