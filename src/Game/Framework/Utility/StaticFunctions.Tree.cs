namespace Tavi.Framework;

/// <summary>Searches in the tree of scene objects.</summary>
public static partial class StaticFunctions
{
    /// <summary>The objects of a name that are reached through parents of the same name.</summary>
    public static List<SceneObject> FindChildren(SceneObject rootObject, string objectName)
    {
        var found = new List<SceneObject>();
        foreach (var child in rootObject.Transform.Children)
            if (child.Object.Name == objectName)
            {
                found.Add(child.Object);
                found.AddRange(FindChildren(child.Object, objectName));
            }
        return found;
    }

    /// <summary>All that hangs below, each before what hangs below it, down to a depth.</summary>
    public static List<SceneObject> GetAllSceneObjectsInChildren(SceneObject rootObject, int recursiveCount = int.MaxValue)
    {
        var found = new List<SceneObject>();
        foreach (var child in rootObject.Transform.Children)
        {
            found.Add(child.Object);
            if (recursiveCount > 1)
                found.AddRange(GetAllSceneObjectsInChildren(child.Object, recursiveCount - 1));
        }
        return found;
    }

    public static bool IsParent(SceneObject child, SceneObject findParent) => child != findParent && child.Transform.IsWithin(findParent.Transform);

    /// <summary>What lies between an object and one below it, the nearest to the lower one first.</summary>
    public static List<SceneObject> GetParentList(SceneObject rootGameobject, SceneObject endGameobject)
    {
        var line = new List<SceneObject>();
        if (IsParent(endGameobject, rootGameobject))
            for (var at = endGameobject.Transform.Parent; at is not null && at != rootGameobject.Transform; at = at.Parent)
                line.Add(at.Object);
        return line;
    }
}
