using Tavi.Storage;

namespace Tavi.Title;

/// <summary>The title's buttons. One press counts until they are shown again.</summary>
public sealed class UITitle : Component
{
    [Setting] public Text? VersionText { get; set; }

    [Setting] public SceneObject? FacebookButtonObject { get; set; }

    [Setting] public SceneObject? SupportButtonObject { get; set; }

    public enum Choice
    {
        None, Game, Facebook, Support
    }

    public Choice Chosen { get; private set; }

    protected override void OnFirstFrame() => VersionText?.Words = $"Ver.1.2.4 ({ParameterManager.Instance.MetaData.AppVersion})";

    /// <summary>Waits for the next press.</summary>
    public void Show(bool isFacebookShown, bool isSupportShown)
    {
        Chosen = Choice.None;
        FacebookButtonObject?.SetActive(isFacebookShown);
        SupportButtonObject?.SetActive(isSupportShown);
        Object.SetActive(true);
    }

    public void OnClick_PlayButton() => Choose(Choice.Game);

    public void OnClick_Facebook() => Choose(Choice.Facebook);

    public void OnClick_Support() => Choose(Choice.Support);

    void Choose(Choice choice)
    {
        if (Chosen == Choice.None)
            Chosen = choice;
    }
}
