namespace Tavi.Puzzle;

/// <summary>What a win has brought.</summary>
public sealed class ResultInfo
{
    /// <summary>The player's stocks before it.</summary>
    public long CurrentCoin { get; set; }

    public int CurrentSparkle { get; set; }

    public int AcquireCoin { get; set; }

    /// <summary>The part of the coins that the special pieces of the bonus brought.</summary>
    public int RandomAcquireCoin { get; set; }

    /// <summary>What went into the savings jar besides.</summary>
    public int BankEventAddCoin { get; set; }
}
