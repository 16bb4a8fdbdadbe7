/*
 * Draws numbers, bytes and directions from generators whose state outlives the call, so a draw
 * changes what later ones get. Ranged draws take a raw number and fold it into the bounds with
 * InRange.
 */
using System.Numerics;

namespace Tavi.Framework;

/// <summary>More ways to draw from the game's random generators, and a third one, xorshift128.</summary>
public static partial class StaticFunctions
{
    /// <summary>From -1 up to 1.</summary>
    public static float Random() => 2 * RandomObject.NextSingle() - 1;

    public static void RandomBytes(byte[] array) => RandomObject.NextBytes(array);

    /// <summary>A direction, each as likely as any other.</summary>
    public static Vector3 CreateRandomVector3()
    {
        var turn = MathF.Tau * RandomObject.NextSingle();
        // Equal slices of a sphere's height have equal area, so an even height and an even turn
        // favour no direction; at height 0.6 the radius flat is 0.8.
        var height = 2 * RandomObject.NextSingle() - 1;
        var flat = MathF.Sqrt(1 - height * height);
        return new Vector3(flat * MathF.Cos(turn), flat * MathF.Sin(turn), height);
    }

    public static Vector3 CreateRandomVector3(float a, float b) => CreateRandomVector3(new Vector3(a), new Vector3(b));

    public static Vector3 CreateRandomVector3(Vector3 a, Vector3 b) =>
        new(Random(a.X, b.X), Random(a.Y, b.Y), Random(a.Z, b.Z));

    // ---- xorshift128

    public static void SetInitializeSeedToXorShift(uint seed) => Chance.XorShift = Generators.Begin(seed);

    public static uint RandomForXorShift()
    {
        var (x, y, z, w) = Chance.XorShift;
        var t = x ^ x << 11;
        // The oldest word drops out and the new one enters as W. Shifts bind tighter than ^.
        Chance.XorShift = (y, z, w, w ^ w >> 19 ^ t ^ t >> 8);
        return Chance.XorShift.W;
    }

    public static uint RandomForXorShift(uint a, uint b) => InRange(RandomForXorShift(), a, b);

    public static int RandomForXorShift(int a, int b) => InRange(RandomForXorShift(), a, b);

    public static void RandomBytesForXorShift(byte[] buffer)
    {
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)RandomForXorShift();
    }

    public static uint RandomForPCG32(uint a) => RandomForPCG32(0, a);

    public static uint RandomForPCG32(uint a, uint b) => InRange(RandomForPCG32(), a, b);

    public static void RandomBytesForPCG32(byte[] buffer)
    {
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)RandomForPCG32();
    }

    /// <summary>
    /// The larger bound is left out and the order is free: 3 and 7 with a draw of 10 give 3 + 10 %
    /// 4 = 5. Equal bounds return early, as a remainder by 0 would throw.
    /// </summary>
    static uint InRange(uint draw, uint a, uint b) => a == b ? a : Math.Min(a, b) + draw % (Math.Max(a, b) - Math.Min(a, b));
}
