namespace Tavi.Online;

/// <summary>One thing that has happened, with what belongs to it. What describes the player is filled in when it is handed over.</summary>
public sealed class LogEvent(string name, bool hasProfile = true)
{
    static readonly string[] Profile =
    [
        "registed_date", "registed_month", "current_stage", "clear_current_stage", "current_stage_challenge_num",
        "current_scenario_clear_num", "coin_have", "login_count", "login_count_per_week", "login_count_per_month", "assetbundle_ver"
    ];

    readonly List<(string Key, object? Value)> parameters = [], last = [];

    public LogEvent(LogEventType type, bool hasProfile = true) : this(type.EventName(), hasProfile) { }

    public string EventName => name;

    /// <summary>How many episodes the player has finished, for events that tell it.</summary>
    public int? EpisodeClearNum { get; init; }

    /// <summary>Adds a parameter; flags and choices go as numbers.</summary>
    public LogEvent With(string key, object? value) => Add(parameters, key, value);

    /// <summary>Adds one behind those that describe the player.</summary>
    public LogEvent Then(string key, object? value) => Add(last, key, value);

    /// <summary>Which of the three boosters were used; each has a number of its own.</summary>
    public LogEvent WithBoosters(bool[] used)
    {
        for (var i = 0; i < used.Length; i++)
            With($"use_booster{i + 1}", used[i] ? i + 1 : 0);
        return this;
    }

    /// <summary>All parameters in their order; those that describe the player are empty.</summary>
    public Dictionary<string, object?> MakeParameter()
    {
        var made = new Dictionary<string, object?> { ["user_id"] = null };
        foreach (var (key, value) in parameters)
            made[key] = value;
        foreach (var key in hasProfile ? Profile : [])
        {
            made[key] = null;
            if (key == "clear_current_stage" && EpisodeClearNum is { } episodes)
                made["current_episode_clear_num"] = episodes;
        }
        foreach (var (key, value) in last)
            made[key] = value;
        made.TryAdd("data_amount", 1);
        return made;
    }

    LogEvent Add(List<(string, object?)> list, string key, object? value)
    {
        list.Add((key, value switch { bool flag => flag ? 1 : 0, Enum choice => Convert.ToInt32(choice), _ => value }));
        return this;
    }
}
