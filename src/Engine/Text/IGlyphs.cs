using System.Numerics;

namespace Tavi.Engine;

/// <summary>Whoever draws letters.</summary>
public interface IGlyphs
{
    /// <summary>Writes one letter's quad.</summary>
    /// <param name="size">Font size in units of the text's own space.</param>
    /// <param name="outline">How much wider than the letter itself, all around; 0 for the letter.</param>
    /// <param name="place">Where it stands on its base line.</param>
    void Paint(
        Painter painter, FontFace face, int character, float size, float outline,
        bool italic, in Matrix4x4 toWorld, Vector2 place, Color color);
}
