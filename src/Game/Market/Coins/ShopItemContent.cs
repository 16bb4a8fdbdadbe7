using System.Globalization;
using Tavi.Presentation;
using static Tavi.Store.NormalShopManager;

namespace Tavi.Market;

/// <summary>A product in the coin shop: what it holds, and the button with its price. One with more than coins also has a title.</summary>
public sealed class ShopItemContent : Component
{
    [Part] readonly SpriteVariationControl frame = null!;
    [Part("Picture")] readonly Image picture = null!;
    [Part("Coins")] readonly Text coins = null!;
    [Part("Badge")] readonly SceneObject badge = null!;
    [Part("Badge/Words")] readonly UITextControl badgeWords = null!;
    [Part("Price")] readonly Text price = null!;
    [Part("Button_Buy")] readonly Button buy = null!;
    [Part("Title")] readonly Text? title = null;

    /// <summary>Copied for each thing beside the coins.</summary>
    [Part("Slot")] readonly ItemSlot? slot = null;

    public bool CanBuy { set => buy.IsInteractable = value; }

    public void Show(GetProductItems goods, ProductItem contents, Action bought)
    {
        var item = goods.ShopItem;
        // The server may know pictures that this version does not have yet.
        picture.Sprite = World.Assets.Has(item.ImagePath) ? World.Assets.Load<Sprite>(item.ImagePath) : null;
        picture.Enabled = picture.Sprite is not null;
        frame.Select((int)item.FrameNumber);
        coins.Words = contents.Coins.ToString("#,0", CultureInfo.CurrentCulture);
        price.Words = goods.Price;
        title?.Words = goods.TitleName;
        badge.SetActive(item.BadgePriority > 0);
        if (item.BadgePriority > 0)
            badgeWords.textID = $"SHOP_BADGE_{item.BadgePriority}";
        foreach (var (thing, number) in contents.Items)
            slot?.Object.Copy(slot.Transform.Parent).Get<ItemSlot>()?.Show(thing, number);
        buy.Clicked.Add(bought);
        Object.SetActive(true);
    }
}
