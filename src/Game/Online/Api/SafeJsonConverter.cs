using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Tavi.Online;

/// <summary>Reads and writes what goes over the network. A text of another form is reported, never thrown.</summary>
public static class SafeJsonConverter
{
    /// <summary>Texts may be tokens, or a whole save: only the names of members are told, which end with a colon.</summary>
    static readonly Regex Texts = new(@"""(?>(?:[^""\\]|\\.)*)""?(?<end>\s*:)?", RegexOptions.Singleline);

    public static bool DeserializeObject<T>([NotNullWhen(true)] out T? result, string json) where T : class
    {
        result = null;
        try
        {
            result = JsonSerializer.Deserialize<T>(json);
        }
        catch (JsonException failure)
        {
            var names = Texts.Replace(json, static text => text.Groups["end"].Success ? text.Value : "\"…\"");
            SDKManager.Instance.SmartBeat.SendLog($"json deserialize faild:{failure.Message} {names}");
        }
        return result is not null;
    }

    /// <summary>The text is empty when the value cannot be written.</summary>
    public static bool SerializeObject<T>(out string result, T value)
    {
        result = "";
        try
        {
            result = JsonSerializer.Serialize(value);
            return true;
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or ArgumentException)
        {
            SDKManager.Instance.SmartBeat.SendLog("json serialize faild");
            return false;
        }
    }
}
