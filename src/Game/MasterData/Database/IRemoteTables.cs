namespace Tavi.MasterData;

/// <summary>What the remote configuration changes in the tables while the game runs.</summary>
public interface IRemoteTables
{
    /// <summary>Another value for a tuning variable.</summary>
    bool ChangeVariableData(string key, out string? variableData);

    /// <summary>The row, or a changed copy.</summary>
    EventScheduleData ChangeEventScheduleData(EventScheduleData row);

    /// <inheritdoc cref="ChangeEventScheduleData"/>
    EventDataBase.PancakeDetailsData ChangePancakeEventDetailsData(EventDataBase.PancakeDetailsData row);

    /// <summary>Whether a stage is played in its second form.</summary>
    bool IsPuzzleStageTypeB(int stage);
}
