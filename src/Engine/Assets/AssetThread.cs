/*
 * Runs the queued actions one at a time, in the order they were added, on a background thread that
 * the first call of Run starts.
 */
using System.Collections.Concurrent;

namespace Tavi.Engine;

/// <summary>One thread that reads content while the picture goes on.</summary>
static class AssetThread
{
    static readonly BlockingCollection<Action> Work = [];

    static AssetThread() => new Thread(static () =>
    {
        foreach (var action in Work.GetConsumingEnumerable())
            try
            {
                // A failing action is logged here; uncaught, it would end the program.
                action();
            }
            catch (Exception failure)
            {
                Log.Error("A load failed", failure);
            }
    })
    { IsBackground = true, Name = "Assets" }.Start();

    public static void Run(Action action) => Work.Add(action);
}
