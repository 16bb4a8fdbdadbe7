/*
 * Finds the table row whose span of story steps holds a given progress, and with it the season,
 * file and episode numbers. The key and row overloads only work out a number and pass it on to the
 * last one, which scans the rows. The comparison itself is left to the progress table.
 */
namespace Tavi.MasterData;

/// <summary>Which season, casefile and episode the menus show for a progress.</summary>
public sealed class ScenarioNumberSyncProgressDataBase
{
    [Table("ScenarioNumberSyncProgressData")]
    public sealed record Data(
        int ID, [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>(Needed = true)] string EndProgress, int Season, int File, int Episode);

    /// <summary>
    /// A key that names no step gives null, just like a progress that lies in no range.
    /// </summary>
    public Data? GetSyncData(string progressKey, ScenarioProgressDataBase scenarioProgressDataBase) =>
        scenarioProgressDataBase.TryGetData(progressKey, out var progress) ? GetSyncData(progress.Value, scenarioProgressDataBase) : null;

    public Data? GetSyncData(ScenarioProgressDataBase.ProgressData progressData, ScenarioProgressDataBase scenarioProgressDataBase) =>
        GetSyncData(progressData.Value, scenarioProgressDataBase);

    /// <summary>The first range, in the table's order, that holds the progress.</summary>
    public Data? GetSyncData(int progressNum, ScenarioProgressDataBase scenarioProgressDataBase)
    {
        // Both ends count, so if one range ends on the step where another starts, the earlier row
        // wins.
        foreach (var range in DataBaseManager.Parameters.Table<Data>())
            if (scenarioProgressDataBase.IsWithinRange(range.StartProgress, range.EndProgress, progressNum))
                return range;
        return null;
    }
}
