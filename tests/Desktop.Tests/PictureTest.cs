/*
 * Gives tests that look at pixels one shared Screen and the helpers to fill a scene and judge it.
 * The collection hands the same Screen to its test classes and keeps them from running at the same
 * time. A test calls Screen.Run, places squares with Put, takes a picture, reads places with At
 * and compares them with Same.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests;

[CollectionDefinition(nameof(Screen))]
public sealed class ScreenCollection : ICollectionFixture<Screen>;

/// <summary>A test that draws small scenes and looks at their pixels.</summary>
[Collection(nameof(Screen))]
public abstract class PictureTest(Screen screen)
{
    protected static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    protected Screen Screen { get; } = screen;

    /// <summary>A plain square, 2 units wide.</summary>
    protected static Sprite Square { get; } = Sprite.Of(White(2)) with { PixelsPerUnit = 1 };

    protected static Texture White(int size)
    {
        var pixels = new Pixels(size, size);
        Array.Fill(pixels.Data, uint.MaxValue);
        return Texture.FromPixels("White", pixels);
    }

    protected static SpriteRenderer Put(Color color, float x = 0, float y = 0, int order = 0, Transform? under = null)
    {
        var renderer = new SceneObject("Square", under).Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Color, renderer.Order) = (Square, color, order);
        renderer.Transform.Position = new Vector3(x, y, 0);
        return renderer;
    }

    /// <summary>The colour at a place of the world.</summary>
    protected static Color At(Pixels picture, float x, float y)
    {
        // World y points up and picture rows go down, so y is subtracted: in a 160 x 90 picture
        // (-5, 0) is pixel (30, 45). The factor 10 holds only for the camera that Screen sets up.
        var pixel = picture[(int)(picture.Width / 2f + x * 10), (int)(picture.Height / 2f - y * 10)];
        // Red lies in the lowest byte and alpha in the highest; the colour is not divided by
        // alpha.
        return new Color((pixel & 255) / 255f, (pixel >> 8 & 255) / 255f, (pixel >> 16 & 255) / 255f, (pixel >> 24) / 255f);
    }

    /// <summary>Compares with what a byte a channel can tell.</summary>
    protected static void Same(Color expected, Color actual, float tolerance = 0.01f)
    {
        var difference = Vector4.Abs(
            new Vector4(expected.R - actual.R, expected.G - actual.G, expected.B - actual.B, expected.A - actual.A));
        // The worst channel decides. A half stored as 128 reads as 0.502, well within 0.01.
        Assert.True(Math.Max(Math.Max(difference.X, difference.Y), Math.Max(difference.Z, difference.W)) <= tolerance,
            $"Expected {expected}, saw {actual}");
    }
}
