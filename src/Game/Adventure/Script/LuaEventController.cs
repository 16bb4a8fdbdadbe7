using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>
/// The bridge from scripts to the adventure: holds the objects that carry out the commands, and what several of them must know of the
/// running scene. There is one for each visit of the adventure.
/// </summary>
public sealed class LuaEventController
{
    readonly Dictionary<Type, object> families = [];
    readonly List<Func<bool>> loads = [];

    public LuaEventController()
    {
        ScriptManager.Instance.Initialize();
        Functions = [.. CommandTable.All.Select(command => new ScriptFunction(command, Get(command.Method.DeclaringType!)))];
    }

    public AdventureManager Hub { get; } = AdventureManager.Instance;

    /// <summary>The characters of the scene by their ids.</summary>
    public Dictionary<string, CharacterDataBase.CharacterItem> LoadedCharacters { get; } = [];

    /// <summary>Who speaks from which balloon.</summary>
    public Dictionary<string, int> BalloonIndexes { get; } = [];

    /// <summary>Whose name stood over the last message.</summary>
    public string NowNameID { get; set; } = "";

    /// <summary>The next message is said without moving lips.</summary>
    public bool IsNotLipSync { get; set; }

    internal IReadOnlyList<ScriptFunction> Functions { get; }

    /// <summary>The object that carries out a group of commands, for callers other than scripts.</summary>
    public T Get<T>() where T : class => (T)Get(typeof(T));

    object Get(Type type) => families.TryGetValue(type, out var known) ? known : families[type] = Activator.CreateInstance(type, this)!;

    /// <summary>The scene waits for this before anybody speaks.</summary>
    public void AddLoad(Func<bool> isDone) => loads.Add(isDone);

    public bool IsLoaded()
    {
        for (var i = loads.Count - 1; i >= 0; i--)
            if (loads[i]())
                loads.RemoveAt(i);
        return loads.Count == 0;
    }

    /// <summary>Forgets the scene, and clears away what it has left.</summary>
    public void ScenarioInitialize()
    {
        loads.Clear();
        LoadedCharacters.Clear();
        BalloonIndexes.Clear();
        (NowNameID, IsNotLipSync) = ("", false);
        foreach (var family in families.Values.OfType<ILeavesTraces>())
            family.ClearScene();
    }

    public void DestroySelf() => ScenarioInitialize();

    // ---- where things lie

    /// <summary>AB_CD_EF lies at Item/AB_CD/AB_CD_EF.</summary>
    public static string GetItemPath(string id) => $"Item/{string.Join('_', id.Split('_').Take(2))}/{id}";

    /// <summary>A_01_02 lies at Character/A/01/02/A_01_02.</summary>
    public static string GetCharacterPath(string id) => $"Character/{id.Replace('_', '/')}/{id}";

    /// <summary>Black for a name that is none.</summary>
    public static Color GetColorToString(string name) => name switch
    {
        "green" => new Color(0, 1, 0),
        "yellow" => new Color(1, 0.92156863f, 0.015686275f),
        "red" => new Color(1, 0, 0),
        "cyan" => new Color(0, 1, 1),
        "clear" => new Color(0, 0, 0, 0),
        "magenta" => new Color(1, 0, 1),
        "blue" => new Color(0, 0, 1),
        "grey" or "gray" => new Color(0.5f, 0.5f, 0.5f),
        "white" => new Color(1, 1, 1),
        _ => new Color(0, 0, 0)
    };
}
