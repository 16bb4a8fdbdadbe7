namespace Tavi.Storage;

/// <summary>What somebody has that the server keeps a log of.</summary>
public sealed class Belongings
{
    [Saved] public CoinParameter Coins { get; private set; } = new();
    [Saved] public StatusParameter Items { get; private set; } = new();

    public static Belongings Of(GameParameter state) => new() { Coins = state.CoinParameter, Items = state.StatusParameter };
}
