namespace Tavi.Adventure;

/// <summary>What of the adventure is shown: the place with its people, a scene of the story, or the map.</summary>
public enum ePartState
{
    MainPart = 0, ScenarioPart = 1, MapPart = 2, PartState_Max = 3
}

public static class AdventurePartStateExtension
{
    /// <summary>How loud a tap is there.</summary>
    public static float GetTapSeVolume(this ePartState part) => part == ePartState.ScenarioPart ? 0.5f : 0.8f;
}
