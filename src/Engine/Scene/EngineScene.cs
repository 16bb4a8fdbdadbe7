namespace Tavi.Engine;

/// <summary>A set of root objects that come and go together.</summary>
public sealed class EngineScene(string name)
{
    readonly List<SceneObject> roots = [];

    public string Name { get; } = name;

    /// <summary>The objects without a parent, oldest first.</summary>
    public IReadOnlyList<SceneObject> Roots => roots;

    internal void Adopt(SceneObject root)
    {
        if (root.RootScene == this)
            return;
        root.RootScene?.roots.Remove(root);
        root.RootScene = this;
        roots.Add(root);
        root.World!.TouchTree();
    }

    internal void Drop(SceneObject root)
    {
        roots.Remove(root);
        root.RootScene = null;
    }
}
