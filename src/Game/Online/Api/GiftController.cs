using System.Globalization;
using System.Text.Json;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>
/// Presents, the daily bonus and lives between friends. The server puts what it gives into the player's save in the cloud: upload
/// before, and download after.
/// </summary>
public sealed class GiftController(WebAccessor webAccessor) : ApiController(webAccessor, "gift")
{
    const int RequestMaxCount = 100;

    /// <param name="ItemCount">How many there are, with those that are not listed.</param>
    public sealed record GiftData(int ItemCount, Item[] Items);

    /// <param name="SUID">Names the present together with <paramref name="SDID"/>.</param>
    /// <param name="Message">With {0} for the sender's name.</param>
    /// <param name="FromName">The sender's id in the social network; empty for others.</param>
    /// <param name="ItemID">-2 asks for a life, -1 a life, 0 one of each booster and a hammer, 1 to 3 boosters, 4 hammers, 5 coins.</param>
    public sealed record Item(
        string SUID, string SDID, int ItemID, int ItemCount, string Title, string Message, string FromName, string ExpireAt)
    {
        public RequestItem ConvertItem() => new(SUID, SDID);
    }

    public sealed record RequestItem(string SUID, string SDID);

    public sealed record SuccessItem(string SUID, string SDID, int ItemID, int ItemCount);

    /// <param name="Exists">The player has today's bonus already.</param>
    public sealed record ExistsLoginBonusResult(bool Exists);

    /// <param name="LoginBonusTables">The places of the wheel; each names its items by a key.</param>
    public sealed record LoginBonusResult(
        bool IsSuccess, Dictionary<string, LoginBonusItem[]> LoginBonusItems,
        LoginBonusTable[] LoginBonusTables, LoginBonusData LoginBonusData);

    public sealed record LoginBonusItem(long ItemID, long ItemNum);

    public sealed record LoginBonusTable(string ItemID, long Num, long RouletteIndex);

    /// <param name="RouletteIndex">The place on which the wheel stops.</param>
    public sealed record LoginBonusData(long RouletteIndex, ProductItem[] ProductItems);

    public sealed record ProductItem(int ItemID, int ItemNum);

    static object ListRequest => new { Language = (int)ParameterManager.Instance.GetLanguage(), RequestMaxCount };

    public void GetItems(Action<bool, GiftData?> action) =>
        Ask<GiftData>("list", ListRequest, reply => action(reply is { IsSuccess: true }, reply?.Data));

    public void GetItemCount(Action<bool, int> action) => Ask<GiftData>("listcount", ListRequest,
        reply => action(reply is { IsSuccess: true, Data: not null }, reply?.Data?.ItemCount ?? 0));

    /// <param name="action">Told whether it worked and, if not, why.</param>
    public void ReceiveItem(Item item, Action<bool, string> action) =>
        Ask<JsonElement>("receiveitem", new { Item = item.ConvertItem() }, reply =>
            action(reply is { IsSuccess: true }, reply is { IsSuccess: false, IsUnauthorized: false } ? reply.Message ?? "" : ""));

    public void ReceiveItems(IEnumerable<RequestItem> items, Action<bool, IReadOnlyList<SuccessItem>?> action) =>
        Ask<SuccessItem[]>("receiveitems", new { Items = items }, reply => action(reply is { IsSuccess: true }, reply?.Data));

    /// <param name="action">Told none when the server cannot say.</param>
    public void ExistsLoginBonus(Action<ExistsLoginBonusResult?> action) =>
        Ask<ExistsLoginBonusResult>(
            "existsloginbonus", new { TimeStamp = "" }, reply => action(reply is { IsSuccess: true } ? reply.Data : null));

    /// <param name="timeStamp">The player's own time; the same again for another try.</param>
    public void LoginBonus(Action<LoginBonusResult?> action, DateTime timeStamp) =>
        Ask<LoginBonusResult>("loginbonus",
            new { TimeStamp = timeStamp.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture) }, reply => action(reply?.Data));

    /// <summary>The friends to whom the player has sent a life today.</summary>
    public void GaveHeartList(Action<bool, IEnumerable<string>?> action) => GetFriends("gaveheartlist", action);

    /// <summary>The friends whom the player has asked for a life today.</summary>
    public void RequestedHeartList(Action<bool, IEnumerable<string>?> action) => GetFriends("requestedheartlist", action);

    public void PresentHeart(IEnumerable<string> to, Action<bool> action) => SendHearts("presentheart", to, action);

    public void RequestHeart(IEnumerable<string> to, Action<bool> action) => SendHearts("requestheart", to, action);

    void GetFriends(string which, Action<bool, IEnumerable<string>?> action) => Ask<ulong[]>(which, null, reply =>
        action(reply is { IsError: false, Data: not null },
            reply?.Data?.Select(static id => id.ToString(CultureInfo.InvariantCulture)).ToArray()));

    /// <summary>A life that the server refuses, as one that was sent before, is no failure for the player.</summary>
    void SendHearts(string which, IEnumerable<string> to, Action<bool> action) =>
        Ask<JsonElement>(which, new { FacebookIDs = to.ToArray() }, reply => action(reply is { IsError: false, IsUnauthorized: false }));
}
