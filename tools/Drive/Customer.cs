/*
 * Plays a hurried shopper whose random acts follow from a seed, and checks that nothing was lost
 * or made up. Play prepares a player with known coins and ideas, moves on to a Saturday and calls
 * Act for 90 seconds of journey time. Then it lifts the cut and all faults, restarts, and has the
 * books checked before it counts the ideas again. Act and its helpers write each deed into the
 * diary, so that a fault is told with the last 40 of them.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Buys, spends and receives like somebody in a hurry, while answers get lost, the network comes and goes and the program ends. At the end
/// save, cloud and books must agree.
/// </summary>
public sealed class Customer(Journey journey)
{
    const float Visit = 90;

    /// <summary>
    /// Act disturbs only requests from this list and Play lifts the faults of the whole list at the
    /// end, so a new entry is covered in both places.
    /// </summary>
    static readonly string[] Requests =
    [
        "/store/products", "/store/buy", "/store/open", "/store/confirm",
        "/v1/shop/getshopitems", "/v1/shop/grantitem", "/v1/shop/getsaleshop",
        "/v1/gift/list", "/v1/gift/receiveitem", "/v1/gift/receiveitems", "/v1/gift/loginbonus", "/v1/inventory/fluctuationitems",
        "/v1/vc/consumemoney", "/v1/account/auth", "/v1/account/getutc"
    ];

    static readonly string[] Mishaps = ["lost", "cut", "refused", "late", "500"];

    /// <summary>They lead away from everything that costs or brings something.</summary>
    static readonly string[] Avoided = ["MainMenu_Button", "News_Button", "Button_Facebook", "Button_Terms"];

    Diary diary = new();
    Random random = new();

    /// <summary>One visit with a saturday's sale, a jar, presents and empty pockets. Tells what did not add up.</summary>
    public IReadOnlyList<string> Play(int seed)
    {
        (random, diary) = (new Random(seed), new Diary(memory: 40));
        var name = $"seed {seed}";
        // The name is also the first step, so the seed in the report is the one the journey was
        // given.
        var isReady = journey.Run(name,
        [
            name, "clock 2027-06-20 10:00", "services", "tap Start", "tap \"I agree\"", "tap Yes", "tap Skip", "tap Yes",
            "story 10001060", "reach 20", "scene adventure", "have 1500 coins", "have 0 boosters", "have 4 ideas", "send lives",
            "clock 2027-06-21 10:00", "restart", "tap Start", "scene adventure", "have 250 saved coins"
        ]);
        if (!isReady)
            return [$"{name}: there is no way into the game"];
        // Counted after the preparation has set the ideas and before the visit can spend any.
        var ideas = CountIdeas();
        Do("clock", "2027-06-26", "10:00");
        Do("restart");
        // Bounded by time, not by a number of acts; it ends because each act steps the journey on
        // at least once.
        for (var over = journey.Time + Visit; journey.Time < over;)
            Act();
        string[] end =
        [
            "network back", .. Requests.Select(static request => $"fault {request} 0"),
            "restart", "limit 60", "tap Start", "scene adventure", "wait 12", "books"
        ];
        // Ideas are counted only after a successful way back, because the count needs the
        // adventure's tables. More than before is fine, fewer is a fault.
        if (!journey.Run(name, end))
            diary.Fault("the way back or the books are not as they should be");
        // Stages bring some.
        else if (CountIdeas() < ideas)
            diary.Fault($"the player had {ideas} ideas, and now {CountIdeas()}");
        return diary.Tell(name);
    }

    /// <summary>Those that are there, and those that missions have cost.</summary>
    static int CountIdeas()
    {
        var (hub, player) = (AdventureManager.Instance, ParameterManager.Instance);
        // Spending must not change the sum: with 4 ideas and a mission that costs 3, 1 is left and
        // 3 are found in the mission read.
        return player.GetSparkleNum() + hub.Tables.ScenarioDatabase.GetScenarioTable().Where(mission => mission.IsReaded(
            player, hub.Tables.ScenarioFlagDataBase, hub.Tables.ScenarioProgressDataBase, player.GetScenarioProgress()))
            .Sum(static mission => mission.IdeaPoint);
    }

    void Act()
    {
        // The order of the cases matters, as a failed guard passes the number on. A 10 reads on in
        // a story, else begins a mission, else plays a stage, and otherwise presses any button; 30
        // to 39 always do the last.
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
                diary.Note("back");
                journey.World.Input.PressBack();
                break;
            case < 30 when StoryReader.IsPlaying:
                diary.Note("reads on");
                // Asks before each tap whether the story still runs, or the rest would hit
                // whatever comes after it.
                for (var taps = random.Next(60); taps > 0 && StoryReader.IsPlaying; taps--)
                    Touch(new Vector2(960, 300), 15);
                break;
            // The guard itself does the tap, so the body has only to note it.
            case < 14 when journey.TryTap("Start_Button"):
                diary.Note("begins a mission");
                break;
            case >= 9 and <= 20 when StageBot.IsReady:
                // What is sold in a stage is sold when its moves are gone.
                Do("moves", "1");
                Do("play", "1");
                break;
            case 21 or 22 when AdventureManager.GetInstance()?.Gate.CanUserAction() == true:
                Do("stage", "20");
                break;
            case 23:
                Do("clock", $"{journey.World.DeviceTime.GetUtcNow().AddHours(random.Next(1, 20)):u}");
                break;
            default:
                // The whole path is compared, so a button is also left out when something above it
                // has such a name.
                var buttons = journey.World.FindAll<Button>().FindAll(static button =>
                    button.CanBeUsed && !Array.Exists(Avoided, name => button.Object.Path.Contains(name, StringComparison.Ordinal)));
                if (buttons.Count > 0)
                    Touch(buttons[random.Next(buttons.Count)]);
                break;
        }
        journey.Step(random.Next(1, 60));
        // Going back or some button may have led out of the program; without a restart the later
        // acts would have nothing to act on.
        if (journey.World.IsQuitting)
            Do("restart");
    }

    void Touch(Button button)
    {
        diary.Note(button.Object.Name);
        // The first tap may take all of it away.
        var place = Camera.Main!.WorldToScreen(button.Transform.Position);
        // One button in four is tapped twice, as by somebody impatient, to see whether anything is
        // bought or given double.
        for (var times = random.Next(4) == 0 ? 2 : 1; times > 0; times--)
            Touch(place, 1);
    }

    void Touch(Vector2 place, int pause)
    {
        journey.World.Input.Point(place, pressed: true);
        journey.Step(2);
        journey.World.Input.Point(place, pressed: false);
        journey.Step(pause);
    }

    void Do(params string[] step)
    {
        // Noted before it is taken, so a fault found during the step already names it.
        diary.Note(string.Join(' ', step));
        journey.Take(step);
    }
}
