using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using Vector3 = Microsoft.Xna.Framework.Vector3;

namespace Tavi.Engine.Desktop;

/// <summary>Covers the whole target with a picture, straight or bent by a wave.</summary>
sealed class PictureMesh(GraphicsDevice device)
{
    const int Columns = 96, Rows = 54;

    // The wave: how wide its ring is, how many crests it has, how far it moves the picture, all in parts of the picture's height.
    const float RingWidth = 0.2f, CrestWidth = 0.18f, Strength = 0.016f;
    // How far the ring has run when nothing is left of it.
    const float Reach = 1.6f;

    static readonly short[] OneQuad = [0, 1, 2, 0, 2, 3];
    static readonly short[] Grid = MakeGrid();

    readonly VertexPositionTexture[] corners = new VertexPositionTexture[4];
    readonly VertexPositionTexture[] points = new VertexPositionTexture[(Columns + 1) * (Rows + 1)];
    Vector2 shift;

    /// <summary>Moves the picture within the target, in parts of its size.</summary>
    public void Shift(float x, float y) => shift = new Vector2(x, y);

    public void Draw()
    {
        for (var i = 0; i < 4; i++)
            corners[i] = Corner(i is 0 or 1 ? 0 : 1, i is 0 or 3 ? 1 : 0, shift);
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, corners, 0, 4, OneQuad, 0, 2);
    }

    /// <param name="aspect">Width of the picture by its height.</param>
    public void DrawWave(Material material, float aspect)
    {
        var center = material.Get("_Center", new Vector2(0.5f));
        var time = material.Get("_PlayTime", 0f);
        // It gains speed, like the blast that it comes from.
        var run = material.Get("_Speed", 0.4f) * time * (1 + 2 * time);
        if (run is not (> 0 and < Reach))
        {
            Draw();
            return;
        }
        // Texture coordinates run down.
        center.Y = 1 - center.Y;
        var strength = Strength * (1 - run / Reach) * Math.Min(1, run / RingWidth);
        for (var row = 0; row <= Rows; row++)
            for (var column = 0; column <= Columns; column++)
            {
                var place = new Vector2((float)column / Columns, (float)row / Rows);
                var away = (place - center) * new Vector2(aspect, 1);
                var distance = away.Length();
                var behind = (distance - run) / RingWidth;
                var push = strength * MathF.Exp(-behind * behind) * MathF.Sin((distance - run) * MathF.Tau / CrestWidth);
                var by = distance > 0.001f ? away / distance * push / new Vector2(aspect, 1) : Vector2.Zero;
                // The edge of the picture stays where it is, so that nothing gapes there.
                by *= Vector2.Clamp(Vector2.Min(place, Vector2.One - place) * 20, Vector2.Zero, Vector2.One);
                points[row * (Columns + 1) + column] = Corner(place.X, place.Y, by);
            }
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, points, 0, points.Length, Grid, 0, Grid.Length / 3);
    }

    static VertexPositionTexture Corner(float x, float y, Vector2 by) =>
        new(new Vector3(x * 2 - 1, 1 - y * 2, 0), new Microsoft.Xna.Framework.Vector2(x + by.X, y + by.Y));

    static short[] MakeGrid()
    {
        var numbers = new short[Columns * Rows * 6];
        var next = 0;
        for (var row = 0; row < Rows; row++)
            for (var column = 0; column < Columns; column++)
            {
                var corner = row * (Columns + 1) + column;
                foreach (var point in
                    (ReadOnlySpan<int>)[corner, corner + 1, corner + Columns + 2, corner, corner + Columns + 2, corner + Columns + 1])
                    numbers[next++] = (short)point;
            }
        return numbers;
    }
}
