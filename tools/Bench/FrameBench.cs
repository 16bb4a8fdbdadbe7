using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Bench;

/// <summary>
/// Compares a whole frame of the engine, steps and all, with the same picture drawn by hand, in turn. The picture is small, so that
/// what counts is the work on the way to it and not the filling of its pixels, which is the same for both.
/// </summary>
static class FrameBench
{
    const int Width = 480, Height = 270, Rounds = 60, WarmUp = 20, FramesARound = 50;

    public static IEnumerable<(string, double)> Run()
    {
        using var window = DesktopWindow.Offscreen(Width, Height);
        using var world = new World();
        window.Show(world);
        var plan = new ScenePlan();
        using var byHand = new HandMadeScene(plan, window.Device, Width, Height);
        var scene = new EngineMadeScene(plan, world);
        CheckSame(world, window, scene, byHand);

        var (engine, hand) = (new List<double>(), new List<double>());
        var bytes = 0.0;
        for (var round = 0; round < WarmUp + Rounds; round++)
        {
            (var engineTime, bytes) = Timing.Measure(scene.Step, FramesARound);
            var (handTime, _) = Timing.Measure(byHand.Step, FramesARound);
            if (round < WarmUp)
                continue;
            engine.Add(engineTime);
            hand.Add(handTime);
        }
        yield return ("frame-ms", Timing.Median(engine));
        yield return ("frame-by-hand-ms", Timing.Median(hand));
        yield return ("frame-ratio", Timing.Median(engine.Zip(hand, (a, b) => a / b)));
        yield return ("frame-bytes", bytes);
    }

    /// <summary>A comparison of two different pictures would be worth nothing.</summary>
    static void CheckSame(World world, DesktopWindow window, EngineMadeScene scene, HandMadeScene byHand)
    {
        scene.Step();
        byHand.Step();
        var (a, b) = (window.TakePicture(world).Data, byHand.Read());
        // Edges are smoothed differently.
        var difference = a.Zip(b).Average(pair => Math.Abs((int)(pair.First & 255) - (int)(pair.Second & 255)));
        if (difference > 10)
            throw new InvalidOperationException($"The pictures differ by {difference} of 255.");
    }
}
