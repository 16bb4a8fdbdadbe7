/*
 * Lists the friends who can still get a life or be asked for one, and sends to the ticked ones.
 * Open leads through account linking if needed, then SetUIType fixes the direction and starts
 * Fetch, which joins the friend list with the ids already served. ShowFriends draws the result and
 * resets the choice, which the rows and the toggle for all then change. Send runs on the adventure
 * manager: first the network request, then the game's own server, then a new Fetch if the window
 * still exists. The flag isBusy keeps these steps from overlapping.
 */
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The friends to whom a life can be sent today, or who can be asked for one. Whoever has had one, or was asked, is not listed any more.
/// </summary>
[Template("Adventure/Prefabs/Popup/UILifeSendOrRequest")]
public sealed class UILifeSendOrRequestController : MarketWindow
{
    [Part("Base/Header/Title")] readonly UITextControl title = null!;
    [Part] readonly ScrollList list = null!;
    [Part("Base")] readonly LayoutRect window = null!;
    [Part("Empty")] readonly SceneObject empty = null!;
    [Part("Empty/Words")] readonly UITextControl emptyWords = null!;
    [Part("All")] readonly Toggle all = null!;
    [Part("Send_Button")] readonly Button send = null!;
    [Part("Send_Button/Label")] readonly UITextControl sendWords = null!;
    [Part("Invite_Button")] readonly Button invite = null!;

    /// <summary>With a list, and with a few words in its place.</summary>
    const float Height = 900, LowHeight = 740;

    readonly HashSet<string> chosen = [];
    List<FacebookFriend> friends = [];
    Type type;
    bool isBusy;

    public enum Type
    {
        Send = 0, Request = 1
    }

    static IFacebookSDKService Network => SDKManager.Instance.Facebook;

    static bool IsLinked => ParameterManager.Instance.IsFacebookLinked();

    static UIAdventurePopup? Popups => AdventureManager.Running?.UI?.PopupUI;

    /// <summary>Opens it; whoever has not linked an account is offered that first.</summary>
    public static void Open(Type type)
    {
        // SetUIType checks the link again, so Show can cope with an account that is still not
        // linked after the offer.
        if (IsLinked)
            Show(type);
        else
            Popups?.Open<UIFacebookController>(ePopupUIType.FacebookInfoFromLifeWindow)?.EndCallBack = () => Show(type);
    }

    static void Show(Type type) =>
        Popups?.Open<UILifeSendOrRequestController>(ePopupUIType.LifeSendOrRequest)?.SetUIType(type);

    protected override void OnCreate()
    {
        base.OnCreate();
        all.Changed.Add(ChooseAll);
        send.Clicked.Add(OnClickSend);
        invite.Clicked.Add(() =>
        {
            if (!isBusy && !IsClosing)
                UIInviteFriendsController.Open();
        });
        // ShowFriends turns the empty words on for an empty list, so they are hidden again
        // afterwards: nothing has been asked yet.
        ShowFriends([]);
        empty.SetActive(false);
    }

    public void SetUIType(Type type)
    {
        // Must be set before Fetch or ShowFriends, since both the request and the words depend on
        // it.
        this.type = type;
        title.textID = type == Type.Send ? "FRIENDS_SEND_TITLE" : "FRIENDS_ASK_TITLE";
        if (IsLinked)
            StartRoutine(Fetch());
        else
            ShowFriends([]);
    }

    protected override void OnFrame()
    {
        // Without a linked account the button stays usable with nobody chosen, because it then
        // leads to linking.
        send.IsInteractable = !isBusy && (!IsLinked || chosen.Count > 0);
        base.OnFrame();
    }

    // ---- the list

    /// <param name="Served">Whoever has had a life today, or was asked.</param>
    readonly record struct Lists(FacebookFriend[]? Friends, string[]? Served);

    IEnumerator<Wait> Fetch()
    {
        isBusy = true;
        // An answer will do if the friend list is empty, whatever became of the other list, or if
        // both lists are there. So no friends and no served list is accepted, while three friends
        // without a served list is a failure, as nobody could tell whom to leave out.
        var lists = Question.Insist(this, Ask, static lists => lists is not ({ Length: 0 }, _) and not ({ }, { }));
        yield return Wait.For(lists);
        isBusy = false;
        if (lists.Value is ({ Length: > 0 } friends, { } served))
        {
            // Five friends of whom two are served leave three. If all are served, the list is
            // empty and the window stays open with its words.
            ShowFriends([.. friends.ExceptBy(served, static friend => friend.Id)]);
            yield break;
        }
        Close();
        // Only whoever has no friends here can do with others.
        if (lists.Value.Friends is not { Length: 0 })
            yield break;
        Popups?.Open<UIInviteFriendsController>(ePopupUIType.InviteFriends)?.SetType(type);
    }

    /// <summary>What has not come in time is missing.</summary>
    Answer<Lists> Ask()
    {
        var answer = new Answer<Lists>();
        // Offline or with the feature switched off, both lists stay null, which Fetch treats as a
        // failure.
        if (SDKManager.Instance.Variables is { IsOffline: false, IsEnableSendLife: true } variables)
            StartRoutine(Collect(variables.Timeout));
        else
            answer.Take(default);
        return answer;

        IEnumerator<Wait> Collect(float rest)
        {
            var friends = new Answer<FacebookFriend[]?>(static take => Network.GetFriends((_, list) => take(list?.Data)));
            var served = new Answer<IEnumerable<string>?>(take =>
            {
                if (type == Type.Send)
                    WebAccessor.Instance.Gift.GaveHeartList((_, ids) => take(ids));
                else
                    WebAccessor.Instance.Gift.RequestedHeartList((_, ids) => take(ids));
            });
            // Waits for both answers together, at most for the timeout, in unscaled time so that a
            // slowed or paused game doesn't stretch it.
            for (; rest > 0 && !(friends.IsDone && served.IsDone); rest -= World.Clock.UnscaledDelta)
                yield return Wait.Frame;
            // Whatever is missing by now is passed on as null, and Fetch decides whether the rest
            // is enough.
            answer.Take(new Lists(friends.Value, served.Value?.ToArray()));
        }
    }

    void ShowFriends(List<FacebookFriend> friends)
    {
        this.friends = friends;
        // Cleared before the rows are drawn, because each row reads its tick from here.
        chosen.Clear();
        all.Set(false, tells: false);
        list.Show<SendOrRequestTargetContent>(friends.Count, (row, index) =>
            row.Show(friends[index], chosen.Contains(friends[index].Id), isOn => Choose(friends[index].Id, isOn)));
        all.Object.SetActive(friends.Count > 0);
        empty.SetActive(friends.Count == 0);
        window.Resize(window.Size with { Y = friends.Count == 0 ? LowHeight : Height });
        // Kept for an unlinked account even with an empty list, as it is the way to linking.
        send.Object.SetActive(!IsLinked || friends.Count > 0);
        invite.Object.SetActive(IsLinked);
        emptyWords.textID = !IsLinked ? "FRIENDS_UNLINKED" : type == Type.Send ? "FRIENDS_SEND_NONE" : "FRIENDS_ASK_NONE";
        sendWords.textID = !IsLinked ? "BT9306" : type == Type.Send ? "FRIENDS_SEND" : "FRIENDS_ASK";
    }

    void Choose(string friend, bool isOn)
    {
        if (isOn)
            chosen.Add(friend);
        else
            chosen.Remove(friend);
        // The toggle for all is on only while everyone is chosen. It must be set silently:
        // unticking one of five would otherwise call ChooseAll with false and clear the other
        // four.
        all.Set(chosen.Count == friends.Count, tells: false);
    }

    void ChooseAll(bool isOn)
    {
        chosen.Clear();
        if (isOn)
            chosen.UnionWith(friends.Select(static friend => friend.Id));
        // The rows have not changed by themselves; drawing them again makes them read the new
        // choice.
        list.Refresh();
    }

    // ---- sending

    void OnClickSend()
    {
        if (isBusy || IsClosing || AdventureManager.Running is not { } hub)
            return;
        if (!IsLinked)
        {
            // This window makes way first; Open then finds no link and offers it.
            Close();
            Open(type);
        }
        else if (chosen.Count > 0)
        {
            // Set before the routine starts, so a second tap can't send again. The ids are copied
            // into an array, so later ticks don't change who is sent to.
            isBusy = true;
            // What has begun goes on without the window.
            hub.StartRoutine(Send(hub, [.. friends.Select(static friend => friend.Id).Where(chosen.Contains)]));
        }
    }

    /// <summary>
    /// The friends hear of it from the network first. What fails then is tried again by itself: nobody hears of it twice.
    /// </summary>
    IEnumerator<Wait> Send(AdventureManager owner, string[] to)
    {
        // Read once, so both requests and the toast agree on the direction.
        var (texts, isGift) = (TextManager.Instance, type == Type.Send);
        var told = Question.Insist(
            owner, () => new Answer<FacebookAppRequestResult>(take => Network.AppRequest(
                texts.GetText(isGift ? "UT0139" : "UT0141"), texts.GetText(isGift ? "UT0140" : "UT0142"),
                FacebookAppRequestType.AllUsers, to, take)),
            static result => result == FacebookAppRequestResult.Error);
        yield return Wait.For(told);
        // Error is left only when the retries have ended, and closes the window. Any other result
        // but Success just frees the button, so the player can choose again.
        if (told.Value != FacebookAppRequestResult.Success)
        {
            isBusy = false;
            if (told.Value == FacebookAppRequestResult.Error)
                Close();
            yield break;
        }
        var isSent = Question.Insist(
            owner, () => new Answer<bool>(take =>
            {
                if (isGift)
                    WebAccessor.Instance.Gift.PresentHeart(to, take);
                else
                    WebAccessor.Instance.Gift.RequestHeart(to, take);
            }), static isSent => !isSent);
        yield return Wait.For(isSent);
        if (!isSent.Value)
        {
            Close();
            yield break;
        }
        Toast.Show(texts.GetText(isGift ? "FRIENDS_SENT" : "FRIENDS_ASKED"), isBelow: true);
        // The window may be gone by now. If not, the new Fetch drops those just served from the
        // list and clears isBusy at its end.
        if (!IsDestroyed)
            StartRoutine(Fetch());
    }
}
