using Tavi.Framework;

namespace Tavi.Utilities;

/// <summary>A number on its way along a curve, moved by its owner once a frame.</summary>
public sealed class EasingFloat : Easing
{
    float startValue, destValue, totalTime, elapsedTime;
    Type type;
    bool isArrived;

    /// <summary>The value now.</summary>
    public float NowValue { get; private set; }

    public void Initialize(float startValue, float destValue, float totalTime, Type type)
    {
        (this.startValue, this.destValue, this.totalTime, this.type) = (startValue, destValue, totalTime, type);
        (NowValue, elapsedTime, isArrived) = (startValue, 0, false);
    }

    /// <summary>One step. True once it has arrived; that step sets the very end.</summary>
    public bool Run()
    {
        if (isArrived)
            return true;
        elapsedTime += Global.DeltaTime;
        isArrived = elapsedTime >= totalTime;
        NowValue = isArrived ? destValue : Function(type, elapsedTime, startValue, destValue - startValue, totalTime);
        return isArrived;
    }
}
