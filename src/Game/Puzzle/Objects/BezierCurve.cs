using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Leads a point along a curve that two control points bend. Its owner moves it once a frame.</summary>
public sealed class BezierCurve
{
    Vector2 start, dest, control1, control2;
    float totalTime, elapsed;

    /// <summary>Where the point is now.</summary>
    public Vector2 NowPos { get; private set; }

    public void Initialize(Vector2 startPosition, Vector2 destPosition, Vector2 controlPosition1, Vector2 controlPosition2, float totalTime)
    {
        (start, dest, control1, control2) = (startPosition, destPosition, controlPosition1, controlPosition2);
        (this.totalTime, elapsed, NowPos) = (totalTime, 0, startPosition);
    }

    /// <summary>One step. True once it has arrived.</summary>
    public bool Run()
    {
        elapsed = Math.Min(totalTime, elapsed + Global.DeltaTime);
        var t = totalTime > 0 ? elapsed / totalTime : 1;
        var s = 1 - t;
        NowPos = s * s * s * start + 3 * s * s * t * control1 + 3 * s * t * t * control2 + t * t * t * dest;
        return elapsed >= totalTime;
    }
}
