using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>A limited-time event that has started: its schedule and its times in UTC, of which either may be open.</summary>
public sealed class EventScheduleParameter
{
    const long Open = -1;

    [Saved("ID")] string id = "";
    [Saved("StartTicksTime")] long start = Open;
    [Saved("EndTicksTime")] long end = Open;

    public string GetID => id;

    public DateTime StartDateTime => start < 0 ? DateTime.MinValue : new DateTime(start);

    public DateTime EndDateTime => end < 0 ? DateTime.MaxValue : new DateTime(end);

    public void SetParameter(string iD, DateTime startTime, DateTime endTime)
    {
        id = iD;
        start = startTime > DateTime.MinValue ? startTime.Ticks : Open;
        end = endTime < DateTime.MaxValue ? endTime.Ticks : Open;
    }

    /// <summary>It has begun while the server's clock ran ahead, and has its whole time from now on.</summary>
    public void BeginNow(DateTime now)
    {
        var change = new ClockChange(StartDateTime, now);
        SetParameter(id, now, end < 0 ? EndDateTime : change.KeepPeriod(EndDateTime));
    }
}
