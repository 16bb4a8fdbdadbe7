using Tavi.Adventure;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>Reads a scene of the story as players do: waits for each line, tells it, and turns the page.</summary>
sealed class StoryReader(Journey journey, Action<string> tell)
{
    /// <summary>Seconds of game time without a new line after which a scene stands still.</summary>
    const float LongestPause = 20;

    (string Name, string Sentence) told;
    string answer = "1";

    static AdventureManager? Hub => AdventureManager.GetInstance();

    /// <summary>A scene plays, or is about to. What it brings comes after it.</summary>
    public static bool IsPlaying => Hub is { } hub
        && hub.UI?.PopupUI.IsActiveObject(ePopupUIType.Result) != true
        && (hub.Parts.GetPartState() == ePartState.ScenarioPart || hub.Scenes.PlayingScenarioID.Length > 0
            || hub.Scenes.ListRequestScenairoVariable.Count > 0
            || hub.UI?.PopupUI.Get<UIMissionDialog>()?.Center is { IsDoTapActionRoutine: true });

    /// <param name="id">The name of its file.</param>
    /// <exception cref="StepFailed">No mission has it.</exception>
    public void Begin(string id)
    {
        var hub = Hub!;
        var (player, story) = (ParameterManager.Instance, hub.AdvParameter);
        string mission;
        var (isMain, isLesson) = (false, false);
        if (hub.Tables.ScenarioDatabase.GetScenarioTable().FirstOrDefault(mission => mission.ScriptID == id) is { } main)
        {
            (mission, isMain, isLesson) = (main.ID, true, main.SeasonNum == 0);
            if (Enumerable.Range(1, 3).Select(static i => (BoosterType)i)
                .FirstOrDefault(booster => PuzzleVariableData.GetUnlockScene(booster) == mission)
                is var brought and not BoosterType.None)
            {
                player.SetPuzzleStageNo(PuzzleVariableData.GetUnlockStage(brought));
                player.SetScenarioFlag(main.ScenarioReadFlag, true);
                player.SetItemNum(3, 3, 3, player.GetBoosterSpoonNum());
                hub.DoSaveGameParameter();
                hub.SetPuzzleWindowActive(true, false);
                return;
            }
            story.AddScenarioInfo(mission, hub.Tables.ScenarioDatabase);
            player.SetSparkleNum(Math.Max(main.IdeaPoint, player.GetSparkleNum()));
        }
        else if (hub.Tables.SubScenarioDataBase.GetDataArray().FirstOrDefault(mission => mission.LuaScriptID == id) is { } side)
            mission = side.DataID;
        else
            throw new StepFailed($"no mission has the scene {id}: it needs its row in ScenarioData or SubScenarioData");
        hub.Scenes.RequestDoScanrioLuaScript(new ScenarioLuaVariable(
            mission, isMain, HideMainUI: true, IsOneShot: false, IsCloseLoading: false,
            IsTutorial: isLesson));
        told = default;
    }

    /// <summary>What to say to every question from now on: the number of an answer, or words from it.</summary>
    public void Choose(string wanted) => answer = wanted;

    /// <summary>Reads on: so many lines, or to the end of the scene.</summary>
    /// <param name="seen">Called with each line while it stands there.</param>
    public void Read(int lines = int.MaxValue, Action<int>? seen = null)
    {
        var (count, pause) = (0, 0f);
        while (IsPlaying)
        {
            journey.Step();
            if ((pause += 1 / 60f) > LongestPause)
                throw new StepFailed($"the scene stands still after \"{told.Sentence}\"");
            if (Hub?.UI?.PopupUI.GetOpen<ScenarioQuestion>() is { ChoiceIndex: < 0 } question && question.IsAnimDone())
            {
                Answer(question);
                pause = 0;
                continue;
            }
            if (Hub?.Scenes.IsDoScriptTutorialMode == true
                && FindLesson(journey.World) is { IsWindowAnimDone: true } lesson
                && lesson.Object.GetInChildren<Text>() is { Words: { Length: > 0 } taught })
            {
                if (taught != told.Sentence)
                {
                    (told, pause) = (("", taught), 0);
                    tell($"[{taught}]");
                    seen?.Invoke(++count);
                }
                journey.Take(["tap", .. lesson.IsPointing && FindLit() is { } lit ? [lit.Name] : (string[])["960", "60"]]);
                journey.Step(20);
                continue;
            }
            if (Hub?.UI?.PopupUI.GetOpen<AddProduction>() is { } banner)
            {
                tell($"[{banner.Object.GetInChildren<Text>()?.Words}]");
                journey.Take("tap", "Close_Button");
                while (banner.OrNull()?.Object.IsActiveInScene == true)
                    journey.Step(1);
                pause = 0;
                continue;
            }
            // Between two lines something may be shown, which a tap ends as well.
            if (Hub?.UI?.ScenarioPartUI.Messages is not { } words || words.Shown.Sentence.Length == 0 && told == default
                || Hub?.Taps.CheckAllActionDone() != true)
                continue;
            if (words.Shown != told && words.Shown.Sentence.Length > 0)
            {
                told = words.Shown;
                tell($"{(told.Name.Length > 0 ? told.Name + ": " : "")}{told.Sentence}");
                count++;
                seen?.Invoke(count);
                pause = 0;
                if (count >= lines)
                    return;
            }
            journey.Take("tap", "960", "250");
        }
    }

    /// <summary>Somebody explains something. The hand that points newcomers to the next step says nothing.</summary>
    public static TutorialGimmick? FindLesson(World world) =>
        world.FindAll<TutorialGimmick>().Find(static one => one.Object.GetInChildren<Text>()?.Words.Length > 0);

    /// <summary>What a lesson leaves the player to tap.</summary>
    SceneObject? FindLit() => journey.World.FindAll<UIIDComponent>().Select(static part => part.Object)
        .FirstOrDefault(static part => part.Get<Button>() is { CanBeUsed: true });

    /// <summary>Takes the wanted answer, or the last one where the question has no such answer.</summary>
    void Answer(ScenarioQuestion question)
    {
        var answers = question.Object.GetAllInChildren<Button>().Select(static button => button.Object).ToList();
        var texts = answers.ConvertAll(static one => one.GetInChildren<Text>()?.Words ?? "");
        var index = int.TryParse(answer, out var number)
            ? Math.Min(number, answers.Count) - 1
            : Math.Max(0, texts.FindIndex(text => text.Contains(answer, StringComparison.OrdinalIgnoreCase)));
        tell($"> {texts[index]}");
        journey.Take("tap", answers[index].Name);
    }
}
