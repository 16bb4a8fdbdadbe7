namespace Tavi.Adventure;

/// <summary>What a script is for: it builds the story's state, closes a scene's books, or plays a scene.</summary>
public enum LuaType
{
    Setting = 0, Finalize = 1, Scenario = 2
}
