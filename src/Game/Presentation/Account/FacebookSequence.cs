using Tavi.Framework;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>
/// Links the player's account in the social network, and gives the link up. An account that belongs to another player already brings that
/// player's progress here, in the place of this one. The title and the adventure lead here.
/// </summary>
/// <param name="owner">Whose routines this is; what has begun ends with it.</param>
public sealed class FacebookSequence(Component owner)
{
    const string ConnectingName = "FacebookSequence";

    static ParameterManager Player => ParameterManager.Instance;

    static UserParameter User => Player.GameParameter.UserParameter;

    static SDKManager Services => SDKManager.Instance;

    /// <summary>Another player than before is to go on here: only the title can sign them in.</summary>
    public bool IsToTitle { get; private set; }

    /// <param name="title">What the offer is called, in the place of its usual title.</param>
    public IEnumerator<Wait> Offer(string title = "")
    {
        var isWanted = Question.Ask((ok, cancel) => UIFacebookDialog.Open(UIFacebookDialog.Type.Info, ok, cancel, title));
        yield return Wait.For(isWanted);
        if (isWanted.Value)
            yield return Wait.For(owner.StartRoutine(Link()));
    }

    public IEnumerator<Wait> Link()
    {
        var isDone = new Answer<bool>();
        yield return Wait.For(owner.StartRoutine(Link(isDone)));
        if (!isDone.Value)
            yield break;
        TakeAccount();
        SaveDataManager.Instance.Save();
        // The content is compared anew, and the next start notes the new identity.
        Player.LocalParameter.LocalResourceVersion = 0;
        Player.LocalParameter.Save();
        ForgetKnownUser();
        yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookLogin));
    }

    /// <summary>Leaves the progress with the account, and begins a new game here.</summary>
    public IEnumerator<Wait> Unlink()
    {
        var isWanted = Question.Ask(static (ok, cancel) => UIFacebookDialog.Open(UIFacebookDialog.Type.Unlink, ok, cancel));
        yield return Wait.For(isWanted);
        if (!isWanted.Value)
            yield break;
        var sent = Upload();
        yield return Wait.For(sent);
        if (sent.Value == SyncSaveDataManager.Result.NotSyncd)
        {
            yield return Wait.For(Question.Tell(static close => MessageDialogCreator.SyncSaveData(close, ConnectingName)));
            IsToTitle = true;
        }
        if (sent.Value != SyncSaveDataManager.Result.Success)
            yield break;
        // If the program ends in the midst of this, the player is still signed in, and finds everything again.
        ForgetKnownUser();
        var options = Player.GameParameter.OptionParameter;
        Player.GameParameter.Reset();
        Player.GameParameter.KeepOptions(options);
        Player.LocalParameter.KnowNoCloudCopy();
        InventoryLogManager.Instance.ForgetAfter(0);
        Player.LocalParameter.Save();
        SaveDataManager.Instance.Save();
        Services.Facebook.Logout();
        Services.Auth.Logout();
        IsToTitle = true;
        yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookUnlink));
    }

    IEnumerator<Wait> Link(Answer<bool> isDone)
    {
        var isOffline = Question.Insist(
            owner, static () => new Answer<bool>(static take => take(Services.Variables.IsOffline)), static isOffline => isOffline);
        yield return Wait.For(isOffline);
        if (isOffline.Value)
            yield break;
        var isKnown = Question.Insist(owner, () => SignIn(static () => Services.Auth.Login()), static isKnown => !isKnown, Problem(1002));
        yield return Wait.For(isKnown);
        if (!isKnown.Value)
            yield break;
        if (User.UserID.Length > 0 && User.UserID == Services.Auth.UserID && User.RDBZoneNumber >= 0)
        {
            var sent = Upload();
            yield return Wait.For(sent);
            // What is newer in the cloud comes at the next sign-in, linked or not.
            if (sent.Value is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd))
                yield break;
        }
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        var login = new Answer<bool>(Services.Facebook.Login);
        yield return Wait.For(login);
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        if (!login.Value)
        {
            yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookLoginCancel));
            yield break;
        }

        var link = Question.Insist(
            owner, static () => new Answer<LinkFacebookStatus>(
                static take => Services.Auth.LinkFacebook(Services.Facebook.AccessToken, take)),
            static link => link is not (LinkFacebookStatus.Linked or LinkFacebookStatus.Used), Problem(1002));
        yield return Wait.For(link);
        if (link.Value == LinkFacebookStatus.Used)
        {
            var isTaken = new Answer<bool>();
            yield return Wait.For(owner.StartRoutine(TakeOtherPlayer(isTaken)));
            if (!isTaken.Value)
                yield break;
        }
        else if (link.Value != LinkFacebookStatus.Linked)
            yield break;
        TakeAccount();
        var isTold = Question.Insist(
            owner, static () =>
                Ask(static done => WebAccessor.Instance.Account.CollaborationFacebook(Services.Facebook.FacebookUserID, done)),
            static isTold => !isTold, MessageDialogCreator.FacebookLoginError);
        yield return Wait.For(isTold);
        if (!isTold.Value)
        {
            User.FacebookUserID = "";
            yield break;
        }
        if (link.Value == LinkFacebookStatus.Used)
        {
            var hasCome = Question.Insist(owner, () => Find(FetchProgress), static hasCome => !hasCome);
            yield return Wait.For(hasCome);
            if (!hasCome.Value)
                yield break;
        }
        isDone.Take(true);
    }

    /// <summary>
    /// The other player's progress comes from the cloud. Somebody who has never played brings nothing: the progress here stays.
    /// </summary>
    static IEnumerator<Wait> FetchProgress(Answer<bool> hasCome)
    {
        var zone = WebAccessor.Instance.Account.GetRDBZoneNumber();
        yield return Wait.For(zone);
        if (zone.Value >= 0)
        {
            var download = new Answer<SyncSaveDataManager.Result>(take =>
                SyncSaveDataManager.Instance.DownloadSaveData(Services.Auth.UserID, zone.Value, take, isChosen: true));
            yield return Wait.For(download);
            if (download.Value is SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NoCopy)
            {
                User.RDBZoneNumber = zone.Value;
                hasCome.Take(true);
                yield break;
            }
        }
        hasCome.Take(false);
    }

    /// <summary>Gives up this device's player, if there is one, for the one to whom the account belongs.</summary>
    IEnumerator<Wait> TakeOtherPlayer(Answer<bool> isTaken)
    {
        if (User.UserID.Length > 0)
        {
            var isSure = Question.Ask(static (ok, cancel) => UIFacebookDialog.Open(UIFacebookDialog.Type.ConfirmLink, ok, cancel));
            yield return Wait.For(isSure);
            if (!isSure.Value)
                yield break;
            // Without an answer it may be done all the same, and the servers have to meet this player anew.
            IsToTitle = true;
            var isRemoved = Question.Insist(
                owner, static () => Ask(WebAccessor.Instance.Account.Remove), static isRemoved => !isRemoved, Problem(1003));
            yield return Wait.For(isRemoved);
            if (!isRemoved.Value)
                yield break;
        }
        var isSignedIn = Question.Insist(
            owner, () => SignIn(static () => Services.Auth.LoginWithFacebook(Services.Facebook.AccessToken)),
            static isSignedIn => !isSignedIn,
            Problem(1002));
        yield return Wait.For(isSignedIn);
        if (!isSignedIn.Value)
            yield break;
        // Whatever comes between here and the download: the progress of this device must never take the place of that player's.
        Player.LocalParameter.ForgetCloudCopy();
        InventoryLogManager.Instance.ForgetAfter(0);
        isTaken.Take(true);
    }

    Answer<bool> SignIn(Action begin)
    {
        return Find(Run);

        IEnumerator<Wait> Run(Answer<bool> isSignedIn)
        {
            begin();
            while (Services.Auth.UserLoginStatus == LoginStatus.NoLogin)
                yield return Wait.Frame;
            isSignedIn.Take(Services.Auth.UserLoginStatus == LoginStatus.Login);
        }
    }

    /// <summary>Whatever happens to the account: all that was played until now is in the cloud before.</summary>
    Answer<SyncSaveDataManager.Result> Upload()
    {
        SyncSaveDataManager.Instance.Cloud?.Connection(User.UserID, User.RDBZoneNumber);
        return Question.Insist(
            owner, static () =>
            {
                SaveDataManager.Instance.SaveInPlay();
                return new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            }, static result => result is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd),
            MessageDialogCreator.SyncSaveError);
    }

    static Action<Action, Action> Problem(int code) => (retry, close) => MessageDialogCreator.LoginError(retry, close, code);

    Answer<bool> Find(Func<Answer<bool>, IEnumerator<Wait>> steps)
    {
        var answer = new Answer<bool>();
        owner.StartRoutine(steps(answer));
        return answer;
    }

    /// <summary>The next start notes who plays here by then.</summary>
    static void ForgetKnownUser()
    {
        World.Current.Preferences.Remove(LocalParameter.KnownUser);
        World.Current.Preferences.Save();
    }

    /// <summary>Signs in to the game server anew and asks then: the player may be another one by now.</summary>
    static Answer<bool> Ask(Action<Action<bool>> question) => new(take => WebAccessor.Instance.Account.Auth(isSignedIn =>
    {
        if (isSignedIn)
            question(take);
        else
            take(false);
    }));

    static void TakeAccount()
    {
        (User.FacebookUserID, User.UserID) = (Services.Facebook.FacebookUserID, Services.Auth.UserID);
        if (User.RDBZoneNumber < 0)
            User.RDBZoneNumber = Services.Variables.RDBZoneNumber;
    }
}
