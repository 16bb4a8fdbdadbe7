namespace Tavi.Engine;

/// <summary>A point of a curve. Without tangents the curve is flat there, so that it eases in and out.</summary>
public readonly record struct CurveKey(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A smooth line through keys, read at a time. Before the first key and after the last it stays level.</summary>
public sealed record Curve(params CurveKey[] Keys)
{
    /// <summary>From 0 to 1 in one second, eased at both ends.</summary>
    public static readonly Curve Smooth = new(new CurveKey(0, 0), new CurveKey(1, 1));

    public static readonly Curve Linear = new(new CurveKey(0, 0, 1, 1), new CurveKey(1, 1, 1, 1));

    /// <summary>Time of the last key.</summary>
    public float Duration => Keys.Length == 0 ? 0 : Keys[^1].Time;

    public float At(float time)
    {
        if (Keys.Length == 0)
            return 0;
        if (time <= Keys[0].Time)
            return Keys[0].Value;
        for (var i = 1; i < Keys.Length; i++)
        {
            var (from, to) = (Keys[i - 1], Keys[i]);
            if (time >= to.Time)
                continue;
            var length = to.Time - from.Time;
            var t = (time - from.Time) / length;
            var (t2, t3) = (t * t, t * t * t);
            return (2 * t3 - 3 * t2 + 1) * from.Value + (t3 - 2 * t2 + t) * length * from.Out
                + (3 * t2 - 2 * t3) * to.Value + (t3 - t2) * length * to.In;
        }
        return Keys[^1].Value;
    }
}
