using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>Speaks of the player's account in the social network: what it is good for, whose place it takes, and how to leave it.</summary>
[Template("BuildIn/FacebookDialog/FacebookDialog")]
public sealed class UIFacebookDialog : ClosingWindow
{
    [Part("Text_Title")] readonly UITextControl title = null!;
    [Part("Info")] readonly SceneObject info = null!;
    [Part("ConfirmLink")] readonly SceneObject confirmLink = null!;
    [Part("Unlink")] readonly SceneObject unlink = null!;
    [Part("Answers")] readonly SceneObject answers = null!;
    [Part("Device")] readonly ProgressCard device = null!;
    [Part("Account")] readonly ProgressCard account = null!;
    [Part("Button_OK/Label")] readonly UITextControl ok = null!;
    [Part("Button_OK")] readonly Image okLook = null!;
    [Part("Button_Cancel")] readonly Image cancelLook = null!;
    const string LinkAccount = "BT9306", Link = "BT9110", Unlink = "BT9117", UnlinkQuestion = "BT9244";

    Action? callToOK, callToCancel;

    public enum Type
    {
        Info = 0, ConfirmLink = 1, Unlink = 2
    }

    /// <summary>Opens the dialog. One of the two is called once, and the dialog closes.</summary>
    /// <param name="titleTextID">A title in the place of the usual one.</param>
    public static void Open(Type type, Action okAction, Action cancelAction, string titleTextID = "")
    {
        if (World.Current.Make<UIFacebookDialog>() is not { } dialog)
        {
            cancelAction();
            return;
        }
        (dialog.callToOK, dialog.callToCancel) = (okAction, cancelAction);
        dialog.info.SetActive(type == Type.Info);
        dialog.confirmLink.SetActive(type == Type.ConfirmLink);
        dialog.unlink.SetActive(type == Type.Unlink);
        // Which progress to keep is no question for "OK".
        dialog.answers.SetActive(type != Type.ConfirmLink);
        (dialog.title.textID, dialog.ok.textID) = type == Type.Unlink ? (UnlinkQuestion, Unlink) : (LinkAccount, Link);
        // The bright button gives nothing up.
        if (type == Type.Unlink)
            (dialog.okLook.Sprite, dialog.cancelLook.Sprite) = (dialog.cancelLook.Sprite, dialog.okLook.Sprite);
        var (own, others) = (ProgressSummary.Of(ParameterManager.Instance.GameParameter), SDKManager.Instance.Auth.ProgressOfAccount);
        dialog.device.Show(own, others);
        dialog.account.Show(others, own);
        if (titleTextID.Length > 0)
            dialog.title.textID = titleTextID;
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
