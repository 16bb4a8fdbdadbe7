using Tavi.Online;
using static Tavi.Online.GiftController;
using static Tavi.Store.NormalShopManager;

namespace Tavi.Debugging;

/// <summary>What the shop's windows show while there is no server.</summary>
static class ShopExamples
{
    const string Heap = "Common/Images/Reward/Coins";

    public static readonly GetProductItems[] Goods =
    [
        Make("Gardener's basket", "$4.99", "Common/Images/Reward/ChestOpen", 1, (6, 3000), (1, 3), (2, 3), (4, 3)),
        Make("Detective's case", "$19.99", "Common/Images/Reward/ChestClosed", 0, (6, 12000), (0, 5)),
        Make("Village fair", "$39.99", "Common/Images/Reward/ChestOpen", 0, (6, 30000), (7, 180)),
        Make("", "$0.99", Heap + 1, 0, (6, 500)), Make("", "$1.99", Heap + 2, 0, (6, 1100)), Make("", "$4.99", Heap + 3, 2, (6, 3000)),
        Make("", "$9.99", Heap + 4, 0, (6, 6500)), Make("", "$39.99", Heap + 5, 1, (6, 30000))
    ];

    static GetProductItems Make(string name, string price, string picture, int badge, params (int, int)[] items) => new(
        new ShopController.NormalShopItem(
            name, 0, name, picture, badge, 0, [.. items.Select(static item => new ProductItem(item.Item1, item.Item2))]),
        price, name, 0, "USD");
}
