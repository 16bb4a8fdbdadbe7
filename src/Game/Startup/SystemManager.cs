using Tavi.Adventure;
using Tavi.Debugging;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Startup;

/// <summary>The root component: it stands in the first scene, makes all managers in their order and begins the game.</summary>
public sealed class SystemManager : SingletonComponent<SystemManager>
{
    /// <summary>Sounds that are there from the beginning: taps, answers, windows.</summary>
    public static readonly string[] SYSTEM_SE_PATH =
    [
        "BuildIn/Sound/SE/SE_S_C001_N001_V001", "BuildIn/Sound/SE/SE_S_C002_N001_V001", "BuildIn/Sound/SE/SE_S_C003_N001_V001",
        "BuildIn/Sound/SE/SE_S_C004_N001_V001", "BuildIn/Sound/SE/SE_S_C005_N001_V001", "BuildIn/Sound/SE/SE_S_C006_N001_V001",
        "BuildIn/Sound/SE/SE_S_C007_N001_V001", "BuildIn/Sound/SE/SE_S_C007_N002_V001"
    ];

    public bool SystemInitialized { get; private set; }

    /// <summary>The sounds by path; none until its load has ended.</summary>
    public Dictionary<string, Sound?> SystemSE { get; } = [];

    public IDebugManager DebugManager { get; private set; } = new DebugManagerDummy();

    protected override void OnFirstFrame()
    {
        GameSceneManager.CreateInstance().Initialize();
        _ = ResourceManager.Instance;
        _ = CameraManager.Instance;
        UIManager.CreateInstance().Initialize();
        RoutineManager.CreateInstance();
        // Before the adventure's hub, which forgets the tap in its own step: scripts must see it first.
        ScriptManager.CreateInstance();
        _ = SoundResourcesController.Instance;
        FontsAssetCollector.CreateInstance().BuildInInitialize();
        GameManager.CreateInstance();
        DebugManager = Debugging.DebugManager.Create();
        _ = LoadingGimmick.Instance;
        foreach (var path in SYSTEM_SE_PATH)
        {
            SystemSE[path] = null;
            ResourceManager.Instance.DirectLoadResourceRequest<Sound>(
                path, LoadCategory.BUILDIN, LoadType.DEFAULT, sound => SystemSE[path] = sound);
        }
        SoundResourcesController.Instance.GetMasterVolume = GetMasterVolume;
        SystemInitialized = true;
        GameSceneManager.Instance.ChangeScene(GameSceneType.BOOT);
    }

    /// <summary>A voice may stand in the table without its language.</summary>
    static float GetMasterVolume(Sound sound)
    {
        var (table, name) = (DataBaseManager.Instance.SoundParameterDataBase, Path.GetFileName(sound.Name));
        return table.TryGetData(name, out var row) || table.TryGetData(name.Replace("_JaJp", ""), out row) ? row.MasterVolume : 1;
    }

    protected override void OnFrame()
    {
        if (World.Clock.Scale != Global.GameSpeed)
            World.Clock.Scale = Global.GameSpeed;
    }
}
