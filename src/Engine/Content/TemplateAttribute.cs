namespace Tavi.Engine;

/// <summary>
/// Names the template that a component is made with: see <see cref="World.Make{T}"/>. Several for a class that is put on one or another.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class TemplateAttribute(params string[] paths) : Attribute
{
    public IReadOnlyList<string> Paths { get; } = paths;

    /// <summary>The template of a class, or the first of them.</summary>
    public static string PathOf<T>() where T : Component => ComponentType.Of(typeof(T)).Template?.Paths[0]
        ?? throw new InvalidOperationException($"{typeof(T).Name} names no template: give it [Template(\"…\")].");
}
