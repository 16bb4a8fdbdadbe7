namespace Tavi.Storage;

/// <summary>Whose copy the cloud has, and which progress goes on.</summary>
public sealed partial class SyncSaveDataManager
{
    /// <summary>
    /// The cloud's copy, when a download has ended with <see cref="Result.NotSyncd"/>: it and this device each have something that the
    /// other has not. <see cref="KeepOwn"/> decides for this device, a download that is chosen for the cloud.
    /// </summary>
    public GameParameter? OtherProgress { get; private set; }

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
        else if (IsOlder(copy.SaveHeader.SaveCount) is var isOlder && (isChosen || !isOlder && IsHeldBy(copy)))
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

    /// <summary>
    /// Whoever has gone on elsewhere did so from the cloud's copy: what that has had from here is in it, also when its marks are gone. Only
    /// where the servers have lost that copy is there an earlier one, or did they go on from that.
    /// </summary>
    static bool IsHeldBy(GameParameter copy) => copy.Holds(State)
        || State.SaveHeader.LatestStep == Device.ServerStep && copy.SaveHeader.SaveCount > Device.ServerSaveCount
            && !State.Holds(copy) && !copy.HasPartedFrom(State);

    /// <summary>
    /// Asks whether the cloud has another copy than the one that this device has sent. <see cref="FetchCopy"/> then looks at it.
    /// </summary>
    public void CheckCopy(Action<Result> callback) => CheckCount((result, _) =>
        callback(result == Result.Success && State.SaveHeader.Replaced is not null ? Result.NotSyncd : result));

    /// <param name="callback">Also gets the save count of the cloud's copy; 0 without one.</param>
    void CheckCount(Action<Result, int> callback) =>
        Ask(static (cloud, stop) => cloud.GetSaveCount(cloud.UserID, stop), (result, saveCount) =>
        {
            if (result == Result.Success && saveCount != 0 && !IsKnown(saveCount))
                result = Result.NotSyncd;
            else if (result == Result.Success)
                IsSyncSaveCountError = false;
            callback(result, saveCount);
        });

    /// <summary>Takes that copy when nothing is lost by it. Otherwise it is as with <see cref="DownloadSaveData"/>.</summary>
    public void FetchCopy(Action<Result> callback) => Download(callback);

    /// <summary>
    /// The player goes on with <see cref="OtherProgress"/>. What was played here stays on this device's disk for a while.
    /// </summary>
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
        if (!SaveDataManager.Instance.KeepAside(other))
        {
            callback(Result.Failure);
            return;
        }
        SaveHistory.Join(State, other.SaveHeader.History);
        State.SaveHeader.NoteHandover(other.SaveHeader.LatestStep);
        ParameterManager.Books?.ForgetAfter(Device.ServerSaveCount);
        State.SaveHeader.Replaced = Belongings.Of(other);
        GoOnFrom(other);
        // It comes back with all that the server has ever given.
        Download(callback);
    }

    /// <summary>
    /// Asks whether the cloud's copy holds nothing but what this device has too, and whether this device still has all that it sent: its
    /// own latest save may have been lost.
    /// </summary>
    public void CheckSaveData(Action<Result> callback) => Check((result, _) => callback(result));

    void Check(Action<Result, int> callback) => CheckCount((result, saveCount) =>
    {
        if (result != Result.NotSyncd)
            callback(result, saveCount);
        else
            Ask(static (cloud, stop) => cloud.DownloadSaveData(cloud.UserID, stop), (fetched, json) =>
                callback(fetched != Result.Success ? fetched : Compare(json is null ? null : Read(json)), saveCount));
    });

    Result Compare(GameParameter? copy)
    {
        if (copy is null)
            return Result.Failure;
        IsSyncSaveCountError = !State.Holds(copy);
        if (!IsSyncSaveCountError)
        {
            // This device's own, of which at most the answer was lost, or one that another device has only looked at.
            GoOnFrom(copy);
            return Result.Success;
        }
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

    bool TakeCopy(string json, GameParameter copy)
    {
        var isHeld = copy.Holds(State);
        if (!isHeld && !SaveDataManager.Instance.KeepAside(State))
            return false;
        var before = State.SaveHeader;
        if (!TryRead(json, SetState))
            return false;
        State.SaveHeader.NoteHandover(State.SaveHeader.LatestStep);
        // The device's counts come last: if the state cannot be kept, the next check finds it out and leads here again.
        var saveCount = State.SaveHeader.SaveCount;
        if (isHeld)
        {
            // What this device has never sent, and the copy holds all the same, was done again elsewhere and is noted there.
            if (Device.SyncingSaveCount > 0)
                ParameterManager.Books?.ForgetAfter(Device.SyncingSaveCount);
            // What was noted for saves of this device stays below the next one.
            State.SaveHeader.SaveCount = Math.Max(saveCount, before.SaveCount);
        }
        else
        {
            // What was played here since is gone, and must not be reckoned.
            ParameterManager.Books?.ForgetAfter(Math.Max(0, Device.ServerSaveCount));
            SaveHistory.Join(State, before.History);
        }
        if (State.SaveHeader.Replaced is { } replaced)
        {
            State.SaveHeader.Replaced = null;
            Exchanged?.Invoke(replaced);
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
}
