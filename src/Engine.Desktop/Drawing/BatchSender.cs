/*
 * Draws a painter's batches in their order, with all vertices uploaded at once and the effect
 * chosen by each batch's mask step and material. Send is the way in: Load fills the buffers, then
 * Begin binds them, in that order because Load may replace them. Batches with a layer number above
 * 0 go into a rented picture, which is laid over the target when the number changes or the batches
 * end. Masks live in the stencil buffer under a running shape number, which Cut writes and later
 * batches compare against.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tavi.Engine.Desktop;

/// <summary>Sends painted geometry to the graphics device, batch by batch.</summary>
sealed class BatchSender : IDisposable
{
    readonly BlendState unseen = new() { ColorWriteChannels = ColorWriteChannels.None };

    readonly RasterizerState clipped = new() { CullMode = CullMode.None, ScissorTestEnable = true };

    // A little sharper than the device would choose by itself.
    readonly SamplerState smooth = new()
    {
        Filter = TextureFilter.Linear, AddressU = TextureAddressMode.Clamp, AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = TextureStore.Levels - 1, MipMapLevelOfDetailBias = -0.5f
    };

    readonly GraphicsDevice device;
    readonly TextureStore textures;
    readonly PictureTools pictures;
    readonly MaskStates masks = new();
    readonly BasicEffect plain;
    readonly BasicEffect tinted;
    readonly AlphaTestEffect cutting;
    readonly HashSet<string> reported = [];
    DynamicVertexBuffer? vertices;
    IndexBuffer? indices;
    /// <summary>
    /// Number of the newest mask shape, from 1 to 255; 0 means an empty stencil buffer and is never
    /// written.
    /// </summary>
    int shape;

    public BatchSender(GraphicsDevice device, TextureStore textures, PictureTools pictures)
    {
        (this.device, this.textures, this.pictures) = (device, textures, pictures);
        plain = new BasicEffect(device) { TextureEnabled = true, VertexColorEnabled = true };
        // The fog of the stock effect mixes a picture with one colour, here everywhere alike.
        tinted = new BasicEffect(device) { TextureEnabled = true, VertexColorEnabled = true, FogEnabled = true };
        // With Greater, even a cutoff of 0 keeps fully transparent pixels out of a mask.
        cutting = new AlphaTestEffect(device) { AlphaFunction = CompareFunction.Greater };
    }

    /// <summary>Draws all batches into the current target, which has just got an empty stencil buffer.</summary>
    /// <param name="view">From the world to the picture, -1 to 1 in both directions.</param>
    /// <param name="target">The current target; none for the window.</param>
    public void Send(Painter painter, in Matrix4x4 view, RenderTexture? target)
    {
        if (painter.Batches.Count == 0)
            return;
        Load(painter.Vertices);
        shape = 0;
        // World carries the whole way to the picture, as View and Projection keep their identity
        // defaults.
        plain.World = tinted.World = cutting.World = view;
        Begin();

        var batches = painter.Batches;
        var isPlain = false;
        var (layer, picture) = (0, default(RenderTexture));
        for (var i = 0; i < batches.Count; i++)
        {
            var batch = batches[i];
            if (batch.Layer != layer)
            {
                // Has to run before the number changes, because EndLayer looks up the old layer's
                // opacity: layer 2 uses Layers[1]. Laying the picture also makes the target
                // current again, so the viewport read below is the target's.
                EndLayer();
                layer = batch.Layer;
                if (layer > 0)
                    pictures.Clear(picture = pictures.Rent(device.Viewport.Width, device.Viewport.Height), Color.Clear);
                // The picture tools set their own states and draw their own vertices, so
                // everything is bound anew.
                Begin();
                isPlain = false;
            }
            // The scissor test is on for all batches, so one without a clip needs the full
            // viewport, or it would inherit the last rectangle.
            device.ScissorRectangle = batch.Clip is { } clip ? ToPixels(clip, view) : device.Viewport.Bounds;
            if (batch.Masking is MaskStep.Begin or MaskStep.Add)
            {
                Cut(batch);
                isPlain = false;
                continue;
            }
            // A texture still on its way is left out of this frame; nothing on the device has
            // changed yet, so isPlain still holds.
            if (textures.Find(batch.Texture) is not { } texture)
                continue;
            device.DepthStencilState = batch.Masking switch
            {
                MaskStep.Inside => masks.Inside(shape),
                MaskStep.Outside => masks.Outside(shape),
                _ => DepthStencilState.None
            };
            switch (batch.Material?.Kind)
            {
                case MaterialKinds.Tint:
                    Tint(batch.Material.Get("_OutColor", Color.Clear));
                    Draw(batch, texture);
                    isPlain = false;
                    continue;
                case MaterialKinds.Outline:
                    Outline(batch, texture, view);
                    isPlain = false;
                    continue;
                // Add is true only the first time, so each unknown kind is logged once; its
                // batches are drawn plainly either way.
                case { } kind when reported.Add(kind):
                    Log.Warning($"Sprites cannot be drawn with a material of the kind \"{kind}\": {batch.Material.Name}");
                    break;
            }
            // Runs of plain batches share one Apply. Whatever applies another effect must set
            // isPlain to false, or the next plain batch would be drawn with that effect.
            if (!isPlain)
                plain.CurrentTechnique.Passes[0].Apply();
            isPlain = true;
            Draw(batch, texture);
        }
        // No further batch follows to close the last layer.
        EndLayer();
        device.DepthStencilState = DepthStencilState.None;

        void EndLayer()
        {
            if (picture is null)
                return;
            pictures.Lay(picture, target, painter.Layers[layer - 1]);
            // Only after it has been laid, since the next Rent may hand out this same picture.
            pictures.Return(picture);
            picture = null;
        }
    }

    /// <summary>Sets the device to what batches need; whole pictures need something else.</summary>
    void Begin()
    {
        device.RasterizerState = clipped;
        device.BlendState = BlendState.AlphaBlend;
        device.SamplerStates[0] = smooth;
        device.SetVertexBuffer(vertices);
        device.Indices = indices;
    }

    void Draw(in Batch batch, Texture2D texture)
    {
        device.Textures[0] = texture;
        device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, batch.FirstQuad * 6, batch.Quads * 2);
    }

    /// <summary>Adds quads to the shape of the sprite masks.</summary>
    void Cut(in Batch batch)
    {
        // Begin takes a new number, while Add keeps the current one, so its quads join the same
        // shape. After 255 the buffer is wiped and counting restarts at 1.
        if (batch.Masking == MaskStep.Begin && ++shape > MaskStates.MostShapes)
        {
            device.Clear(ClearOptions.Stencil, Microsoft.Xna.Framework.Color.Transparent, 0, 0);
            shape = 1;
        }
        // The number is already taken here, so until the texture arrives Inside batches show
        // nothing and Outside batches show whole.
        if (textures.Find(batch.Texture) is not { } texture)
            return;
        device.DepthStencilState = masks.Write(shape);
        device.BlendState = unseen;
        cutting.ReferenceAlpha = (int)(Math.Clamp(batch.Cutoff, 0, 1) * 255);
        cutting.CurrentTechnique.Passes[0].Apply();
        Draw(batch, texture);
        device.BlendState = BlendState.AlphaBlend;
    }

    /// <summary>Lets the next quads show mixed with a colour.</summary>
    void Tint(Color color)
    {
        tinted.FogColor = new Microsoft.Xna.Framework.Vector3(color.R, color.G, color.B);
        // Everything lies at depth 0, where this gives just the wanted share.
        tinted.FogStart = color.A;
        // Start and end lie 1 apart, so a colour with A = 0.3 gives 0.3 and -0.7, and a fog share
        // of 0.3 at depth 0.
        tinted.FogEnd = color.A - 1;
        tinted.CurrentTechnique.Passes[0].Apply();
    }

    /// <summary>Draws the shape alone, moved a little in all directions.</summary>
    void Outline(in Batch batch, Texture2D texture, in Matrix4x4 view)
    {
        const int Directions = 12;
        var material = batch.Material!;
        var width = material.Get("_Width", 0.05f);
        // For 0.9 each copy gets 1 - 0.1^0.25, about 0.44; four of them let 0.56^4, about 0.1,
        // shine through.
        var alpha = Math.Clamp(material.Get("_Alpha", 1f), 0, 1);
        // About four copies lie over each other in the rim; together they must come to the wanted opacity.
        tinted.Alpha = width > 0 ? 1 - MathF.Pow(1 - alpha, 0.25f) : alpha;
        tinted.DiffuseColor = Microsoft.Xna.Framework.Vector3.One;
        var color = material.Get("_OutColor", Color.White);
        for (var i = 0; i < (width > 0 ? Directions : 1); i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
            // The shift comes before the view, so the width is in world units. Tint applies the
            // effect after this, which is what brings the new World to the device.
            tinted.World = Matrix4x4.CreateTranslation(cos * width, sin * width, 0) * view;
            Tint(color with { A = 1 });
            Draw(batch, texture);
        }
        // Tint batches rely on full alpha and the unshifted view.
        tinted.Alpha = 1;
        tinted.World = view;
    }

    /// <summary>
    /// Gives the upright box around the clip's four transformed corners, rounded to whole pixels
    /// and cut to the viewport; a clip wholly outside comes out with no area.
    /// </summary>
    Rectangle ToPixels(Rect clip, in Matrix4x4 view)
    {
        var size = new Vector2(device.Viewport.Width, device.Viewport.Height);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < 4; i++)
        {
            var corner = new Vector2(clip.X + (i & 1) * clip.Width, clip.Y + (i >> 1) * clip.Height);
            // Turns -1 to 1 into 0 to 1 and flips y, as pixels count downwards: (-0.5, 0.5)
            // becomes (0.25, 0.25), pixel (50, 25) in a 200 by 100 viewport.
            var seen = Vector2.Transform(corner, view) * new Vector2(0.5f, -0.5f) + new Vector2(0.5f);
            low = Vector2.Min(low, seen);
            high = Vector2.Max(high, seen);
        }
        low = Vector2.Clamp(low * size + new Vector2(0.5f), Vector2.Zero, size);
        high = Vector2.Clamp(high * size + new Vector2(0.5f), Vector2.Zero, size);
        return new Rectangle((int)low.X, (int)low.Y, (int)high.X - (int)low.X, (int)high.Y - (int)low.Y);
    }

    /// <summary>
    /// Expects vertices in fours, one set per quad. The buffers only grow: 6000 vertices are 1500
    /// quads, which makes room for 2048.
    /// </summary>
    void Load(ArraySegment<Vertex> painted)
    {
        var needed = painted.Count;
        if (vertices is null || vertices.VertexCount < needed)
        {
            vertices?.Dispose();
            indices?.Dispose();
            var quads = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Max(needed / 4, 1024));
            vertices = new DynamicVertexBuffer(device, VertexPositionColorTexture.VertexDeclaration, quads * 4, BufferUsage.WriteOnly);
            indices = new IndexBuffer(device, IndexElementSize.ThirtyTwoBits, quads * 6, BufferUsage.WriteOnly);
            indices.SetData(QuadIndices(quads));
        }
        // Discard spares waiting for the device to finish with the previous contents.
        vertices.SetData(painted.Array!, painted.Offset, needed, SetDataOptions.Discard);
    }

    /// <summary>
    /// Two triangles per quad; the second quad gets 4, 5, 6, 4, 6, 7. The pattern never changes, so
    /// it is written only when the buffers grow.
    /// </summary>
    static int[] QuadIndices(int quads)
    {
        var numbers = new int[quads * 6];
        ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = i / 6 * 4 + corners[i % 6];
        return numbers;
    }

    /// <summary>
    /// The device, the texture store and the picture tools were handed in and are left alone.
    /// </summary>
    public void Dispose()
    {
        vertices?.Dispose();
        indices?.Dispose();
        plain.Dispose();
        tinted.Dispose();
        cutting.Dispose();
    }
}
