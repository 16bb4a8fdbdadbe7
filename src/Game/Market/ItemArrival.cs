using Tavi.Presentation;

namespace Tavi.Market;

/// <summary>Shows for a moment what has come to the player. Coins have a counter of their own.</summary>
[Template("Resident/Market/Arrival")]
public sealed class ItemArrival : Component
{
    /// <summary>Copied for each kind.</summary>
    [Part("Slot")] readonly ItemSlot slot = null!;
    [Part] readonly Animator motion = null!;
    bool hasPictures;

    /// <summary>None when nothing has come. It ends by itself.</summary>
    public static ItemArrival? Show(IEnumerable<(MarketItem Item, int Count)> items)
    {
        var kinds = items.GroupBy(static one => one.Item).Select(static kind => (kind.Key, kind.Sum(static one => one.Count))).ToArray();
        if (kinds.Length == 0 || World.Current.Make<ItemArrival>() is not { slot: var slot } arrival)
            return null;
        foreach (var (item, count) in kinds)
            slot.Object.Copy(slot.Transform.Parent).Get<ItemSlot>()?.Show(item, count);
        return arrival;
    }

    protected override void OnFrame()
    {
        hasPictures = hasPictures || Object.HasPictures();
        motion.Speed = hasPictures ? 1 : 0;
        if (motion.NormalizedTime >= 1)
            Object.Destroy();
    }
}
