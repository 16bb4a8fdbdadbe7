using System.Diagnostics;
using Tavi.Adventure;
using Tavi.Debugging;
using Tavi.Engine.Desktop;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Drive;

/// <summary>
/// A long evening in one run of the program: round after round a stage, a scene and some windows. Every hour has the same rounds, so
/// whatever there is more of at the end than after the first one is never given back.
/// </summary>
sealed class EveningTrial(Journey journey, Action<string> tell)
{
    const int Hour = 3600, WindowsARound = 7;

    /// <summary>Windows that cannot be closed by going back.</summary>
    static readonly string[] Staying = ["Moment/Riddle", "Moment/Answer", "Event/JarOpens", "Result/", "Wheel/"];

    /// <summary>All but the last one, which ends the story.</summary>
    readonly string[] scenes = [.. new ScenarioDataBase().GetScenarioTable()
        .Where(static mission => mission.SeasonNum > 0).OrderBy(static mission => mission.OrderNum)
        .Select(static mission => mission.ScriptID).SkipLast(1)];

    readonly WindowEntry[] windows =
        [.. WindowList.All.Where(static window => window.Place == GameSceneType.ADVENTURE && window.Open is not null
            && !Array.Exists(Staying, window.Name.StartsWith))];

    /// <summary>What there is, with some words for it and how much more is no growth yet.</summary>
    static readonly (string Name, double Slack, Func<double> Count)[] Stock =
    [
        ("components", 10, static () => World.Current.FindAll<Component>(withInactive: true).Count),
        ("sources of sound", 0, static () => World.Current.FindAll<SoundChannel>(withInactive: true).Count),
        ("interpreters", 0, static () => ScriptObject.Interpreters),
        ("textures", 5, static () => WorldView.TextureCount),
        ("MB of its own", 3, static () => GC.GetTotalMemory(forceFullCollection: true) / 1048576.0),
        ("MB outside", 15, static () => Outside / 1048576.0)
    ];

    /// <summary>What the program takes from the system beside the managed heap.</summary>
    static long Outside
    {
        get
        {
            using var program = Process.GetCurrentProcess();
            return program.WorkingSet64 - GC.GetGCMemoryInfo().TotalCommittedBytes;
        }
    }

    /// <summary>False when something grew.</summary>
    public bool Run(int hours)
    {
        // All pictures are there from the beginning: one that is first seen late in the evening is no growth.
        journey.Look();
        foreach (var page in World.Current.Assets.Paths.Where(static path => path.StartsWith("pages/", StringComparison.OrdinalIgnoreCase)))
            journey.Machine.Show(World.Current.Assets.Load<Texture>(page)!);
        var (rounds, first, last) = (0, (double[])[], (double[])[]);
        for (var hour = 1; hour <= hours; hour++)
        {
            var begun = journey.Time;
            for (var round = 0; hour == 1 ? journey.Time - begun < Hour : round < rounds; round++)
            {
                Play(round);
                rounds = Math.Max(rounds, round + 1);
            }
            last = Count();
            first = hour == 1 ? last : first;
            tell($"{hour} h, {hour * rounds} rounds: {string.Join(", ", Stock.Select((thing, i) => $"{last[i]:0} {thing.Name}"))}");
        }
        var grown = Stock.Index().Where(thing => last[thing.Index] > first[thing.Index] + thing.Item.Slack)
            .Select(thing => $"{thing.Item.Name}: {first[thing.Index]:0} after the first hour, {last[thing.Index]:0} in the end").ToList();
        grown.ForEach(tell);
        tell(grown.Count == 0 ? "Nothing grew." : $"{grown.Count} faults");
        return grown.Count == 0;
    }

    void Play(int round)
    {
        StaticFunctions.SetSeed(round + 1);
        Take($"stage {round * 7 % 120 + 1}", "play");
        // Who has lost gives up.
        for (var patience = 60; AdventureManager.GetInstance() is null && patience > 0; patience--)
        {
            journey.TryTap("Button_Exit");
            Take("wait 0.5");
        }
        Take("scene adventure");
        Take($"scene {scenes[round % scenes.Length]}", "read 3");
        Take("read");
        // What it has brought is taken, and what follows it read.
        for (var patience = 60; AdventureManager.GetInstance()?.Gate.CanUserAction() != true && patience > 0; patience--)
            Take(StoryReader.IsPlaying ? "read"
                : AdventureManager.GetInstance()?.UI?.PopupUI.IsActiveObject(ePopupUIType.Result) == true ? "tap 960 540" : "", "wait 0.5");
        Take("scene adventure");
        for (var i = 0; i < WindowsARound; i++)
        {
            var window = windows[(round * WindowsARound + i) % windows.Length];
            window.Open!();
            Take($"wait {window.After:0.0}", "back");
            // Some close by themselves, and who goes back then is asked whether to leave.
            while (MessageDialogManager.Instance.IsOpen)
                Take("back");
            Take("scene adventure");
        }
    }

    void Take(params string[] steps)
    {
        if (!journey.Run("evening", steps))
            throw new StepFailed("The evening stands still.");
        journey.Look();
    }

    double[] Count()
    {
        Take("story 10001060", "stage 1", "play", "scene adventure");
        GC.Collect();
        GC.WaitForPendingFinalizers();
        journey.Look();
        return [.. Stock.Select(static thing => thing.Count())];
    }
}
