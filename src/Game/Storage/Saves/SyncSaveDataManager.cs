using System.Text;
using System.Text.Json;
using Tavi.Framework;
using Tavi.Online;
using Timer = Tavi.Framework.Timer;

namespace Tavi.Storage;

/// <summary>
/// Keeps a copy of the player's document in the cloud. The device remembers the save count that the cloud has confirmed last; when the cloud
/// has another, someone else may have changed the copy, and what is in it decides. Nothing that was played on either side is written over
/// unless the player says so.
/// </summary>
public sealed class SyncSaveDataManager : SingletonComponent<SyncSaveDataManager>
{
    readonly Queue<Action<Result>> uploads = [];
    (byte[] Document, int SaveCount, uint Step) snapshot = ([], 0, 0);

    public enum Result
    {
        Success = 0, Failure = 1, Offline = 2, Timeout = 3,

        /// <summary>The cloud's copy holds progress that this device does not have.</summary>
        NotSyncd = 4,

        /// <summary>The cloud has no copy of this player.</summary>
        NoCopy = 5
    }

    /// <summary>The cloud; without one the game is offline.</summary>
    public ICloudSave? Cloud
    {
        get;
        set
        {
            if (field is not null)
                field.ValueChanged -= OnValueChanged;
            field = value;
            if (field is not null)
                field.ValueChanged += OnValueChanged;
        }
    }

    public bool IsOffline => Cloud is null or { IsOffline: true };

    /// <summary>Whether changes that the cloud tells of are taken over.</summary>
    public bool EnableHandleValueChanged { get; set; }

    /// <summary>The cloud's copy holds progress that this device does not have. Only a download mends that.</summary>
    public bool IsSyncSaveCountError { get; private set; }

    /// <summary>
    /// The cloud's copy, when a download has ended with <see cref="Result.NotSyncd"/>: it and this device each have something that the other
    /// has not. <see cref="KeepOwn"/> decides for this device, a download that is chosen for the cloud.
    /// </summary>
    public GameParameter? OtherProgress { get; private set; }

    /// <summary>A snapshot waits for its upload.</summary>
    public event Action? Requested;

    /// <summary>The cloud has the latest snapshot that was sent.</summary>
    public event Action? Uploaded;

    /// <summary>The cloud's copy has taken the place of the player's state.</summary>
    public event Action? Downloaded;

    /// <summary>The player's state has taken the place of a copy that held other progress: this one.</summary>
    public event Action<GameParameter>? Exchanged;

    static GameParameter State => ParameterManager.Instance.GameParameter;

    static LocalParameter Device => ParameterManager.Instance.LocalParameter;

    /// <summary>Keeps a document ready for the next upload, in place of the one before.</summary>
    public void RequestUploadSaveData(byte[] document, int saveCount)
    {
        snapshot = (document, saveCount, State.SaveHeader.LatestStep);
        Requested?.Invoke();
    }

    /// <summary>
    /// Sends the latest snapshot, unless someone else has changed the cloud's copy since this device last knew it. One upload waits for the
    /// other, so that an older snapshot never arrives last.
    /// </summary>
    public void UploadSaveData(Action<Result> callback)
    {
        uploads.Enqueue(callback);
        if (uploads.Count == 1)
            UploadNext();
    }

    /// <summary>
    /// Sends what has just been won and saved, beside the game. Whatever comes of it, the next arrival in the adventure sends again and tells
    /// what there is to tell.
    /// </summary>
    public void SendInPlay()
    {
        if (!IsOffline && State.UserParameter.UserID.Length > 0)
            UploadSaveData(static result =>
            {
                if (result != Result.Success)
                    Log.Warning($"The save has not reached the cloud: {result}");
            });
    }

    /// <summary>The program ends: what the cloud does not have yet is sent now, unless another device has changed its copy.</summary>
    protected override void OnAppQuit()
    {
        var (document, saveCount, step) = snapshot;
        var (confirmed, underWay) = (Device.ServerSaveCount, Device.SyncingSaveCount);
        if (Cloud is { IsOffline: false, UserID.Length: > 0 } cloud && confirmed >= 0 && saveCount > confirmed && !IsSyncSaveCountError)
        {
            Device.SyncingSaveCount = saveCount;
            Device.Save();
            if (cloud.UploadAtOnce(cloud.UserID, document, confirmed)
                || underWay != confirmed && cloud.UploadAtOnce(cloud.UserID, document, underWay))
            {
                (Device.ServerSaveCount, Device.ServerStep) = (saveCount, step);
                Device.Save();
            }
        }
        base.OnAppQuit();
    }

    void UploadNext() => UploadSnapshot(result =>
    {
        var callback = uploads.Dequeue();
        if (uploads.Count > 0)
            UploadNext();
        callback(result);
    });

    void UploadSnapshot(Action<Result> callback)
    {
        if (snapshot.SaveCount == 0)
            // Nothing has ever been saved.
            callback(Result.Success);
        else
            Check((result, known) =>
            {
                if (result == Result.Success)
                    StartRoutine(Upload(known));
                else
                    callback(result);
            });

        IEnumerator<Wait> Upload(int known)
        {
            var (document, saveCount, step) = snapshot;
            // Should the game end before the disk knows of it, its next start would take this device's own copy for somebody else's.
            Device.SyncingSaveCount = saveCount;
            Device.SaveInPlay();
            for (var written = WriteQueue.Instance.Written; !written.IsCompleted;)
                yield return Wait.Frame;
            EnableHandleValueChanged = false;
            Ask((cloud, stop) => cloud.UploadSaveData(cloud.UserID, Encoding.UTF8.GetString(document), known, stop), (result, isTaken) =>
            {
                EnableHandleValueChanged = true;
                if (result == Result.Success && !isTaken)
                {
                    // Another device was quicker.
                    UploadSnapshot(callback);
                    return;
                }
                if (result == Result.Success)
                {
                    (Device.ServerSaveCount, Device.ServerStep) = (saveCount, step);
                    Device.SaveInPlay();
                    Uploaded?.Invoke();
                }
                callback(result);
            });
        }
    }

    /// <summary>
    /// Replaces the player's state by the cloud's copy. Without one that can be read, the state stays as it was. What has been played here
    /// since that copy is not lost: it is sent first. When both have gone on, the answer is <see cref="Result.NotSyncd"/>.
    /// </summary>
    /// <param name="isChosen">The player wants that copy, whatever is here.</param>
    public void DownloadSaveData(string userID, int rdbZoneNumber, Action<Result> callback, bool isChosen = false) => Ask((cloud, stop) =>
    {
        cloud.Connection(userID, rdbZoneNumber);
        return cloud.DownloadSaveData(userID, stop);
    }, (result, json) =>
    {
        OtherProgress = null;
        if (result != Result.Success || json is null)
            callback(result != Result.Success ? result : Result.NoCopy);
        else if (Read(json) is not { } copy)
            callback(Result.Failure);
        else if (IsOlder(copy.SaveHeader.SaveCount) is var isOlder && (isChosen || !isOlder && copy.Holds(State)))
            callback(TakeCopy(json, copy) ? Result.Success : Result.Failure);
        else if (isOlder || State.Holds(copy))
        {
            if (!isOlder)
                GoOnFrom(copy);
            SendState(sent =>
            {
                if (sent == Result.Success)
                    DownloadSaveData(userID, rdbZoneNumber, callback);
                else
                    callback(sent);
            });
        }
        else
        {
            OtherProgress = copy;
            callback(Result.NotSyncd);
        }
    });

    /// <summary>Asks whether the cloud has another copy than the one that this device has sent. <see cref="FetchCopy"/> then looks at it.</summary>
    public void CheckCopy(Action<Result> callback) =>
        Ask(static (cloud, stop) => cloud.GetSaveCount(cloud.UserID, stop), (result, saveCount) =>
            callback(result == Result.Success && saveCount != 0 && !IsKnown(saveCount) ? Result.NotSyncd : result));

    /// <summary>Takes that copy when nothing is lost by it. Otherwise it is as with <see cref="DownloadSaveData"/>.</summary>
    public void FetchCopy(Action<Result> callback) => Download(callback);

    /// <summary>The player goes on with <see cref="OtherProgress"/>. What was played here stays on this device's disk for a while.</summary>
    public void TakeOther(Action<Result> callback) => Download(callback, isChosen: true);

    void Download(Action<Result> callback, bool isChosen = false) =>
        DownloadSaveData(State.UserParameter.UserID, State.UserParameter.RDBZoneNumber, callback, isChosen);

    /// <summary>
    /// The player goes on with what is here, and not with <see cref="OtherProgress"/>. That stays on this device's disk for a while.
    /// </summary>
    public void KeepOwn(Action<Result> callback)
    {
        if (OtherProgress is not { } other)
        {
            callback(Result.Success);
            return;
        }
        SaveDataManager.Instance.KeepAside(other.GetRowData());
        SaveHistory.Join(State, other.SaveHeader.History);
        InventoryLogManager.Instance.ForgetAfter(Device.ServerSaveCount);
        GoOnFrom(other);
        // It comes back with all that the server has ever given.
        Download(result =>
        {
            if (result == Result.Success)
                Exchanged?.Invoke(other);
            callback(result);
        });
    }

    /// <summary>
    /// Asks whether the cloud's copy holds nothing but what this device has too, and whether this device still has all that it sent: its own
    /// latest save may have been lost.
    /// </summary>
    public void CheckSaveData(Action<Result> callback) => Check((result, _) => callback(result));

    /// <param name="callback">Also gets the save count of the cloud's copy; 0 without one.</param>
    void Check(Action<Result, int> callback) =>
        Ask(static (cloud, stop) => cloud.GetSaveCount(cloud.UserID, stop), (result, saveCount) =>
        {
            if (result != Result.Success || saveCount == 0 || IsKnown(saveCount))
                callback(result, saveCount);
            else
                Ask(static (cloud, stop) => cloud.DownloadSaveData(cloud.UserID, stop), (fetched, json) =>
                    callback(fetched != Result.Success ? fetched : Compare(json is null ? null : Read(json)), saveCount));
        });

    Result Compare(GameParameter? copy)
    {
        if (copy is null)
            return Result.Failure;
        if (State.Holds(copy))
        {
            // This device's own, of which at most the answer was lost, or one that another device has only looked at.
            GoOnFrom(copy);
            return Result.Success;
        }
        IsSyncSaveCountError = true;
        ParameterManager.Instance.TempParameter.SyncSaveCountErrorLogData = new(
            Device.ServerSaveCount, copy.SaveHeader.SaveCount, nameof(CheckSaveData));
        return Result.NotSyncd;
    }

    /// <summary>The next upload takes the place of that copy, with a higher count: no two copies ever have the same.</summary>
    void GoOnFrom(GameParameter copy)
    {
        var saveCount = copy.SaveHeader.SaveCount;
        Device.ServerSaveCount = Device.SyncingSaveCount = saveCount;
        Device.ServerStep = copy.SaveHeader.LatestStep;
        if (snapshot.SaveCount > saveCount)
            return;
        State.SaveHeader.SaveCount = Math.Max(State.SaveHeader.SaveCount, saveCount);
        SaveDataManager.Instance.SaveInPlay();
    }

    /// <summary>Sends a request and tells how it ended, once, and at the latest after the time-out.</summary>
    void Ask<T>(Func<ICloudSave, CancellationToken, Task<T>> request, Action<Result, T?> answered)
    {
        StartRoutine(WaitForAnswer());

        IEnumerator<Wait> WaitForAnswer()
        {
            if (Cloud is not { IsOffline: false } cloud)
            {
                answered(Result.Offline, default);
                yield break;
            }
            using var stop = new CancellationTokenSource();
            // The wall clock: the game's own may stand still.
            var timeout = new Timer { IsUnScale = true };
            timeout.Start(cloud.SyncSaveTimeout);
            var answer = Send();
            while (!answer.IsCompleted)
            {
                timeout.Update();
                if (!timeout.IsEnable)
                {
                    stop.Cancel();
                    answered(Result.Timeout, default);
                    yield break;
                }
                yield return Wait.Frame;
            }
            if (answer.IsCompletedSuccessfully)
                answered(Result.Success, answer.Result);
            else
            {
                Log.Error("The cloud could not be asked", answer.Exception);
                answered(Result.Failure, default);
            }

            // Whatever goes wrong, even before there is a task, ends up in this one.
            async Task<T> Send() => await request(cloud, stop.Token);
        }
    }

    bool TakeCopy(string json, GameParameter copy)
    {
        var isHeld = copy.Holds(State);
        if (!isHeld && !SaveDataManager.Instance.KeepAside(State.GetRowData()))
            return false;
        var before = State.SaveHeader;
        if (!TryRead(json, SetState))
            return false;
        // The device's counts come last: if the state cannot be kept, the next check finds it out and leads here again.
        var saveCount = State.SaveHeader.SaveCount;
        if (isHeld)
            // What was noted for saves of this device stays below the next one.
            State.SaveHeader.SaveCount = Math.Max(saveCount, before.SaveCount);
        else
        {
            // What was played here since is gone, and must not be reckoned.
            InventoryLogManager.Instance.ForgetAfter(Math.Max(0, Device.ServerSaveCount));
            SaveHistory.Join(State, before.History);
        }
        if (SaveDataManager.Instance.Save() != SaveLoader.ResultType.Success)
            return false;
        Device.ServerSaveCount = Device.SyncingSaveCount = saveCount;
        Device.ServerStep = copy.SaveHeader.LatestStep;
        Device.Save();
        IsSyncSaveCountError = false;
        Downloaded?.Invoke();
        return true;
    }

    void OnValueChanged(string json) => World.Post(() => HandleValueChanged(json));

    /// <summary>Takes over what the server has changed in the copy that this device knows.</summary>
    void HandleValueChanged(string json)
    {
        if (!EnableHandleValueChanged || IsSyncSaveCountError)
            return;
        var (saveCount, known) = (Read(json)?.SaveHeader.SaveCount ?? 0, State.SaveHeader.SaveCount);
        if (saveCount == 0 || saveCount != Device.ServerSaveCount)
            return;
        if (IsOlder(saveCount))
        {
            // The cloud tells of its change again.
            SendState(static _ => { });
            return;
        }
        if (saveCount != known)
            Log.Error($"HandleValueChanged Call SnapshotSaveCount:{saveCount} LocalSaveCount:{known}");
        TryRead(json, SetState);
    }

    static bool SetState(string json)
    {
        if (!State.SetJson(json))
            return false;
        State.HeartParameter.Remind();
        return true;
    }

    /// <summary>Whether a copy is one that this device has sent, and the player has gone on since.</summary>
    bool IsOlder(int saveCount) => IsKnown(saveCount) && !(saveCount == snapshot.SaveCount && IsStateSaved());

    /// <summary>Whether the cloud has confirmed that copy to this device, and what is here builds on it.</summary>
    bool IsKnown(int saveCount) => saveCount > 0 && saveCount == Device.ServerSaveCount && saveCount <= State.SaveHeader.SaveCount
        && State.SaveHeader.Knows(Device.ServerStep);

    bool IsStateSaved() => Encoding.UTF8.GetBytes(State.GetJson()).AsSpan().SequenceEqual(snapshot.Document);

    /// <summary>
    /// What is saved already is not saved once more: with each new number the copy on its way would be an old one again, without end.
    /// </summary>
    void SendState(Action<Result> callback)
    {
        if (!IsStateSaved())
            SaveDataManager.Instance.SaveInPlay();
        UploadSaveData(callback);
    }

    /// <summary>None for what is no player's document: whatever was saved has been counted.</summary>
    static GameParameter? Read(string json)
    {
        GameParameter? copy = null;
        return TryRead(json, text => (copy = GameParameter.Read(text)) is { SaveHeader.SaveCount: > 0 }) ? copy : null;
    }

    static bool TryRead(string json, Func<string, bool> read)
    {
        try
        {
            return read(json);
        }
        catch (Exception failure) when (failure is JsonException or InvalidDataException)
        {
            Log.Error("The cloud's copy cannot be read", failure);
            return false;
        }
    }
}
