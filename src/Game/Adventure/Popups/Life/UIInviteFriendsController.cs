/*
 * Lists the friends who can be invited, all ticked at first, and sends one request to those still
 * ticked. OnFirstFrame starts Fetch, which fills the list through Show; the rows report back to
 * Choose, and the button starts Send. Both routines set isBusy, so that nothing is sent while
 * either one waits. The window closes when the list can't be had or when the sending has ended.
 */
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The friends who do not play yet: the player chooses whom to invite. Whoever follows the invitation is among the others from then on.
/// </summary>
[Template("Adventure/Prefabs/Popup/UIInviteFriends")]
public sealed class UIInviteFriendsController : MarketWindow
{
    [Part("Words")] readonly UITextControl words = null!;
    [Part] readonly ScrollList list = null!;
    [Part("Nobody")] readonly SceneObject nobody = null!;
    [Part("Invite_Button")] readonly Button invite = null!;

    readonly HashSet<string> chosen = [];
    FacebookFriend[] friends = [];
    bool isBusy;

    static IFacebookSDKService Network => SDKManager.Instance.Facebook;

    /// <summary>Opens it over the friends who play already.</summary>
    public static void Open() => AdventureManager.Running?.UI?.PopupUI.Open(ePopupUIType.InviteFriends);

    protected override void OnCreate()
    {
        base.OnCreate();
        invite.Clicked.Add(() =>
        {
            if (!isBusy && !IsClosing)
                StartRoutine(Send());
        });
        nobody.SetActive(false);
        Show([]);
    }

    /// <summary>Over the list of those who play.</summary>
    public override bool IsForceCloseOtherUI() => false;

    protected override void OnFirstFrame()
    {
        // A list handed to Show before the first frame is kept, and nothing is fetched.
        if (friends.Length == 0)
            StartRoutine(Fetch());
    }

    /// <summary>Nobody plays yet of those who could send or be sent lives.</summary>
    public void SetType(UILifeSendOrRequestController.Type type) =>
        words.textID = type == UILifeSendOrRequestController.Type.Send ? "INVITE_SEND" : "INVITE_ASK";

    IEnumerator<Wait> Fetch()
    {
        isBusy = true;
        BeginWait();
        // Null means that the request failed and is worth another try; an empty array is a valid
        // answer and leads to the words for nobody.
        var people = Question.Insist(this, static () => new Answer<FacebookFriend[]?>(Network.GetInvitable),
            static people => people is null);
        yield return Wait.For(people);
        EndWait();
        isBusy = false;
        if (people.Value is null)
            Close();
        else
            Show(people.Value);
        nobody.SetActive(people.Value is { Length: 0 });
    }

    public void Show(FacebookFriend[] people)
    {
        friends = people;
        // Everyone starts ticked, so the choice must be filled before the rows are drawn, as they
        // read it.
        chosen.UnionWith(people.Select(static friend => friend.Id));
        list.Show<SendOrRequestTargetContent>(people.Length, (row, index) =>
            row.Show(friends[index], chosen.Contains(friends[index].Id), isOn => Choose(friends[index].Id, isOn)));
        invite.Object.SetActive(people.Length > 0);
    }

    void Choose(string friend, bool isOn)
    {
        if (isOn)
            chosen.Add(friend);
        else
            chosen.Remove(friend);
        // With the last tick gone the button goes dead, so an empty list is not sent.
        invite.IsInteractable = chosen.Count > 0;
    }

    IEnumerator<Wait> Send()
    {
        isBusy = true;
        var texts = TextManager.Instance;
        // The name comes first because the text of the invitation contains it.
        var name = new Answer<string>(static take =>
            Network.GetName(ParameterManager.Instance.GameParameter.UserParameter.FacebookUserID, (_, known) => take(known)));
        yield return Wait.For(name);
        // Only Error counts as a failure to try again. Any other result ends the wait, and without
        // Success the window closes with no toast.
        var sent = Question.Insist(
            this, () => new Answer<FacebookAppRequestResult>(take => Network.AppRequest(
                texts.GetText("UT0135"), texts.GetText("UT0136", name.Value), FacebookAppRequestType.AppNonUsers, [.. chosen], take)),
            static result => result == FacebookAppRequestResult.Error);
        yield return Wait.For(sent);
        isBusy = false;
        if (sent.Value == FacebookAppRequestResult.Success)
            Toast.Show(texts.GetText("INVITE_SENT"), isBelow: true);
        Close();
    }
}
