using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>A test with a fresh world and the log of what went wrong in it.</summary>
public abstract class WorldTest : IDisposable
{
    protected World World { get; } = new();

    protected List<string> Errors { get; } = [];

    protected WorldTest() => Log.Written += Note;

    protected void Run(int frames = 1, float seconds = 1 / 60f)
    {
        for (var i = 0; i < frames; i++)
            World.Step(seconds);
    }

    /// <summary>Lets the world go on until something beside it is done.</summary>
    protected void Until(Func<bool> holds, Action? always = null) => Patience.Until(holds, () =>
    {
        Run();
        always?.Invoke();
    });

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
