namespace Tavi.Puzzle;

/// <summary>Kinds of pieces that a stage can let in at set moments.</summary>
public enum AppearTimingDataType
{
    Acorn = 0, Lemonade = 1, PaperBag = 2, Fireworks = 3, Mud = 4, JamJar = 5, Number = 6
}

/// <summary>When a kind of piece is due.</summary>
public sealed class AppearTimingInfo(AppearTimingDataType dataType, AppearTimingData? data)
{
    /// <summary>How the moments are set.</summary>
    enum AppearTimingType
    {
        /// <summary>Offered with every new piece.</summary>
        None = 0,

        /// <summary>Every so many moves.</summary>
        Every = 1,

        /// <summary>When so many moves are left.</summary>
        Remaining = 2
    }

    readonly AppearTimingType timingType = (AppearTimingType)(data?.appearTimingType ?? 0);
    int intervalCount, nextRemaining;
    bool isAchieved;

    public AppearTimingDataType DataType { get; } = dataType;

    /// <summary>Who supplies the kind; none for acorns and mud, and for kinds that the stage does not have.</summary>
    public GimmickBase? GimmickBase { get; set; }

    public void MoveCountDecremented(LimitType limitType, int moveCount)
    {
        switch (timingType)
        {
            case AppearTimingType.Remaining when limitType != LimitType.Time
                && data!.arrMoveCountRemaining.ElementAtOrDefault(nextRemaining) is var due and > 0 && due == moveCount:
                isAchieved = true;
                nextRemaining++;
                break;
            case AppearTimingType.Every when ++intervalCount >= data!.moveCountInterval:
                isAchieved = true;
                intervalCount = 0;
                break;
        }
    }

    /// <summary>Whether the kind may come now. A due one is used up by the question.</summary>
    public bool Take()
    {
        var isDue = isAchieved || timingType == AppearTimingType.None;
        isAchieved = false;
        return isDue;
    }
}
