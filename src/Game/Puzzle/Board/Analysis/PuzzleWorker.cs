namespace Tavi.Puzzle;

/// <summary>
/// Does one piece of work at a time beside the frames and hands its result to the world's thread. Without a window it works within the
/// frame, so that a run always goes the same way; the result comes in the next frame either way.
/// </summary>
public sealed class PuzzleWorker
{
    CancellationTokenSource? cancel;

    /// <summary>True from the start until the result has been handed over.</summary>
    public bool IsBusy => cancel is not null;

    /// <param name="work">Sees only what it was given.</param>
    /// <param name="completed">Told the result; none when the work was cancelled or has failed.</param>
    public void Start<T>(Func<CancellationToken, T?> work, Action<T?> completed) where T : class
    {
        var world = World.Current;
        var own = cancel = new CancellationTokenSource();
        world.Work(() =>
        {
            T? result = null;
            try
            {
                result = work(own.Token);
            }
            catch (Exception failure)
            {
                Log.Error("Work beside the board has failed", failure);
            }
            world.Post(() =>
            {
                var wasCancelled = own.IsCancellationRequested;
                cancel = null;
                own.Dispose();
                completed(wasCancelled ? null : result);
            });
        });
    }

    public void Cancel() => cancel?.Cancel();
}
