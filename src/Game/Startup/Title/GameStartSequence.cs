using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using Tavi.Store;

namespace Tavi.Title;

/// <summary>
/// The way from the start button into the game: the terms for a new player, sign-in, the save and its copy in the cloud, and the shop.
/// Every wait has an end, and every failure leads on or back to the buttons.
/// </summary>
sealed class GameStartSequence(TitleManager title)
{
    const string ConnectingName = "title";

    /// <summary>So often, and so many seconds long, a copy in the cloud is asked for before the player is.</summary>
    const int SilentTries = 3, SilentTime = 5;

    static ParameterManager Player => ParameterManager.Instance;

    static UserParameter User => Player.GameParameter.UserParameter;

    /// <summary>The next scene comes; otherwise the buttons do.</summary>
    public bool HasStarted { get; private set; }

    public IEnumerator<Wait> Run()
    {
        var isNew = User.UserID.Length == 0;
        if (SDKManager.Instance.Variables.IsOffline && Player.LocalParameter.SecurityLastestProgress > 0)
            // A casefile that has never been downloaded waits. The village before it is all here.
            Player.GameParameter.ScenarioParameter.IsStopProgress |=
                Player.LocalParameter.SecurityLastestProgress < Player.GetDownloadScenarioProgress();
        LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
        var isReady = new Answer<bool>();
        yield return Wait.For(title.StartRoutine(Enter(isNew, isReady)));
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        if (!isReady.Value)
            yield break;
        HasStarted = true;
        yield return Wait.For(title.StartRoutine(LoadingGimmick.Instance.Cover()));
        InventoryLogManager.Instance.SyncLastSequenceID();
        Player.TempParameter.BootDownloadFromSceneType = GameSceneType.TITLE;
        GameSceneManager.Instance.ChangeScene(GameSceneType.DOWNLOAD);
    }

    IEnumerator<Wait> Enter(bool isNew, Answer<bool> isReady)
    {
        foreach (var step in (Func<Answer<bool>, IEnumerator<Wait>>[])[SignIn, isNew ? CreateUser : SignInUser, MatchSaves])
        {
            var done = new Answer<bool>();
            yield return Wait.For(title.StartRoutine(step(done)));
            if (!done.Value)
                yield break;
        }
        if (User.CreateTime == 0)
            BeginGame();
        PushNotificationManager.Instance.CheckStartUpPushNotification();
        title.Patience.EndWish();
        StoreManager.Instance.Initialize();
        yield return Wait.For(title.StartRoutine(
            title.Patience.While(static () => StoreManager.Instance.State == StoreListenerState.Initializing)));
        isReady.Take(true);
    }

    /// <summary>Finds out who plays.</summary>
    IEnumerator<Wait> SignIn(Answer<bool> done)
    {
        var (auth, isNew) = (SDKManager.Instance.Auth, User.UserID.Length == 0);
        while (true)
        {
            Answer<bool>? again = null;
            if (isNew && SDKManager.Instance.Variables.IsOffline)
                again = Question.Ask(MessageDialogCreator.NetworkError);
            else
            {
                auth.Login();
                if (!Player.GameParameter.OptionParameter.DisableLoginPlayGameServices)
                    SDKManager.Instance.Achievement.Login(isSilent: true);
                while (auth.UserLoginStatus == LoginStatus.NoLogin)
                    yield return Wait.Frame;
                if (auth.UserLoginStatus == LoginStatus.Error)
                    again = Question.Ask(static (retry, close) => MessageDialogCreator.LoginError(retry, close, 1006));
                else if (isNew)
                    (User.UserID, User.RDBZoneNumber) = (auth.UserID, SDKManager.Instance.Variables.RDBZoneNumber);
                else if (User.UserID != auth.UserID)
                {
                    // The player's identity is lost, here or at the servers. The game belongs to a new one from now on,
                    // which is not linked yet.
                    SDKManager.Instance.SmartBeat.SendLog($"userID missmatch!:local_id = {User.UserID}, auth_id = {auth.UserID}");
                    (User.UserID, User.RDBZoneNumber, User.FacebookUserID) = (auth.UserID, SDKManager.Instance.Variables.RDBZoneNumber, "");
                    Player.LocalParameter.ForgetCloudCopy();
                    InventoryLogManager.Instance.ForgetAfter(0);
                }
            }
            if (again is null)
                break;
            yield return Wait.For(again);
            if (!again.Value)
            {
                if (isNew)
                    yield break;
                // Whoever has a save here plays on with it, and signs in another time.
                Player.LocalParameter.PutOffComparison();
                break;
            }
            yield return Wait.For(SDKManager.Instance.Variables.Fetch());
        }
        if (!World.Current.Preferences.Has(LocalParameter.KnownUser))
        {
            World.Current.Preferences.Set(LocalParameter.KnownUser, User.UserID);
            World.Current.Preferences.Save();
        }
        done.Take(true);
    }

    IEnumerator<Wait> CreateUser(Answer<bool> done)
    {
        while (true)
        {
            title.Patience.Renew(isNeeded: true);
            var created = new Answer<bool>(WebAccessor.Instance.Account.Create);
            yield return Wait.For(title.StartRoutine(title.Patience.For(created)));
            if (created.Value)
                break;
            var again = Question.Ask(static (retry, close) => MessageDialogCreator.LoginError(retry, close, 1005));
            yield return Wait.For(again);
            if (again.Value)
                continue;
            User.UserID = "";
            yield break;
        }
        done.Take(true);
    }

    /// <summary>Without the server the game goes on, unless something is waiting for it.</summary>
    IEnumerator<Wait> SignInUser(Answer<bool> done)
    {
        for (var isRenewed = SDKManager.Instance.Auth.UserLoginStatus == LoginStatus.Error; ; title.Patience.Renew(isNeeded: true))
        {
            var mustBeOnline = Player.LocalParameter.CheckOnline();
            if (!(mustBeOnline && SDKManager.Instance.Variables.IsOffline))
            {
                var isAnswered = new Answer<bool>(WebAccessor.Instance.Account.Auth);
                yield return Wait.For(title.StartRoutine(title.Patience.For(isAnswered)));
                if (SDKManager.Instance.Auth.UserLoginStatus == LoginStatus.Error && !isRenewed)
                {
                    isRenewed = true;
                    var isKnown = new Answer<bool>();
                    yield return Wait.For(title.StartRoutine(SignIn(isKnown)));
                    if (!isKnown.Value)
                        yield break;
                    continue;
                }
                // What there was to ask of silent servers can wait, if it is not needed. What is downloaded asks nobody for a name.
                if (isAnswered.Value || !mustBeOnline || !Player.LocalParameter.CheckOnline()
                    || SDKManager.Instance.Auth.UserLoginStatus == LoginStatus.Error && !Player.LocalParameter.IsCloudCopyUnknown)
                    break;
            }
            var again = Question.Ask(MessageDialogCreator.UpdateAssetBundleCheckOneButton);
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
            yield return Wait.For(SDKManager.Instance.Variables.Fetch());
            // Who has not been signed in may be by now.
            isRenewed = false;
        }
        if (User.RDBZoneNumber < 0 && WebAccessor.Instance.IsSignIn)
        {
            var zone = WebAccessor.Instance.Account.GetRDBZoneNumber();
            yield return Wait.For(zone);
            if (zone.Value < 0)
            {
                yield return Wait.For(Question.Tell(static close => MessageDialogCreator.UnknownError(close, 1004)));
                yield break;
            }
            User.RDBZoneNumber = zone.Value;
        }
        done.Take(true);
    }

    /// <summary>The player has no past, neither here nor in the cloud.</summary>
    static void BeginGame()
    {
        User.CreateTime = TimeManager.Instance.CurrentLocalTime().Ticks;
        Player.SetScenarioFlag("ADV_STOP_SCENARIO_FLAG", true);
        Player.SetScenarioFlag("ADV_STOP_PROGRESS_MOVE_DOWNLOAD_SCENE_FLAG", true);
        SaveDataManager.Instance.Save();
        var attributes = UserAttributeManager.Instance;
        attributes.UpdateRegistedDate();
        attributes.UpdateAdvertisingID();
        attributes.UpdateAdjust();
        attributes.UrlScheme();
        PushNotificationManager.Instance.OneDayAfterInstallation();
    }

    /// <summary>Fetches the cloud's copy of the save when another device has gone on with it.</summary>
    IEnumerator<Wait> MatchSaves(Answer<bool> done)
    {
        SDKManager.Instance.SmartBeat.SetUserID(User.UserID);
        SDKManager.Instance.Analytics.Start(User.UserID);
        var saves = SyncSaveDataManager.Instance;
        saves.EnableHandleValueChanged = true;
        saves.Cloud?.Connection(User.UserID, User.RDBZoneNumber);
        var (clock, begun) = (World.Current.Clock, World.Current.Clock.UnscaledTime);
        for (var tries = 1; ; tries++)
        {
            var result = new Answer<SyncSaveDataManager.Result>(saves.CheckCopy);
            yield return Wait.For(title.StartRoutine(title.Patience.For(result)));
            if (!result.IsDone)
                result.Take(SyncSaveDataManager.Result.Offline);
            var isHeard = result.Value is SyncSaveDataManager.Result.Success or SyncSaveDataManager.Result.NotSyncd;
            if (result.Value == SyncSaveDataManager.Result.NotSyncd)
            {
                result = new Answer<SyncSaveDataManager.Result>(saves.FetchCopy);
                yield return Wait.For(result);
            }
            if (result.Value == SyncSaveDataManager.Result.NotSyncd && saves.OtherProgress is { } other)
            {
                LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
                var choice = ProgressDialog.Ask(ProgressSummary.Of(Player.GameParameter), ProgressSummary.Of(other));
                yield return Wait.For(choice);
                LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
                if (choice.Value == ProgressDialog.Choice.None)
                    yield break;
                result = new Answer<SyncSaveDataManager.Result>(
                    choice.Value == ProgressDialog.Choice.Device ? saves.KeepOwn : saves.TakeOther);
                yield return Wait.For(result);
            }
            if (result.Value == SyncSaveDataManager.Result.Success
                || result.Value == SyncSaveDataManager.Result.Offline && !Player.LocalParameter.IsCloudCopyUnknown)
                break;
            var isDiskFull = SaveDataManager.Instance.HasFailed;
            if (tries < SilentTries && clock.UnscaledTime - begun < SilentTime && !isDiskFull)
                continue;
            if (!isHeard && !isDiskFull && !Player.LocalParameter.IsCloudCopyUnknown)
                // Whatever the cloud has can wait until somebody answers for it.
                break;
            var again = Question.Ask(isDiskFull ? MessageDialogCreator.StorageError : MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (!again.Value)
                yield break;
        }
        done.Take(true);
    }
}
