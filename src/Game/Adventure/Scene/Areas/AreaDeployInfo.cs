using System.Numerics;

namespace Tavi.Adventure;

/// <summary>
/// Stands on the template of a person or thing and says how it is placed: its middle, where a touch finds it, its shadow.
/// </summary>
public sealed class AreaDeployInfo : Component
{
    /// <summary>Its middle, seen from where it stands.</summary>
    [Setting] public Vector3 Middle { get; set; }

    /// <summary>How large it is there, in parts of its own size.</summary>
    [Setting] public float Scale { get; set; } = 1;

    [Setting] public bool HasShadow { get; set; } = true;

    /// <summary>Where the mark of a mission floats.</summary>
    [Setting] public Vector2 MarkPlace { get; set; }

    /// <summary>The middles of what can be touched, such as a body and the tray in its hand, and how large each is.</summary>
    [Setting] public Vector2[] TapCenters { get; set; } = [Vector2.Zero];

    [Setting] public Vector2[] TapSizes { get; set; } = [Vector2.One];

    [Setting] public Vector3 ShadowScale { get; set; } = Vector3.One;
}
