using System.Numerics;

namespace Tavi.Framework;

/// <summary>
/// The game's random generators, and a few small operations; Toolkit/Functions has many more. Each world has generators of its own. The
/// board draws from the PCG32 one, which other threads may use as well.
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

    public static float Random(float a, float b) => Math.Min(a, b) + Math.Abs(b - a) * RandomObject.NextSingle();

    /// <summary>From the smaller bound up to, not including, the larger.</summary>
    public static int Random(int a, int b) => RandomObject.Next(Math.Min(a, b), Math.Max(a, b));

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

    public static int RandomForPCG32(int a) => RandomForPCG32(0, a);

    /// <summary>From the smaller bound up to, not including, the larger.</summary>
    public static int RandomForPCG32(int a, int b) => InRange(RandomForPCG32(), a, b);

    public static float RandomForPCG32(float a, float b) => Math.Min(a, b) + Math.Abs(b - a) * (RandomForPCG32() >> 8) / (1 << 24);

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

    static int InRange(uint draw, int a, int b) =>
        a == b ? a : Math.Min(a, b) + (int)(draw & int.MaxValue) % (Math.Max(a, b) - Math.Min(a, b));

    /// <summary>Lets a value that leaves at one end come in at the other, and tells at which it left.</summary>
    public static int RingValue<T>(ref T value, T from, T to) where T : IComparable<T>
    {
        var side = Side(value, from, to);
        value = side < 0 ? to : side > 0 ? from : value;
        return side;
    }

    public static T RingValue<T>(T value, T from, T to) where T : IComparable<T>
    {
        RingValue(ref value, from, to);
        return value;
    }

    /// <summary>A plain sum; whole numbers wrap around.</summary>
    public static T Sum<T>(IEnumerable<T> values) where T : INumber<T> =>
        values.Aggregate(T.Zero, static (sum, value) => unchecked(sum + value));

    /// <summary>The texts between two marks, such as "[a][b]"; a mark that opens again begins anew.</summary>
    public static List<string> GetIDForChunk(string? chunk, char startSplitWord, char endSplitWord)
    {
        var ids = new List<string>();
        var start = -1;
        for (var i = 0; i < (chunk?.Length ?? 0); i++)
            if (chunk![i] == endSplitWord)
            {
                if (start >= 0 && i > start)
                    ids.Add(chunk[start..i]);
                start = -1;
            }
            else if (chunk[i] == startSplitWord)
                start = i + 1;
        return ids;
    }

    static int Side<T>(T value, T from, T to) where T : IComparable<T> => value.CompareTo(from) < 0 ? -1 : value.CompareTo(to) <= 0 ? 0 : 1;
}
