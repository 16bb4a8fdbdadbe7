using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Loads scripts and hands them to the script host. One that is missing ends at once, and the log names it.</summary>
sealed class ScriptLoads(AdventureManager hub)
{
    const string Folder = "Adventure/LuaScript/ByteCode/";

    /// <summary>Seconds for which a curtain waits for the stage behind it.</summary>
    const float Patience = 3;

    readonly List<ScriptVariable> entries = [];

    public bool IsLoading => entries.Exists(static entry => entry.IsLoading);

    public bool IsActive => entries.Count > 0;

    /// <param name="path">Only its last part counts: all scripts lie in one folder.</param>
    public ScriptVariable Start(LuaType type, string path, bool isCloseLoading)
    {
        BackKeyManager.Instance.SetEnable(false, AdventureDefine.BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY);
        var entry = new ScriptVariable();
        entries.Add(entry);
        hub.StartRoutine(Load(entry, type, Folder + path[(path.LastIndexOf('/') + 1)..], isCloseLoading));
        return entry;
    }

    /// <summary>Forgets them all once the last has ended.</summary>
    public void Sweep()
    {
        if (entries.TrueForAll(static entry => !entry.IsLoading && entry.Script?.IsActive() != true))
            entries.Clear();
    }

    IEnumerator<Wait> Load(ScriptVariable entry, LuaType type, string path, bool isCloseLoading)
    {
        ResourceManager.Instance.LoadResourceRequest(path, LoadCategory.ADVENTURE);
        do
            yield return Wait.Frame;
        while (!ResourceManager.Instance.IsResourceFinished(path));
        if (ResourceManager.Instance.GetResource<TextAsset>(path) is { } asset)
            entry.Script = type == LuaType.Setting
                ? ScriptManager.Instance.DoStream(asset, bIsAutoDelete: false)
                : ScriptManager.Instance.DoScript(asset, bIsAutoDelete: true);
        else
            Log.Error($"There is no script {path}");
        if (isCloseLoading)
        {
            for (var end = hub.World.Clock.Time + Patience; hub.World.Clock.Time < end && entry.Script?.IsActive() == true
                && !hub.Scenes.IsStageSet;)
                yield return Wait.Frame;
            LoadingGimmick.Instance.EndLoading();
            while (LoadingGimmick.Instance.Status != LoadingGimmick.LoadIngStatus.Waiting)
                yield return Wait.Frame;
        }
        entry.IsLoading = false;
    }
}
