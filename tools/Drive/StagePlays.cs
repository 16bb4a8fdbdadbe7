using System.Text.Json;

namespace Tavi.Drive;

/// <summary>
/// How all stages go for different people, at the first try, with the board's help and with a booster. Each is played when it is first asked
/// for; a file keeps the plays until the stage changes.
/// </summary>
sealed class StagePlays
{
    readonly Journey journey;
    readonly StageTrial trial;
    readonly string file;
    readonly int times;
    readonly Dictionary<string, StagePlay[]> known = [];

    /// <param name="anew">Forgets what was played before: the rules of the board have changed.</param>
    public StagePlays(Journey journey, string file, int times, bool anew)
    {
        (this.journey, this.file, this.times, trial) = (journey, file, times, new StageTrial(journey));
        if (!anew && File.Exists(file))
            known = JsonSerializer.Deserialize<Dictionary<string, StagePlay[]>>(File.ReadAllText(file))!;
        journey.Take("scene", "adventure");
    }

    public enum Help
    {
        None, Board, Booster
    }

    public StagePlay[] Of(int stage, StageBot.Player player, Help help)
    {
        var text = File.ReadAllBytes(Path.Combine("content/Puzzle/Stage/Normal", $"std_n{stage:D5}.stage"));
        var key = $"{stage} {player} {help} {times} {Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(text))[..8]}";
        if (known.TryGetValue(key, out var plays))
            return plays;
        plays = trial.Play(stage, times, player, help == Help.None ? 0 : 2, help == Help.Booster);
        known[key] = plays;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, JsonSerializer.Serialize(known));
        return plays;
    }
}
