/*
 * Computes a rate for t / d and scales it to b + c * rate. The third number is the change and not
 * the end value: going from 10 to 4 takes c = -6. Function is the entry, Rate picks the shape from
 * Curves, and Swing supplies the elastic one. Nothing on the way checks the time, so the caller
 * keeps d above 0 and t between 0 and d.
 */
namespace Tavi.Utilities;

/// <summary>Eased values in the form start, change and duration, as the puzzle's moving things use them.</summary>
public class Easing
{
    /// <summary>
    /// The in and out curves get it as it is, the in-out curve times 1.525, about 2.595.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>
    /// After Linear the numbers run in threes: in, out, in-out. A number without a member, such as
    /// 28, ends as 0 in Function.
    /// </summary>
    public enum Type
    {
        Linear = 0, QuadraticEasingIn = 1, QuadraticEasingOut = 2, QuadraticEasingInOut = 3, CubicEasingIn = 4, CubicEasingOut = 5,
        CubicEasingInOut = 6, QuarticEasingIn = 7, QuarticEasingOut = 8, QuarticEasingInOut = 9, QuinticEasingIn = 10,
        QuinticEasingOut = 11, QuinticEasingInOut = 12, SinusoidalEasingIn = 13, SinusoidalEasingOut = 14, SinusoidalEasingInOut = 15,
        ExponentialEasingIn = 16, ExponentialEasingOut = 17, ExponentialEasingInOut = 18, CircularEasingIn = 19,
        CircularEasingOut = 20, CircularEasingInOut = 21, ElasticEasingIn = 22, ElasticEasingOut = 23, ElasticEasingInOut = 24,
        BackEasingIn = 25, BackEasingOut = 26, BackEasingInOut = 27
    }

    /// <summary>
    /// A shape takes one argument, so the period is bound here: one swing lasts 0.3 of the way. The
    /// quarter period in Swing puts the sine at -1 for u = 1, and the minus sign turns the last
    /// swing up towards the end.
    /// </summary>
    static readonly Curves.Shape Elastic = u => Swing(u, 0.3f);
    /// <summary>
    /// Only the in-out form uses this longer period, with about 2.2 swings between 0 and 1 instead
    /// of 3.3.
    /// </summary>
    static readonly Curves.Shape WideElastic = u => Swing(u, 0.45f);

    /// <summary>The value at time t of a curve from b that changes by c over duration d; 0 for an unknown type.</summary>
    public static float Function(Type type, float t, float b, float c, float d) => Rate(type, t / d) is { } rate ? b + c * rate : 0;

    /// <summary>
    /// Null marks an unknown type because 0 is a proper rate, for which Function must answer b.
    /// </summary>
    static float? Rate(Type type, float u) => type switch
    {
        Type.Linear => u,
        Type.QuadraticEasingIn => Curves.Quad(u),
        Type.QuadraticEasingOut => Curves.Out(Curves.Quad, u),
        Type.QuadraticEasingInOut => Curves.InOut(Curves.Quad, u),
        Type.CubicEasingIn => Curves.Cubic(u),
        Type.CubicEasingOut => Curves.Out(Curves.Cubic, u),
        Type.CubicEasingInOut => Curves.InOut(Curves.Cubic, u),
        Type.QuarticEasingIn => Curves.Quart(u),
        Type.QuarticEasingOut => Curves.Out(Curves.Quart, u),
        Type.QuarticEasingInOut => Curves.InOut(Curves.Quart, u),
        Type.QuinticEasingIn => Curves.Quint(u),
        Type.QuinticEasingOut => Curves.Out(Curves.Quint, u),
        Type.QuinticEasingInOut => Curves.InOut(Curves.Quint, u),
        Type.SinusoidalEasingIn => Curves.Sine(u),
        Type.SinusoidalEasingOut => Curves.Out(Curves.Sine, u),
        Type.SinusoidalEasingInOut => Curves.InOut(Curves.Sine, u),
        Type.ExponentialEasingIn => Curves.Exp(u),
        Type.ExponentialEasingOut => Curves.Out(Curves.Exp, u),
        Type.ExponentialEasingInOut => Curves.InOut(Curves.Exp, u),
        Type.CircularEasingIn => Curves.Circ(u),
        Type.CircularEasingOut => Curves.Out(Curves.Circ, u),
        Type.CircularEasingInOut => Curves.InOut(Curves.Circ, u),
        Type.ElasticEasingIn => Elastic(u),
        Type.ElasticEasingOut => Curves.Out(Elastic, u),
        Type.ElasticEasingInOut => Curves.InOut(WideElastic, u),
        Type.BackEasingIn => Curves.Back(u, Overshoot),
        Type.BackEasingOut => Curves.OutBack(u, Overshoot),
        Type.BackEasingInOut => Curves.InOutBack(u, Overshoot * 1.525f),
        _ => null
    };

    /// <summary>Swings ever wider until it reaches its end.</summary>
    static float Swing(float u, float period) => u switch
    {
        0 => 0,
        1 => 1,
        _ => -Curves.Exp(u) * MathF.Sin((u - 1 - period / 4) * MathF.Tau / period)
    };
}
