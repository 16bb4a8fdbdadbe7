using System.Numerics;

namespace Tavi.Adventure;

/// <summary>
/// Lets a picture drift within its own area, as water does and clouds: what leaves it at one side comes in again at the other.
/// </summary>
public sealed class UVScrollController : Component
{
    [Part] readonly SpriteRenderer picture = null!;

    double time;

    /// <summary>How often it passes by in a second.</summary>
    [Setting] public float m_fScrollSpeedX { get; set; }

    [Setting] public float m_fScrollSpeedY { get; set; }

    protected override void OnCreate() => picture.Material = new Material(nameof(UVScrollController), MaterialKinds.Scroll);

    protected override void OnFrame()
    {
        time += World.Clock.Delta;
        picture.Material!.Set("_MainTex", new Vector2(Repeat(time * m_fScrollSpeedX), Repeat(time * m_fScrollSpeedY)));

        static float Repeat(double value) => (float)(value - Math.Floor(value));
    }
}
