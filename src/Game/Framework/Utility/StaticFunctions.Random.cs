using System.Numerics;

namespace Tavi.Framework;

/// <summary>
/// The game's random generators; each world has its own. The board draws from the PCG32 one, which other threads may use as well.
/// </summary>
public static partial class StaticFunctions
{
    const ulong PCGDefaultInc = 1442695040888963407;
    const int ChoiceSteps = 10000;

    static readonly Lock Draw = new();
    static readonly WorldLocal<Generators> Made = new();

    /// <summary>What the generators of one world go on from.</summary>
    sealed class Generators(ulong seed)
    {
        public System.Random Common { get; } = new((int)seed);
        public ulong State { get; set; } = seed;
        public ulong Increment { get; set; } = PCGDefaultInc;
        public (uint X, uint Y, uint Z, uint W) XorShift { get; set; } = Begin((uint)seed);

        public static (uint, uint, uint, uint) Begin(uint seed) => (123456789, 362436069, 521288629, seed);
    }

    static Generators Chance
    {
        get
        {
            lock (Draw)
                return Made.Value ??= new Generators((ulong)System.Random.Shared.NextInt64());
        }
    }

    static System.Random RandomObject => Chance.Common;

    /// <summary>Lets all generators of this world begin anew: what is done after the same seed goes the same way.</summary>
    public static void SetSeed(int seed)
    {
        lock (Draw)
            Made.Value = new Generators((ulong)seed);
    }

    /// <summary>From -1 up to 1.</summary>
    public static float Random() => 2 * RandomObject.NextSingle() - 1;

    public static float Random(float a, float b) => Math.Min(a, b) + Math.Abs(b - a) * RandomObject.NextSingle();

    /// <summary>From the smaller bound up to, not including, the larger.</summary>
    public static int Random(int a, int b) => RandomObject.Next(Math.Min(a, b), Math.Max(a, b));

    public static void RandomBytes(byte[] array) => RandomObject.NextBytes(array);

    /// <summary>A direction, each as likely as any other.</summary>
    public static Vector3 CreateRandomVector3()
    {
        var turn = MathF.Tau * RandomObject.NextSingle();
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

    // ---- PCG32

    public static void SetInitializeSeedToPCG32(ulong seed, ulong inc = PCGDefaultInc)
    {
        lock (Draw)
            (Chance.State, Chance.Increment) = (seed, inc);
    }

    public static uint RandomForPCG32()
    {
        ulong old;
        lock (Draw)
        {
            var chance = Chance;
            old = chance.State;
            chance.State = old * 6364136223846793005 + (chance.Increment | 1);
        }
        return BitOperations.RotateRight((uint)((old >> 18 ^ old) >> 27), (int)(old >> 59));
    }

    public static uint RandomForPCG32(uint a) => RandomForPCG32(0, a);

    public static int RandomForPCG32(int a) => RandomForPCG32(0, a);

    public static uint RandomForPCG32(uint a, uint b) => InRange(RandomForPCG32(), a, b);

    /// <summary>From the smaller bound up to, not including, the larger.</summary>
    public static int RandomForPCG32(int a, int b) => InRange(RandomForPCG32(), a, b);

    public static float RandomForPCG32(float a, float b) => Math.Min(a, b) + Math.Abs(b - a) * (RandomForPCG32() >> 8) / (1 << 24);

    public static void RandomBytesForPCG32(byte[] buffer)
    {
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)RandomForPCG32();
    }

    /// <summary>An index, each as likely as its weight is large.</summary>
    public static int RandomChooseForPCG32(float[] probs)
    {
        var target = Sum(probs) * RandomForPCG32(ChoiceSteps) / ChoiceSteps;
        for (var i = 0; i < probs.Length; i++)
        {
            if (target < probs[i])
                return i;
            target -= probs[i];
        }
        return probs.Length - 1;
    }

    static uint InRange(uint draw, uint a, uint b) => a == b ? a : Math.Min(a, b) + draw % (Math.Max(a, b) - Math.Min(a, b));

    static int InRange(uint draw, int a, int b) =>
        a == b ? a : Math.Min(a, b) + (int)(draw & int.MaxValue) % (Math.Max(a, b) - Math.Min(a, b));
}
