namespace Tavi.Storage;

/// <summary>How long the player has played: in scenarios, in stages and elsewhere. One of three watches runs at any time.</summary>
public sealed class PlayTimerParameter
{
    public enum Times
    {
        Etc = 0, Adventure = 1, Puzzle = 2
    }

    [Saved] long adventureTimer;
    [Saved] long puzzleTimer;
    [Saved] long etcTimer;

    public PlayTimerParameter() => (ActiveStopwatch = EtcStopwatch).Start();

    public PlayWatch AdventureStopwatch { get; } = new();
    public PlayWatch PuzzleStopwatch { get; } = new();
    public PlayWatch EtcStopwatch { get; } = new();

    /// <summary>The one that runs.</summary>
    public PlayWatch ActiveStopwatch { get; private set; }

    /// <summary>What it counts.</summary>
    public Times ActiveTime { get; private set; }

    public TimeSpan AdventureTime => new TimeSpan(adventureTimer) + AdventureStopwatch.Elapsed;
    public TimeSpan PuzzleTime => new TimeSpan(puzzleTimer) + PuzzleStopwatch.Elapsed;
    public TimeSpan EtcTime => new TimeSpan(etcTimer) + EtcStopwatch.Elapsed;
    public TimeSpan TotalTime => AdventureTime + PuzzleTime + EtcTime;

    public void SwitchTimer(Times times)
    {
        ActiveStopwatch.Stop();
        ActiveTime = times;
        ActiveStopwatch = times switch
        {
            Times.Etc => EtcStopwatch,
            Times.Adventure => AdventureStopwatch,
            Times.Puzzle => PuzzleStopwatch,
            _ => ActiveStopwatch
        };
        ActiveStopwatch.Start();
    }

    /// <summary>Adds what the watches hold to the totals that are saved, and lets them begin anew.</summary>
    public void Save()
    {
        adventureTimer += AdventureStopwatch.Take().Ticks;
        puzzleTimer += PuzzleStopwatch.Take().Ticks;
        etcTimer += EtcStopwatch.Take().Ticks;
        ActiveStopwatch.Start();
    }
}
