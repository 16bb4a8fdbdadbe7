using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>The one place through which the player's state is saved and loaded.</summary>
public sealed class SaveDataManager : Singleton<SaveDataManager>
{
    const string SaveDataName = "cb7999f4-ffb5-5cf8-b09d-b2d41d5d7b9";

    readonly SaveLoader loader = new(Path.Combine(World.Current.Folders.Data, SaveDataName), BuildKeys.Current.Save);

    static GameParameter State => ParameterManager.Instance.GameParameter;

    /// <summary>The latest save is not on the disk.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Writes the state to disk and keeps it ready for the next upload, both under the next save count.</summary>
    public SaveLoader.ResultType Save()
    {
        var document = TakeDocument();
        WriteQueue.Instance.Wait();
        return Write(document);
    }

    /// <summary>
    /// The same while the player plays: the disk works beside the frames. After a failure the saves before stay, and the
    /// next one tries again.
    /// </summary>
    public void SaveInPlay()
    {
        var document = TakeDocument();
        WriteQueue.Instance.Add(() => Write(document));
    }

    /// <summary>
    /// Replaces the state by the saved one. After <see cref="SaveLoader.ResultType.NotFindFile"/> a new game may begin; after any other
    /// failure there is a save that this program cannot read: ask the player, then <see cref="SetAside"/>.
    /// </summary>
    public SaveLoader.ResultType Load()
    {
        WriteQueue.Instance.Wait();
        var result = loader.Load(static document =>
        {
            if (!State.SetRowData(document))
                return false;
            // It may never have reached the cloud.
            SyncSaveDataManager.Instance.RequestUploadSaveData(document, State.SaveHeader.SaveCount);
            return true;
        });
        if (result == SaveLoader.ResultType.Success)
        {
            var (device, count) = (ParameterManager.Instance.LocalParameter, State.SaveHeader.SaveCount);
            ParameterManager.Books?.ForgetAfter(Math.Max(count, Math.Max(device.ServerSaveCount, device.SyncingSaveCount)));
            device.ForgetSavesAfter(count);
            if (device.ServerStep == 0 && device.ServerSaveCount == count)
                // An earlier version did not note it.
                device.ServerStep = State.SaveHeader.LatestStep;
        }
        return result;
    }

    /// <summary>Makes way for a new game and keeps the files of the old one under other names. False when they cannot be moved.</summary>
    public bool SetAside() => loader.SetAside();

    /// <summary>See <see cref="SaveLoader.IsLocked"/>.</summary>
    public bool IsLocked => loader.IsLocked;

    /// <summary>
    /// Keeps a progress that the player has decided against on the disk, beside the saves. False when there is no room for it.
    /// </summary>
    public bool KeepAside(GameParameter progress)
    {
        var history = progress.SaveHeader.History;
        progress.SaveHeader.History = SaveHistory.Forgotten();
        var isKept = loader.KeepAside(progress.GetRowData());
        progress.SaveHeader.History = history;
        HasFailed |= !isKept;
        return isKept;
    }

    SaveLoader.ResultType Write(byte[] document)
    {
        var result = loader.Save(document);
        HasFailed = result != SaveLoader.ResultType.Success;
        return result;
    }

    static byte[] TakeDocument()
    {
        if (ParameterManager.Instance.LocalParameter is { HasFailed: true } device)
            device.SaveInPlay();
        SaveHistory.Note(State);
        State.SaveHeader.SaveCount++;
        State.SaveHeader.SavedAt = TimeManager.Instance.CurrentUTCTime();
        var document = State.GetRowData();
        // There is none any more while the application quits.
        SyncSaveDataManager.Instance?.RequestUploadSaveData(document, State.SaveHeader.SaveCount);
        return document;
    }
}
