using System.Diagnostics;

namespace Tavi.Adventure;

/// <summary>
/// How long an arrival waits for the servers, all in all. A connection that swallows every question must not keep the player behind a
/// curtain: the game goes on without the answers, and the next arrival asks again.
/// </summary>
sealed class ServerPatience
{
    static readonly TimeSpan Most = TimeSpan.FromSeconds(8);

    TimeSpan left;

    public void Renew() => left = Most;

    /// <summary>By the wall clock: the game's own may stand still.</summary>
    public IEnumerator<Wait> For(ILoad answer)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!answer.IsDone && Stopwatch.GetElapsedTime(begun) < left)
            yield return Wait.Frame;
        left -= Stopwatch.GetElapsedTime(begun);
    }
}
