using System.Globalization;
using Tavi.Adventure;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Download;

/// <summary>
/// Every way into the adventure leads through here: the content is compared and, if the player agrees, brought up to date; then the packs
/// and all that stays in memory are loaded.
/// </summary>
public sealed class DownloadScene() : GameScene(SceneName.TaviDownload)
{
    /// <summary>What is needed again and again.</summary>
    static readonly string[] ResidentResources =
        ["Resident/PuzzleStart/uiPuzzleStart", "Resident/PuzzleStart/uiAdBooster", SkillGaugeHelp.HelpResourcesName];

    const int BytesPerMB = 1024 * 1024;

    const float MusicFade = 0.5f;

    /// <summary>Seconds after which servers that count as silent really are.</summary>
    const float SlowAnswer = 3;

    const string GardenPath = "BuildIn/DownloadUI/Garden";

    /// <summary>The films of a first start and of the second case.</summary>
    const string VIDEO_OP_PATH = "BuildIn/Video/Films/tavi_edit_A", VIDEO_B_OP_PATH = "BuildIn/Video/Films/tavi_edit_B";

    /// <summary>Here the story comes to the second case.</summary>
    const int SecondCase = 10101005;

    DownloadManager downloadManager = null!;
    SceneObject? garden;
    DownloadUI? bar;
    Flow flow = null!;

    static IVariablesSDKService Variables => SDKManager.Instance.Variables;

    static ParameterManager Player => ParameterManager.Instance;

    static bool IsFromAdventure => Player.TempParameter.BootDownloadFromSceneType == GameSceneType.ADVENTURE;

    public override void OnActiveScene()
    {
        base.OnActiveScene();
        downloadManager = DownloadManager.CreateInstance();
        flow = new SceneObject(nameof(Flow)).Add<Flow>();
    }

    protected override void OnBegin() => Start(Run());

    public override void OnDeactiveScene()
    {
        bar.OrNull()?.Object.Destroy();
        garden.OrNull()?.Destroy();
        downloadManager.Object.DestroyNow();
        ResourceManager.Instance.UnLoadResource(LoadCategory.DOWNLOAD);
    }

    Routine? Start(IEnumerator<Wait> routine) => flow.StartRoutine(routine);

    IEnumerator<Wait> Run()
    {
        var isReady = new Answer<bool>();
        yield return Wait.For(Start(Prepare(isReady)));
        if (isReady.Value)
            ToNext();
        else
            yield return Wait.For(Start(LeaveForTitle()));
    }

    /// <summary>Brings the content up to date and loads it. Whoever breaks that off gets no answer.</summary>
    IEnumerator<Wait> Prepare(Answer<bool> isReady)
    {
        if (Variables.IsSilent && Player.LocalParameter.CheckResourceUpdate())
        {
            // Somebody in more of a hurry may have taken a slow line for a dead one.
            var (clock, told) = (World.Current.Clock, Variables.Fetch());
            for (var end = clock.UnscaledTime + SlowAnswer; !told.IsDone && clock.UnscaledTime < end;)
                yield return Wait.Frame;
        }
        while (Player.LocalParameter.CheckResourceUpdate() && Variables.IsOffline)
        {
            var again = Question.Ask(IsFromAdventure
                ? MessageDialogCreator.UpdateAssetBundleCheckTwoButton
                : MessageDialogCreator.UpdateAssetBundleCheckOneButton);
            yield return Wait.For(again);
            if (!again.Value)
            {
                isReady.Take(IsFromAdventure);
                yield break;
            }
            yield return Wait.For(Variables.Fetch());
        }
        while (true)
        {
            UnloadContent();
            yield return Wait.For(Start(downloadManager.CheckDownload()));
            if (!downloadManager.ToTitle)
            {
                var isWanted = new Answer<bool>();
                yield return Wait.For(Start(Confirm(isWanted)));
                if (isWanted.Value)
                    yield return Wait.For(Start(Fetch()));
                else if (downloadManager.HasLostFiles || !IsFromAdventure && !PutCaseOff())
                    yield break;
            }
            if (downloadManager.ToTitle)
                yield break;
            yield return Wait.For(Start(LoadingGimmick.Instance.Cover()));
            bar.OrNull()?.Object.Destroy();
            var isLoaded = new Answer<bool>();
            yield return Wait.For(Start(LoadPacks(isLoaded)));
            if (isLoaded.Value)
                break;

            var mayRepair = Question.Ask(MessageDialogCreator.RepairFiles);
            yield return Wait.For(mayRepair);
            if (!mayRepair.Value)
                yield break;
            // Everything is fetched anew.
            DownloadManager.DeleteAssetBundle();
            downloadManager.Object.DestroyNow();
            downloadManager = DownloadManager.CreateInstance();
        }
        downloadManager.WatchFiles();
        if (!OpenTables())
        {
            DownloadManager.TellOfDamage();
            yield return Wait.For(new Answer<bool>());
        }
        yield return Wait.For(Start(LoadResidentResource()));
        isReady.Take(true);
    }

    /// <summary>Closes everything that a download may replace.</summary>
    static void UnloadContent()
    {
        AssetBundleLoader.Instance.Missing = null;
        FontsAssetCollector.Instance.UnloadResidentFontAsset();
        ResourceManager.Instance.UnLoadResource(LoadCategory.RESIDENT);
        SqliteProvider.Instance.ParametersRepository.UnloadDatabase();
        SqliteProvider.Instance.TextRepository.UnloadDatabase();
        AssetBundleLoader.Instance.UnloadAllAssetBundle();
    }

    static void Uncover()
    {
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
    }

    /// <summary>Tells the player how much there is to fetch, and asks.</summary>
    IEnumerator<Wait> Confirm(Answer<bool> isWanted)
    {
        var size = downloadManager.DownloadSize;
        if (size == 0)
        {
            isWanted.Take(true);
            yield break;
        }
        garden ??= downloadManager.World.Assets.Load<SceneObject>(GardenPath)?.Copy();
        // The question waits until the garden can be seen behind it.
        if (garden?.Get<SpriteRenderer>()?.Sprite?.Texture.Prepare() is { } picture)
            yield return Wait.For(picture);
        Uncover();
        var answer = Question.Ask((yes, no) => MessageDialogCreator.DownloadSize(yes, no, SizeText(size)));
        yield return Wait.For(answer);
        while (answer.Value && size / BytesPerMB > DownloadManager.AvailableStorageMB)
        {
            answer = Question.Ask(MessageDialogCreator.StorageError);
            yield return Wait.For(answer);
        }
        isWanted.Take(answer.Value);
    }

    /// <summary>
    /// Whoever wants nothing but the next casefile's pictures can stay in the village before it. False when more than those is missing.
    /// </summary>
    static bool PutCaseOff()
    {
        var (device, story) = (Player.LocalParameter, Player.GameParameter.ScenarioParameter);
        if (device.CheckDiffAppVersion() || device.LocalResourceVersion != Variables.ResourceVersion || device.SecurityLastestProgress == 0)
            return false;
        story.IsStopProgress = true;
        Player.SetScenarioFlag(AdvSettingSequence.DownloadFlag, false);
        return true;
    }

    /// <summary>Whole megabytes, or tenths of the first.</summary>
    public static string SizeText(long size) => size >= BytesPerMB
        ? (size / BytesPerMB).ToString(CultureInfo.InvariantCulture)
        : Math.Max(0.1f, (float)size / BytesPerMB).ToString("0.#", CultureInfo.InvariantCulture);

    /// <summary>What the player gets to see at this place in the story.</summary>
    string? FilmPath => Player.GetScenarioProgress() switch
    {
        // Whoever left during it finds everything downloaded, but has not been in the game yet.
        0 when !IsFromAdventure && (downloadManager.DownloadSize > 0 || Player.LocalParameter.LatestApplication == 0) => VIDEO_OP_PATH,
        // Whoever has put the case off, or has not been asked yet, sees it when it begins.
        SecondCase when !Player.GameParameter.ScenarioParameter.IsStopProgress && Player.GetDownloadScenarioProgress() == SecondCase
            => VIDEO_B_OP_PATH,
        _ => null
    };

    /// <summary>Downloads what is missing behind the film, if there is one, and then behind a bar.</summary>
    IEnumerator<Wait> Fetch()
    {
        var path = FilmPath;
        var film = path is null ? null : VideoPlayer.Instantiate();
        // Nothing disturbs the film: what fails meanwhile is tried again without a word.
        downloadManager.EnableErrorDialog = film is null;
        var download = Start(downloadManager.StartDownload());
        if (film is not null)
            yield return Wait.For(Start(ShowFilm(film, path!)));
        downloadManager.EnableErrorDialog = true;
        if (download is { IsRunning: true })
        {
            Uncover();
            bar = downloadManager.World.Make<DownloadUI>();
        }
        while (download is { IsRunning: true })
        {
            LogEventManager.Instance.DownloadLogEvent(downloadManager.Progress);
            bar?.SetParameter(downloadManager.Progress);
            yield return Wait.Frame;
        }
        if (downloadManager is { IsFinished: true, DownloadSize: > 0 })
            LogEventManager.Instance.DownloadEndLogEvent();
    }

    IEnumerator<Wait> ShowFilm(VideoPlayer film, string path)
    {
        film.Initialize(path, LoadCategory.DOWNLOAD);
        film.ShowTapProgressBar = !downloadManager.IsFinished;
        film.Play();
        while (!film.IsInitialized)
            yield return Wait.Frame;
        LogEventManager.Instance.MovieStartLogEvent();
        Uncover();
        var volume = BGMManager.Instance.GetVolume();
        BGMManager.Instance.ChangeVolume(0, MusicFade);
        while (!film.IsEnd)
        {
            LogEventManager.Instance.DownloadLogEvent(downloadManager.Progress);
            film.Progress = downloadManager.Progress;
            yield return Wait.Frame;
        }
        LogEventManager.Instance.MovieEndLogEvent();
        // Where nothing is left to wait for, the curtain closes over the film, not over the garden behind it.
        if (downloadManager.IsFinished)
            yield return Wait.For(Start(LoadingGimmick.Instance.Cover()));
        film.Object.Destroy();
        BGMManager.Instance.ChangeVolume(volume, MusicFade);
    }

    IEnumerator<Wait> LoadPacks(Answer<bool> isLoaded)
    {
        var failed = 0;
        foreach (var file in downloadManager.AssetBundleFileList.FileList)
            if (file.AssetType == AssetBundleFileList.AssetType.AssetBundle)
                AssetBundleLoader.Instance.LoadAssetBundle(
                    DownloadManager.GetStoredPath(file), Variables.ResourceVersion, (status, _) => failed += (int)status);
        while (AssetBundleLoader.Instance.RegisterAssetBundleQueueCount > 0)
            yield return Wait.Frame;
        isLoaded.Take(failed == 0);
    }

    /// <summary>False when the tables can be read neither from the download nor from beside the program.</summary>
    static bool OpenTables()
    {
        SqliteProvider.Instance.LoadDataBases();
        return SqliteProvider.Instance is { ParametersRepository.IsLoaded: true, TextRepository.IsLoaded: true };
    }

    static IEnumerator<Wait> LoadResidentResource()
    {
        TextManager.Instance.LoadBuildInText();
        FontsAssetCollector.Instance.ResidentInitialize();
        var waiting = ResidentResources.Length;
        foreach (var path in ResidentResources)
            if (!ResourceManager.Instance.LoadResourceRequest<SceneObject>(path, LoadCategory.RESIDENT, LoadType.DEFAULT, _ => waiting--))
                waiting--;
        while (waiting > 0 || !FontsAssetCollector.Instance.IsResidentInitialized)
            yield return Wait.Frame;
    }

    void ToNext()
    {
        // A comparison that was put off stays due.
        if (downloadManager.IsConfirmed && !Player.LocalParameter.IsComparisonPutOff)
        {
            var (device, today) = (Player.LocalParameter, World.Current.DeviceTime.GetLocalNow().DateTime.Date);
            device.NextDateConfirmed = GetNextDateConfirmed(today, Variables.UpdateDayOfTheWeek);
            device.LatestApplication = Player.MetaData.AppVersion;
            device.IsUpdate = false;
            device.Save();
        }
        (Player.TempParameter.BootAdvFromTitle, Player.TempParameter.BootDownloadFromSceneType) = (true, GameSceneType.DOWNLOAD);
        GameSceneManager.Instance.ChangeScene(GameSceneType.ADVENTURE);
    }

    /// <summary>The next such day of the week; a week from now when that is today.</summary>
    public static DateTime GetNextDateConfirmed(DateTime today, int dayOfTheWeek)
    {
        var days = Math.Clamp(dayOfTheWeek, 0, 6) - (int)today.DayOfWeek;
        return today.AddDays(days > 0 ? days : days + 7);
    }

    IEnumerator<Wait> LeaveForTitle()
    {
        OpenTables();
        yield return Wait.For(Start(LoadingGimmick.Instance.Cover()));
        Player.TempParameter.BootDownloadFromSceneType = GameSceneType.DOWNLOAD;
        GameSceneManager.Instance.ChangeScene(GameSceneType.TITLE);
    }

    /// <summary>All that the scene does runs on an object in it, and so ends with it.</summary>
    sealed class Flow : Component;
}
