namespace Tavi.Content.Sounds.Synthesis;

/// <summary>A stretch of stereo sound that grows as things are added to it.</summary>
sealed class Tape
{
    public const int Rate = 44100;

    float[] left, right;

    public Tape(int length = 0) => (left, right, Length) = (new float[length], new float[length], length);

    public int Length { get; private set; }

    public Span<float> Left => left.AsSpan(0, Length);

    public Span<float> Right => right.AsSpan(0, Length);

    public double Seconds => (double)Length / Rate;

    public static int Samples(double seconds) => (int)Math.Min(int.MaxValue, Math.Round(seconds * Rate));

    public void Add(Tape other, int at = 0, float leftGain = 1, float rightGain = 1)
        => Add(other.Left, other.Right, at, leftGain, rightGain);

    public void Add(ReadOnlySpan<float> fromLeft, ReadOnlySpan<float> fromRight, int at, float leftGain, float rightGain)
    {
        Grow(at + fromLeft.Length);
        Mix(fromLeft, left.AsSpan(at), leftGain);
        Mix(fromRight, right.AsSpan(at), rightGain);
    }

    public void Scale(float gain)
    {
        foreach (ref var sample in Left)
            sample *= gain;
        foreach (ref var sample in Right)
            sample *= gain;
    }

    /// <summary>Cuts the tape, or lengthens it with silence. What is cut goes out softly over the given time.</summary>
    public void SetLength(int length, double fade = 0)
    {
        if (length >= Length)
        {
            Grow(length);
            return;
        }
        var faded = Math.Min(length, Samples(fade));
        for (var i = 0; i < faded; i++)
        {
            var gain = (float)i / faded;
            left[length - 1 - i] *= gain;
            right[length - 1 - i] *= gain;
        }
        left.AsSpan(length).Clear();
        right.AsSpan(length).Clear();
        Length = length;
    }

    /// <summary>Lays what reaches beyond the length over the beginning, so that the tape can run in a ring.</summary>
    public void Fold(int length)
    {
        for (var i = length; i < Length; i++)
        {
            left[i % length] += left[i];
            right[i % length] += right[i];
        }
        SetLength(length);
    }

    /// <summary>The same sound faster and higher, or slower and lower, by a speed that may move.</summary>
    /// <param name="moving">Samples until the speed has reached its last stop.</param>
    public Tape Speed(Glide speed, int moving)
    {
        var places = new List<double>((int)(Length / Math.Min(speed.At(0), speed.At(1))) + 1);
        var step = 0f;
        for (var at = 0.0; at < Length; at += step)
        {
            if (places.Count % 32 == 0)
                step = speed.At((float)places.Count / moving);
            places.Add(at);
        }
        var result = new Tape(places.Count);
        Stretch(Left, result.Left, places);
        Stretch(Right, result.Right, places);
        return result;
    }

    static void Stretch(ReadOnlySpan<float> from, Span<float> to, List<double> places)
    {
        for (var i = 0; i < to.Length; i++)
        {
            var n = (int)places[i];
            var t = (float)(places[i] - n);
            var (a, b, c, d) =
                (from[Math.Max(0, n - 1)], from[n], from[Math.Min(from.Length - 1, n + 1)], from[Math.Min(from.Length - 1, n + 2)]);
            to[i] = b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
        }
    }

    static void Mix(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        for (var i = 0; i < from.Length; i++)
            to[i] += from[i] * gain;
    }

    void Grow(int length)
    {
        if (length <= Length)
            return;
        if (length > left.Length)
        {
            var room = Math.Max(length, left.Length * 2);
            Array.Resize(ref left, room);
            Array.Resize(ref right, room);
        }
        Length = length;
    }
}
