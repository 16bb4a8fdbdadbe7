/*
 * Adds up frame time and turns it into a Z angle from 0 to 360 through an easing curve, set anew
 * each frame.
 */
using Tavi.Common;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Turns for ever.</summary>
public sealed class ImageRotateInfinity : Component
{
    float passed;

    /// <summary>Seconds for a turn.</summary>
    [Setting] public float fLoopInterval { get; set; } = 10;

    /// <summary>How it gets through each turn.</summary>
    [Setting] public Ease rotateType { get; set; } = Ease.Linear;

    [Setting] public bool bReverseRotate { get; set; }

    protected override void OnFrame()
    {
        // With 10 seconds, 9.99 may become 10.01; Min below holds that at 10, and the next frame
        // restarts at 0.
        passed = passed >= fLoopInterval ? 0 : passed + Global.DeltaTime;
        var angle = Easing.Get(rotateType, Math.Min(passed, fLoopInterval), fLoopInterval, 0, 360, 1);
        Transform.SetEulerAnglesZ(bReverseRotate ? -angle : angle);
    }
}
