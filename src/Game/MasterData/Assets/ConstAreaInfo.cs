using System.Numerics;

namespace Tavi.MasterData;

/// <summary>A layer of an area, a thing in its background, or a place.</summary>
public sealed class ConstAreaInfo
{
    [Setting] public string Name { get; set; } = "";

    /// <summary>Layer and Background together make a layer of the background.</summary>
    [Setting] public eAreaObjectType Type { get; set; }

    [Setting] public Vector3 WorldPos { get; set; }

    [Setting] public Vector3 LocalScale { get; set; } = Vector3.One;

    /// <summary>The layer that it hangs in.</summary>
    [Setting] public string ParentName { get; set; } = "";

    /// <summary>Its place among what hangs in the same layer; the first is drawn first.</summary>
    [Setting] public int SiblingIndex { get; set; }

    [Setting] public int SortingOrder { get; set; }

    /// <summary>
    /// It belongs to the picture, as a lamp to its wall, and moves and grows with it. Anything else stands on the ground, and stays in
    /// sight in a window of any shape.
    /// </summary>
    [Setting] public bool InPicture { get; set; }

    /// <summary>The template of a thing in the background.</summary>
    [Setting] public string BGObjectPath { get; set; } = "";

    public string NotExtensionBGObjectPath => ScriptableAreaInfo.WithoutExtension(BGObjectPath);
}
