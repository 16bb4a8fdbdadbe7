using System.Diagnostics;
using Tavi.Drive;
using Tavi.Engine.Desktop;
using Tavi.Puzzle;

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
}
