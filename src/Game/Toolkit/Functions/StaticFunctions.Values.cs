using System.Numerics;

namespace Tavi.Framework;

/// <summary>Small operations on values, flags and bytes.</summary>
public static partial class StaticFunctions
{
    public static bool Compare(float a, float b, float epsilon) => MathF.Abs(a - b) <= epsilon;

    public static bool Compare(double a, double b, double epsilon) => Math.Abs(a - b) <= epsilon;

    public static T Min<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) <= 0 ? a : b;

    public static T Max<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) < 0 ? b : a;

    /// <summary>The largest; the first of equals.</summary>
    public static T Max<T>(T[] values) where T : IComparable<T> => values.Aggregate(Max);

    public static void MinMax<T>(ref T min, ref T max, T a, T b) where T : IComparable<T> =>
        (min, max) = a.CompareTo(b) <= 0 ? (a, b) : (b, a);

    /// <summary>Keeps a value within two bounds, in whichever order they are given.</summary>
    public static T Clamp<T>(T value, T from, T to) where T : IComparable<T>
    {
        MinMax(ref from, ref to, from, to);
        RangeValue(ref value, from, to);
        return value;
    }

    /// <summary>Keeps a value within bounds and tells where it was: -1 below, 0 within, 1 above.</summary>
    public static int RangeValue<T>(ref T value, T from, T to) where T : IComparable<T>
    {
        var side = Side(value, from, to);
        value = side < 0 ? from : side > 0 ? to : value;
        return side;
    }

    public static float Lerp(float start, float end, float amount) => (end - start) * amount + start;

    public static float LowPassFilter(float value, float oldVal, float alpha) => oldVal * alpha + value * (1 - alpha);

    public static Vector3 LowPassFilter(Vector3 value, Vector3 oldVal, float alpha) => oldVal * alpha + value * (1 - alpha);

    public static float HighPassFilter(float value, float oldVal, float alpha) => value - LowPassFilter(value, oldVal, alpha);

    public static Vector3 HighPassFilter(Vector3 value, Vector3 oldVal, float alpha) => value - LowPassFilter(value, oldVal, alpha);

    public static void EnableState<T>(ref T value, T flag) where T : IBinaryInteger<T> => value |= flag;

    public static void DisabledState<T>(ref T value, T flag) where T : IBinaryInteger<T> => value &= ~flag;

    /// <summary>Whether every bit of the flag is set.</summary>
    public static bool IsState<T>(T value, T flag) where T : IBinaryInteger<T> => (value & flag) == flag;

    public static bool IsNotState<T>(T value, T flag) where T : IBinaryInteger<T> => !IsState(value, flag);

    /// <summary>The bits in reverse order.</summary>
    public static byte Reverse(byte value)
    {
        var reversed = 0;
        for (var bit = 0; bit < 8; bit++)
            reversed |= (value >> bit & 1) << 7 - bit;
        return (byte)reversed;
    }

    public static bool CompareBytes(byte[] a, byte[] b) => a.AsSpan().SequenceEqual(b);

    /// <summary>Samples of a bell of height a and width c whose peak stands b beside the middle; their number is odd.</summary>
    public static float[] GaussianFunction(int samplingCount, float a, float b, float c)
    {
        var samples = new float[samplingCount | 1];
        for (var i = 0; i < samples.Length; i++)
        {
            var distance = i - samples.Length / 2 - b;
            samples[i] = a * MathF.Exp(-distance * distance / (2 * c * c));
        }
        return samples;
    }

    /// <summary>The same with the height that makes it a normal distribution.</summary>
    public static float[] GaussianNormalizeFunction(int samplingCount, float u, float sigma) =>
        GaussianFunction(samplingCount, 1 / (sigma * MathF.Sqrt(MathF.Tau)), u, sigma);

    public static bool WriteFile(string filePath, byte[]? bytes)
    {
        if (bytes is not { Length: > 0 })
            return false;
        try
        {
            File.WriteAllBytes(filePath, bytes);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"The file {filePath} cannot be written", failure);
            return false;
        }
    }

    public static bool ReadFile(out byte[]? binaryData, string filePath)
    {
        binaryData = null;
        try
        {
            binaryData = File.ReadAllBytes(filePath);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }
    }
}
