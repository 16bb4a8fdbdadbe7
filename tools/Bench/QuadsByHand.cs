/*
 * Repeats the quads of an engine's painter with a plain sprite batch, to have a time to hold
 * against the engine's. Taking turns the painter's vertices into arguments for the batch, and
 * drawing sends the last quads taken to a target of its own. The two are apart so that only the
 * drawing needs to be timed.
 */
using Microsoft.Xna.Framework.Graphics;
using Tavi.Engine;
using Color = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Vector2 = Microsoft.Xna.Framework.Vector2;

namespace Tavi.Bench;

/// <summary>Draws quads with the drawing library's own sprite batch.</summary>
sealed class QuadsByHand(GraphicsDevice device, int width, int height) : IDisposable
{
    readonly record struct Quad(Texture2D Texture, Vector2 Place, Rectangle Area, Color Color, float Turn, Vector2 Scale);

    readonly SpriteBatch batch = new(device);
    readonly RenderTarget2D target =
        new(device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
    /// <summary>
    /// One texture for each of the engine's, made when first met and kept until disposal, so that
    /// later frames need not make it again. It has the same size, but the pixels are not copied.
    /// </summary>
    readonly Dictionary<Engine.Texture, Texture2D> textures = [];
    readonly List<Quad> quads = [];

    public void Take(Painter painter)
    {
        quads.Clear();
        // 10.8 world units fill the height, so 270 pixels give 25 for each unit.
        var scale = height / 10.8f;
        foreach (var part in painter.Batches)
        {
            if (!textures.TryGetValue(part.Texture, out var texture))
                textures.Add(part.Texture, texture = new Texture2D(device, part.Texture.Width, part.Texture.Height));
            for (var i = part.FirstQuad; i < part.FirstQuad + part.Quads; i++)
            {
                // Three of a quad's four corners are enough: lower left, upper left and upper
                // right give its place and both edges.
                var (low, top, right) = (painter.Vertices[i * 4], painter.Vertices[i * 4 + 1], painter.Vertices[i * 4 + 2]);
                var (across, down) = (right.Position - top.Position, low.Position - top.Position);
                // Texture coordinates are fractions of the texture. An area of at least one pixel
                // keeps the scale below from dividing by zero.
                var area = new Rectangle((int)(top.Texture.X * texture.Width), (int)(top.Texture.Y * texture.Height),
                    Math.Max(1, (int)((right.Texture.X - top.Texture.X) * texture.Width)),
                    Math.Max(1, (int)((low.Texture.Y - top.Texture.Y) * texture.Height)));
                // The angle is negated because y points down in pixels, and the quad turns around
                // its upper left corner. An edge of 0.64 units over 64 texture pixels gets a scale
                // of 0.25 at 25 pixels a unit.
                quads.Add(new Quad(texture,
                    new Vector2(width / 2f + top.Position.X * scale, height / 2f - top.Position.Y * scale), area, new Color(top.Color),
                    -MathF.Atan2(across.Y, across.X), new Vector2(across.Length() / area.Width, down.Length() / area.Height) * scale));
            }
        }
    }

    public void Draw()
    {
        device.SetRenderTarget(target);
        device.Clear(Color.Black);
        // No matrix is passed, since the places are in pixels already.
        batch.Begin(
            SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp, DepthStencilState.None, RasterizerState.CullNone);
        foreach (var quad in quads)
            batch.Draw(quad.Texture, quad.Place, quad.Area, quad.Color, quad.Turn, Vector2.Zero, quad.Scale, SpriteEffects.None, 0);
        batch.End();
        device.SetRenderTarget(null);
    }

    public void Dispose()
    {
        batch.Dispose();
        target.Dispose();
        foreach (var texture in textures.Values)
            texture.Dispose();
    }
}
