namespace Tavi.Engine.Desktop;

/// <summary>
/// Keeps the loop at 60 frames a second. A 60 Hz display paces it by itself; with a faster one, or none, this waits. Small swings of
/// the measured time are smoothed away, or movements would tremble.
/// </summary>
/// <param name="time">What measures it.</param>
/// <param name="sleep">Lets so many milliseconds pass.</param>
sealed class FramePace(TimeProvider time, Action<int> sleep)
{
    const double Frame = 1 / 60.0;
    // A display that is this much too early still sets the pace.
    const double Tolerance = 0.0015;
    const double Moment = 0.0005;

    readonly long begun = time.GetTimestamp();
    double next, last, carried;

    double Now => time.GetElapsedTime(begun).TotalSeconds;

    /// <summary>Waits until the next frame is due and tells how many seconds the world has to go on.</summary>
    public float WaitForFrame()
    {
        var now = Now;
        if (next - now > Tolerance)
        {
            // A frame may begin a moment early or late: the next one makes up for it, and the player's processor rests.
            for (; next - now > Moment; now = Now)
                // It may take a millisecond longer than asked.
                sleep(Math.Max(1, (int)((next - now) * 1000) - 1));
            next += Frame;
        }
        else
            next = now + Frame;

        var elapsed = now - last + carried;
        last = now;
        var smooth = Math.Abs(elapsed - Frame) < 0.003 ? Frame : elapsed;
        carried = elapsed - smooth;
        return (float)smooth;
    }
}
