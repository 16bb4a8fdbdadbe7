namespace Tavi.Framework;

/// <summary>
/// A clock has not gone on as time does: it was set, and says another time now than it would have said otherwise. Whatever is kept as a
/// moment of that clock follows, so that nobody loses by it or waits for longer.
/// </summary>
public readonly record struct ClockChange(DateTime Before, DateTime Now)
{
    /// <summary>Nobody is away for longer: the clock was behind then.</summary>
    public static readonly TimeSpan LongestPause = TimeSpan.FromDays(30);

    static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <summary>No period is as long: what would have more left had run out, and is only ahead again.</summary>
    static readonly TimeSpan LongestPeriod = TimeSpan.FromDays(7);

    TimeSpan By => Now - Before;

    /// <summary>While the game runs it knows what the clock should say.</summary>
    public static ClockChange? Find(DateTime expected, DateTime now) =>
        (now - expected).Duration() > Tolerance ? new(expected, now) : null;

    /// <summary>After a pause it knows only when it was played last.</summary>
    public static ClockChange? FindAfter(DateTime last, DateTime now) =>
        last != default && (last - now > Tolerance || now - last > LongestPause) ? new(last, now) : null;

    /// <summary>The end of something good: what was left of it is left still.</summary>
    public DateTime KeepPeriod(DateTime end) => end > Before ? Move(end) : end - Now > LongestPeriod ? Now : end;

    /// <summary>The end of a wait: it comes no later than it would have.</summary>
    public DateTime KeepWait(DateTime end) => Now >= Before ? end : end > Before ? Move(end) : Earlier(end, Now);

    /// <summary>Something that has happened does not lie ahead.</summary>
    public DateTime KeepPast(DateTime moment) => moment > Now ? Earlier(Move(moment), Now) : moment;

    DateTime Move(DateTime moment) =>
        new(Math.Clamp(moment.Ticks + By.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), moment.Kind);

    static DateTime Earlier(DateTime one, DateTime other) => one < other ? one : other;
}
