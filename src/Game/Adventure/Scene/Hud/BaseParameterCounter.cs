namespace Tavi.Adventure;

/// <summary>One of the player's numbers at the top of the screen.</summary>
public abstract class BaseParameterCounter : BaseNormalUIAdventure
{
    /// <summary>Things that are won fly here, and what is spent flies off from here.</summary>
    [Part("Icon")] public Transform IconTrans { get; } = null!;
}
