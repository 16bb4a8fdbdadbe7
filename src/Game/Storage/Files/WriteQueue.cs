using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>
/// Files that are written beside the frames, one after the other, so that play never waits for the disk. The program's end does.
/// </summary>
public sealed class WriteQueue : Singleton<WriteQueue>
{
    /// <summary>Ends when all that has been added up to now is written.</summary>
    public Task Written { get; private set; } = Task.CompletedTask;

    public void Add(Action write)
    {
        var before = Written;
        Written = FileWorkers.Start(() =>
        {
            before.Wait();
            try
            {
                write();
            }
            catch (Exception failure)
            {
                // Those that follow still have their turn.
                Log.Error("A file could not be written", failure);
            }
        });
    }

    /// <summary>Returns when everything has been written. Call it before one of these files is read, or written at once.</summary>
    public void Wait() => Written.Wait();

    protected override void OnMade() => MakeDriver<Ending>("WriteQueueObject");

    sealed class Ending : Component
    {
        protected override void OnAppQuit() => Instance.Wait();
    }
}
