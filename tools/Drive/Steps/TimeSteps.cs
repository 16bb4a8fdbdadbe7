/*
 * Lets game time pass, sets how long waits may last, and measures and sets clocks. Durations are
 * taken from Machine.Played, so they follow the game and not the real time.
 */
using System.Globalization;

namespace Tavi.Drive;

/// <summary>How time passes, for the game and for whoever waits.</summary>
sealed class TimeSteps(Journey journey)
{
    double noted;

    [Step("wait SECONDS")]
    public void Wait(float seconds)
    {
        // Steps until the end is reached; 0 seconds takes no step.
        for (var end = journey.Machine.Played + seconds; journey.Machine.Played < end;)
            journey.Step();
    }

    [Step("limit SECONDS")]
    public void Limit(float seconds) => journey.Limit = seconds;

    [Step("hurry")]
    public void Hurry() => journey.Hurries = true;

    [Step("hurry no")]
    public void TakeTime() => journey.Hurries = false;

    [Step("time WORDS…")]
    public void Tell(string[] words)
    {
        // Tells the time since the last such step, or since Played was 0 for the first.
        journey.Options.Tell($"{string.Join(' ', words)}: {journey.Machine.Played - noted:0.0} s");
        noted = journey.Machine.Played;
    }

    /// <summary>
    /// A time without an offset is taken as UTC.
    /// </summary>
    [Step("clock WHEN…")]
    public void SetClock(string[] when) => journey.Machine.Clock.Set(
        DateTimeOffset.Parse(string.Join(' ', when), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));
}
