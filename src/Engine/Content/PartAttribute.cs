namespace Tavi.Engine;

/// <summary>
/// Marks a field or property that holds a part of its object's template: an object below it, or a component there. It is filled before
/// anything runs, and the content check proves that the part exists. What may be null may be missing.
/// </summary>
/// <param name="name">
/// The object's name. "A/B" is the B below A, "Star1..3" gives an array. Without a name it is the first such component on the object
/// itself or below.
/// </param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;
}
