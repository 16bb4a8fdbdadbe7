using System.Numerics;
using Tavi.Framework;

namespace Tavi.Drive;

/// <summary>
/// Buys, spends and receives like somebody in a hurry, while answers get lost, the network comes and goes and the program ends. At the end
/// save, cloud and books must agree.
/// </summary>
public sealed class Customer(Journey journey)
{
    const float Visit = 90;

    static readonly string[] Requests =
    [
        "/store/products", "/store/buy", "/store/open", "/store/confirm", "/v1/shop/getshopitems", "/v1/shop/grantitem", "/v1/shop/getsaleshop",
        "/v1/gift/list", "/v1/gift/receiveitem", "/v1/gift/receiveitems", "/v1/gift/loginbonus", "/v1/inventory/fluctuationitems",
        "/v1/vc/consumemoney", "/v1/account/auth", "/v1/account/getutc"
    ];

    static readonly string[] Mishaps = ["lost", "cut", "refused", "late", "500"];

    /// <summary>They lead away from everything that costs or brings something.</summary>
    static readonly string[] Avoided = ["MainMenu_Button", "Mission_Button", "News_Button", "Button_Facebook", "Base_Play/Button_Play", "Button_Terms"];

    readonly Queue<string> acts = [];
    Random random = new();

    /// <summary>One visit with a saturday's sale, a jar, presents and empty pockets. True when the books agree.</summary>
    public bool Play(int seed, Action<string> tell)
    {
        random = new Random(seed);
        var isGood = journey.Run($"seed {seed}",
        [
            $"seed {seed}", "clock 2027-06-20 10:00", "services", "tap Start", "tap \"I agree\"", "tap Start", "tap Yes", "tap Skip", "tap Yes",
            "story 10001060", "reach 20", "scene adventure", "have 1500 coins", "have 0 boosters", "send lives",
            "clock 2027-06-21 10:00", "restart", "tap Start", "scene adventure", "have 250 saved coins", "clock 2027-06-26 10:00", "restart"
        ]);
        if (!isGood)
            return false;
        for (var end = journey.Time + Visit; journey.Time < end;)
            Act();
        isGood = journey.Run($"seed {seed}",
        [
            "network back", .. Requests.Select(static request => $"fault {request} 0"), "restart", "limit 60", "tap Start", "scene adventure", "wait 12", "books"
        ]);
        if (!isGood)
            tell($"seed {seed} after {string.Join(", ", acts)}");
        return isGood;
    }

    void Act()
    {
        switch (random.Next(40))
        {
            case 0:
                Do(random.Next(2) == 0 ? "kill" : "restart");
                break;
            case 1:
                Do("network", "cut");
                break;
            case 2 or 3 or 4:
                Do("network", "back");
                break;
            case 5 or 6 or 7:
                Do("fault", Requests[random.Next(Requests.Length)], Mishaps[random.Next(Mishaps.Length)], $"{random.Next(1, 4)}");
                break;
            case 8:
                Note("back");
                journey.World.Input.PressBack();
                break;
            default:
                var buttons = journey.World.FindAll<Button>().FindAll(static button =>
                    button.CanBeUsed && !Array.Exists(Avoided, name => button.Object.Path.Contains(name, StringComparison.Ordinal)));
                if (buttons.Count > 0)
                    Touch(buttons[random.Next(buttons.Count)]);
                break;
        }
        journey.Step(random.Next(1, 60));
        if (journey.World.IsQuitting || GameSceneManager.GetInstance()?.CurrentSceneType == GameSceneType.PUZZLE)
            Do("restart");
    }

    void Touch(Button button)
    {
        Note(button.Object.Name);
        var (input, place) = (journey.World.Input, (Vector2)Camera.Main!.WorldToScreen(button.Transform.Position));
        for (var times = random.Next(4) == 0 ? 2 : 1; times > 0; times--)
        {
            input.Point(place, pressed: true);
            journey.Step(2);
            input.Point(place, pressed: false);
            journey.Step();
        }
    }

    void Do(params string[] step)
    {
        Note(string.Join(' ', step));
        journey.Take(step);
    }

    void Note(string act)
    {
        acts.Enqueue(act);
        if (acts.Count > 40)
            acts.Dequeue();
    }
}
