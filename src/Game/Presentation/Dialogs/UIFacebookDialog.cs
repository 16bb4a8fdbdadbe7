namespace Tavi.Presentation;

/// <summary>Speaks of the player's account in the social network: what it is good for, whose place it takes, and how to leave it.</summary>
public sealed class UIFacebookDialog : ClosingWindow
{
    const string TEMPLATE_PATH = "BuildIn/FacebookDialog/FacebookDialog";

    Action? callToOK, callToCancel;

    public enum Type
    {
        Info = 0, ConfirmLink = 1, Unlink = 2
    }

    /// <summary>What is shown for each type.</summary>
    [Setting] public SceneObject[] typeObjects { get; set; } = [];

    [Setting] public UITextControl? Title { get; set; }

    /// <summary>Opens the dialog. One of the two is called once, and the dialog closes.</summary>
    /// <param name="titleTextID">A title in the place of the usual one.</param>
    public static void Open(Type type, Action okAction, Action cancelAction, string titleTextID = "")
    {
        if (World.Current.Assets.Load<SceneObject>(TEMPLATE_PATH)?.Copy().Get<UIFacebookDialog>() is not { } dialog)
        {
            cancelAction();
            return;
        }
        (dialog.callToOK, dialog.callToCancel) = (okAction, cancelAction);
        for (var i = 0; i < dialog.typeObjects.Length; i++)
            dialog.typeObjects[i].SetActive(i == (int)type);
        if (titleTextID.Length > 0)
            dialog.Title?.textID = titleTextID;
    }

    public void OnClickOK() => Answer(callToOK);

    public void OnClickCancel() => Answer(callToCancel);

    void Answer(Action? action)
    {
        if (action is null)
            return;
        callToOK = callToCancel = null;
        Close();
        action();
    }
}
