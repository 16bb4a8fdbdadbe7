using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.ExceptionServices;
using Tavi.Engine;
using Tavi.Engine.Desktop;

namespace Tavi.Tests;

/// <summary>
/// One device for all tests that look at pictures, with the thread that it belongs to. Its picture is 160 x 90 pixels; with the
/// camera that each world gets, 10 pixels are a world unit and (0, 0) is in the middle.
/// </summary>
public sealed class Screen : IDisposable
{
    public const int Width = 160, Height = 90;

    readonly BlockingCollection<Action> work = [];
    readonly Thread thread;
    DesktopWindow? window;

    public Screen()
    {
        thread = new Thread(() =>
        {
            foreach (var action in work.GetConsumingEnumerable())
                action();
            window?.Dispose();
        });
        thread.Start();
    }

    /// <summary>Runs a test in a fresh world with one camera on the device's thread.</summary>
    public void Run(Action<World, DesktopWindow, Camera> test)
    {
        using var done = new ManualResetEventSlim();
        ExceptionDispatchInfo? failure = null;
        work.Add(() =>
        {
            try
            {
                window ??= DesktopWindow.Offscreen(Width, Height);
                using var world = new World();
                window.Show(world);
                var camera = new SceneObject("Camera").Add<Camera>();
                camera.HalfHeight = Height / 20f;
                camera.Object.Tag = Camera.MainTag;
                camera.Transform.Position = new Vector3(0, 0, -10);
                test(world, window, camera);
            }
            catch (Exception thrown)
            {
                failure = ExceptionDispatchInfo.Capture(thrown);
            }
            done.Set();
        });
        Assert.True(done.Wait(TimeSpan.FromSeconds(60)), "The device does not answer.");
        failure?.Throw();
    }

    public void Dispose()
    {
        work.CompleteAdding();
        thread.Join(TimeSpan.FromSeconds(10));
    }
}
