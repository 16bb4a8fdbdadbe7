namespace Tavi.Online;

/// <summary>One thing that has happened, with what belongs to it. What describes the player is filled in when it is handed over.</summary>
public sealed class LogEvent(string name, bool hasProfile = true)
{
    static readonly string[] Profile =
    [
        "registed_date", "registed_month", "current_stage", "clear_current_stage", "current_stage_challenge_num", "current_scenario_clear_num", "coin_have", "login_count",
        "login_count_per_week", "login_count_per_month", "assetbundle_ver"
    ];

    readonly List<(string Key, object? Value)> parameters = [];

    public LogEvent(LogEventType type, bool hasProfile = true) : this(type.EventName(), hasProfile) { }

    public string EventName => name;

    /// <summary>Adds a parameter; flags and choices go as numbers.</summary>
    public LogEvent With(string key, object? value)
    {
        parameters.Add((key, value switch { bool flag => flag ? 1 : 0, Enum choice => Convert.ToInt32(choice), _ => value }));
        return this;
    }

    /// <summary>All parameters in their order; those that describe the player are empty.</summary>
    public Dictionary<string, object?> MakeParameter()
    {
        var made = new Dictionary<string, object?> { ["user_id"] = null };
        foreach (var (key, value) in parameters)
            made[key] = value;
        if (hasProfile)
            foreach (var key in Profile)
                made[key] = null;
        made["data_amount"] = 1;
        return made;
    }
}
