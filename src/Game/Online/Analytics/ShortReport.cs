using System.Globalization;

namespace Tavi.Online;

/// <summary>
/// The notes as the second of the two reports takes them: under short names, with no more than 25 values at a time, and
/// little of the player.
/// </summary>
public static class ShortReport
{
    const int MostValues = 25;

    static readonly UserAttributeType[] sendUserAttributeTypeList =
    [
        UserAttributeType.AssetBundleVer, UserAttributeType.FunnelProgress, UserAttributeType.CurrentStage,
        UserAttributeType.ClearCurrentStage, UserAttributeType.CurrentEpisodeClearNum, UserAttributeType.AdjustTrackerToken,
        UserAttributeType.AdjustTrackerName, UserAttributeType.AdjustNetwork, UserAttributeType.AdjustCampaign,
        UserAttributeType.AdjustAdgroup, UserAttributeType.AdjustCreative, UserAttributeType.AdjustClickLabel
    ];

    /// <summary>An event, or the numbered parts of a long one, each of which tells whose it is.</summary>
    public static IEnumerable<(string Name, Dictionary<string, object?> Values)> Of(
        string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        if (parameters.Count <= MostValues)
        {
            yield return (LogEventTypeExtension.ShortEventName(eventName), Take(parameters));
            yield break;
        }
        var parts = parameters.ToLookup(static pair => pair.Key is "user_id" or "seq_id");
        var (ids, others) = (parts[true].ToArray(), parts[false].ToArray());
        // What is full to the brim is followed by a part with the ids alone: the last one always has room.
        for (var (number, at) = (1, 0); at <= others.Length; number++, at += MostValues - ids.Length)
            yield return (LogEventTypeExtension.ShortEventName($"{eventName}_{number}"),
                Take(ids.Concat(others.Skip(at).Take(MostValues - ids.Length))));
    }

    public static Dictionary<string, object?> Attributes(IReadOnlyDictionary<string, object?> values) =>
        sendUserAttributeTypeList.Where(type => values.ContainsKey(type.Name()))
            .ToDictionary<UserAttributeType, string, object?>(static type => type.ShortName(), type => Text(values[type.Name()]));

    /// <summary>Numbers stay numbers; everything else is text.</summary>
    static Dictionary<string, object?> Take(IEnumerable<KeyValuePair<string, object?>> values) =>
        values.ToDictionary<KeyValuePair<string, object?>, string, object?>(
            static pair => pair.Key, static pair => pair.Value is int or long or float or double ? pair.Value : Text(pair.Value));

    static string Text(object? value) => value is null ? "null" : Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
