using System.Numerics;

namespace Tavi.Engine;

/// <summary>How letters stand out from what lies behind them. Widths and distances are in parts of the font size.</summary>
public sealed record TextStyle(string Name) : IAsset
{
    public static readonly TextStyle Plain = new("Plain");

    /// <summary>Width of the line around each letter; 0 for none.</summary>
    [Setting] public float Outline { get; init; }

    [Setting] public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>Where the shadow falls; zero for none.</summary>
    [Setting] public Vector2 Shadow { get; init; }

    [Setting] public Color ShadowColor { get; init; } = new(0, 0, 0, 0.35f);

    /// <summary>What the text's colour turns into towards the feet of the letters; clear for the same all over.</summary>
    [Setting] public Color FootColor { get; init; } = Color.Clear;

    /// <summary>How many degrees the letters lean, in turn to one side and the other.</summary>
    [Setting] public float Lean { get; init; }
}
