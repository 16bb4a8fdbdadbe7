using System.Globalization;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>
/// Reminders for a later time, one for each occasion. They show themselves as a toast at the place, or at the next start when their time
/// has passed meanwhile.
/// </summary>
public sealed class PushNotificationManager : Singleton<PushNotificationManager>
{
    const int OneDay = 86400, LimitBreakWindow = 51;

    const string Key = "notification ";

    enum Occasion
    {
        OneDayAfterInstallation = 1, PancakeOneDayRemaining = 2, BankCanOpen = 3, HeartFull = 4, PuzzleLimitBreak = 5
    }

    /// <summary>Where each is kept. They are looked at again and again while the player plays.</summary>
    static readonly (Occasion Occasion, string Key)[] Reminders =
        Array.ConvertAll(Enum.GetValues<Occasion>(), static occasion => (occasion, Key + (int)occasion));

    public static bool IsDisablePushNotification => ParameterManager.Instance.GameParameter.OptionParameter.DisablePushNotification;

    static DateTimeOffset Now => World.Current.DeviceTime.GetUtcNow();

    long beginning;

    protected override void OnMade()
    {
        beginning = Now.ToUnixTimeSeconds();
        MakeDriver<Driver>("PushNotificationManagerObject");
        HeartParameter.Reminder = Follow;
    }

    void Follow(HeartParameter lives)
    {
        if (lives.IsInfinity || lives.TimeToRecovery == TimeSpan.Zero)
            CancelHeartFull();
        else
            HeartFull((int)lives.TimeToRecovery.TotalSeconds);
    }

    public void OneDayAfterInstallation() => SetNotification(Occasion.OneDayAfterInstallation, "BT9502", OneDay);

    public void PancakeOneDayRemaining(int seconds) => SetNotification(Occasion.PancakeOneDayRemaining, "UT0097", seconds);

    public void CancelPancakeOneDayRemaining() => CancelNotification(Occasion.PancakeOneDayRemaining);

    public void BankCanOpen(int days) => SetNotification(Occasion.BankCanOpen, "UT0098", days * OneDay);

    public void CancelBankCanOpen() => CancelNotification(Occasion.BankCanOpen);

    public void HeartFull(int seconds) => SetNotification(Occasion.HeartFull, "UT0099", seconds);

    public void CancelHeartFull() => CancelNotification(Occasion.HeartFull);

    /// <summary>Tells a player who has nearly played all stages when new ones open within the next two weeks.</summary>
    public void PuzzleLimitBreak(LimitContentsTimeSettingDataBase limits, DateTime currentTime, int nowPuzzleNum)
    {
        if (limits.GetSpecifiedTypeLimitData(LimitContentsTimeSettingDataBase.LimitType.Puzzle, currentTime) is { } limit
            && (limit.UTCTime - currentTime) is { TotalDays: >= 3 and <= 14 } span
            && int.Parse(limit.Value, CultureInfo.InvariantCulture) is var cap
            && nowPuzzleNum >= cap - LimitBreakWindow && nowPuzzleNum <= cap
            && limits.GetSpecifiedTypeLimitData(LimitContentsTimeSettingDataBase.LimitType.Puzzle, limit.UTCTime.AddSeconds(1)) is { } next)
            SetNotification(
                Occasion.PuzzleLimitBreak, "UT0154", (int)span.TotalSeconds, int.Parse(next.Value, CultureInfo.InvariantCulture) - 1);
        else
            CancelNotification(Occasion.PuzzleLimitBreak);
    }

    /// <summary>Notes which reminder has led the player here, when the address with which the game was opened names one.</summary>
    public void CheckStartUpPushNotification()
    {
        var (_, word) = ParameterManager.Instance.TempParameter.UrlValues.FirstOrDefault(static told => told.Key == "notification");
        if (Enum.TryParse<Occasion>(word, out var occasion) && Enum.IsDefined(occasion))
            LogEventManager.Instance.PushInAppLogEvent((int)occasion);
    }

    /// <summary>Forgets all reminders, as when the player wants none.</summary>
    public void DisablePushNotification()
    {
        foreach (var occasion in Enum.GetValues<Occasion>())
            CancelNotification(occasion);
    }

    /// <param name="number">What the text is filled with.</param>
    static void SetNotification(Occasion occasion, string messageTextID, int seconds, int? number = null)
    {
        if (IsDisablePushNotification)
            return;
        // The words are looked up when the time comes: the texts may not be there now, and the player may read another language by then.
        Keep(Key + (int)occasion, seconds, $"{messageTextID} {number}");
    }

    /// <summary>
    /// Beside the time when it is due stands the one at which that was said: it tells whether the clock was set back since.
    /// </summary>
    static void Keep(string key, long seconds, string words)
    {
        var now = Now.ToUnixTimeSeconds();
        World.Current.Preferences.Set(key, $"{now + seconds} {now} {words}");
        World.Current.Preferences.Save();
    }

    static void CancelNotification(Occasion occasion)
    {
        if (!World.Current.Preferences.Has(Key + (int)occasion))
            return;
        World.Current.Preferences.Remove(Key + (int)occasion);
        World.Current.Preferences.Save();
    }

    void ShowDue()
    {
        // Until the player has arrived, another device may have gone on, or an event may be over, and what was due is not true any more.
        // A stage is not disturbed.
        var isAtPlace = IWindowHost.Current?.IsAtRest == true;
        if (!isAtPlace && GameSceneManager.Instance.CurrentSceneType != GameSceneType.TITLE)
            return;
        var now = Now.ToUnixTimeSeconds();
        foreach (var (occasion, key) in Reminders)
        {
            var words = World.Current.Preferences.GetText(key).AsSpan();
            if (!isAtPlace && occasion != Occasion.OneDayAfterInstallation || !TryReadTime(ref words, out var due))
                continue;
            if (TryReadTime(ref words, out var said) && said > now)
                Keep(key, due - said, words.ToString());
            else if (due <= now)
            {
                CancelNotification(occasion);
                // Nobody who plays has to be called back, and whoever returns sees lives, pancakes and jar anyway.
                if (isAtPlace && (occasion == Occasion.OneDayAfterInstallation
                    || due <= beginning && occasion != Occasion.PuzzleLimitBreak))
                    continue;
                // It greets at the title, and does not lie over what comes next.
                Toast.Show(WordsOf(words.ToString()), staysHere: !isAtPlace);
                return;
            }
        }
    }

    static bool TryReadTime(ref ReadOnlySpan<char> reminder, out long seconds)
    {
        var end = Math.Max(0, reminder.IndexOf(' '));
        if (!long.TryParse(reminder[..end], CultureInfo.InvariantCulture, out seconds))
            return false;
        reminder = reminder[(end + 1)..];
        return true;
    }

    /// <summary>Earlier versions kept the words themselves.</summary>
    static string WordsOf(string reminder) =>
        reminder.Split(' ') is [var textID, var number] && TextManager.Instance.TryGetText(textID, out var words)
            ? TextManager.Fill(words, number)
            : reminder;

    sealed class Driver : Component
    {
        const float Pause = 1;
        float wait;

        protected override void OnFrame()
        {
            if ((wait -= World.Clock.UnscaledDelta) > 0)
                return;
            wait = Pause;
            Instance.ShowDue();
        }
    }
}
