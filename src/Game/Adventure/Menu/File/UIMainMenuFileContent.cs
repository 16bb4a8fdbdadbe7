/*
 * Fills one row of the episode list and hands a tap on it to the action stored by the latest Show.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>An episode that can be read again.</summary>
sealed class UIMainMenuFileContent : Component
{
    [Part] readonly Button button = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Face")] readonly StoryPicture face = null!;
    [Part("Badge")] readonly SceneObject mark = null!;
    Action? play;

    public void Show(ScenarioDataBase.ScenarioItem episode, bool isNew, Action play)
    {
        this.play = play;
        title.Words = TextManager.Instance.GetText(episode.TitleID);
        face.Show(episode.MissionIconID);
        mark.SetActive(isNew);
    }

    /// <summary>
    /// The field is read at the tap, so one handler serves each episode the row is given.
    /// </summary>
    protected override void OnCreate() => button.Clicked.Add(() => play?.Invoke());
}
