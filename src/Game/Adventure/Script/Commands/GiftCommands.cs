/*
 * Changes the player's coins, hearts and boosters for scripts and logs coins and boosters with
 * their new totals, then answers questions about the daily wheel. Booster commands pass their
 * change to Change, which compares the stocks before and after and has Note log each difference.
 * Commands that alter the player's stock are marked as lasting, so they do nothing in a scene that
 * is read again.
 */
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Coins, lives and boosters that the story gives and takes, and the daily wheel.</summary>
public sealed class GiftCommands(LuaEventController bridge)
{
    static ParameterManager Player => ParameterManager.Instance;

    /// <summary>The boosters in the order in which scripts name them.</summary>
    static (ItemType Item, int Stock)[] Boosters =>
    [
        (ItemType.Booster1, Player.GetBoosterBombNum()), (ItemType.Booster2, Player.GetBoosterRainbowNum()),
        (ItemType.Booster3, Player.GetBoosterDynamiteNum()), (ItemType.Hammer, Player.GetBoosterSpoonNum())
    ];

    [Command(Lasts = true)]
    public void AddCoinNum(int nAddNum)
    {
        // The coins are added before the logs are written, so that FreeCoins, read below, is
        // already the new total.
        Player.AddCoinNum(nAddNum);
        LogEventManager.Instance.GetCoinLogEvent(nAddNum, GetCoinType.Adventure);
        InventoryLogManager.Instance.AddItemLog(
            ItemType.FreeCoin, nAddNum, Player.GameParameter.CoinParameter.FreeCoins, FluctuationType.FromLuaScript);
    }

    [Command(Lasts = true)]
    public void SetItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum) =>
        Change(() => Player.SetItemNum(nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum));

    [Command(Lasts = true)]
    public void AddItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum) =>
        Change(() => Player.AddItemNum(nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum, BoosterGetType.Scenario));

    [Command(Lasts = true)]
    public void SubItemNum(int nBombNum, int nRainbowNum, int nDynamiteAndRainbowNum, int nSpoonNum) =>
        Change(() => Player.SubItemNum(nBombNum, nRainbowNum, nDynamiteAndRainbowNum, nSpoonNum));

    [Command(Lasts = true)]
    public void AddHeart(int nAddNum)
    {
        Player.AddHeartNum(nAddNum);
        LogEventManager.Instance.GetHeartLogEvent(nAddNum);
    }

    /// <summary>
    /// Minutes may be fractions: 1.5 gives 90 seconds. This sets the time, while AddHeartInfinity
    /// adds to it.
    /// </summary>
    [Command(Lasts = true)]
    public void SetHeartInfinity(float minutes) => Player.GameParameter.HeartParameter.SetInfinityTime(TimeSpan.FromMinutes(minutes));

    [Command(Lasts = true)]
    public void AddHeartInfinity(float minutes) => Player.GameParameter.HeartParameter.AddInfinityTime(TimeSpan.FromMinutes(minutes));

    // ---- the daily wheel

    UILoginBonusController? Wheel => bridge.Hub.UI?.PopupUI.Get<UILoginBonusController>();

    /// <summary>
    /// Without a wheel this and the next two answer false, unlike the loading checks of other
    /// popups, so a script that waits here waits until the wheel exists.
    /// </summary>
    [Command] public bool IsLoginBonusReadyDone() => Wheel is not null && !bridge.Hub.IsLoginBonusRunning;

    [Command] public bool IsLoginBonusOpenDone() => Wheel?.IsOpenDone == true;

    [Command] public bool IsLoginBonusResultGetReady() => Wheel?.IsResultGetReady == true;

    /// <summary>
    /// Read from AdvParameter, so the answer does not depend on the wheel being there.
    /// </summary>
    [Command] public bool IsLoginBonusFailure() => bridge.Hub.AdvParameter.IsLoginBonusFailure;

    [Command] public bool IsLoginBonusFailureAfterNext() => bridge.Hub.AdvParameter.IsLoginBonusFailureAfterNext;

    /// <summary>Notes each booster of which there are more or fewer now.</summary>
    void Change(Action change)
    {
        // Boosters builds a new array at each read, so this one keeps the old stocks while the
        // read after the change gives the new ones. Zip pairs them by position, which holds
        // because both come in the same order. With 3 bombs and 2 added, Note gets a change of 2
        // and a total of 5; a stock that stays the same is not logged.
        var before = Boosters;
        change();
        foreach (var ((item, old), (_, stock)) in before.Zip(Boosters))
            if (stock != old)
                Note(item, stock - old, stock);
    }

    /// <summary>
    /// A negative change means that boosters were taken. The entry also names the scenario being
    /// played and the key of the player's progress, or an empty string where the table has no row
    /// for it.
    /// </summary>
    void Note(ItemType item, int change, long total) => InventoryLogManager.Instance.AddItemLog(
        item, change, total, FluctuationType.FromLuaScript, bridge.Hub.Scenes.PlayingScenarioID,
        bridge.Hub.Tables.ScenarioProgressDataBase.TryGetData(Player.GetScenarioProgress(), out var step) ? step.Key : "");
}
