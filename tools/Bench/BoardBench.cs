using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Engine.Desktop;
using Tavi.Puzzle;
using Color = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Vector2 = Microsoft.Xna.Framework.Vector2;

namespace Tavi.Bench;

/// <summary>
/// A full board in play: its frames against the same quads drawn by hand, its analysis, its memory, and its speed without a window.
/// </summary>
static class BoardBench
{
    const string Stage = "15", Everything = "Test/Everything";
    const int Width = 480, Height = 270, FewestQuads = 300;

    public static IEnumerable<(string, double)> Run()
    {
        using var journey = new Journey(new JourneyOptions());
        journey.Take("seed", "3");
        journey.Take("scene", "adventure");
        journey.Take("size", Width.ToString(), Height.ToString());
        journey.Take("stage", Stage);
        yield return ("analyzer-ms", Analyze());
        // Twice: the first time everything is made ready.
        foreach (var round in (int[])[0, 1])
        {
            var (before, clock) = (journey.World.Clock.Time, Stopwatch.StartNew());
            journey.Take("play");
            if (round == 1)
                yield return ("board-speed", (journey.World.Clock.Time - before) / clock.Elapsed.TotalSeconds);
            journey.Take("stage", Stage);
        }

        using var window = DesktopWindow.Offscreen(Width, Height);
        window.Show(journey.World);
        window.TakePicture(journey.World);
        using var byHand = new QuadsByHand(window.Device, Width, Height);
        yield return ("board-ratio", Compare(journey, window, byHand));
        yield return ("board-bytes", MeasureRest(journey, Stage));
        journey.Take("stage", Everything);
        yield return ("mixed-ratio", Compare(journey, window, byHand));
        yield return ("mixed-bytes", MeasureRest(journey, Everything));
    }

    /// <summary>What frames leave behind while the player thinks.</summary>
    static double MeasureRest(Journey journey, string stage)
    {
        journey.Take("stage", stage);
        // By then the hint has been found, which comes once.
        journey.Take("wait", "5");
        return Timing.Measure(() => journey.World.Step(1 / 60f), 60).Bytes;
    }

    /// <summary>The longest of many analyses, the median over several rounds.</summary>
    static double Analyze()
    {
        var analyzer = new PuzzleAnalyzer();
        return Timing.Median(Enumerable.Range(0, 60).Select(_ => Enumerable.Range(0, 5).Max(_ => Timing.Measure(() =>
        {
            analyzer.Prepare(PuzzleController.Instance!.BlockInfoMap);
            analyzer.Run(CancellationToken.None);
        }, 1).Milliseconds)).Skip(20));
    }

    /// <summary>Every busy frame of some moves, each next to its own quads.</summary>
    static double Compare(Journey journey, DesktopWindow window, QuadsByHand byHand)
    {
        var (engine, hand, frames) = (0.0, 0.0, 0);
        journey.Stepping = step =>
        {
            var own = Timing.Measure(step, 1).Milliseconds;
            var painter = window.View.Painter;
            if (painter.Vertices.Count / 4 < FewestQuads || PuzzleController.Instance is not { IsMovingAll: true })
                return;
            byHand.Take(painter);
            var other = Timing.Measure(byHand.Draw, 1).Milliseconds;
            // The first frames still make everything ready.
            if (++frames <= 60)
                return;
            engine += own;
            hand += other;
        };
        journey.Take("play", "12");
        journey.Stepping = null;
        return engine / hand;
    }

    /// <summary>Draws quads with the drawing library's own sprite batch.</summary>
    sealed class QuadsByHand(GraphicsDevice device, int width, int height) : IDisposable
    {
        readonly record struct Quad(Texture2D Texture, Vector2 Place, Rectangle Area, Color Color, float Turn, Vector2 Scale);

        readonly SpriteBatch batch = new(device);
        readonly RenderTarget2D target =
            new(device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0, RenderTargetUsage.PreserveContents);
        readonly Dictionary<Engine.Texture, Texture2D> textures = [];
        readonly List<Quad> quads = [];

        public void Take(Painter painter)
        {
            quads.Clear();
            var scale = height / 10.8f;
            foreach (var part in painter.Batches)
            {
                if (!textures.TryGetValue(part.Texture, out var texture))
                    textures.Add(part.Texture, texture = new Texture2D(device, part.Texture.Width, part.Texture.Height));
                for (var i = part.FirstQuad; i < part.FirstQuad + part.Quads; i++)
                {
                    var (low, top, right) = (painter.Vertices[i * 4], painter.Vertices[i * 4 + 1], painter.Vertices[i * 4 + 2]);
                    var (across, down) = (right.Position - top.Position, low.Position - top.Position);
                    var area = new Rectangle((int)(top.Texture.X * texture.Width), (int)(top.Texture.Y * texture.Height),
                        Math.Max(1, (int)((right.Texture.X - top.Texture.X) * texture.Width)),
                        Math.Max(1, (int)((low.Texture.Y - top.Texture.Y) * texture.Height)));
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
}
