namespace Tavi.Engine;

/// <summary>
/// The shapes of everything that moves with ease, each from 0 to 1. Only the curve that eases in is written; easing out runs it
/// backwards, and easing both ways puts the two together.
/// </summary>
public static class Curves
{
    public delegate float Shape(float u);

    public static float Out(Shape shape, float u) => 1 - shape(1 - u);

    public static float InOut(Shape shape, float u) => u < 0.5f ? shape(2 * u) / 2 : 1 - shape(2 - 2 * u) / 2;

    public static readonly Shape Quad = u => u * u;
    public static readonly Shape Cubic = u => u * u * u;
    public static readonly Shape Quart = u => u * u * u * u;
    public static readonly Shape Quint = u => u * u * u * u * u;
    public static readonly Shape Sine = u => 1 - MathF.Cos(u * MathF.PI / 2);
    public static readonly Shape Exp = u => MathF.Pow(2, 10 * (u - 1));
    public static readonly Shape Circ = u => 1 - MathF.Sqrt(Math.Max(0, 1 - u * u));
    public static readonly Shape Bounce = u => 1 - Fall(1 - u);

    /// <summary>Draws back before it sets off, by the overshoot <paramref name="s"/>.</summary>
    public static float Back(float u, float s) => u * u * ((s + 1) * u - s);

    // Not through Out and InOut: a shape that holds the overshoot would be a new object at every call.
    public static float OutBack(float u, float s) => 1 - Back(1 - u, s);

    public static float InOutBack(float u, float s) => u < 0.5f ? Back(2 * u, s) / 2 : 1 - Back(2 - 2 * u, s) / 2;

    static float Fall(float x) => x switch
    {
        < 0.36363637f => 7.5625f * x * x,
        < 0.72727275f => 7.5625f * (x -= 0.54545456f) * x + 0.75f,
        < 0.90909094f => 7.5625f * (x -= 0.8181818f) * x + 0.9375f,
        _ => 7.5625f * (x -= 0.95454544f) * x + 0.984375f
    };
}
