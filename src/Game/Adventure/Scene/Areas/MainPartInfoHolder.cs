namespace Tavi.Adventure;

/// <summary>Somebody or something in the place that the player can tap.</summary>
public sealed class MainPartInfoHolder : Component
{
    public enum InfoType
    {
        Character = 0, Item = 1, BackgroundTap = 2
    }
}
