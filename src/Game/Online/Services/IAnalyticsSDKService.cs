namespace Tavi.Online;

/// <summary>Takes notes of how the game is played.</summary>
public interface IAnalyticsSDKService
{
    /// <summary>It knows whose notes they are. Until then nothing is given to it.</summary>
    bool IsStarted { get; }

    void Start(string userID);

    void LogEvent(string eventName, IReadOnlyDictionary<string, object?> parameters);

    void SetUserAttributes(IReadOnlyDictionary<string, object?> values);

    /// <summary>One that only the short report takes.</summary>
    void SetUserAttributes(string key, string value);
}
