using Tavi.Engine;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>A test with a fresh world, a new game, and a device clock that stands at noon, five hours ahead of UTC.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        World.DeviceTime = Time;
        Log.Written += Note;
    }

    protected World World { get; } = new();

    protected ManualTime Time { get; } = new(
        new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.FromHours(5)), TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(5), "Test", "Test"));

    protected List<string> Errors { get; } = [];

    protected static ParameterManager Player => ParameterManager.Instance;

    protected void Run(int frames = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++)
            World.Step(seconds);
    }

    public virtual void Dispose()
    {
        World.Dispose();
        Log.Written -= Note;
        GC.SuppressFinalize(this);
    }

    void Note(LogLevel level, string text, Exception? cause)
    {
        if (level == LogLevel.Error)
            Errors.Add(text);
    }
}
