namespace Tavi.Storage;

/// <summary>Keeps books of what the player gains and spends. Whoever changes the player's state tells it here.</summary>
public interface IPlayerBooks
{
    /// <summary>Coins were spent, and so many of them had been bought.</summary>
    void NotePaidCoins(int paid, UseCoinType use);

    /// <param name="free">Those that were earned in play.</param>
    /// <param name="words">Fill in the reason.</param>
    void NoteUsedCoins(int all, int free, long freeLeft, UseCoinType use, FluctuationType reason, string[] words);

    void NoteBoosters(int bombs, int rainbows, int dynamites, int hammers, BoosterGetType from);

    /// <summary>A new day of play has been counted.</summary>
    void NoteDay();

    /// <summary>Drops what was noted for saves that have never arrived anywhere: what they held has not happened.</summary>
    /// <param name="saveCount">The last one that has.</param>
    void ForgetAfter(int saveCount);
}
