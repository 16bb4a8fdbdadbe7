using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>
/// Links the player's account in the social network, and gives the link up. An account that belongs to another player already brings that
/// player's progress here, in the place of this one. The title and the adventure lead here.
/// </summary>
/// <param name="owner">Whose routines this is; what has begun ends with it.</param>
public sealed class FacebookSequence(Component owner)
{
    const string ConnectingName = "FacebookSequence";

    const float LongestWait = 30;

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
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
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
        var sent = new Answer<SyncSaveDataManager.Result>();
        yield return Wait.For(owner.StartRoutine(Upload(sent)));
        if (sent.Value == SyncSaveDataManager.Result.NotSyncd)
        {
            yield return Wait.For(Question.Tell(static close => MessageDialogCreator.SyncSaveData(close, ConnectingName)));
            IsToTitle = true;
        }
        if (sent.Value != SyncSaveDataManager.Result.Success)
            yield break;
        // If the program ends in the midst of this, the player is still signed in, and finds everything again.
        ForgetKnownUser();
        var language = Player.GetLanguage();
        Player.GameParameter.Reset();
        Player.SetLanguage(language);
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
        while (Services.Variables.IsOffline)
        {
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
        }
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        Services.Auth.Login();
        for (var rest = LongestWait; rest > 0 && Services.Auth.UserLoginStatus == LoginStatus.NoLogin;
            rest -= owner.World.Clock.UnscaledDelta)
            yield return Wait.Frame;
        if (User.UserID.Length > 0 && User.UserID == Services.Auth.UserID && User.RDBZoneNumber >= 0)
        {
            var sent = new Answer<SyncSaveDataManager.Result>();
            yield return Wait.For(owner.StartRoutine(Upload(sent)));
            // What is newer in the cloud comes at the next sign-in, linked or not.
            if (sent.Value is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd))
                yield break;
        }
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        var login = new Answer<bool>(Services.Facebook.Login);
        yield return Wait.For(login);
        if (!login.Value || Services.Auth.UserLoginStatus != LoginStatus.Login)
        {
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookLoginCancel));
            yield break;
        }

        Answer<LinkFacebookStatus> link;
        while (true)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            link = new(static take => Services.Auth.LinkFacebook(Services.Facebook.AccessToken, take));
            yield return Wait.For(link);
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            if (link.Value is LinkFacebookStatus.Linked or LinkFacebookStatus.Used)
                break;
            var again = Question.Ask(static (retry, close) => MessageDialogCreator.LoginError(retry, close, 1002));
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
        }
        if (link.Value == LinkFacebookStatus.Used)
        {
            var isTaken = new Answer<bool>();
            yield return Wait.For(owner.StartRoutine(TakeOtherPlayer(isTaken)));
            if (!isTaken.Value)
                yield break;
        }
        TakeAccount();
        while (true)
        {
            var told = Ask(static done => WebAccessor.Instance.Account.CollaborationFacebook(Services.Facebook.FacebookUserID, done));
            yield return Wait.For(told);
            if (told.Value)
                break;
            var again = Question.Ask(MessageDialogCreator.FacebookLoginError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            User.FacebookUserID = "";
            yield break;
        }
        if (link.Value == LinkFacebookStatus.Linked)
        {
            isDone.Take(true);
            yield break;
        }

        // The other player's progress comes from the cloud.
        while (true)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            var zone = WebAccessor.Instance.Account.GetRDBZoneNumber();
            yield return Wait.For(zone);
            if (zone.Value >= 0)
            {
                var download = new Answer<SyncSaveDataManager.Result>(take =>
                    SyncSaveDataManager.Instance.DownloadSaveData(Services.Auth.UserID, zone.Value, take));
                yield return Wait.For(download);
                // Somebody who has never played brings nothing: the progress here stays.
                if (download.Value is SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NoCopy)
                {
                    User.RDBZoneNumber = zone.Value;
                    break;
                }
            }
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
        }
        isDone.Take(true);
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
            while (true)
            {
                // Without an answer it may be done all the same, and the servers have to meet this player anew.
                IsToTitle = true;
                var removed = Ask(WebAccessor.Instance.Account.Remove);
                yield return Wait.For(removed);
                if (removed.Value)
                    break;
                var again = Question.Ask(static (retry, close) => MessageDialogCreator.LoginError(retry, close, 1003));
                yield return Wait.For(again);
                if (!again.Value)
                    yield break;
            }
        }
        while (true)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            Services.Auth.LoginWithFacebook(Services.Facebook.AccessToken);
            while (Services.Auth.UserLoginStatus == LoginStatus.NoLogin)
                yield return Wait.Frame;
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            if (Services.Auth.UserLoginStatus == LoginStatus.Login)
                break;
            var again = Question.Ask(static (retry, close) => MessageDialogCreator.LoginError(retry, close, 1002));
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
        }
        // Whatever comes between here and the download: the progress of this device must never take the place of that player's.
        Player.LocalParameter.ForgetCloudCopy();
        InventoryLogManager.Instance.ForgetAfter(0);
        isTaken.Take(true);
    }

    /// <summary>Whatever happens to the account: all that was played until now is in the cloud before.</summary>
    IEnumerator<Wait> Upload(Answer<SyncSaveDataManager.Result> sent)
    {
        SyncSaveDataManager.Instance.Cloud?.Connection(User.UserID, User.RDBZoneNumber);
        while (true)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            SaveDataManager.Instance.SaveInPlay();
            var upload = new Answer<SyncSaveDataManager.Result>(SyncSaveDataManager.Instance.UploadSaveData);
            yield return Wait.For(upload);
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            if (upload.Value is not (SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd))
            {
                var again = Question.Ask(MessageDialogCreator.SyncSaveError);
                yield return Wait.For(again);
                if (again.Value)
                    continue;
            }
            sent.Take(upload.Value);
            yield break;
        }
    }

    /// <summary>The next start notes who plays here by then.</summary>
    static void ForgetKnownUser()
    {
        World.Current.Preferences.Remove(BootScene.KnownUser);
        World.Current.Preferences.Save();
    }

    /// <summary>Signs in to the game server anew and asks then: the player may be another one by now.</summary>
    static Answer<bool> Ask(Action<Action<bool>> question)
    {
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        var answer = new Answer<bool>();
        WebAccessor.Instance.Account.Auth(isSignedIn =>
        {
            if (isSignedIn)
                question(End);
            else
                End(false);
        });
        return answer;

        void End(bool isDone)
        {
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            answer.Take(isDone);
        }
    }

    static void TakeAccount()
    {
        (User.FacebookUserID, User.UserID) = (Services.Facebook.FacebookUserID, Services.Auth.UserID);
        if (User.RDBZoneNumber < 0)
            User.RDBZoneNumber = Services.Variables.RDBZoneNumber;
    }
}
