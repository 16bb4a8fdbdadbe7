using Tavi.Framework;
using Tavi.Market;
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
    [Part("Empty")] readonly SceneObject empty = null!;
    [Part("Empty/Words")] readonly UITextControl emptyWords = null!;
    [Part("All")] readonly Toggle all = null!;
    [Part("Send_Button")] readonly Button send = null!;
    [Part("Send_Button/Label")] readonly UITextControl sendWords = null!;
    [Part("Invite_Button")] readonly Button invite = null!;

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

    /// <summary>Opens it; whoever has not linked an account is offered that first.</summary>
    public static void Open(Type type)
    {
        if (IsLinked)
            Show(type);
        else if (Hub?.UI?.PopupUI is { } popups)
        {
            popups.SetPopupUIActive(true, true, ePopupUIType.FacebookInfoFromLifeWindow, true);
            popups.Get<UIFacebookController>()?.EndCallBack = () => Show(type);
        }
    }

    static void Show(Type type)
    {
        if (Hub?.UI?.PopupUI is not { } popups)
            return;
        popups.SetPopupUIActive(true, true, ePopupUIType.LifeSendOrRequest, true);
        popups.Get<UILifeSendOrRequestController>()?.SetUIType(type);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        all.Changed.Add(ChooseAll);
        send.Clicked.Add(OnClickSend);
        invite.Clicked.Add(() =>
        {
            if (!isBusy && !IsClosing)
                UIInviteFriendsController.Invite();
        });
        ShowFriends([]);
        empty.SetActive(false);
    }

    public void SetUIType(Type type)
    {
        this.type = type;
        title.textID = type == Type.Send ? "FRIENDS_SEND_TITLE" : "FRIENDS_ASK_TITLE";
        if (IsLinked)
            StartRoutine(Fetch());
        else
            ShowFriends([]);
    }

    protected override void OnFrame()
    {
        send.IsInteractable = !isBusy && (!IsLinked || chosen.Count > 0);
        base.OnFrame();
    }

    // ---- the list

    IEnumerator<Wait> Fetch()
    {
        isBusy = true;
        while (true)
        {
            var variables = SDKManager.Instance.Variables;
            if (variables is { IsOffline: false, IsEnableSendLife: true })
            {
                BeginWait();
                var known = new Answer<FacebookFriend[]?>(static take => Network.GetFriends((_, list) => take(list?.Data)));
                var served = new Answer<IEnumerable<string>?>(take =>
                {
                    if (type == Type.Send)
                        WebAccessor.Instance.Gift.GaveHeartList((_, ids) => take(ids));
                    else
                        WebAccessor.Instance.Gift.RequestedHeartList((_, ids) => take(ids));
                });
                for (float rest = variables.Timeout; rest > 0 && !(known.IsDone && served.IsDone); rest -= World.Clock.UnscaledDelta)
                    yield return Wait.Frame;
                EndWait();
                if (known.Value is { Length: 0 })
                {
                    Close();
                    Hub?.UI?.PopupUI.SetPopupUIActive(true, true, ePopupUIType.InviteFriends, true);
                    Hub?.UI?.PopupUI.Get<UIInviteFriendsController>()?.SetType(type);
                    yield break;
                }
                if (known.Value is { } people && served.Value is { } done)
                {
                    isBusy = false;
                    ShowFriends([.. people.ExceptBy(done, static friend => friend.Id)]);
                    yield break;
                }
            }
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            Close();
            yield break;
        }
    }

    void ShowFriends(List<FacebookFriend> friends)
    {
        this.friends = friends;
        chosen.Clear();
        all.Set(false, tells: false);
        list.Show<SendOrRequestTargetContent>(friends.Count, (row, index) =>
            row.Show(friends[index], chosen.Contains(friends[index].Id), isOn => Choose(friends[index].Id, isOn)));
        all.Object.SetActive(friends.Count > 0);
        empty.SetActive(friends.Count == 0);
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
        all.Set(chosen.Count == friends.Count, tells: false);
    }

    void ChooseAll(bool isOn)
    {
        chosen.Clear();
        if (isOn)
            chosen.UnionWith(friends.Select(static friend => friend.Id));
        list.Refresh();
    }

    // ---- sending

    void OnClickSend()
    {
        if (isBusy || IsClosing || Hub is not { } hub)
            return;
        if (!IsLinked)
        {
            Close();
            Open(type);
        }
        else if (chosen.Count > 0)
        {
            isBusy = true;
            // What has begun goes on without the window.
            hub.StartRoutine(Send([.. friends.Select(static friend => friend.Id).Where(chosen.Contains)]));
        }
    }

    /// <summary>The friends hear of it from the network first. What fails then is tried again by itself: nobody hears of it twice.</summary>
    IEnumerator<Wait> Send(string[] to)
    {
        var (texts, isGift) = (TextManager.Instance, type == Type.Send);
        while (true)
        {
            BeginWait();
            var told = new Answer<FacebookAppRequestResult>(take => Network.AppRequest(
                texts.GetText(isGift ? "UT0139" : "UT0141"), texts.GetText(isGift ? "UT0140" : "UT0142"),
                FacebookAppRequestType.AllUsers, to, take));
            yield return Wait.For(told);
            EndWait();
            if (told.Value == FacebookAppRequestResult.Success)
                break;
            if (told.Value == FacebookAppRequestResult.Cancel)
            {
                isBusy = false;
                yield break;
            }
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            Close();
            yield break;
        }
        while (true)
        {
            BeginWait();
            var sent = new Answer<bool>(take =>
            {
                if (isGift)
                    WebAccessor.Instance.Gift.PresentHeart(to, take);
                else
                    WebAccessor.Instance.Gift.RequestHeart(to, take);
            });
            yield return Wait.For(sent);
            EndWait();
            if (sent.Value)
                break;
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            Close();
            yield break;
        }
        Toast.Show(texts.GetText(isGift ? "FRIENDS_SENT" : "FRIENDS_ASKED"));
        if (!IsDestroyed)
            StartRoutine(Fetch());
    }
}
