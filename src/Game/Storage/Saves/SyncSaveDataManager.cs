using System.Text;
using System.Text.Json;
using Tavi.Framework;
using Timer = Tavi.Framework.Timer;

namespace Tavi.Storage;

/// <summary>
/// Keeps a copy of the player's document in the cloud. The device remembers the save count that the cloud has confirmed last; when the
/// cloud has another, someone else may have changed the copy, and what is in it decides. Nothing that was played on either side is written
/// over unless the player says so.
/// </summary>
public sealed partial class SyncSaveDataManager : SingletonComponent<SyncSaveDataManager>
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

    /// <summary>The cloud's copy held progress that this device does not have, when they were compared last.</summary>
    public bool IsSyncSaveCountError { get; private set; }

    /// <summary>A snapshot waits for its upload.</summary>
    public event Action? Requested;

    /// <summary>The cloud has the latest snapshot that was sent.</summary>
    public event Action? Uploaded;

    /// <summary>The cloud's copy has taken the place of the player's state.</summary>
    public event Action? Downloaded;

    /// <summary>
    /// The player's state has taken the place of other progress, to which this belonged. The next save holds what is noted now.
    /// </summary>
    public event Action<Belongings>? Exchanged;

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
    /// Sends what has just been won and saved, beside the game. Whatever comes of it, the next arrival in the adventure sends again and
    /// tells what there is to tell.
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
        var known = Device.ServerSaveCount;
        if (Cloud is { IsOffline: false, UserID.Length: > 0 } cloud && saveCount > known && (known == 0 || IsKnown(known)))
        {
            Device.SyncingSaveCount = saveCount;
            Device.Save();
            if (cloud.UploadAtOnce(cloud.UserID, document, known))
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
                Log.Warning("The cloud could not be asked", answer.Exception);
                answered(Result.Failure, default);
            }

            // Whatever goes wrong, even before there is a task, ends up in this one.
            async Task<T> Send() => await request(cloud, stop.Token);
        }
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
        // What is switched off on this device stays off, whatever another one has. Where the save is lost, only the copy knows of it.
        var (options, isPlayed) = (State.OptionParameter, State.UserParameter.CreateTime != 0);
        if (!State.SetJson(json))
            return false;
        if (isPlayed)
            State.KeepOptions(options);
        State.HeartParameter.Remind();
        return true;
    }

    /// <summary>Whether a copy is one that this device has sent, and the player has gone on since.</summary>
    bool IsOlder(int saveCount) => IsKnown(saveCount) && !(saveCount == snapshot.SaveCount && IsStateSaved());

    /// <summary>Whether the cloud has confirmed that copy to this device, and what is here builds on it.</summary>
    static bool IsKnown(int saveCount) => saveCount > 0 && saveCount == Device.ServerSaveCount && saveCount <= State.SaveHeader.SaveCount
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
