namespace Tavi.Framework;

/// <summary>
/// The game's clock: the device's time, a running time that follows the frames, and one countdown that scripts start and ask for.
/// </summary>
public sealed class TimeManager : Singleton<TimeManager>
{
    static readonly DateTime StandardDateTime = new(2017, 1, 1);

    /// <summary>The device's clock may be so far off the time that has passed since the server told its own.</summary>
    static readonly TimeSpan Drift = TimeSpan.FromMinutes(1);

    const double AskAgain = 30;

    static readonly WorldLocal<Action<ClockChange>> Followers = new();
    static readonly WorldLocal<Action<Action<bool, DateTime>>> Server = new();

    TimeManagerObject driver = null!;
    (DateTime Time, long At)? read;
    (DateTime Time, long At, DateTimeOffset Device)? server;
    double askFrom;

    /// <summary>Told when the device's clock was set, before anybody reads it.</summary>
    public static Action<ClockChange>? ClockChanged { get => Followers.Value; set => Followers.Value = value; }

    /// <summary>Asks the server for its time. None in a run without one.</summary>
    public static Action<Action<bool, DateTime>>? AskServer { get => Server.Value; set => Server.Value = value; }

    protected override void OnMade() => driver = MakeDriver<TimeManagerObject>(nameof(TimeManagerObject));

    /// <summary>
    /// The device's clock, UTC. When it was set since it was read last, the player's state has followed before this returns: whatever is
    /// compared with now is read afterwards.
    /// </summary>
    public DateTime CurrentUTCTime()
    {
        var clock = World.Current.DeviceTime;
        var (before, now) = (read, (Time: clock.GetUtcNow().UtcDateTime, At: clock.GetTimestamp()));
        read = now;
        if (before is var (time, at) && ClockChange.Find(time + clock.GetElapsedTime(at, now.At), now.Time) is { } change)
            ClockChanged?.Invoke(change);
        return driver.Now = now.Time;
    }

    /// <summary>The device's clock in its own time zone.</summary>
    public DateTime CurrentLocalTime() => driver.Now = TimeUtility.ToLocal(CurrentUTCTime());

    /// <summary>
    /// The server's clock, UTC, as it was heard last in this run: who sets the device's does not move it. Until then the device's.
    /// </summary>
    public DateTime ServerUTCTime() =>
        server is var (time, at, _) ? time + World.Current.DeviceTime.GetElapsedTime(at) : CurrentUTCTime();

    /// <summary>The same in the device's time zone.</summary>
    public DateTime ServerLocalTime() => TimeUtility.ToLocal(ServerUTCTime());

    /// <summary>The server has told its time, or there is none.</summary>
    public bool IsServerTimeKnown => server is not null || AskServer is null;

    public void SetServerUTCTime(DateTime time) =>
        server = (time, World.Current.DeviceTime.GetTimestamp(), World.Current.DeviceTime.GetUtcNow());

    /// <summary>The device has slept, which stopwatches do not notice, or its clock was set: the server knows which.</summary>
    void CheckDevice()
    {
        var (clock, now) = (World.Current.DeviceTime, World.Current.Clock.UnscaledTime);
        if (server is not var (_, at, device) || now < askFrom
            || (clock.GetUtcNow() - device - clock.GetElapsedTime(at)).Duration() < Drift)
            return;
        askFrom = now + AskAgain;
        AskServer?.Invoke((isKnown, time) =>
        {
            if (!isKnown)
                return;
            SetServerUTCTime(time);
            askFrom = 0;
        });
    }

    public double TotalDays() => Total.TotalDays;

    public double TotalHours() => Total.TotalHours;

    public double TotalMinutes() => Total.TotalMinutes;

    public double TotalSeconds() => Total.TotalSeconds;

    public double TotalMilliseconds() => Total.TotalMilliseconds;

    public double RemainingSeconds(double targetSeconds) => targetSeconds - TotalSeconds();

    /// <summary>Starts the countdown, in place of one that runs.</summary>
    public void StartWaitTime(float waitTime) => driver.StartWaitTime(waitTime);

    public bool IsWaitTimeDone() => !driver.IsWaiting;

    TimeSpan Total => driver.Now - StandardDateTime;

    /// <summary>Moves the running time and the countdown from frame to frame.</summary>
    sealed class TimeManagerObject : Component
    {
        Routine? countdown;

        public DateTime Now { get; set; }

        public bool IsWaiting => countdown is { IsRunning: true };

        public void StartWaitTime(float seconds)
        {
            StopRoutine(countdown);
            countdown = StartRoutine(Count(seconds));
        }

        protected override void OnFrame()
        {
            Now += TimeSpan.FromMilliseconds(Math.Round(Global.DeltaTime * 1000.0));
            Instance.CheckDevice();
        }

        IEnumerator<Wait> Count(float remaining)
        {
            while (remaining > 0)
            {
                remaining -= Global.DeltaTime;
                yield return Wait.EndOfFrame;
            }
        }
    }
}
