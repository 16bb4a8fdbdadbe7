using System.Diagnostics;

namespace Tavi.Adventure;

/// <summary>
/// How long an arrival waits for the servers, all in all. A connection that swallows every question must not keep the player behind a
/// curtain: the game goes on without the answers, and the next arrival asks again.
/// </summary>
sealed class ServerPatience
{
    static readonly TimeSpan Most = TimeSpan.FromSeconds(8);

    /// <summary>The wall clock: the game's own may stand still.</summary>
    long begun;

    public void Renew() => begun = Stopwatch.GetTimestamp();

    public IEnumerator<Wait> For(ILoad answer)
    {
        while (!answer.IsDone && Stopwatch.GetElapsedTime(begun) < Most)
            yield return Wait.Frame;
    }
}
