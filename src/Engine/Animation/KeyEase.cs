namespace Tavi.Engine;

/// <summary>How a value gets from one key to the next.</summary>
public enum KeyEase
{
    /// <summary>Eased at both ends.</summary>
    Smooth,
    Linear,

    /// <summary>Begins slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,

    /// <summary>Shoots a little beyond its goal.</summary>
    Back,

    /// <summary>Swings into its goal.</summary>
    Elastic,

    /// <summary>Bounces off its goal.</summary>
    Bounce,

    /// <summary>Stays, then jumps.</summary>
    Step
}

static class KeyEases
{
    public static float Apply(this KeyEase ease, float t) => ease switch
    {
        KeyEase.Linear => t,
        KeyEase.In => Curves.Quad(t),
        KeyEase.Out => Curves.Out(Curves.Quad, t),
        KeyEase.Back => Curves.OutBack(t, 1.7f),
        KeyEase.Elastic => t <= 0 ? 0 : t >= 1 ? 1 : 1 + MathF.Pow(2, -9 * t) * MathF.Sin((t * 3.3f - 0.25f) * MathF.Tau),
        KeyEase.Bounce => Curves.Out(Curves.Bounce, t),
        KeyEase.Step => t < 1 ? 0 : 1,
        _ => t * t * (3 - 2 * t)
    };
}
