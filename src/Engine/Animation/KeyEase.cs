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
    public static float Apply(this KeyEase ease, float t)
    {
        var rest = 1 - t;
        return ease switch
        {
            KeyEase.Linear => t,
            KeyEase.In => t * t,
            KeyEase.Out => 1 - rest * rest,
            KeyEase.Back => 1 - rest * rest * (2.7f * rest - 1.7f),
            KeyEase.Elastic => t <= 0 ? 0 : t >= 1 ? 1 : 1 + MathF.Pow(2, -9 * t) * MathF.Sin((t * 3.3f - 0.25f) * MathF.Tau),
            KeyEase.Bounce => Bounce(t),
            KeyEase.Step => t < 1 ? 0 : 1,
            _ => t * t * (3 - 2 * t)
        };
    }

    static float Bounce(float t) => t switch
    {
        < 0.3636f => 7.5625f * t * t,
        < 0.7273f => 7.5625f * (t - 0.5455f) * (t - 0.5455f) + 0.75f,
        < 0.9091f => 7.5625f * (t - 0.8182f) * (t - 0.8182f) + 0.9375f,
        _ => 7.5625f * (t - 0.9545f) * (t - 0.9545f) + 0.984375f
    };
}
