using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Title;

/// <summary>
/// The first phase: brings the game from a cold start to where the player comes in. It needs no scene of its own, since the program begins in it.
/// </summary>
public sealed class BootScene : GameScene
{
    enum BootState
    {
        Start, LoadSaveData, LoadResources, NextScene, End
    }

    const string KnownUser = "user_id";

    BootState state;

    static ParameterManager Player => ParameterManager.Instance;

    public override void OnUpdate()
    {
        switch (state)
        {
            case BootState.Start:
                // The keys are fetched beside the first frames.
                if (FilePacker.Instance.Initialized)
                    state = BootState.LoadSaveData;
                break;
            case BootState.LoadSaveData:
                LoadSaveData();
                state = BootState.LoadResources;
                break;
            case BootState.LoadResources:
                SqliteProvider.Instance.LoadDataBases();
                TextManager.Instance.LoadBuildInText();
                state = BootState.NextScene;
                break;
            case BootState.NextScene:
                GameSceneManager.Instance.ChangeScene(GameSceneType.ADVENTURE);
                SaveDataManager.Instance.Save();
                state = BootState.End;
                break;
        }
    }

    static void LoadSaveData()
    {
        Player.LocalParameter.Load();
        var result = SaveDataManager.Instance.Load();
        if (result == SaveLoader.ResultType.Success)
            return;
        if (result != SaveLoader.ResultType.NotFindFile)
        {
            Log.Error($"The save cannot be read ({result}). Its files are kept under other names.");
            SaveDataManager.Instance.SetAside();
        }
        if (World.Current.Preferences.GetText(KnownUser) is not { Length: > 0 } userID)
            return;
        // This device knew a player: the copy in the cloud will take the place of the lost save.
        (Player.GameParameter.UserParameter.UserID, Player.GameParameter.UserParameter.RDBZoneNumber) = (userID, -1);
        (Player.LocalParameter.SyncingSaveCount, Player.LocalParameter.ServerSaveCount) = (1, 2);
    }
}
