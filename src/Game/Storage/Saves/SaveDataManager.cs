using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>The one place through which the player's state is saved and loaded.</summary>
public sealed class SaveDataManager : Singleton<SaveDataManager>
{
    const string SaveDataName = "cb7999f4-ffb5-5cf8-b09d-b2d41d5d7b9";

    readonly SaveLoader loader = new(Path.Combine(World.Current.Folders.Data, SaveDataName), BuildKeys.Current.Save);

    static GameParameter State => ParameterManager.Instance.GameParameter;

    /// <summary>Writes the state to disk and keeps it ready for the next upload, both under the next save count.</summary>
    public SaveLoader.ResultType Save()
    {
        var document = TakeDocument();
        WriteQueue.Instance.Wait();
        return loader.Save(document);
    }

    /// <summary>The same while the player plays: the disk works beside the frames. What fails is logged; the saves before stay, and the next one tries again.</summary>
    public void SaveInPlay()
    {
        var document = TakeDocument();
        WriteQueue.Instance.Add(() => loader.Save(document));
    }

    /// <summary>
    /// Replaces the state by the saved one. After <see cref="SaveLoader.ResultType.NotFindFile"/> a new game may begin; after any other
    /// failure there is a save that this program cannot read: ask the player, then <see cref="SetAside"/>.
    /// </summary>
    public SaveLoader.ResultType Load()
    {
        WriteQueue.Instance.Wait();
        return loader.Load(State.SetRowData);
    }

    /// <summary>Makes way for a new game and keeps the files of the old one under other names.</summary>
    public void SetAside() => loader.SetAside();

    static byte[] TakeDocument()
    {
        State.SaveHeader.SaveCount++;
        var document = State.GetRowData();
        // There is none any more while the application quits.
        SyncSaveDataManager.Instance?.RequestUploadSaveData(document, State.SaveHeader.SaveCount);
        return document;
    }
}
