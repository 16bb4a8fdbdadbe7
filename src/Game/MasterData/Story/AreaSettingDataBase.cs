namespace Tavi.MasterData;

/// <summary>What stands in the background of an area, and when.</summary>
public sealed class AreaSettingDataBase
{
    /// <param name="StartProgress">Empty for no bound, as the end.</param>
    [Table("AreaSettingData")]
    public sealed record AreaSettingData(
        int ID, string AreaID, [Reference<ScenarioProgressDataBase.ProgressData>] string StartProgress,
        [Reference<ScenarioProgressDataBase.ProgressData>] string EndProgress,
        [Reference<AreaDeployDataBase.BackgroundData>(Needed = true)] string BackgroundTapID)
    {
        public bool IsWithin(ScenarioProgressDataBase scenarioProgressDataBase, int nowProgress) =>
            scenarioProgressDataBase.IsWithinOpenRange(StartProgress, EndProgress, nowProgress);
    }

    /// <summary>All background objects of an area. False for an area without any.</summary>
    public bool TryGetData(string key, out IReadOnlyList<AreaSettingData> data)
    {
        data = DataBaseManager.Parameters.Table<AreaSettingData>().Where(nameof(AreaSettingData.AreaID), key);
        return data.Count > 0;
    }
}
