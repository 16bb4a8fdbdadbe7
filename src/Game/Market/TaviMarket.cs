using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Market;

/// <summary>The ways into the shops. Each leads back to where the player was.</summary>
public static class TaviMarket
{
    /// <summary>
    /// Somebody has too few coins for something: offers more of them, or says how many are missing while nobody can sell any.
    /// </summary>
    /// <param name="reason">What they are for.</param>
    /// <param name="closed">Runs when the player is back.</param>
    public static void OpenCoinShop(ChargeGods reason, long missing, Action? closed = null)
    {
        if (SDKManager.Instance.Variables.IsOffline || NormalShopController.Instantiate(reason, closed) is null)
            MessageDialogCreator.TooFewCoins(closed, missing);
    }

    /// <summary>Another device has gone on with this game: the title fetches the newer save.</summary>
    public static void BackToTitle() => (GameSceneManager.Instance.CurrentScene as GameScene)?.BackToTitle();
}
