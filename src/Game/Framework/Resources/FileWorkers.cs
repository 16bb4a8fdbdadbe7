namespace Tavi.Framework;

/// <summary>
/// Two workers for what takes long with files, so that many downloads at once leave the machine and everything else its air.
/// In a world without threads the work is done at once, and a run always goes the same way.
/// </summary>
static class FileWorkers
{
    static readonly TaskScheduler Two =
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler;

    static readonly WorldLocal<List<Task>> Begun = new();

    public static Task Start(Action work)
    {
        var begun = Begun.Value ??= [];
        begun.RemoveAll(static task => task.IsCompleted);
        var task = World.Current.Work(work, Two);
        begun.Add(task);
        return task;
    }

    /// <summary>Returns when everything has been done, well or badly.</summary>
    public static void Finish() => Task.WhenAll(Begun.Value ?? []).ContinueWith(static _ => { }, TaskScheduler.Default).Wait();
}
