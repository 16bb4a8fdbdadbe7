using Tavi.Engine;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Bench;

/// <summary>Saves and loads the state of a player who has been here for years.</summary>
static class SaveBench
{
    const int Rounds = 30;

    public static IEnumerable<(string, double)> Run()
    {
        var home = Directory.CreateTempSubdirectory("tavi-bench-").FullName;
        using var world = new World { Folders = Folders.In(home), UsesThreads = true };
        BuildKeys.ForContent(world.Folders.Content);
        var player = ParameterManager.Instance;
        player.GameParameter.UserParameter.UserID = "bench";
        for (var i = 0; i < 4000; i++)
        {
            player.SetScenarioFlag($"SF_S001_F{i / 100:000}_E{i % 100:000}_SEEN", true);
            player.SetScenarioVariable($"SV_S001_F{i / 100:000}_E{i % 100:000}_CHOICE", i);
        }
        var (saves, loads) = (new List<double>(), new List<double>());
        for (var round = 0; round < Rounds; round++)
        {
            saves.Add(Timing.Measure(SaveDataManager.Instance.SaveInPlay, 1).Milliseconds);
            // The load waits for the disk; that is not its own time.
            Thread.Sleep(30);
            loads.Add(Timing.Measure(static () => _ = SaveDataManager.Instance.Load(), 1).Milliseconds);
        }
        // In play, coins and items have changed as well, which is noted in a file of its own.
        var (log, inPlay) = (InventoryLogManager.Instance, new List<double>());
        log.Initialize();
        for (var round = 0; round < Rounds; round++)
        {
            Thread.Sleep(50);
            log.AddItemLog(ItemType.Hammer, -1, round, FluctuationType.UseHammer, "15", "3", "7");
            inPlay.Add(Timing.Measure(SaveDataManager.Instance.SaveInPlay, 1).Milliseconds);
        }
        world.Quit();
        Directory.Delete(home, recursive: true);
        yield return ("save-ms", Timing.Median(saves));
        yield return ("load-ms", Timing.Median(loads));
        yield return ("play-save-ms", Timing.Median(inPlay));
    }
}
