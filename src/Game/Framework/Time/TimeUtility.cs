using System.Globalization;

namespace Tavi.Framework;

/// <summary>Times as the server writes them, as screens show them, and as Unix seconds.</summary>
public static class TimeUtility
{
    public const string FORMAT = "yyyy-MM-dd'T'HH:mm:ssZ";

    public const string VISUAL_TIME_EXCLUDING_SECONDS_FOMAT = "yyyy/MM/dd HH:mm";

    /// <summary>The time's own numbers; whoever means UTC converts first.</summary>
    public static string DateTimeToString(DateTime datetime) => datetime.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture);

    /// <summary>A UTC text as local time.</summary>
    /// <exception cref="FormatException">The text has another form.</exception>
    public static DateTime StringToDateTime(string text) =>
        TryStringToDateTime(text, out var result) ? result : throw new FormatException($"\"{text}\" is no time of the form {FORMAT}.");

    public static bool TryStringToDateTime(string? text, out DateTime result)
    {
        const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;
        string[] forms = ["yyyy-MM-dd'T'HH:mm:ss'Z'", "yyyy-MM-dd'T'HH:mm:ss'GMT'"];
        if (!DateTime.TryParseExact(text, forms, CultureInfo.InvariantCulture, Utc, out result))
            return false;
        result = ToLocal(result);
        return true;
    }

    public static string DateTimeToVisualTimeExcludingSeconds(DateTime dateTime) =>
        dateTime.ToString(VISUAL_TIME_EXCLUDING_SECONDS_FOMAT, CultureInfo.InvariantCulture);

    public static string StringToVisualTimeExcludingSeconds(string text) => DateTimeToVisualTimeExcludingSeconds(StringToDateTime(text));

    public static long DateTimeToUnixTime(DateTime datetime) => (long)(ToUtc(datetime) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>In the device's own time zone, which a test may have set.</summary>
    public static DateTime ToLocal(DateTime utc) =>
        DateTime.SpecifyKind(TimeZoneInfo.ConvertTimeFromUtc(DateTime.SpecifyKind(utc, DateTimeKind.Utc), Zone), DateTimeKind.Local);

    /// <summary>A time that does not say it is UTC counts as the device's own.</summary>
    public static DateTime ToUtc(DateTime time)
    {
        if (time.Kind == DateTimeKind.Utc)
            return time;
        var local = DateTime.SpecifyKind(time, DateTimeKind.Unspecified);
        // An hour that the switch to summer time leaves out is taken as if there were no switch.
        return Zone.IsInvalidTime(local)
            ? DateTime.SpecifyKind(local - Zone.BaseUtcOffset, DateTimeKind.Utc)
            : TimeZoneInfo.ConvertTimeToUtc(local, Zone);
    }

    static TimeZoneInfo Zone => World.Current.DeviceTime.LocalTimeZone;
}
