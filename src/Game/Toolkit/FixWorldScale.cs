using System.Numerics;
using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Keeps its size in the world, however its parents grow and shrink.</summary>
public sealed class FixWorldScale : Component
{
    [Setting] public Vector3 worldScale { get; set; } = Vector3.One;

    [Setting] public bool StopFix { get; set; }

    protected override void OnLateFrame()
    {
        if (!StopFix && Transform.WorldScale != worldScale)
            Transform.SetWorldScale(worldScale);
    }
}
