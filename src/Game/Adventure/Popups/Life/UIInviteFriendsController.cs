using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Whoever has no friends in the game yet can invite some.</summary>
[Template("Adventure/Prefabs/Popup/UIInviteFriends")]
public sealed class UIInviteFriendsController : MarketWindow
{
    static readonly WorldLocal<Routine?> Invitation = new();

    [Part("Words")] readonly UITextControl words = null!;
    [Part("Invite_Button")] readonly Button invite = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        invite.Clicked.Add(() =>
        {
            if (!IsClosing)
                Invite();
            Close();
        });
    }

    public void SetType(UILifeSendOrRequestController.Type type) =>
        words.textID = type == UILifeSendOrRequestController.Type.Send ? "INVITE_SEND" : "INVITE_ASK";

    /// <summary>Sends an invitation through the social network to friends who do not play yet.</summary>
    public static void Invite()
    {
        if (Invitation.Value is not { IsRunning: true })
            Invitation.Value = RoutineManager.Instance.StartIE(Send());
    }

    static IEnumerator<Wait> Send()
    {
        var (network, texts) = (SDKManager.Instance.Facebook, TextManager.Instance);
        var name = new Answer<string>(take =>
            network.GetName(ParameterManager.Instance.GameParameter.UserParameter.FacebookUserID, (_, known) => take(known)));
        yield return Wait.For(name);
        var sent = Question.Insist(
            RoutineManager.Instance, () => new Answer<FacebookAppRequestResult>(take => network.AppRequest(
                texts.GetText("UT0135"), texts.GetText("UT0136", name.Value), FacebookAppRequestType.AppNonUsers, [], take)),
            static result => result == FacebookAppRequestResult.Error);
        yield return Wait.For(sent);
        if (sent.Value == FacebookAppRequestResult.Success)
            Toast.Show(texts.GetText("INVITE_SENT"));
    }
}
