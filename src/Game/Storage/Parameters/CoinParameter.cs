using System.Globalization;

namespace Tavi.Storage;

/// <summary>The coins: those earned in play and those bought. Bought ones are spent first.</summary>
public sealed class CoinParameter
{
    public enum Result
    {
        Success = 0, SuccessRequest = 1, UnknownError = 2, NetworkError = 3, NotHaveCoinsError = 4, ArgumentError = 5
    }

    const long MostFreeCoins = 99999999;

    [Saved("freeCoin")] public long FreeCoins { get; set; }
    [Saved("payCoin")] public long PayCoins { get; set; }

    public long Coins => FreeCoins + PayCoins;

    /// <summary>Adds earned coins. False for a negative amount.</summary>
    public bool AddCoin(int newCoin)
    {
        if (newCoin < 0)
            return false;
        FreeCoins = Math.Min(FreeCoins + newCoin, MostFreeCoins);
        return true;
    }

    /// <summary>Spends coins. The callback has been called when this returns, unless the request itself was refused.</summary>
    public Result UseCoinAsync(int count, UseCoinType useCoinType, Action<Result>? callback)
    {
        if (count < 0)
            return Result.ArgumentError;
        if (Coins < count)
            return Result.NotHaveCoinsError;
        var spent = UseFreeCoin(count, useCoinType);
        callback?.Invoke(spent ? Result.Success : Result.NotHaveCoinsError);
        return Result.SuccessRequest;
    }

    /// <summary>Spends coins, and notes the bought ones among them. False, and nothing changes, when there are too few.</summary>
    public bool UseFreeCoin(int count, UseCoinType useCoinType)
    {
        if (count < 0 || Coins < count)
            return false;
        var paid = Math.Min(PayCoins, count);
        PayCoins = Math.Max(0, PayCoins - paid);
        FreeCoins = Math.Clamp(FreeCoins - (count - paid), 0, MostFreeCoins);
        ParameterManager.Books?.NotePaidCoins((int)paid, useCoinType);
        return true;
    }

    public override string ToString() => Coins.ToString(CultureInfo.InvariantCulture);
}
