using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>
/// Links the player's account in the social network. One that belongs to another player already brings that player's progress here, in the
/// place of this one.
/// </summary>
sealed class FacebookSequence(TitleManager title)
{
    const string ConnectingName = "FacebookSequence";

    const float LongestWait = 30;

    static ParameterManager Player => ParameterManager.Instance;

    static UserParameter User => Player.GameParameter.UserParameter;

    static SDKManager Services => SDKManager.Instance;

    public IEnumerator<Wait> Run()
    {
        var isWanted = Question.Ask(static (ok, cancel) => UIFacebookDialog.Open(UIFacebookDialog.Type.Info, ok, cancel));
        yield return Wait.For(isWanted);
        if (!isWanted.Value)
            yield break;
        var isDone = new Answer<bool>();
        yield return Wait.For(title.StartRoutine(Link(isDone)));
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        if (!isDone.Value)
            yield break;
        TakeAccount();
        SaveDataManager.Instance.Save();
        // The content is compared anew, and the next start notes the new identity.
        Player.LocalParameter.LocalResourceVersion = 0;
        Player.LocalParameter.Save();
        World.Current.Preferences.Remove(BootScene.KnownUser);
        World.Current.Preferences.Save();
        yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookLogin));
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
        var login = new Answer<bool>(Services.Facebook.Login);
        yield return Wait.For(login);
        for (var rest = LongestWait; rest > 0 && Services.Auth.UserLoginStatus == LoginStatus.NoLogin;
            rest -= title.World.Clock.UnscaledDelta)
            yield return Wait.Frame;
        if (!login.Value || Services.Auth.UserLoginStatus != LoginStatus.Login)
        {
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            yield return Wait.For(Question.Tell(MessageDialogCreator.FacebookLoginCancel));
            yield break;
        }

        var link = new Answer<LinkFacebookStatus>(static take => Services.Auth.LinkFacebook(Services.Facebook.AccessToken, take));
        yield return Wait.For(link);
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        if (link.Value is not (LinkFacebookStatus.Linked or LinkFacebookStatus.Used))
        {
            yield return Wait.For(Question.Tell(static close => MessageDialogCreator.UnknownError(close, 1002)));
            yield break;
        }
        if (link.Value == LinkFacebookStatus.Used)
        {
            var isTaken = new Answer<bool>();
            yield return Wait.For(title.StartRoutine(TakeOtherPlayer(isTaken)));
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
    static IEnumerator<Wait> TakeOtherPlayer(Answer<bool> isTaken)
    {
        if (User.UserID.Length > 0)
        {
            var isSure = Question.Ask(static (ok, cancel) => UIFacebookDialog.Open(UIFacebookDialog.Type.ConfirmLink, ok, cancel));
            yield return Wait.For(isSure);
            if (!isSure.Value)
                yield break;
            var removed = Ask(WebAccessor.Instance.Account.Remove);
            yield return Wait.For(removed);
            if (!removed.Value)
            {
                yield return Wait.For(Question.Tell(static close => MessageDialogCreator.UnknownError(close, 1003)));
                yield break;
            }
        }
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        Services.Auth.LoginWithFacebook(Services.Facebook.AccessToken);
        while (Services.Auth.UserLoginStatus == LoginStatus.NoLogin)
            yield return Wait.Frame;
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        if (Services.Auth.UserLoginStatus == LoginStatus.Login)
        {
            // Whatever comes between here and the download: the progress of this device must never take the place of that player's.
            Player.LocalParameter.ForgetCloudCopy();
            isTaken.Take(true);
        }
        else
            yield return Wait.For(Question.Tell(static close => MessageDialogCreator.UnknownError(close, 1002)));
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
