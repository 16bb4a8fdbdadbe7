using Tavi.Adventure;
using Tavi.MasterData;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>
/// Plays the whole story as a new player would: every mission, and the stages between them. Tells what stood still, and how many stages
/// were won between two scenes.
/// </summary>
/// <param name="players">Where to keep the player whenever they have got on and rest; nowhere if there is none.</param>
public sealed class StoryTrial(Journey journey, Action<string> tell, string? players = null)
{
    /// <summary>Seconds of game time without anything to do or to watch.</summary>
    const float LongestWait = 60;

    /// <summary>Stages won between two scenes, at most, and after the last one.</summary>
    const int LongestWay = 7;

    /// <summary>What a player presses when it can be pressed, most urgent first.</summary>
    static readonly string[] Invitations =
    [
        "MessageDialog/Base/LeftButton", "uiTitle/Button_Start", "Button_Agree", "Button_Skip", "Start_Button", "Base_Play/Button_Play",
        "uiContinue/Base/Button_Exit", "uiBoosterHint/Base/Button_Continue", "NextCasefile_Button", "Stop_Button", "Get_Button",
        "Button_Take", "Button_Play", "Button_OK", "Close_Button"
    ];

    static AdventureManager? Hub => AdventureManager.GetInstance();

    static int StagesWon => ParameterManager.Instance.GetPuzzleStageNo() - 1;

    static int Progress => ParameterManager.Instance.GetScenarioProgress();

    /// <summary>Nothing of the story is left to be played.</summary>
    static bool IsAtRest =>
        Hub is { } hub && hub.Tables.ScenarioProgressDataBase.TryGetData("P_STORY_END", out var end) && Progress >= end.Value;

    /// <param name="missions">How many to play.</param>
    /// <exception cref="StepFailed">The story stands still.</exception>
    public void Run(int missions = int.MaxValue)
    {
        var (begun, played, stages, waited) = (journey.Time, 0, 0, 0f);
        var (begunAt, wonBefore, longest) = (0, 0, 0);
        HashSet<string>? left = null;
        var kept = "";
        while (!IsAtRest && played < missions)
        {
            if (players is not null && Hub?.Gate.CanUserAction() == true && $"{StagesWon:000}-{Progress}" is var now && now != kept)
                journey.Take("keep", "player", Path.Combine(players, kept = now));
            // Where the player stood, before the scripts lead on: a program that has only just started has not read it yet.
            if (begunAt == 0)
                (begunAt, wonBefore) = (Progress, StagesWon);
            if (begunAt > 0 && Hub is not null)
                left ??= FindWhatIsLeft(begunAt);
            if (StoryReader.IsPlaying)
            {
                // The ideas may still be flying.
                while (StoryReader.IsPlaying && Hub!.Scenes.PlayingScenarioID.Length == 0)
                    journey.Step();
                var scene = Hub!.Scenes.PlayingScenarioID;
                var from = journey.Time;
                journey.Take("read");
                if (left!.Remove(scene))
                {
                    tell($"{scene}: {journey.Time - from:0} s, after stage {StagesWon}");
                    played++;
                    (longest, wonBefore) = (Math.Max(longest, StagesWon - wonBefore), StagesWon);
                }
                waited = 0;
            }
            else if (PuzzleController.Instance is not null && StageBot.IsUnderWay)
            {
                journey.Take("play");
                stages++;
                waited = 0;
            }
            else if (journey.World.FindAll<UIMissionDialog>() is [var offer, ..])
            {
                // Begins the mission in the middle: several can stand side by side.
                if (offer.Center is { } card)
                    journey.Touch(Journey.FromPixels(Camera.Main!.WorldToScreen(card.ButtonWorldPos)));
            }
            else if (Array.Exists(Invitations, journey.TryTap)
                || Hub?.Gate.CanUserAction() == true
                    && journey.TryTap(Hub.Scenes.CanMissionPlayCheckAll() ? "Mission_Button" : "PuzzleMove_Button"))
            {
                // Something comes of it, or the next thing is pressed.
            }
            else if (waited > 12)
                journey.Take("back");
            else if (waited > 3)
                journey.Take("tap", "960", "60");       // goes on with what is said or shown
            if (waited > LongestWait)
                throw new StepFailed($"nothing goes on after {waited:0} s");
            var frames = begunAt == 0 ? 1 : 15;
            journey.Step(frames);
            waited += frames / 60f;
            // Nobody has to wait for lives here.
            ParameterManager.Instance.SetMaxHeart();
        }
        tell($"{played} missions and {stages} stages in {(journey.Time - begun) / 60:0.0} min");
        tell($"never more than {longest} won stages between two scenes");
        if (longest > LongestWay)
            throw new StepFailed($"players wait for a scene for more than {LongestWay} won stages");
        if (!IsAtRest)
            return;
        if (left is { Count: > 0 })
            throw new StepFailed($"the story went past {string.Join(", ", left)}");
        if (stages > 0 && DataBaseManager.Instance.PuzzleStageNumberDataBase.TryGetData(wonBefore + LongestWay + 1, out _))
            throw new StepFailed($"the story is over after stage {wonBefore}, and there are many more");
    }

    /// <summary>
    /// The missions that a player at a step has not had yet. Each has a step of its own, also where it stands beside others by now.
    /// </summary>
    static HashSet<string> FindWhatIsLeft(int progress)
    {
        var steps = new ScenarioProgressDataBase();
        return [.. new ScenarioDataBase().GetScenarioTable()
            .Where(mission => mission.SeasonNum > 0 && steps.GetData($"P_{mission.ScriptID}")?.Value >= progress
                && (steps.GetData(mission.Progress)?.Value != progress
                    || ParameterManager.Instance.GetScenarioFlag(mission.ScenarioReadFlag)))
            .Select(static mission => mission.ID)];
    }
}
