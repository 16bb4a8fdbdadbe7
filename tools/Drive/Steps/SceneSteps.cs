/*
 * Brings the player to the adventure, starts scenes by name, and reads or plays the story. The
 * steps first wait for a state in which they can act, then leave the work to the StoryReader,
 * Arrival or StoryTrial. One reader serves all steps here, so an answer set by "choose" holds for
 * the scenes read afterwards. Scenes of the story start from the adventure, which is why playing
 * one goes through GoHome first.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>The way through the story.</summary>
sealed class SceneSteps(Journey journey)
{
    readonly StoryReader reader = new(journey, journey.Options.Tell);

    [Step("scene adventure")]
    public void GoHome()
    {
        journey.Until(IsHome, "the adventure does not run");
        if (ParameterManager.Instance.GetScenarioProgress() == 0)
            SkipBeginning();
        // Being there is not enough: after the wait for the adventure, and perhaps the jump past
        // its beginning, this waits until the player can act.
        journey.Until(() => journey.CanAct(), "the player cannot do anything in the adventure");
    }

    [Step("arrive NAME")]
    public void Arrive(string name)
    {
        journey.Until(IsHome, "the adventure does not run");
        var arrival = new Arrival(journey, reader, name);
        journey.Until(arrival.IsOver, "the player cannot do anything in the adventure");
        journey.Options.Tell($"{name}: {arrival.Windows} windows");
    }

    /// <summary>A scene of the story, or of the program: "title", "puzzle".</summary>
    [Step("scene NAME")]
    public void Play(string name)
    {
        // An underscore marks a scene of the story; any other name must be a GameSceneType, in
        // whatever case. "scene puzzle" therefore only waits for that scene and starts nothing.
        if (name.Contains('_'))
        {
            GoHome();
            reader.Begin(name);
            // The reader merely requests the scene. Without this wait a following "read" could
            // find nothing playing and end at once.
            journey.Until(static () => AdventureManager.GetInstance()?.Scenes.PlayingScenarioID.Length > 0, "the scene does not begin");
        }
        else if (Enum.TryParse<GameSceneType>(name, ignoreCase: true, out var scene))
            journey.Until(() => StageSteps.IsIn(scene), $"the scene {name} does not run");
        else
            throw new StepFailed($"there is no scene \"{name}\"");
    }

    [Step("choose ANSWER")]
    public void Choose(string answer) => reader.Choose(answer);

    /// <summary>
    /// Without LINES the default is int.MaxValue, which reads to the end of the scene.
    /// </summary>
    [Step("read")]
    [Step("read LINES")]
    public void Read(int lines = int.MaxValue) => reader.Read(lines);

    /// <summary>
    /// The picture is taken while the line still stands there. Lines count from 1, so the first
    /// picture's name ends in "-01".
    /// </summary>
    [Step("read pictures")]
    public void ReadWithPictures() =>
        reader.Read(seen: line => journey.Take("picture", $"{AdventureManager.Instance.Scenes.PlayingScenarioID}-{line:00}"));

    [Step("play story")]
    [Step("play story MISSIONS")]
    public void PlayStory(int missions = int.MaxValue) => new StoryTrial(journey, journey.Options.Tell).Run(missions);

    [Step("play story into FOLDER")]
    public void KeepStory(string folder) => new StoryTrial(journey, journey.Options.Tell, folder).Run();

    /// <summary>A box that was won with the last stage waits to be seen.</summary>
    bool IsHome()
    {
        // This is a condition with an effect: journey.Until asks it repeatedly, and it touches the
        // screen each time while such an object exists.
        if (journey.World.FindAll<UIPuzzleScenePancake>().Count > 0)
            journey.Touch(new Vector2(1000, 400));
        return AdventureManager.GetInstance() is not null;
    }

    /// <summary>Without the services a game begins where nothing opens by itself any more.</summary>
    static void SkipBeginning()
    {
        AdventureParameter.JumpTo(10_001_060);
        // With empty pockets: whoever tests what things cost says what the player has.
        ParameterManager.Instance.GameParameter.UserParameter.LoginCount = 1;
        var learned = ParameterManager.Instance.GameParameter.TutorialParameter;
        // These lessons are marked as learned, as are those of the start list below, so that none
        // of them counts as still to come.
        learned.IsGameOver = learned.IsCreateDynamite = learned.IsCreateBarrel = true;
        learned.IsCreateDoubleRainbow = learned.IsCreateMatchRainbow = true;
        foreach (var lesson in TutorialComponent.START_KEY_LIST)
            learned.EnableTutorial(Lesson.NumberOf(lesson));
    }
}
