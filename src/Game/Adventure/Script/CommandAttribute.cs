namespace Tavi.Adventure;

/// <summary>
/// Makes a public method a command that scripts can call. Its class lies in <c>Commands</c> and is made with the bridge as its only
/// argument.
/// </summary>
/// <param name="name">What scripts call it, where that is not the method's own name.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CommandAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;

    /// <summary>
    /// What it changes is saved. In a scene that is read again it does nothing: that one gives nothing and changes nothing.
    /// </summary>
    public bool Lasts { get; init; }
}
