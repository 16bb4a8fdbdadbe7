using System.Numerics;
using Tavi.Framework;

namespace Tavi.Utilities;

/// <summary>A place on its way, with a curve for each axis, moved by its owner once a frame.</summary>
public sealed class EasingVector : Easing
{
    Vector2 startPos, destPos;
    float totalTime, elapsedTime;
    Type typeX, typeY;
    bool isArrived;

    /// <summary>The place now.</summary>
    public Vector2 NowPos { get; private set; }

    public void Initialize(Vector2 startPos, Vector2 destPos, float totalTime, Type typeX, Type typeY)
    {
        (this.startPos, this.destPos, this.totalTime, this.typeX, this.typeY) = (startPos, destPos, totalTime, typeX, typeY);
        (NowPos, elapsedTime, isArrived) = (startPos, 0, false);
    }

    /// <summary>One step. True once it has arrived; that step sets the very end.</summary>
    public bool Run() => Run(Global.DeltaTime);

    public bool Run(float seconds)
    {
        if (isArrived)
            return true;
        elapsedTime += seconds;
        isArrived = elapsedTime >= totalTime;
        NowPos = isArrived
            ? destPos
            : new Vector2(
                Function(typeX, elapsedTime, startPos.X, destPos.X - startPos.X, totalTime),
                Function(typeY, elapsedTime, startPos.Y, destPos.Y - startPos.Y, totalTime));
        return isArrived;
    }
}
