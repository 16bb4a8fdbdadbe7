using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Collects a picture as plain geometry, back to front, for the drawing side to send out. Its memory is kept from frame to frame.
/// </summary>
public sealed class Painter
{
    readonly List<Batch> batches = [];
    Vertex[] vertices = new Vertex[4 * 1024];
    int quads;
    int firstOfBatch;
    Texture? texture;
    Material? material;
    Rect? clip;
    bool glows;

    /// <summary>Who draws letters; without it texts stay invisible.</summary>
    public IGlyphs? Glyphs { get; set; }

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quads * 4);

    public IReadOnlyList<Batch> Batches => batches;

    /// <summary>Begins an empty picture.</summary>
    public void Begin()
    {
        batches.Clear();
        quads = firstOfBatch = 0;
        (texture, material, clip, glows) = (null, null, null, false);
    }

    /// <summary>Writes all renderers in their order.</summary>
    public void Paint(List<Renderer> sorted)
    {
        foreach (var renderer in sorted)
        {
            Use(renderer.Material, renderer.Clip);
            glows = renderer.Glows;
            try
            {
                renderer.Paint(this);
            }
            catch (Exception failure)
            {
                Log.Error($"Drawing failed on {renderer}", failure);
            }
        }
        Finish();
    }

    /// <summary>An upright rectangle of an object's own space, filled with a part of a texture.</summary>
    /// <param name="min">The corner at the bottom left.</param>
    /// <param name="max">The corner at the top right.</param>
    /// <param name="area">The part of the texture in pixels, y down.</param>
    public void Quad(Texture from, in Matrix4x4 toWorld, Vector2 min, Vector2 max, Rect area, Color color)
    {
        var origin = toWorld.Translation;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var left = origin + right * min.X;
        right = origin + right * max.X;
        var (bottom, top) = (up * min.Y, up * max.Y);
        Quad(from, left + bottom, left + top, right + top, right + bottom, area, color);
    }

    /// <summary>Any four corners: bottom left, top left, top right, bottom right.</summary>
    public void Quad(Texture from, Vector3 bottomLeft, Vector3 topLeft, Vector3 topRight, Vector3 bottomRight, Rect area, Color color)
    {
        if (from != texture)
        {
            Finish();
            texture = from;
        }
        if (quads * 4 == vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        var packed = color.Pack();
        if (glows)
            packed &= 0x00FFFFFF;
        var (unitX, unitY) = (1f / from.Width, 1f / from.Height);
        var (u0, u1) = (area.X * unitX, (area.X + area.Width) * unitX);
        var (v0, v1) = (area.Y * unitY, (area.Y + area.Height) * unitY);
        var corners = vertices.AsSpan(quads++ * 4, 4);
        corners[0] = new Vertex(bottomLeft, packed, new Vector2(u0, v1));
        corners[1] = new Vertex(topLeft, packed, new Vector2(u0, v0));
        corners[2] = new Vertex(topRight, packed, new Vector2(u1, v0));
        corners[3] = new Vertex(bottomRight, packed, new Vector2(u1, v1));
    }

    void Use(Material? nextMaterial, Rect? nextClip)
    {
        if (nextMaterial == material && nextClip == clip)
            return;
        Finish();
        (material, clip) = (nextMaterial, nextClip);
    }

    void Finish()
    {
        if (quads > firstOfBatch)
            batches.Add(new Batch(texture!, material, clip, firstOfBatch, quads - firstOfBatch));
        firstOfBatch = quads;
    }
}
