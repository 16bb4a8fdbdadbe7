/*
 * Fills one slot with the picture and the number of an item; PictureOf and TextOf do the choosing
 * and can be used without a slot.
 */
using System.Numerics;
using Tavi.MasterData;

namespace Tavi.Market;

/// <summary>One thing that is sold or given, with its number: a picture and a few letters.</summary>
public sealed class ItemSlot : Component
{
    const string Atlas = "Resident/SpriteAtlas/atlas_Common_6x6_01/", Number = "UT0155";
    const float Raised = 13, Lowered = 3;

    [Part("Icon")] readonly Image icon = null!;
    [Part("Count")] readonly Text count = null!;

    public void Show(MarketItem item, int number)
    {
        Object.SetActive(true);
        icon.Sprite = PictureOf(item);
        count.Words = TextOf(item, number);
        // Relies on the order of MarketItem: everything from InfinityLife on is without limit for
        // a time. The shifts below add to the present place, so a second Show on the same slot
        // would move them again; callers show each thing in a fresh copy.
        if (item < MarketItem.InfinityLife)
            return;
        // The sign for "without limit" stands at the lower edge of these pictures.
        icon.Transform.LocalPosition += new Vector3(0, Raised, 0);
        count.Transform.LocalPosition -= new Vector3(0, Lowered, 0);
    }

    /// <summary>
    /// AllItem has no picture of its own and gets the gift, as unknown numbers do; ProductItem
    /// splits it into single items beforehand.
    /// </summary>
    public static Sprite? PictureOf(MarketItem item) => World.Current.Assets.Load<Sprite>(item switch
    {
        MarketItem.Heart => Atlas + "Life_01",
        MarketItem.Bomb => Atlas + "Bomb",
        MarketItem.RainbowBlast => Atlas + "RB",
        MarketItem.DynamiteAndRB => Atlas + "Dynamite_RB",
        MarketItem.Spoon => Atlas + "HelpItem_000",
        MarketItem.FreeCoin or MarketItem.PayCoin => "Common/Images/Icon/Coin",
        MarketItem.InfinityLife => Atlas + "Life_Infinity",
        MarketItem.InfinityBomb => Atlas + "Bomb_Infinity",
        MarketItem.InfinityRainbowBlast => Atlas + "RB_Infinity",
        MarketItem.InfinityDynamiteAndRainbowBlast => Atlas + "Dynamite_RB_Infinity",
        _ => "Common/Images/Icon/Gift"
    });

    /// <summary>
    /// For items without limit the number is a duration in minutes, for the others a count.
    /// </summary>
    public static string TextOf(MarketItem item, int number) => item >= MarketItem.InfinityLife
        ? TextManager.Instance.GetDuration(number) : TextManager.Instance.GetText(Number, number);
}
