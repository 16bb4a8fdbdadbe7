using System.Runtime.CompilerServices;

namespace Tavi.Storage;

/// <summary>
/// Marks what stands in the saved document; everything else stays out. The name there is the member's own with a small first letter,
/// unless another is given, and the order is that of the source file.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SavedAttribute(string? name = null, [CallerLineNumber] int line = 0) : Attribute
{
    public string? Name { get; } = name;

    public int Line { get; } = line;

    /// <summary>Stands in the document only when there is something to say.</summary>
    public bool IsOptional { get; init; }
}
