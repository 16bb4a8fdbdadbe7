using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The game server: one part for each thing that can be asked of it, and the sign-in that they share.</summary>
public sealed class WebAccessor : Singleton<WebAccessor>
{
    public WebAccessor() =>
        (Account, Gift, Shop, Information, VirtualCurrency, InventoryLog) =
            (new(this), new(this), new(this), new(this), new(this), new(this));

    public AccountController Account { get; }

    public GiftController Gift { get; }

    public ShopController Shop { get; }

    public InformationController Information { get; }

    public VirtualCurrencyController VirtualCurrency { get; }

    public InventoryLogController InventoryLog { get; }

    /// <summary>Proves the sign-in in each request; empty without one. It is never saved.</summary>
    public string AccessToken { get; internal set; } = "";

    /// <summary>The key that the game and the server have shared since the sign-in.</summary>
    internal string Salt { get; set; } = "";

    public bool IsSignIn => AccessToken.Length > 0;

    /// <summary>The player's id.</summary>
    public static string FireBaseID => ParameterManager.Instance.GameParameter.UserParameter.UserID;

    public void SignOut() => AccessToken = "";
}
