/*
 * Fills the types the online code works with by hand, for the windows in WindowList. Goods,
 * Friends and Presents are made once and then shared, while Sale is made anew at each reading.
 * Presents and Sale ask TimeManager for the time, so it has to exist before they are used.
 */
using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using static Tavi.Store.NormalShopManager;
using Item = Tavi.Online.GiftController.Item;

namespace Tavi.Debugging;

/// <summary>What the shop's windows show while there is no server.</summary>
static class ShopExamples
{
    /// <summary>
    /// A number is appended to it: Heap + 1 ends in "Coins1".
    /// </summary>
    const string Heap = "Common/Images/Reward/Coins";

    /// <summary>
    /// The pairs are an item's number and its count. Sale takes the first entry, so keep one with
    /// several items there.
    /// </summary>
    public static readonly GetProductItems[] Goods =
    [
        Make("Gardener’s basket", "$4.99", "Common/Images/Reward/Basket", 1, (6, 2500), (1, 3), (2, 3), (4, 3)),
        Make("Detective’s case", "$19.99", "Common/Images/Reward/Bag", 0, (6, 12000), (1, 5), (2, 5), (4, 5), (10, 60)),
        Make("Village fair", "$39.99", "Common/Images/Reward/ChestOpen", 0, (6, 28000), (1, 10), (2, 10), (4, 10), (10, 180)),
        Make("", "$0.99", Heap + 1, 0, (6, 500)), Make("", "$1.99", Heap + 2, 0, (6, 1100)), Make("", "$4.99", Heap + 3, 2, (6, 3000)),
        Make("", "$9.99", Heap + 4, 0, (6, 6500)), Make("", "$39.99", Heap + 6, 1, (6, 32000))
    ];

    /// <summary>
    /// Made at each reading, so the end is five hours ahead whenever the window opens. "$4.99"
    /// repeats the price of the first of the Goods; change both together.
    /// </summary>
    public static CampaignShopData Sale => new(
        "garden_set", "", "Garden weekend", "Coins and boosters at half price, this weekend only.",
        new ProductItem(Goods[0].ShopItem.ProductItems),
        "", "$2.49", "$4.99", "50%", default, TimeManager.Instance.ServerUTCTime().AddHours(5));

    public static readonly FacebookFriend[] Friends =
        [new("Sam Lindqvist", "1"), new("Wilhelmina Featherstone-Haughtington the Younger", "2"), new("Yuki Tanaka", "3")];

    public static readonly Item[] Presents =
    [
        Present(5, 300, "Welcome!", "A present from everyone in the garden."),
        Present(9, 60, "Shooting stars", "Look up! For an hour, rainbow stars cost you nothing."),
        Present(-1, 1, "A life for you", "Mia Thornberry wishes you good luck with your stage!"),
        Present(-2, 1, "A friend needs a life", "Oliver Featherstone is out of lives. Send one?"),
        Present(1, 2, "Welcome!", "A present from everyone in the garden.")
    ];

    /// <summary>
    /// Ends six days after the list was made, not after the window opened. The quoted T and Z are
    /// plain letters and convert nothing, so the time has to be UTC already.
    /// </summary>
    static Item Present(int item, int count, string title, string message) =>
        new("", "", item, count, title, message, "", $"{TimeManager.Instance.ServerUTCTime().AddDays(6):yyyy-MM-dd'T'HH:mm:ss'Z'}");

    /// <summary>
    /// The name serves in three places, so the goods without one share an empty one. More than one
    /// item sets the number after the badge to 1.
    /// </summary>
    static GetProductItems Make(string name, string price, string picture, int badge, params (int, int)[] items) => new(
        new ShopController.NormalShopItem(
            name, 0, name, picture, badge, items.Length > 1 ? 1 : 0,
            [.. items.Select(static item => new GiftController.ProductItem(item.Item1, item.Item2))]),
        price, name, 0, "USD");
}
