using System.IO.Compression;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tavi.Storage;

/// <summary>Story progress, scenario variables and the scenario flags, which stand compressed in the document.</summary>
public sealed class ScenarioParameter
{
    /// <summary>More flags than any story has: a damaged size must not be believed.</summary>
    const int LargestFlagTable = 16 * 1024 * 1024;

    Dictionary<string, int> flags = [];

    /// <summary>The compressed flags or, just loaded from an edited document, the table itself as JSON.</summary>
    [Saved, JsonConverter(typeof(FlagTextConverter))] string scenarioFlag = "";

    [Saved] int scenarioFlagSize;
    [Saved] Dictionary<string, int> scenarioVariable = [];

    [Saved] public int ScenarioProgress { get; set; }
    [Saved] public int DownloadScenarioProgress { get; set; }
    [Saved] public int ScenarioSeason { get; set; }
    [Saved] public int ScenarioFile { get; set; }
    [Saved] public int ScenarioEpisode { get; set; }
    [Saved] public int LatestMainMenuKeyDataIndex { get; set; }

    /// <summary>The story is held back: what comes next is not out yet or not downloaded.</summary>
    [Saved] public bool IsStopProgress { get; set; }

    public bool GetScenarioFlag(string key) => flags.GetValueOrDefault(key) == 1;

    public void SetScenarioFlag(string key, bool flag)
    {
        if (flag)
            flags[key] = 1;
        else
            flags.Remove(key);
    }

    public List<string> GetScenarioFlagKeyList() => [.. flags.Keys];

    /// <summary>Scenes beside the main story, which leave nothing but their flags.</summary>
    public int CountReadSideScenes() => flags.Keys.Count(static key => key.StartsWith("READ_SSI_", StringComparison.Ordinal));

    public int GetScenarioVariable(string key) => scenarioVariable.GetValueOrDefault(key);

    public void SetScenarioVariable(string key, int value) => scenarioVariable[key] = value;

    /// <summary>Brings the document's form in line with the live flags.</summary>
    public void CompressScenarioFlag()
    {
        var text = JsonSerializer.SerializeToUtf8Bytes(flags);
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest))
            deflate.Write(text);
        (scenarioFlag, scenarioFlagSize) = (Convert.ToBase64String(packed.ToArray()), text.Length);
    }

    /// <exception cref="InvalidDataException">The text holds no flags.</exception>
    public void DecompressScenarioFlag()
    {
        if (scenarioFlag.Length == 0)
        {
            flags = [];
            return;
        }
        if (scenarioFlagSize is < 0 or > LargestFlagTable)
            throw new InvalidDataException("The saved scenario flags tell an impossible size.");
        try
        {
            var text = new byte[scenarioFlagSize];
            using var inflate = new DeflateStream(new MemoryStream(Convert.FromBase64String(scenarioFlag)), CompressionMode.Decompress);
            inflate.ReadExactly(text);
            flags = JsonSerializer.Deserialize<Dictionary<string, int>>(text) ?? [];
        }
        catch (Exception failure) when (failure is FormatException or JsonException or EndOfStreamException)
        {
            throw new InvalidDataException("The saved scenario flags cannot be read.", failure);
        }
    }

    /// <summary>Makes the live flags anew after a load.</summary>
    /// <exception cref="InvalidDataException">The text holds no flags.</exception>
    public void RefreshScenarioFlag()
    {
        if (!scenarioFlag.StartsWith('{'))
        {
            DecompressScenarioFlag();
            return;
        }
        flags = JsonSerializer.Deserialize<Dictionary<string, int>>(scenarioFlag) ?? [];
        CompressScenarioFlag();
    }

    sealed class FlagTextConverter : JsonConverter<string>
    {
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String ? reader.GetString() : JsonElement.ParseValue(ref reader).GetRawText();

        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
    }
}
