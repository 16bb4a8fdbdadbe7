using Tavi.Engine;

namespace Tavi.Tests.Scene;

/// <summary>Writes each of its callbacks into the entries it is given, as "name:callback".</summary>
public class Diary : Component
{
    public static List<string> Entries { get; } = [];

    /// <summary>Something to do in the callback of that name.</summary>
    public Dictionary<string, Action> On { get; } = [];

    void Write(string callback)
    {
        Entries.Add($"{Object.Name}:{callback}");
        if (On.TryGetValue(callback, out var action))
            action();
    }

    protected override void OnCreate() => Write("create");
    protected override void OnActivate() => Write("activate");
    protected override void OnFirstFrame() => Write("first");
    protected override void OnFixedStep() => Write("fixed");
    protected override void OnFrame() => Write("frame");
    protected override void OnLateFrame() => Write("late");
    protected override void OnDeactivate() => Write("deactivate");
    protected override void OnDestroyed() => Write("destroyed");
    protected override void OnAppQuit() => Write("quit");
}
