using System.Diagnostics;
using System.Security.Cryptography;
using System.Text.Json;

namespace Tavi.Drive;

/// <summary>
/// How all stages go for different people, at the first try, with the board's help and with a booster. Each measurement has a file of its
/// own, which counts until the stage or its help changes; so several processes can share the work.
/// </summary>
/// <param name="anew">Forgets what was played before: the rules of the board have changed.</param>
sealed class StagePlays(Journey journey, string folder, int times, bool anew)
{
    readonly Dictionary<(int, StageBot.Player, Help), StagePlay[]> known = [];
    readonly StageTrial trial = new(journey);

    public enum Help
    {
        None, Board, Booster
    }

    /// <summary>Plays what is missing, in half as many processes as the machine could run.</summary>
    public void Prepare(int lastStage)
    {
        if (anew && Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        var missing = Missing(lastStage).Count();
        if (missing == 0)
            return;
        Console.WriteLine($"{missing} times {times} plays come first");
        var count = Math.Max(1, Environment.ProcessorCount / 2);
        var helpers = Enumerable.Range(0, count).Select(part => Process.Start(Environment.ProcessPath!,
            [.. Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet"
                ? [Environment.GetCommandLineArgs()[0]] : (string[])[],
                "weeks", $"{times}", "--part", $"{part}", $"{count}"])).ToArray();
        foreach (var helper in helpers)
            using (helper)
                helper.WaitForExit();
    }

    /// <summary>One of several who share the work.</summary>
    public void PlayPart(int lastStage, int part, int count)
    {
        foreach (var (stage, player, help) in Missing(lastStage).ToArray().Where((_, index) => index % count == part))
            Of(stage, player, help);
    }

    IEnumerable<(int Stage, StageBot.Player Player, Help Help)> Missing(int lastStage) =>
        from stage in Enumerable.Range(1, lastStage)
        from player in (StageBot.Player[])[StageBot.Player.Good, StageBot.Player.Ordinary]
        from help in Enum.GetValues<Help>()
        where !File.Exists(FileOf(stage, player, help))
        select (stage, player, help);

    public StagePlay[] Of(int stage, StageBot.Player player, Help help)
    {
        if (known.TryGetValue((stage, player, help), out var plays))
            return plays;
        var file = FileOf(stage, player, help);
        if (File.Exists(file))
            return known[(stage, player, help)] = JsonSerializer.Deserialize<StagePlay[]>(File.ReadAllText(file))!;
        plays = trial.Play(stage, times, player, help == Help.None ? 0 : 2, help == Help.Booster);
        Directory.CreateDirectory(folder);
        // Whole, or not at all.
        File.WriteAllText(file + ".new", JsonSerializer.Serialize(plays));
        File.Move(file + ".new", file, overwrite: true);
        return known[(stage, player, help)] = plays;
    }

    string FileOf(int stage, StageBot.Player player, Help help)
    {
        byte[] text = [.. Read($"Stage/Normal/std_n{stage:D5}.stage"),
            // How it helps lies there.
            .. help == Help.None ? [] : Read("Common/PuzzleCommonData.data")];
        return Path.Combine(folder, $"{stage} {player} {help} {times} {Convert.ToHexString(SHA256.HashData(text))[..8]}.json");

        static byte[] Read(string name) => File.ReadAllBytes(Path.Combine(World.Current.Folders.Content, "Puzzle", name));
    }
}
