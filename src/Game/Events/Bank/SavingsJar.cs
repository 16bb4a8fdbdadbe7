using Tavi.Presentation;

namespace Tavi.Events;

/// <summary>The picture of Ormand's jar, as full as it is.</summary>
public sealed class SavingsJar : Component
{
    [Part("Glass")] readonly SpriteVariationControl glass = null!;
    [Part("Lid")] readonly SceneObject? lid = null;

    /// <param name="most">What it holds at most.</param>
    public void Show(int coins, int most, bool isOpen = false)
    {
        var full = glass.Sprites.Length - 1;
        glass.Select(coins <= 0 ? 0 : 1 + Math.Min(full - 1, coins * full / Math.Max(1, most)));
        lid?.SetActive(!isOpen);
    }
}
