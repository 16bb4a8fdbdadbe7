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

    [Setting] public int SiblingIndex { get; set; }

    [Setting] public int SortingOrder { get; set; }

    /// <summary>The template of a thing in the background.</summary>
    [Setting] public string BGObjectPath { get; set; } = "";

    public string NotExtensionBGObjectPath => ScriptableAreaInfo.WithoutExtension(BGObjectPath);
}
