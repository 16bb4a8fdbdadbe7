using System.Globalization;
using Tavi.MasterData;

namespace Tavi.Storage;

/// <summary>How far players can get at the moment.</summary>
public sealed class TempLimitContentsValueData
{
    /// <summary>The first stage that is not open yet.</summary>
    public int LimitPuzzleStageNum { get; private set; }

    /// <summary>The progress at which the story stops.</summary>
    public string LimitProgress { get; private set; } = "";

    public void UpdateLimitValues(LimitContentsTimeSettingDataBase limits, DateTime currentTime)
    {
        if (limits.GetSpecifiedTypeLimitData(LimitContentsTimeSettingDataBase.LimitType.Puzzle, currentTime) is { } puzzle
            && int.TryParse(puzzle.Value, CultureInfo.InvariantCulture, out var stage))
            LimitPuzzleStageNum = stage;
        if (limits.GetSpecifiedTypeLimitData(LimitContentsTimeSettingDataBase.LimitType.Adventure, currentTime) is { } adventure)
            LimitProgress = adventure.Value;
    }
}
