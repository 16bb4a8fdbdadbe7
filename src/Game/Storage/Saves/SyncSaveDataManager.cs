using System.Text;
using System.Text.Json;
using Tavi.Framework;
using Tavi.Online;
using Timer = Tavi.Framework.Timer;

namespace Tavi.Storage;

/// <summary>
/// Keeps a copy of the player's document in the cloud. Save counts decide who is right: the device remembers the count that the cloud has
/// confirmed last, and when the cloud has another, someone else has changed the copy.
/// </summary>
public sealed class SyncSaveDataManager : SingletonComponent<SyncSaveDataManager>
{
    readonly Queue<Action<Result>> uploads = [];
    (byte[] Document, int SaveCount) snapshot = ([], 0);

    public enum Result
    {
        Success = 0, Failure = 1, Offline = 2, Timeout = 3,

        /// <summary>Someone else has changed the cloud's copy.</summary>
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

    /// <summary>Someone else has changed the cloud's copy. Only a download mends that.</summary>
    public bool IsSyncSaveCountError { get; private set; }

    /// <summary>A snapshot waits for its upload.</summary>
    public event Action? Requested;

    /// <summary>The cloud has the latest snapshot that was sent.</summary>
    public event Action? Uploaded;

    /// <summary>The cloud's copy has taken the place of the player's state.</summary>
    public event Action? Downloaded;

    static GameParameter State => ParameterManager.Instance.GameParameter;

    static LocalParameter Device => ParameterManager.Instance.LocalParameter;

    /// <summary>Keeps a document ready for the next upload, in place of the one before.</summary>
    public void RequestUploadSaveData(byte[] document, int saveCount)
    {
        snapshot = (document, saveCount);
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

    void UploadNext() => UploadSnapshot(result =>
    {
        var callback = uploads.Dequeue();
        if (uploads.Count > 0)
            UploadNext();
        callback(result);
    });

    void UploadSnapshot(Action<Result> callback)
    {
        var (document, saveCount) = snapshot;
        if (document.Length == 0)
            // Nothing has ever been saved.
            callback(Result.Success);
        else
            CheckSaveData(result =>
            {
                if (result == Result.Success)
                    StartRoutine(Upload());
                else
                    callback(result);
            });

        IEnumerator<Wait> Upload()
        {
            // Should the game end before the disk knows of it, its next start would take this device's own copy for somebody else's.
            Device.SyncingSaveCount = saveCount;
            Device.SaveInPlay();
            for (var written = WriteQueue.Instance.Written; !written.IsCompleted;)
                yield return Wait.Frame;
            EnableHandleValueChanged = false;
            Ask(async (cloud, stop) =>
            {
                await cloud.UploadSaveData(cloud.UserID, Encoding.UTF8.GetString(document), stop);
                return true;
            }, (result, _) =>
            {
                EnableHandleValueChanged = true;
                if (result == Result.Success)
                {
                    Device.ServerSaveCount = saveCount;
                    Device.SaveInPlay();
                    Uploaded?.Invoke();
                }
                callback(result);
            });
        }
    }

    /// <summary>
    /// Replaces the player's state by the cloud's copy. Without one that can be read, the state stays as it was. What has been played since
    /// this device sent that copy is not lost: it is sent first.
    /// </summary>
    public void DownloadSaveData(string userID, int rdbZoneNumber, Action<Result> callback) => Ask((cloud, stop) =>
    {
        cloud.Connection(userID, rdbZoneNumber);
        return cloud.DownloadSaveData(userID, stop);
    }, (result, json) =>
    {
        if (result == Result.Success && json is not null && IsOlder(CountOf(json)))
            SendState(sent =>
            {
                if (sent == Result.Success)
                    DownloadSaveData(userID, rdbZoneNumber, callback);
                else
                    callback(sent);
            });
        else
            callback(result != Result.Success ? result : json is null ? Result.NoCopy : TakeCopy(json) ? Result.Success : Result.Failure);
    });

    /// <summary>
    /// Asks whether the cloud's copy is still the one that this device knows, and has: its own latest save may have been lost.
    /// </summary>
    public void CheckSaveData(Action<Result> callback) =>
        Ask((cloud, stop) => cloud.GetSaveCount(cloud.UserID, stop), (result, saveCount) =>
        {
            var isHere = saveCount <= State.SaveHeader.SaveCount;
            if (result == Result.Success && saveCount != 0 && isHere && saveCount == Device.SyncingSaveCount)
                // This device's own, of which at most the answer was lost.
                Device.ServerSaveCount = saveCount;
            else if (result == Result.Success && saveCount != 0
                && (!isHere || Device.ServerSaveCount != 0 && saveCount != Device.ServerSaveCount))
            {
                result = Result.NotSyncd;
                IsSyncSaveCountError = true;
                ParameterManager.Instance.TempParameter.SyncSaveCountErrorLogData = new(
                    Device.ServerSaveCount, saveCount, nameof(CheckSaveData));
            }
            callback(result);
        });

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

    bool TakeCopy(string json)
    {
        if (CountOf(json) == 0 || !TryRead(json, SetState))
            return false;
        // The device's counts come last: if the state cannot be kept, the next check finds it out and leads here again.
        var (saveCount, known) = (State.SaveHeader.SaveCount, Device.ServerSaveCount);
        if (known > 0 && known != saveCount)
            // Somebody else's copy: what was played here since is gone, and must not be reckoned.
            InventoryLogManager.Instance.ForgetAfter(known);
        if (SaveDataManager.Instance.Save() != SaveLoader.ResultType.Success)
            return false;
        Device.ServerSaveCount = Device.SyncingSaveCount = saveCount;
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
        var (saveCount, known) = (CountOf(json), State.SaveHeader.SaveCount);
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
    bool IsOlder(int saveCount) => saveCount > 0 && saveCount == Device.ServerSaveCount && saveCount <= State.SaveHeader.SaveCount
        && !(saveCount == snapshot.SaveCount && IsStateSaved());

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

    /// <summary>0 for what is no player's document: whatever was saved has been counted.</summary>
    static int CountOf(string json)
    {
        var saveCount = 0;
        TryRead(json, text => (saveCount = SavedJson.Read<GameParameter>(text)?.SaveHeader.SaveCount ?? 0) > 0);
        return saveCount;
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
