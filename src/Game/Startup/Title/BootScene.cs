using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>
/// The first phase: brings the game from a cold start to where the player comes in. It needs no scene of its own, since the
/// program begins in it.
/// </summary>
public sealed class BootScene : GameScene
{
    /// <summary>The services have this long to answer a new player before the title comes without them.</summary>
    const float LongestWait = 3;

    static ParameterManager Player => ParameterManager.Instance;

    protected override void OnBegin()
    {
        if (SDKManager.OutsideWorld is not null)
            TitleManager.FetchBackground();
        RoutineManager.Instance.StartIE(Run());
    }

    static IEnumerator<Wait> Run()
    {
        var (clock, services, isKnown) =
            (World.Current.Clock, SDKManager.Instance, World.Current.Preferences.Has(LocalParameter.KnownUser));
        // The keys are fetched beside the first frames.
        while (!FilePacker.Instance.Initialized || !isKnown && !services.IsInitialized && clock.UnscaledTime < LongestWait)
            yield return Wait.Frame;
        SqliteProvider.Instance.LoadDataBases();
        TextManager.Instance.LoadBuildInText();
        if (SqliteProvider.Instance is not { BuildInTextRepository.IsLoaded: true, BuildInParametersRepository.IsLoaded: true })
        {
            MessageDialogCreator.ProgramBroken(World.Current.Quit);
            yield return Wait.For(new Answer<bool>());
        }
        while (FilePacker.Instance.HasFailed)
        {
            yield return Wait.For(RoutineManager.Instance.StartIE(AskForRoom()));
            FilePacker.Instance.Initialize();
            while (!FilePacker.Instance.Initialized)
                yield return Wait.Frame;
        }
        Player.LocalParameter.Load();
        // What was noted for a save that never came to the disk is dropped with the load.
        InventoryLogManager.Instance.Initialize();
        yield return Wait.For(RoutineManager.Instance.StartIE(LoadSaveData()));

        // A new version must hear from the servers before it goes on.
        services.Variables.ForceFetch = Player.LocalParameter.CheckDiffAppVersion();
        if (Player.GameParameter.UserParameter.UserID is { Length: > 0 } user)
        {
            services.Analytics.Start(user);
            UserAttributeManager.Instance.UpdateUpdateDate();
            UserAttributeManager.Instance.UrlScheme();
        }
        LogEventManager.Instance.StartupLogEvent();
        _ = BackKeyManager.Instance;
        _ = PushNotificationManager.Instance;
        URIManager.Instance.TimeOut = services.Variables.Timeout;
        if (SDKManager.OutsideWorld is null)
            // All content lies beside the program.
            Player.LocalParameter.SecurityLastestProgress = int.MaxValue;
        GameSceneManager.Instance.ChangeScene(SDKManager.OutsideWorld is null ? GameSceneType.ADVENTURE : GameSceneType.TITLE);
    }

    static IEnumerator<Wait> LoadSaveData()
    {
        while (true)
        {
            var result = SaveDataManager.Instance.Load();
            if (result == SaveLoader.ResultType.Success)
                yield break;
            if (result != SaveLoader.ResultType.NotFindFile)
            {
                Log.Error($"The save cannot be read ({result})");
                var isSure = Question.Ask(!SaveDataManager.Instance.IsLocked && Player.LocalParameter.ServerSaveCount > 0
                    ? MessageDialogCreator.SaveInCloud
                    : static (over, again) => MessageDialogCreator.SaveBroken(again, () => MessageDialogCreator.StartOver(over, again)));
                yield return Wait.For(isSure);
                if (!isSure.Value || !SaveDataManager.Instance.SetAside())
                    continue;
            }
            break;
        }
        if (World.Current.SystemLanguage == "ja")
            Player.SetLanguage(LanguageType.ja_jp);
        // Of the three places that know who plays here, one is enough.
        if (World.Current.Preferences.GetText(LocalParameter.KnownUser, SDKManager.Instance.Auth.KnownUserID) is { Length: > 0 } userID)
        {
            // The copy in the cloud will take the place of the lost save.
            Log.Error($"delete user id:{userID}");
            (Player.GameParameter.UserParameter.UserID, Player.GameParameter.UserParameter.RDBZoneNumber) = (userID, -1);
            Player.LocalParameter.ForgetCloudCopy();
        }
        // The device's part comes first: with a new save and the old counts, the copy in the cloud would seem to be known.
        while (!Player.LocalParameter.Save() || SaveDataManager.Instance.Save() != SaveLoader.ResultType.Success)
            yield return Wait.For(RoutineManager.Instance.StartIE(AskForRoom()));
    }

    /// <summary>The disk is full. Whoever makes no room on it has to leave.</summary>
    static IEnumerator<Wait> AskForRoom()
    {
        var again = Question.Ask(MessageDialogCreator.NoRoomToStart);
        yield return Wait.For(again);
        if (!again.Value)
            World.Current.Quit();
    }
}
