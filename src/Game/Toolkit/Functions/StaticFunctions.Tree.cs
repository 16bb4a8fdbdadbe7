using System.Numerics;

namespace Tavi.Framework;

/// <summary>Searches in the tree of scene objects, and a way to move one of them.</summary>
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

    public static bool IsParent(SceneObject child, SceneObject findParent) =>
        child != findParent && child.Transform.IsWithin(findParent.Transform);

    /// <summary>What lies between an object and one below it, the nearest to the lower one first.</summary>
    public static List<SceneObject> GetParentList(SceneObject rootGameobject, SceneObject endGameobject)
    {
        var line = new List<SceneObject>();
        if (IsParent(endGameobject, rootGameobject))
            for (var at = endGameobject.Transform.Parent; at is not null && at != rootGameobject.Transform; at = at.Parent)
                line.Add(at.Object);
        return line;
    }

    /// <summary>
    /// Moves something from place to place as a curve tells from 0 to 1, for as long as the curve is. The caller runs it.
    /// </summary>
    /// <param name="isEndOfFrame">Moves after each frame is drawn, instead of before.</param>
    public static IEnumerator<Wait> MoveTransformRoutine(Vector3 startPos, Vector3 endPos, Curve curve, Transform moveTarget,
        Action? callback = null, bool isEndOfFrame = false)
    {
        for (var elapsed = 0f; elapsed < curve.Duration; elapsed += Global.DeltaTime)
        {
            moveTarget.Position = Vector3.Lerp(startPos, endPos, Math.Clamp(curve.At(elapsed), 0, 1));
            yield return isEndOfFrame ? Wait.EndOfFrame : Wait.Frame;
        }
        moveTarget.Position = endPos;
        callback?.Invoke();
    }
}
