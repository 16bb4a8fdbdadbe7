using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Collects a picture as plain geometry, back to front, for the drawing side to send out. Its memory is kept from frame to frame.
/// </summary>
public sealed class Painter
{
    static readonly List<SpriteMask> NoMasks = [];

    readonly List<Batch> batches = [];
    readonly List<float> layers = [];
    Vertex[] vertices = new Vertex[4 * 1024];
    int quads;
    int firstOfBatch;
    Texture? texture;
    Material? material;
    Rect? clip;
    MaskStep masking;
    float cutoff;
    List<SpriteMask> shape = NoMasks;
    Vector2 scroll;
    bool glows;
    float fade = 1;
    Color tint = Color.White;
    SortingGroup? fading;

    readonly Texture white = Texture.FromPixels("White", new Pixels(1, 1, [uint.MaxValue]));

    /// <summary>Who draws letters; without it texts stay invisible.</summary>
    public IGlyphs? Glyphs { get; set; }

    /// <summary>How many pixels of the picture a world unit covers.</summary>
    public float PixelsPerUnit { get; set; } = 100;

    public ArraySegment<Vertex> Vertices => new(vertices, 0, quads * 4);

    public IReadOnlyList<Batch> Batches => batches;

    /// <summary>How opaque each layer is, the first one that of number 1.</summary>
    public IReadOnlyList<float> Layers => layers;

    /// <summary>Begins an empty picture.</summary>
    public void Begin()
    {
        batches.Clear();
        layers.Clear();
        quads = firstOfBatch = 0;
        fading = null;
        (texture, material, clip, masking, cutoff) = (null, null, null, MaskStep.None, 0);
        (shape, scroll, glows, fade, tint) = (NoMasks, Vector2.Zero, false, 1, Color.White);
    }

    /// <summary>Writes all renderers in their order.</summary>
    public void Paint(List<Renderer> sorted)
    {
        foreach (var renderer in sorted)
        {
            var opacity = renderer.Opacity;
            var group = renderer.Unit is SortingGroup { Opacity: < 1 } faded ? faded : null;
            if (opacity <= 0 || group?.Opacity <= 0)
                continue;
            if (group != fading)
                ChangeLayer(group);
            var cut = MaskStep.None;
            if (renderer.Masking != MaskInteraction.None && !TryCut(renderer, out cut))
                continue;
            Use(renderer.Material, renderer.Clip, cut);
            (glows, fade, tint) = (renderer.Glows, opacity, renderer.Tint);
            try
            {
                renderer.Paint(this);
            }
            catch (Exception failure)
            {
                Log.Error($"Drawing failed on {renderer}", failure);
            }
            // Masks are painted in between, always in full.
            (fade, tint) = (1, Color.White);
        }
        Finish();
    }

    /// <summary>Masks are cut anew in each layer.</summary>
    void ChangeLayer(SortingGroup? group)
    {
        Finish();
        shape = NoMasks;
        fading = group;
        if (group is not null)
            layers.Add(group.Opacity);
    }

    /// <summary>An upright rectangle of an object's own space, filled with a part of a texture.</summary>
    /// <param name="min">The corner at the bottom left.</param>
    /// <param name="max">The corner at the top right.</param>
    /// <param name="area">The part of the texture in pixels, y down.</param>
    public void Quad(Texture from, in Matrix4x4 toWorld, Vector2 min, Vector2 max, Rect area, Color color)
    {
        if (scroll != Vector2.Zero)
        {
            QuadScrolled(from, toWorld, min, max, area, color);
            return;
        }
        var origin = toWorld.Translation;
        var right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        var up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        var left = origin + right * min.X;
        right = origin + right * max.X;
        var (bottom, top) = (up * min.Y, up * max.Y);
        Quad(from, left + bottom, left + top, right + top, right + bottom, area, color);
    }

    /// <summary>The same, filled with a colour alone.</summary>
    public void Quad(in Matrix4x4 toWorld, Vector2 min, Vector2 max, Color color) =>
        Quad(white, toWorld, min, max, new Rect(0, 0, 1, 1), color);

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
        var packed = Pack(color);
        var (unitX, unitY) = (1f / from.Width, 1f / from.Height);
        var (u0, u1) = (area.X * unitX, (area.X + area.Width) * unitX);
        var (v0, v1) = (area.Y * unitY, (area.Y + area.Height) * unitY);
        var corners = vertices.AsSpan(quads++ * 4, 4);
        corners[0] = new Vertex(bottomLeft, packed, new Vector2(u0, v1));
        corners[1] = new Vertex(topLeft, packed, new Vector2(u0, v0));
        corners[2] = new Vertex(topRight, packed, new Vector2(u1, v0));
        corners[3] = new Vertex(bottomRight, packed, new Vector2(u1, v1));
    }

    /// <summary>Gives the lower corners of the newest quads another colour, so that theirs turns into it.</summary>
    /// <param name="since">How many vertices there were before them.</param>
    public void ColorFeet(int since, Color color)
    {
        var packed = Pack(color);
        for (var quad = since; quad < quads * 4; quad += 4)
        {
            vertices[quad] = vertices[quad] with { Color = packed };
            vertices[quad + 3] = vertices[quad + 3] with { Color = packed };
        }
    }

    uint Pack(Color color)
    {
        if (tint != Color.White)
            color *= tint;
        if (fade < 1)
            color = color.WithAlpha(color.A * fade);
        return glows ? color.Pack() & 0x00FFFFFF : color.Pack();
    }

    /// <summary>
    /// A triangle from the middle of a rectangle to two points of its edge, given as fractions of it. No sprite for the colour alone.
    /// </summary>
    public void Wedge(Sprite? sprite, in Matrix4x4 toWorld, Vector2 min, Vector2 max, Vector2 from, Vector2 to, Color color)
    {
        var (source, area, middle) = (sprite?.Texture ?? white, sprite?.Area ?? new Rect(0, 0, 1, 1), new Vector2(0.5f));
        Span<Vector2> points = [middle, from, to, middle];
        Span<Vector3> corners = stackalloc Vector3[4];
        for (var i = 0; i < 4; i++)
            corners[i] = Vector3.Transform(new Vector3(min + points[i] * (max - min), 0), toWorld);
        Quad(source, corners[0], corners[1], corners[2], corners[3], area, color);
        var written = vertices.AsSpan((quads - 1) * 4, 4);
        for (var i = 0; i < 4; i++)
            written[i] = written[i] with
            {
                Texture = new Vector2(
                    (area.X + points[i].X * area.Width) / source.Width, (area.Y + (1 - points[i].Y) * area.Height) / source.Height)
            };
    }

    /// <summary>The picture moved within its area: what leaves it at one side comes in at the other, so it falls into four parts.</summary>
    void QuadScrolled(Texture from, in Matrix4x4 toWorld, Vector2 min, Vector2 max, Rect area, Color color)
    {
        var (by, size) = (scroll, max - min);
        scroll = Vector2.Zero;
        Span<float> x = [0, 1 - by.X, 1];
        Span<float> y = [0, 1 - by.Y, 1];
        for (var row = 0; row < 2; row++)
            for (var column = 0; column < 2; column++)
            {
                var (from0, to0) = (new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]));
                if (to0.X <= from0.X || to0.Y <= from0.Y)
                    continue;
                // The first part of each direction shows the picture's end, the second its beginning; the texture's y runs down.
                var u = column == 0 ? by.X : 0;
                var v = row == 0 ? 0 : 1 - by.Y;
                var part = new Rect(
                    area.X + u * area.Width, area.Y + v * area.Height, (to0.X - from0.X) * area.Width, (to0.Y - from0.Y) * area.Height);
                Quad(from, toWorld, min + from0 * size, min + to0 * size, part, color);
            }
        scroll = by;
    }

    /// <summary>Makes the masks that reach a renderer the current shape. False when nothing of the renderer would show.</summary>
    bool TryCut(Renderer renderer, out MaskStep cut)
    {
        var masks = renderer.Masks ?? NoMasks;
        var isInside = renderer.Masking == MaskInteraction.InsideMasks;
        cut = masks.Count == 0 ? MaskStep.None : isInside ? MaskStep.Inside : MaskStep.Outside;
        if (masks.Count == 0)
            return !isInside;
        if (masks == shape)
            return true;
        shape = masks;
        glows = false;
        var step = MaskStep.Begin;
        foreach (var mask in masks)
        {
            Use(null, null, step);
            if (cutoff != mask.Cutoff)
            {
                Finish();
                cutoff = mask.Cutoff;
            }
            var sprite = mask.Sprite!;
            var min = -sprite.Pivot * sprite.WorldSize;
            Quad(sprite.Texture, mask.Transform.ToWorld, min, min + sprite.WorldSize, sprite.Area, Color.White);
            Finish();
            step = MaskStep.Add;
        }
        return true;
    }

    void Use(Material? nextMaterial, Rect? nextClip, MaskStep nextMasking)
    {
        scroll = Vector2.Zero;
        if (nextMaterial is { Kind: MaterialKinds.Scroll })
        {
            var offset = nextMaterial.Get("_MainTex", Vector2.Zero);
            scroll = offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
            nextMaterial = null;
        }
        if (nextMaterial == material && nextMasking == masking && nextClip == clip)
            return;
        Finish();
        (material, clip, masking) = (nextMaterial, nextClip, nextMasking);
    }

    void Finish()
    {
        if (quads > firstOfBatch)
            batches.Add(new Batch(texture!, material, clip, firstOfBatch, quads - firstOfBatch, masking, cutoff,
                fading is null ? 0 : layers.Count));
        firstOfBatch = quads;
    }
}
