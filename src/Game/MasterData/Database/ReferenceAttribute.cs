namespace Tavi.MasterData;

/// <summary>Says that a column, or each item of a list in it, names a row of another table. The content check proves it.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
public abstract class ReferenceAttribute(Type target) : Attribute
{
    public Type Target { get; } = target;

    /// <summary>The column that is named; without it the key.</summary>
    public string? Column { get; init; }

    /// <summary>Nothing is a mistake as well.</summary>
    public bool Needed { get; init; }
}

/// <inheritdoc/>
public class ReferenceAttribute<T>() : ReferenceAttribute(typeof(T));

/// <summary>Says that a column names a text, which must stand there in both languages.</summary>
public sealed class TextAttribute : ReferenceAttribute<Texts>
{
    public TextAttribute() => Column = nameof(Texts.TextID);
}
