/*
 * Forwards each call to a shared manager and keeps no state of its own. Paid coins reach the
 * inventory log through a call apart from the one for used coins.
 */
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>What the player gains and spends goes into the inventory log, the events and what is known of the player.</summary>
public sealed class PlayerBooks : IPlayerBooks
{
    public void NotePaidCoins(int paid, UseCoinType use) => InventoryLogManager.Instance.AddPayCoinLog(paid, use);

    public void NoteUsedCoins(int all, int free, long freeLeft, UseCoinType use, FluctuationType reason, string[] words)
    {
        // Of 10 coins used, 4 of them free, the inventory log gets -4 here and the event below all
        // 10.
        if (free > 0)
            InventoryLogManager.Instance.AddItemLog(ItemType.FreeCoin, -free, freeLeft, reason, words);
        LogEventManager.Instance.UseCoinLogEvent(all, use);
    }

    public void NoteBoosters(int bombs, int rainbows, int dynamites, int hammers, BoosterGetType from)
    {
        // Kinds with an amount of 0 leave no event, as AddAmount drops them.
        var log = LogEventManager.Instance;
        log.GetItemLogEvent(LogEventType.GetBooster1, bombs, from);
        log.GetItemLogEvent(LogEventType.GetBooster2, rainbows, from);
        log.GetItemLogEvent(LogEventType.GetBooster3, dynamites, from);
        log.GetItemLogEvent(LogEventType.GetHummer, hammers, from);
    }

    public void NoteDay() => UserAttributeManager.Instance.UpdateDate();

    public void ForgetAfter(int saveCount) => InventoryLogManager.Instance.ForgetAfter(saveCount);
}
