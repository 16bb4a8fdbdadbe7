using System.Numerics;
using Tavi.Engine;

namespace Tavi.Bench;

/// <summary>What there is to see, so that both scenes show the same: a busy board with its texts and a burst of sparks.</summary>
sealed class ScenePlan
{
    public const int Pieces = 700, Texts = 60, Sparks = 300;
    /// <summary>Every seventh piece moves.</summary>
    public const int Movers = 7;
    public const string Words = "sunlight";
    public const float TextSize = 0.5f;
    const int Cells = 8, CellSize = 64;

    readonly Random random = new(7);

    public ScenePlan()
    {
        Atlas = MakeAtlas();
        PiecePlaces = [.. Enumerable.Range(0, Pieces).Select(_ => Anywhere())];
        TextPlaces = [.. Enumerable.Range(0, Texts).Select(_ => Anywhere())];
        SparkSpeeds = [.. Enumerable.Range(0, Sparks).Select(_ => Anywhere() * 0.2f)];
    }

    public Texture Atlas { get; }

    public Vector2[] PiecePlaces { get; }

    /// <summary>Half of the texts stand among the pieces, the others before them.</summary>
    public Vector2[] TextPlaces { get; }

    public Vector2[] SparkSpeeds { get; }

    /// <summary>The order in which a text is drawn, seen from the pieces.</summary>
    public static int PieceBefore(int text) => text < Texts / 2 ? text * Pieces / (Texts / 2) : Pieces;

    public static Rect Cell(int number) => new(number % Cells * CellSize, number / Cells % Cells * CellSize, CellSize, CellSize);

    public static Vector2 Swing(Vector2 place, float time) =>
        place + new Vector2(MathF.Sin(time * 3 + place.Y), MathF.Cos(time * 2 + place.X)) * 0.3f;

    /// <summary>Where a spark is and how much of it is left; each lives for two seconds again and again.</summary>
    public static (Vector2 Place, float Left) Spark(Vector2 speed, float time, int number)
    {
        var age = (time + number * 0.01f) % 2;
        return (speed * age - new Vector2(0, age * age), 1 - age / 2);
    }

    Vector2 Anywhere() => new((float)(random.NextDouble() - 0.5) * 18, (float)(random.NextDouble() - 0.5) * 10);

    Texture MakeAtlas()
    {
        var pixels = new Pixels(Cells * CellSize, Cells * CellSize);
        for (var y = 0; y < pixels.Height; y++)
            for (var x = 0; x < pixels.Width; x++)
            {
                var inCell = new Vector2(x % CellSize - CellSize / 2, y % CellSize - CellSize / 2);
                var cell = x / CellSize + y / CellSize * Cells;
                if (inCell.Length() < CellSize * 0.4f)
                    pixels[x, y] = new Color(cell % 3 / 2f, cell % 5 / 4f, cell % 7 / 6f).Pack();
            }
        return Texture.FromPixels("Pieces", pixels);
    }
}
