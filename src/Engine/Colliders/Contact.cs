namespace Tavi.Engine;

/// <summary>Two colliders of different objects that lie over one another.</summary>
/// <param name="Own">The one on the listener's object.</param>
public readonly record struct Contact(Collider Own, Collider Other)
{
    /// <summary>Neither of the two is a trigger.</summary>
    public bool IsSolid => !Own.IsTrigger && !Other.IsTrigger;
}
