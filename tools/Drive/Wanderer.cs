using System.Numerics;
using Tavi.Adventure;
using Tavi.Events;
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Goes through the adventure like somebody in a hurry: touches everything in places, windows and scenes, also while it still moves, and
/// ends the program in the midst of it all. Whatever stands still, covers other words, or is paid twice or lost, is a fault.
/// </summary>
/// <param name="players">Folder of players who were kept, to go on as one of them; somewhere in the story if there is none.</param>
public sealed class Wanderer(Journey journey, string? players = null)
{
    const int Rate = 60, LongestVisit = 150 * Rate, LongestStandstill = 60 * Rate;

    /// <summary>Stages that bring something: boosters, savings jars and pancake days, the challenge after the last one.</summary>
    static readonly int[] Stages = [1, 10, 12, 14, 16, 40, 90, 121];

    static readonly eScenarioRewardType[] Kinds =
    [
        eScenarioRewardType.Coin, eScenarioRewardType.Bomb, eScenarioRewardType.RB, eScenarioRewardType.DynamiteAndRB,
        eScenarioRewardType.Spoon
    ];

    Diary diary = new();
    Random random = new();
    long[] purse = [];
    string seen = "";
    int standingFrames, hiddenFrames;

    static ParameterManager Player => ParameterManager.Instance;

    static AdventureManager? Hub => AdventureManager.GetInstance();

    Input Input => journey.World.Input;

    /// <summary>Goes around for a while, at a step of the story that the seed chooses. Tells what did not add up.</summary>
    public IReadOnlyList<string> Play(int seed)
    {
        random = new Random(seed);
        StaticFunctions.SetInitializeSeedToPCG32((ulong)seed);
        diary = new Diary(journey);
        var name = players is null ? Jump() : BeSomebody();
        purse = [];
        for (var frames = 0; frames < LongestVisit;)
        {
            if (journey.World.IsQuitting)
                Restart("restart");
            if (Perhaps(400))
                Restart(Perhaps(2) ? "kill" : "restart");
            if (Perhaps(200))
                PassTime();
            if (Perhaps(300))
                journey.Take("size", Perhaps(2) ? "1920" : "1000", "1080");
            if (Perhaps(300))
                journey.Take("language", Perhaps(2) ? "en" : "ja");
            var begun = journey.Time;
            Act();
            var passed = (int)((journey.Time - begun) * Rate);
            frames += passed;
            Watch(passed);
            if (standingFrames < LongestStandstill)
                continue;
            diary.Fault($"nothing goes on: {seen}");
            break;
        }
        journey.Take("size", "1920", "1080");
        journey.Take("language", "en");
        return diary.Tell($"seed {seed}, {name}");
    }

    string Jump()
    {
        Restart("restart");
        journey.Take("shown", "uiAdventure");
        var steps = new ScenarioProgressDataBase().GetDataArray();
        var step = steps[random.Next(1, steps.Count)];
        journey.Take("story", $"{step.Value}");
        Player.SetPuzzleStageNo(Stages[random.Next(Stages.Length)]);
        Player.SetSparkleNum(random.Next(6));
        SaveDataManager.Instance.Save();
        Restart("restart");
        return step.Key;
    }

    /// <summary>Most first times come early.</summary>
    string BeSomebody()
    {
        var all = Directory.GetDirectories(players!).Order(StringComparer.Ordinal).ToArray();
        var one = all[random.Next(Perhaps(2) ? all.Length : Math.Min(all.Length, 30))];
        journey.Take("be", "player", one);
        journey.Take("tap", "Button_Start");
        return Path.GetFileName(one);
    }

    bool Perhaps(int times) => random.Next(times) == 0;

    void Restart(string how)
    {
        diary.Note(how);
        journey.Take(how);
    }

    /// <summary>Somebody comes back to a game that stood open; Ormand has put something aside meanwhile.</summary>
    void PassTime()
    {
        diary.Note("later");
        journey.Take("clock", $"{journey.World.DeviceTime.GetUtcNow().AddHours(random.Next(1, 60)):u}");
        if (BankEventController.Run is not { State.SavingsCoinNum: 0 } jar)
            return;
        jar.State.SavingsCoinNum = random.Next(3) * 100;
        SaveDataManager.Instance.Save();
        purse = [];
    }

    // ---- what it does

    void Act()
    {
        switch (random.Next(20))
        {
            case 0:
                diary.Note("back");
                Input.PressBack();
                break;
            case 1 or 2 or 3 or 4:
                Touch(new Vector2(random.Next(journey.World.Screen.Width), random.Next(journey.World.Screen.Height)), "somewhere");
                break;
            case 5 when Hub?.AdventureScene?.MainPartInfoHolderManager is { InfoHolders: [_, ..] and var things }:
                var thing = things[random.Next(things.Count)];
                Touch(PixelOf(thing.IconWorldPos - new Vector3(0, 1.5f, 0)), thing.Info.InfoID);
                break;
            case 6:
                // Reads what is there.
                journey.Step(90);
                Look();
                return;
            default:
                var buttons = journey.World.FindAll<Button>().FindAll(static button => button.CanBeUsed);
                if (buttons.Count > 0 && buttons[random.Next(buttons.Count)] is var button)
                    Touch(PixelOf(button.Transform.Position), button.Object.Name);
                break;
        }
        journey.Step(Perhaps(3) ? random.Next(1, 60) : random.Next(1, 6));
    }

    static Vector2 PixelOf(Vector3 place) => Camera.Main!.WorldToScreen(place);

    /// <summary>Sometimes twice, and sometimes it slips away.</summary>
    void Touch(Vector2 at, string name)
    {
        if (at.X < 0 || at.Y < 0 || at.X >= journey.World.Screen.Width || at.Y >= journey.World.Screen.Height)
            return;
        diary.Note(name);
        for (var times = Perhaps(6) ? 2 : 1; times > 0; times--)
        {
            Input.Point(at, pressed: true);
            journey.Step(random.Next(1, 4));
            if (Perhaps(15))
                at += new Vector2(random.Next(-300, 300), random.Next(-300, 300));
            Input.Point(at, pressed: false);
            journey.Step();
        }
    }

    // ---- what it watches

    void Watch(int frames)
    {
        if (GameSceneManager.GetInstance()?.CurrentSceneType == GameSceneType.PUZZLE)
        {
            if (players is null)
                Restart("restart");
            else if (StageBot.IsReady)
                journey.Play(int.MaxValue, 600);
            // Boosters may have gone along.
            purse = [];
            return;
        }
        var now = Describe();
        standingFrames = now == seen ? standingFrames + frames : 0;
        seen = now;
        // There coins turn into boosters.
        if (journey.World.FindFirst<HelpItemShopWindow>() is not null)
            purse = [];
        if (Hub is not { UI.PopupUI: { } windows } hub)
            return;
        // The wheel and presents give, too.
        if (players is null && !hub.AdvParameter.IsStopSetReward && hub.Gate.CanUserAction())
            Count(hub);
        // Behind a window nobody sees a lesson, and it holds up all others.
        var isHidden = hub.Scenes.IsDoScriptTutorialMode && StoryReader.FindLesson(journey.World) is null;
        hiddenFrames = isHidden ? hiddenFrames + frames : 0;
        if (hiddenFrames > 10 * Rate)
            diary.Fault("a lesson waits, and nobody sees it");
        if (!IsCaught())
            return;
        journey.Step(30);
        if (IsCaught())
            diary.Fault("the back key does not lead back from the way into a stage");

        bool IsCaught() => hub.Gate.GetNotUserActionType() == NotUserActionType.ActivePopup && !BackKeyManager.Instance.Enable
            && windows.IsActiveObject(ePopupUIType.PuzzleStartWindow) && windows.IsActionDone();
    }

    /// <summary>What is under way, and what can be read, but for clocks and counters.</summary>
    string Describe()
    {
        var texts = journey.World.FindAll<Text>().Where(Screenplay.CanBeSeen).Select(static text => text.Words);
        return $"{GameSceneManager.GetInstance()?.CurrentSceneType} {Hub?.EnableSequenceType} {Hub?.Parts.GetPartState()} "
            + $"{Hub?.Scenes.PlayingScenarioID} " + string.Concat(string.Join(" | ", texts).Where(static letter => !char.IsDigit(letter)));
    }

    /// <summary>What the player has, and what they have paid and been given for, only change together.</summary>
    void Count(AdventureManager hub)
    {
        var staged = Player.GameParameter.SetRewardParameterSaveProperty;
        long[] stock =
        [
            Player.GetCoinNum(), Player.GetBoosterBombNum(), Player.GetBoosterRainbowNum(), Player.GetBoosterDynamiteNum(),
            Player.GetBoosterSpoonNum()
        ];
        var played = hub.Tables.ScenarioDatabase.GetScenarioTable().Where(mission => mission.IsReaded(
            Player, hub.Tables.ScenarioFlagDataBase, hub.Tables.ScenarioProgressDataBase, Player.GetScenarioProgress())).ToList();
        var rewards = hub.Tables.ScenarioResultDataBase.GetDataList().Where(row => played.Exists(mission => mission.ID == row.ScenarioID))
            .Select(static row => row.RewardGroupID)
            .Concat(hub.Tables.ScenarioResultDataBase.GetSubDataList()
                .Where(row => row.Percent <= hub.Tables.SubScenarioDataBase.GetReadIntPercent(
                    row.SeasonNum, row.FileNum, hub.Tables.ScenarioFlagDataBase))
                .Select(static row => row.RewardGroupID))
            .SelectMany(DataBaseManager.Instance.RewardDataBase.GetData).ToList();
        var found = hub.Tables.ScenarioFlagDataBase.GetDataArray()
            .Where(static flag => Player.GetScenarioFlag(flag.Key))
            .Sum(static flag => int.TryParse(flag.OtherData, out var coins) ? coins : 0);
        var saved = BankEventController.Run?.State.SavingsCoinNum ?? 0;
        long[] now =
        [
            Player.GetSparkleNum() + played.Sum(static mission => mission.IdeaPoint),
            .. Kinds.Select((kind, i) => stock[i] + staged.GetRewardData(kind).Sum()
                - rewards.Where(reward => reward.Type == kind).Sum(static reward => reward.Value) + (i == 0 ? saved - found : 0))
        ];
        if (purse.Length > 0 && !now.SequenceEqual(purse))
            diary.Fault($"the player had ideas, coins and boosters {string.Join(' ', purse)}, and now {string.Join(' ', now)}");
        purse = now;
    }

    /// <summary>Words that lie over others, and buttons that cannot be seen and take touches all the same.</summary>
    void Look()
    {
        var touched = new List<Graphic>();
        var unseen = FindUnseen();
        // Some have only begun to appear.
        journey.Step(30);
        foreach (var button in FindUnseen().Intersect(unseen))
            diary.Fault($"{button.Object.Path} can be touched, but not seen");
        foreach (var fault in ScreenEye.FindCoveredWords(journey.World))
            diary.Fault(fault);

        List<Button> FindUnseen() => journey.World.FindAll<Button>().FindAll(button =>
        {
            if (!button.CanBeUsed || Screenplay.CanBeSeen(button.Object, 1))
                return false;
            journey.World.Pointer.FindAll(PixelOf(button.Transform.Position), touched);
            return touched.Count > 0 && touched[0].Transform.IsWithin(button.Transform);
        });
    }
}
