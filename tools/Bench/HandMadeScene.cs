/*
 * Draws the planned picture into a render target with a single sprite batch. The constructor
 * prepares the textures; each step then moves its own time on, works out the moving places and
 * draws pieces, texts and sparks from back to front. Reading gives the pixels of the last step.
 * The time here is separate from the world's clock, so both scenes must be stepped equally often
 * to show the same.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;
using Matrix = Microsoft.Xna.Framework.Matrix;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Tavi.Bench;

/// <summary>The same picture as directly as the drawing library allows: plain arrays and its own sprite batch.</summary>
sealed class HandMadeScene : IDisposable
{
    readonly ScenePlan plan;
    readonly GraphicsDevice device;
    readonly SpriteBatch batch;
    readonly RenderTarget2D target;
    readonly Texture2D atlas, letters;
    readonly Vector2[] pieces;
    readonly (Vector2 Place, float Left)[] sparks = new (Vector2, float)[ScenePlan.Sparks];
    /// <summary>
    /// Scales and moves to the middle, but does not turn y around; the drawing methods negate y
    /// themselves. At 480 by 270 a unit is 25 pixels, so the world's (2, 1) lands at (290, 110).
    /// </summary>
    readonly Matrix view;
    float time;

    public HandMadeScene(ScenePlan plan, GraphicsDevice device, int width, int height)
    {
        (this.plan, this.device) = (plan, device);
        batch = new SpriteBatch(device);
        target = new RenderTarget2D(
            device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
        atlas = Load(plan.Atlas);
        // Letters of the box font are plain boxes, so one white square, stretched, serves for all
        // of them.
        letters = new Texture2D(device, 64, 64);
        letters.SetData(Enumerable.Repeat(Color.White, 64 * 64).ToArray());
        pieces = [.. plan.PiecePlaces];
        // World units, y up, to pixels.
        view = Matrix.CreateScale(height / 10.8f) * Matrix.CreateTranslation(width / 2f, height / 2f, 0);
    }

    public void Step()
    {
        time += 1 / 60f;
        // Only pieces 0, 7, 14 and so on change; the rest keep the places copied in the
        // constructor. The swing starts from the plan's place, not from the last one, so it does
        // not drift.
        for (var i = 0; i < pieces.Length; i += ScenePlan.Movers)
            pieces[i] = ScenePlan.Swing(plan.PiecePlaces[i], time);
        for (var i = 0; i < sparks.Length; i++)
            sparks[i] = ScenePlan.Spark(plan.SparkSpeeds[i], time, i);

        device.SetRenderTarget(target);
        device.Clear(Color.Black);
        // Deferred keeps the order of the calls, and no depth is tested, so the loops below alone
        // decide what covers what.
        batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp,
            DepthStencilState.None, RasterizerState.CullNone, null, view);
        var text = 0;
        for (var i = 0; i < pieces.Length; i++)
        {
            // The plan's numbers never fall from one text to the next, so one running index is
            // enough. Text 1 has 23 and is drawn right before piece 23.
            for (; text < ScenePlan.Texts && ScenePlan.PieceBefore(text) <= i; text++)
                Write(plan.TextPlaces[text]);
            Draw(atlas, pieces[i], i, 0.64f, Color.White);
        }
        // Texts from 30 on have 700, which the loop over the pieces never reaches.
        for (; text < ScenePlan.Texts; text++)
            Write(plan.TextPlaces[text]);
        // Multiplying the color scales alpha along with the rest, as the premultiplied blending
        // needs.
        foreach (var (place, left) in sparks)
            Draw(atlas, place, 1, 0.2f, Color.White * left);
        batch.End();
        device.SetRenderTarget(null);
    }

    public uint[] Read()
    {
        var pixels = new uint[target.Width * target.Height];
        target.GetData(pixels);
        return pixels;
    }

    /// <summary>
    /// The place is the upper left corner of the line. At size 0.5 letters are 0.25 units apart,
    /// each box 0.2 wide and 0.35 high, starting 0.05 below the top. Dividing by 64 turns units
    /// into a scale of the square's pixels.
    /// </summary>
    void Write(Vector2 place)
    {
        const float Size = ScenePlan.TextSize;
        for (var i = 0; i < ScenePlan.Words.Length; i++)
            batch.Draw(letters,
                new(place.X + (i * BoxFont.Advance + BoxFont.Left) * Size, -place.Y + (BoxFont.Ascent - BoxFont.Height) * Size),
                new Rectangle(0, 0, 64, 64), Color.White, 0, default,
                new Microsoft.Xna.Framework.Vector2(BoxFont.Right - BoxFont.Left, BoxFont.Height) * Size / 64, SpriteEffects.None, 0);
    }

    /// <summary>
    /// Centers the cell on its place; the size is its width in world units, so 0.64 over 64 pixels
    /// gives a scale of 0.01.
    /// </summary>
    void Draw(Texture2D texture, Vector2 place, int cell, float size, Color color)
    {
        var area = ScenePlan.Cell(cell);
        batch.Draw(texture, new(place.X, -place.Y), new Rectangle((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height), color, 0,
            new(area.Width / 2, area.Height / 2), size / area.Width, SpriteEffects.None, 0);
    }

    /// <summary>
    /// Needs a texture whose device side is still plain pixels; with anything else the cast throws.
    /// </summary>
    Texture2D Load(Engine.Texture texture)
    {
        var loaded = new Texture2D(device, texture.Width, texture.Height);
        loaded.SetData(((Engine.Pixels)texture.Device!).Data);
        return loaded;
    }

    public void Dispose()
    {
        batch.Dispose();
        target.Dispose();
        atlas.Dispose();
        letters.Dispose();
    }
}
