namespace Tavi.Online;

/// <summary>Where coins came from.</summary>
public enum GetCoinType
{
    PuzzleClear = 1, Adventure = 2, Purchase = 99
}
