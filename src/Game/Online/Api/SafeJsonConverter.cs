using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Tavi.Online;

/// <summary>Reads and writes what goes over the network. A text of another form is reported, never thrown.</summary>
public static class SafeJsonConverter
{
    public static bool DeserializeObject<T>([NotNullWhen(true)] out T? result, string json) where T : class
    {
        result = null;
        try
        {
            result = JsonSerializer.Deserialize<T>(json);
        }
        catch (JsonException failure)
        {
            // The text itself may hold tokens.
            SDKManager.Instance.SmartBeat.SendLog($"json deserialize faild:{failure.Message}");
        }
        return result is not null;
    }
}
