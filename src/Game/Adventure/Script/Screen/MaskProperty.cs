using System.Numerics;

namespace Tavi.Adventure;

/// <summary>A hole in the dark of a lesson, as a template writes it.</summary>
public sealed class MaskProperty
{
    [Setting] public string maskSpriteID { get; set; } = "";

    [Setting] public Vector3 localPosition { get; set; }

    [Setting] public Vector3 localScale { get; set; }
}
