using System.Globalization;
using Tavi.MasterData;
using static Tavi.MasterData.LimitContentsTimeSettingDataBase;

namespace Tavi.Storage;

/// <summary>How far stages and story are open now.</summary>
public sealed class TempLimitContentsValueData
{
    /// <summary>No player gets beyond this stage number.</summary>
    public int LimitPuzzleStageNum { get; private set; }

    /// <summary>The progress key at which the story stops.</summary>
    public string LimitProgress { get; private set; } = "";

    /// <summary>A limit without a row stays as it was.</summary>
    public void UpdateLimitValues(LimitContentsTimeSettingDataBase limits, DateTime currentTime)
    {
        if (limits.GetSpecifiedTypeLimitData(LimitType.Puzzle, currentTime) is { } stage)
            LimitPuzzleStageNum = int.Parse(stage.Value, CultureInfo.InvariantCulture);
        if (limits.GetSpecifiedTypeLimitData(LimitType.Adventure, currentTime) is { } story)
            LimitProgress = story.Value;
    }
}
