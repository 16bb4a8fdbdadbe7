/*
 * Turns taps into one value that can be polled: Show clears Chosen and turns the object on, the
 * click methods set it through Choose, and NormalSequence reads it each frame until it is no
 * longer None.
 */
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>The title's buttons. One press counts until they are shown again.</summary>
[Template("BuildIn/Title/Prefabs/UI/uiTitle")]
public sealed class UITitle : Component
{
    [Part("Version")] readonly Text version = null!;
    [Part("Button_Facebook")] readonly SceneObject facebookButton = null!;
    [Part("Button_Support")] readonly SceneObject supportButton = null!;

    public enum Choice
    {
        None, Game, Facebook, Support
    }

    public Choice Chosen { get; private set; }

    protected override void OnFirstFrame() => version.Words = $"Ver.1.2.4 ({ParameterManager.Instance.MetaData.AppVersion})";

    /// <summary>Waits for the next press.</summary>
    public void Show(bool isFacebookShown, bool isSupportShown)
    {
        Chosen = Choice.None;
        facebookButton.SetActive(isFacebookShown);
        supportButton.SetActive(isSupportShown);
        Object.SetActive(true);
    }

    public void OnClick_PlayButton() => Choose(Choice.Game);

    public void OnClick_Facebook() => Choose(Choice.Facebook);

    public void OnClick_Support() => Choose(Choice.Support);

    void Choose(Choice choice)
    {
        // The first press wins. If Facebook is tapped and then Play before the object is hidden,
        // Chosen stays Facebook, so NormalSequence can read it several times and get the same
        // answer.
        if (Chosen == Choice.None)
            Chosen = choice;
    }
}
