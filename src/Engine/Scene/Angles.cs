using System.Numerics;

namespace Tavi.Engine;

/// <summary>Between angles in degrees and rotations: z turns first, then x, then y.</summary>
public static class Angles
{
    const float ToRadians = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 degrees) =>
        degrees == Vector3.Zero
            ? Quaternion.Identity
            : Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Vector3 FromRotation(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        var sinX = Math.Clamp(-m.M32, -1, 1);
        // Looking straight up or down, y and z turn about the same axis; all of it is told as z.
        return MathF.Abs(sinX) > 0.99999f
            ? new Vector3(MathF.CopySign(90, sinX), 0, MathF.Atan2(-m.M21, m.M11) / ToRadians)
            : new Vector3(MathF.Asin(sinX), MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22)) / ToRadians;
    }

    /// <summary>Each angle as its equal from 0 up to, not including, 360.</summary>
    public static Vector3 Wrap(Vector3 degrees) => new(Wrap(degrees.X), Wrap(degrees.Y), Wrap(degrees.Z));

    public static float Wrap(float degrees)
    {
        var wrapped = degrees % 360;
        if (wrapped < 0)
            wrapped += 360;
        return wrapped >= 360 ? 0 : wrapped;
    }
}
