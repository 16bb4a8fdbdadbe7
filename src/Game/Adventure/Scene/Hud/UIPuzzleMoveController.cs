using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Leads to the next stage.</summary>
public sealed class UIPuzzleMoveController : BaseNormalUIAdventure
{
    [Part("Number")] readonly Text number = null!;
    [Part("Gain/Idea")] readonly SceneObject idea = null!;
    [Part("Gain/Tulip")] readonly SceneObject tulip = null!;
    [Part("Gain/Words")] readonly Text gain = null!;
    [Part("Pepper")] readonly SceneObject pepper = null!;
    [Part("Pepper/Second")] readonly SceneObject secondPepper = null!;
    [Part("PancakeBadge")] readonly SceneObject pancakes = null!;
    [Part] readonly SpriteVariationControl look = null!;

    /// <summary>When the pancake days are over, by the server's clock.</summary>
    DateTime pancakesEnd;

    /// <summary>What the next stage is called: once all have been won, it is one of the challenge.</summary>
    public static string StageName => Hub.IsNowPuzzleCounterStop
        ? TextManager.Instance.GetText("UT9049", ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter.GetStageNum)
        : TextManager.Instance.GetText("UT9001", ParameterManager.Instance.GetPuzzleStageNo());

    public override void CheckParameter()
    {
        var (isChallenge, endless) = (Hub.IsNowPuzzleCounterStop, ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter);
        number.Words = StageName;
        idea.SetActive(!isChallenge);
        tulip.SetActive(isChallenge);
        gain.Words = !isChallenge ? $"+{PuzzleManager.GetClearSparkle(Hub.PuzzleDifficultyType)}"
            : DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(AdventureScene.GetCounterStopID(), out var challenge)
                ? $"{endless.CollectedItemNum}/{challenge.LastCollectedNum}" : "";
        pepper.SetActive(Hub.PuzzleDifficultyType != DifficultyType.Normal);
        secondPepper.SetActive(Hub.PuzzleDifficultyType == DifficultyType.VeryHard);
        pancakes.SetActive(EventController.Instance.Pancakes.IsEventStart);
        pancakesEnd = PancakeEventController.Run?.Schedule.EndDateTime ?? default;
        // One of the large buttons is amber: what is to be done next.
        look.Select(UIMissionOpenController.IsReady ? 1 : 0);
    }

    /// <summary>Nobody is promised a pancake that would not come.</summary>
    protected override void OnFrame()
    {
        if (pancakes.IsActive && TimeManager.Instance.IsServerTimeKnown && TimeManager.Instance.ServerUTCTime() >= pancakesEnd)
            pancakes.SetActive(false);
    }

    protected override void OnTap() => OnClick();

    public void OnClick()
    {
        if (!Hub.IsNowPuzzleCounterStop)
            ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop = false;
        Hub.SetPuzzleWindowActive(true, true);
        LogEventManager.Instance.TapUILogEvent(LogEventManager.UIType.PuzzleButton, Hub.Scenes.PlayingScenarioID);
    }
}
