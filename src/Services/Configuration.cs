using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tavi.Services;

/// <summary>
/// What the game is told before anything else: whether the server is up, which content there is, and changes to its tuning. A file beside
/// the data can hold other values.
/// </summary>
public sealed class Configuration
{
    static readonly JsonSerializerOptions Names = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    /// <summary>0 off, 1 on, 2 offline, 3 maintenance.</summary>
    public int ServerStatus { get; set; } = 1;

    /// <summary>Grows with the content.</summary>
    public int ResourceVersion { get; set; }

    /// <summary>1 encrypts downloads anew for each installation.</summary>
    public int Crypto { get; set; }

    /// <summary>Seconds after which the game gives a request up, and a way to or from the cloud.</summary>
    public int Timeout { get; set; } = 8;

    [JsonPropertyName("syncsave_timeout")]
    public int SyncSaveTimeout { get; set; } = 12;

    /// <summary>From Sunday on.</summary>
    public int UpdateDayOfTheWeek { get; set; }

    /// <summary>How many databases each zone of the cloud has, and the zone of new players.</summary>
    public string DbParam { get; set; } = """{"DBNums":[1],"NowZoneNumber":0}""";

    /// <summary>When the maintenance ends, as players read it.</summary>
    public string MaintenanceTime { get; set; } = "";

    public int EnableSendLife { get; set; } = 1;

    /// <summary>Older versions of the game are told to update: they cannot read the content that belongs to this one.</summary>
    public int OldestAppVersion { get; set; } = FindRelease();

    /// <summary>Other tuning values and events, by the name of the map and then by id.</summary>
    public Dictionary<string, Dictionary<string, string>> Variables { get; set; } = [];

    /// <summary>In which time players get a life back: as in the game's tables, if this says nothing else.</summary>
    internal TimeSpan LifeTime => TimeSpan.FromSeconds(double.TryParse(
        Variables.GetValueOrDefault("variableData")?.GetValueOrDefault("VARIABLE_HEART_HEAL_TIME"),
        CultureInfo.InvariantCulture, out var seconds)
            ? seconds : 1200);

    internal static Configuration Load(string file) =>
        File.Exists(file) ? JsonSerializer.Deserialize<Configuration>(File.ReadAllText(file), Names) ?? new() : new();

    static int FindRelease()
    {
        using var version = JsonDocument.Parse(typeof(Configuration).Assembly.GetManifestResourceStream("Version")!);
        return version.RootElement.GetProperty("AppVersion").GetInt32();
    }

    internal void Map(WebApplication app) => app.MapGet("/configuration", () => Results.Json(this, Names));
}
