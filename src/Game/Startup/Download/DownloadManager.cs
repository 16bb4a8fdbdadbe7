using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Download;

/// <summary>
/// Brings the downloaded content up to date: looks at what the device holds, asks the server what there is, and fetches the difference. A
/// file that has arrived is never fetched twice, and nothing counts as done before everything is.
/// </summary>
public sealed class DownloadManager : SingletonComponent<DownloadManager>
{
    const string FILE_LIST_NAME = AssetBundleFileList.FileName, BROKEN_TRIGGER = "7557fa2d-9cd0-51b3-912d-8cec0999a03c";

    const int BytesPerMB = 1024 * 1024;

    /// <summary>While nobody may be asked, a failure is tried again after this time.</summary>
    const float SilentPause = 1;

    /// <summary>Seconds until missing content leads to another look at the files.</summary>
    const double CheckAgain = 180;

    readonly ServerPatience patience = new();
    AssetBundleFileList localFileList = new(), wanted = new();
    List<string> gone = [];
    int version;
    bool isForced;
    DownloadHandle? downloadHandle;
    long downloadedSize;

    /// <summary>False while a film runs: failures are tried again without a word.</summary>
    public bool EnableErrorDialog { get; set; } = true;

    /// <summary>Something that this device had is missing or damaged: without it nobody can go on.</summary>
    public bool HasLostFiles { get; private set; }

    /// <summary>Everything that is needed is there.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>The server has told in this visit what there is, and all of it is there.</summary>
    public bool IsConfirmed { get; private set; }

    /// <summary>The player does not want to try again.</summary>
    public bool ToTitle { get; private set; }

    public long DownloadSize => wanted.GetTotalFileSize();

    /// <summary>From 0 to 1.</summary>
    public float Progress => IsFinished || DownloadSize == 0
        ? 1
        : Math.Min(1, (float)(((downloadHandle?.DonwloadBytes ?? 0) + downloadedSize) / (double)DownloadSize));

    /// <summary>What the device holds.</summary>
    public AssetBundleFileList AssetBundleFileList => localFileList;

    static string LocalPath => Path.Combine(World.Current.Folders.Data, "resources", "download");

    static string LocalFileListPath => Path.Combine(LocalPath, FILE_LIST_NAME);

    static string BrokenTriggerPath => Path.Combine(World.Current.Folders.Data, BROKEN_TRIGGER);

    static IVariablesSDKService Variables => SDKManager.Instance.Variables;

    static LocalParameter Device => ParameterManager.Instance.LocalParameter;

    public static string GetStoredPath(AssetBundleFileList.FileData file) =>
        Path.Combine(LocalPath, $"{(int)file.AssetType}", file.FileName);

    /// <summary>The chapter of the story up to which content is needed.</summary>
    static int NowScenarioNumber => GetScenarioNumber(ParameterManager.Instance.GetDownloadScenarioProgress());

    public static int GetScenarioNumber(int progress)
    {
        while (progress > 10_000_000)
            progress -= 10_000_000;
        return progress / 100_000;
    }

    /// <summary>Free space where downloads arrive; room enough where nobody can tell, as on another machine's disk.</summary>
    public static long AvailableStorageMB
    {
        get
        {
            Directory.CreateDirectory(World.Current.Folders.Cache);
            try
            {
                return SafeFile.IsDiskFull
                    ? 0 : new DriveInfo(Path.GetFullPath(World.Current.Folders.Cache)).AvailableFreeSpace / BytesPerMB;
            }
            catch (Exception failure) when (failure is ArgumentException or IOException or UnauthorizedAccessException)
            {
                return long.MaxValue;
            }
        }
    }

    /// <summary>
    /// Finds out what has to be fetched. At its end that is known, or <see cref="IsFinished"/> or <see cref="ToTitle"/> is set.
    /// </summary>
    public IEnumerator<Wait> CheckDownload()
    {
        yield return Wait.For(StartRoutine(CheckStoredFiles()));
        for (var refusals = 0; !ToTitle;)
        {
            if (Variables.IsOffline)
            {
                if (!isForced && !Device.CheckResourceUpdate())
                {
                    IsFinished = true;
                    yield break;
                }
                yield return Wait.For(StartRoutine(Fail(MessageDialogCreator.NetworkError)));
                continue;
            }
            URIManager.Instance.TimeOut = Variables.Timeout;
            var isNeeded = isForced || Device.IsServerNeeded;
            patience.Renew(isNeeded);
            yield return Wait.For(StartRoutine(patience.For(Variables.Fetch())));
            if (Variables.ResourceVersion == 0)
            {
                yield return Wait.For(StartRoutine(Fail(MessageDialogCreator.NetworkError)));
                continue;
            }
            if (!isForced && !Device.CheckResourceUpdate())
            {
                IsFinished = IsConfirmed = true;
                yield break;
            }
            version = Variables.ResourceVersion;
            var list = new Answer<RequestResult>(take => URIManager.Instance.GetAsync(GetResourcesURL(FILE_LIST_NAME), take));
            yield return Wait.For(StartRoutine(patience.For(list)));
            var told = list.Value is { IsSuccess: true } answer ? answer.WebRequest.Text : null;
            if (told is not null && AssetBundleFileList.FromServer(told) is { FileList.Count: > 0 } server)
            {
                (wanted, gone) = AssetBundleFileList.MakeDiffFileList(localFileList, server, NowScenarioNumber);
                if (Variables.Crypto != 1)
                    yield return Wait.For(StartRoutine(TakeWhatIsHere()));
                yield break;
            }
            if (told is not null)
            {
                var again = Question.Ask((retry, leave) => MessageDialogCreator.DownloadRefused(retry, leave, isNeeded));
                yield return Wait.For(again);
                if (again.Value)
                    continue;
                ToTitle = isNeeded;
                Device.PutOffComparison();
            }
            else if (!isNeeded)
                // What is here is good enough, and is compared another time.
                Device.PutOffComparison();
            else if (!list.IsDone)
                yield return Wait.For(StartRoutine(Fail(MessageDialogCreator.NetworkError)));
            else
            {
                // The one button tries again. When that has not helped either, it leads back to the title.
                var isFirst = refusals++ == 0;
                yield return Wait.For(
                    StartRoutine(Fail((retry, leave) => MessageDialogCreator.UnknownError(isFirst ? retry : leave, 3001))));
            }
        }
    }

    /// <summary>What a download that broke off has brought need not come again.</summary>
    IEnumerator<Wait> TakeWhatIsHere()
    {
        var here = new List<AssetBundleFileList.FileData>();
        yield return Wait.For(StartRoutine(FindSound(wanted.FileList, here)));
        foreach (var file in here)
        {
            localFileList.AddData(file);
            wanted.RemoveData(file.FileName);
        }
    }

    /// <summary>Fetches what is missing. At its end <see cref="IsFinished"/> is set, or <see cref="ToTitle"/>.</summary>
    public IEnumerator<Wait> StartDownload()
    {
        foreach (var name in gone)
            localFileList.RemoveData(name);
        var (missing, damages) = (wanted.FileList.ToList(), 0);
        while (!IsFinished && !ToTitle)
        {
            Action<Action, Action>? failure = null;
            if (missing.Count > 0 && Variables.IsOffline)
                failure = MessageDialogCreator.NetworkError;
            else if (AvailableStorageMB < missing.Sum(static file => (long)file.Size) / BytesPerMB)
                failure = MessageDialogCreator.StorageError;
            else
            {
                var arrivals = missing.ToDictionary(static file => file, static _ => new Answer<Arrival>());
                var requests = missing.ConvertAll(file =>
                    new FileRequest(GetResourcesURL(file.FileName), result => Take(file, result, arrivals[file].Take), file.Size));
                downloadHandle = URIManager.Instance.GetFilesAsync(requests, static _ => { });
                foreach (var arrival in arrivals.Values)
                    yield return Wait.For(arrival);
                while (!downloadHandle.IsEnd)
                    yield return Wait.Frame;
                downloadHandle = null;
                downloadedSize += arrivals.Where(static pair => pair.Value.Value == Arrival.Success)
                    .Sum(static pair => (long)pair.Key.Size);
                missing = [.. missing.Where(file => arrivals[file].Value != Arrival.Success)];
                if (missing.Count > 0)
                    failure = arrivals.Values.Max(static arrival => arrival.Value) switch
                    {
                        Arrival.WithoutRoom => MessageDialogCreator.StorageError,
                        // What comes wrong once more was not damaged by chance.
                        Arrival.Damaged => damages++ == 0
                            ? MessageDialogCreator.DownloadError
                            : static (retry, leave) => MessageDialogCreator.DownloadRefused(retry, leave, isNeeded: true),
                        _ => MessageDialogCreator.NetworkError
                    };
            }
            if (failure is not null)
                yield return Wait.For(StartRoutine(Fail(failure)));
            else if (Commit())
                IsFinished = IsConfirmed = true;
            else
                yield return Wait.For(StartRoutine(Fail(MessageDialogCreator.StorageError)));
        }
    }

    enum Arrival
    {
        Success, Lost, Damaged, WithoutRoom
    }

    /// <summary>From now on, content that nobody has makes the game look whether its downloaded files have been damaged.</summary>
    public void WatchFiles()
    {
        var world = World.Current;
        var files = localFileList.FileList.Select(static file => (Path: GetStoredPath(file), Hash: HashOf(file))).ToArray();
        var next = 0.0;
        AssetBundleLoader.Instance.Missing = _ =>
        {
            if (world.Clock.UnscaledTime < next)
                return;
            next = world.Clock.UnscaledTime + CheckAgain;
            FileWorkers.Start(() =>
            {
                if (!Array.TrueForAll(files, static file => AssetBundleFileList.CheckSum(file.Path, file.Hash)))
                    world.Post(TellOfDamage);
            });
        };
    }

    /// <summary>Something was found broken: the game ends, and its next start fetches everything anew.</summary>
    public static void TellOfDamage()
    {
        try
        {
            File.WriteAllBytes(BrokenTriggerPath, []);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The damage cannot be noted", failure);
        }
        MessageDialogCreator.FileBroken(World.Current.Quit);
    }

    /// <summary>Deletes all downloaded content. The inventory log lies beside it, and stays.</summary>
    public static void DeleteAssetBundle()
    {
        AssetBundleLoader.Instance.UnloadAllAssetBundle();
        Device.LocalResourceVersion = 0;
        Device.Save();
        var log = SqliteProvider.Instance.LogsRepository.FilePath;
        // What a link leads to is somebody else's.
        foreach (var file in Directory.EnumerateFiles(LocalPath, "*",
            new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = FileAttributes.ReparsePoint }))
            if (!file.StartsWith(log, StringComparison.Ordinal))
                File.Delete(file);
    }

    string GetResourcesURL(string name) => URLConfig.GetResourcesURL(version, name, ParameterManager.Instance.GetLanguage());

    /// <summary>Compares every file with the list of the last download. What is missing or damaged has to be fetched again.</summary>
    IEnumerator<Wait> CheckStoredFiles()
    {
        Directory.CreateDirectory(LocalPath);
        isForced = true;
        if (File.Exists(BrokenTriggerPath) || !File.Exists(LocalFileListPath))
            yield break;
        localFileList = AssetBundleFileList.FromJson(File.ReadAllText(LocalFileListPath));
        var sound = new List<AssetBundleFileList.FileData>();
        yield return Wait.For(StartRoutine(FindSound(localFileList.FileList, sound)));
        var bad = localFileList.FileList.Except(sound).ToList();
        HasLostFiles = bad.Count > 0;
        isForced = HasLostFiles || localFileList.FileList.Count == 0;
        foreach (var file in bad)
        {
            Log.Warning($"{file.FileName} is missing or damaged and will be fetched again");
            localFileList.RemoveData(file.FileName);
        }
        if (HasLostFiles)
            yield return Wait.For(StartRoutine(Fail(MessageDialogCreator.RepairFiles)));
    }

    /// <summary>Finds out which files lie on the disk as they should.</summary>
    static IEnumerator<Wait> FindSound(IReadOnlyList<AssetBundleFileList.FileData> files, List<AssetBundleFileList.FileData> sound)
    {
        var checks = new List<(AssetBundleFileList.FileData File, Answer<bool> IsSound)>();
        foreach (var file in files)
        {
            var (path, hash, isSound) = (GetStoredPath(file), HashOf(file), new Answer<bool>());
            Beside(() => AssetBundleFileList.CheckSum(path, hash), isSound);
            checks.Add((file, isSound));
        }
        foreach (var (file, isSound) in checks)
        {
            yield return Wait.For(isSound);
            if (isSound.Value)
                sound.Add(file);
        }
    }

    /// <summary>
    /// The pack lies under this installation's own cipher. Databases have one of their own, under which they travel as well.
    /// </summary>
    static bool IsEncrypted(AssetBundleFileList.FileData file) =>
        Variables.Crypto == 1 && file.AssetType == AssetBundleFileList.AssetType.AssetBundle;

    /// <summary>
    /// What a file on the device must come to. The installation's own cipher makes other bytes of it, which are proved when they are read.
    /// </summary>
    static string HashOf(AssetBundleFileList.FileData file) => IsEncrypted(file) ? "" : file.Hash;

    /// <summary>Checks a file that has come and puts it into its place.</summary>
    void Take(AssetBundleFileList.FileData file, RequestResult result, Action<Arrival> arrived)
    {
        if (!result.IsSuccess)
        {
            End(Arrival.Lost);
            return;
        }
        var isSound = new Answer<bool>();
        var target = GetStoredPath(file);
        Beside(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            if (AssetBundleFileList.CreateSha256(result.TempCachePath) == file.Sha256)
                return true;
            Log.Error($"{file.FileName} is refused: what has come is not what the list promises");
            return false;
        }, isSound);
        StartRoutine(Unpack());

        IEnumerator<Wait> Unpack()
        {
            yield return Wait.For(isSound);
            var isUnpacked = new Answer<bool>();
            if (isSound.Value)
            {
                // Whoever leaves before everything is there has new files beside old ones, and none that is damaged. Without a list the next
                // start looks at them all and fetches the rest.
                var (isListed, list) = (localFileList.GetData(file.FileName) is not null, LocalFileListPath);
                FilePacker.Instance.Unpack(result.TempCachePath, target, IsEncrypted(file) ? CryptoType.Aes : CryptoType.None,
                    isUnpacked.Take, isListed ? () => SafeFile.TryDelete(list) : null);
                yield return Wait.For(isUnpacked);
            }
            if (isUnpacked.Value)
                localFileList.AddData(file);
            End(isUnpacked.Value ? Arrival.Success : Arrival.Damaged);
        }

        void End(Arrival arrival)
        {
            // The download itself takes room, and for a while there are two of the file.
            if (arrival != Arrival.Success && AvailableStorageMB < file.Size / BytesPerMB)
                arrival = Arrival.WithoutRoom;
            SafeFile.TryDelete(result.TempCachePath);
            arrived(arrival);
        }
    }

    /// <summary>From now on the device holds this version.</summary>
    bool Commit()
    {
        try
        {
            SafeFile.Write(LocalFileListPath, file =>
            {
                using var text = new StreamWriter(file, leaveOpen: true);
                text.Write(localFileList.ToJson());
            });
            File.Delete(BrokenTriggerPath);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error("The list of downloaded files cannot be written", failure);
            return false;
        }
        Device.SecurityLastestProgress = NowScenarioNumber * 100_000 + 10_099_999;
        Device.LocalResourceVersion = version;
        Device.EndPause();
        return Device.Save();
    }

    /// <summary>Asks the player whether to try again, or waits a little where nobody may be asked.</summary>
    IEnumerator<Wait> Fail(Action<Action, Action> dialog)
    {
        if (!EnableErrorDialog)
        {
            yield return Wait.Seconds(SilentPause);
            yield break;
        }
        var again = Question.Ask(dialog);
        yield return Wait.For(again);
        ToTitle = !again.Value;
        if (again.Value && Variables.IsOffline)
            yield return Wait.For(Variables.Fetch());
    }

    /// <summary>Works beside the frames. What the disk refuses has failed, and is answered like anything else.</summary>
    static void Beside(Func<bool> work, Answer<bool> answer)
    {
        var world = World.Current;
        FileWorkers.Start(() =>
        {
            var result = false;
            try
            {
                result = work();
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                Log.Error("A content file cannot be handled", failure);
            }
            world.Post(() => answer.Take(result));
        });
    }
}
