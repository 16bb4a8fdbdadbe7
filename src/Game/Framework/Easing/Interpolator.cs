using System.Numerics;

namespace Tavi.Framework;

/// <summary>A value that goes straight from its start to its end, moved by its owner once a frame.</summary>
public abstract class Interpolator<T> where T : struct
{
    float totalTime, currentTime;
    bool active;

    private protected T Start, End, Value;

    public void Initialize(T start, T end, float time)
    {
        (Start, End, Value) = (start, end, start);
        (totalTime, currentTime, active) = (time, 0, true);
    }

    public bool IsActive() => active;

    public float GetRate() => totalTime <= 0 ? 1 : currentTime / totalTime;

    public T GetValue() => Value;

    public void Stop() => active = false;

    /// <summary>One step. False once it has ended.</summary>
    public bool Run()
    {
        if (active)
        {
            currentTime += Global.DeltaTime;
            if (totalTime <= currentTime)
                (currentTime, active) = (totalTime, false);
        }
        Value = Between(GetRate());
        return active;
    }

    private protected abstract T Between(float rate);
}

public sealed class FloatInterpolator : Interpolator<float>
{
    private protected override float Between(float rate) => Start * (1 - rate) + End * rate;
}

/// <summary>Whole numbers, cut off towards zero.</summary>
public sealed class IntInterpolator : Interpolator<int>
{
    private protected override int Between(float rate) => (int)(Start * (1 - rate) + End * rate);
}

public sealed class VectorInterpolator : Interpolator<Vector3>
{
    private protected override Vector3 Between(float rate) => Start * (1 - rate) + End * rate;
}
