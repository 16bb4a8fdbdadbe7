namespace Tavi.Content.Sounds.Synthesis;

/// <summary>The answer of a room: eight delays that feed each other and lose their highs on the way.</summary>
/// <param name="Share">How much of it is heard beside the sound itself.</param>
/// <param name="Seconds">Until it has died away.</param>
sealed record Room(float Share, double Seconds)
{
    static readonly int[] Delays = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
    static readonly int[] Spreaders = [142, 107, 379, 277];

    const float Dullness = 0.38f;
    const int Before = 400;

    /// <summary>Adds the room to a sound.</summary>
    public void Add(Tape sound) => sound.Add(Answer(sound), Before, Share, Share);

    /// <summary>The room alone.</summary>
    public Tape Answer(Tape dry)
    {
        // The highs and the lowest lows stay outside, so that the room is warm and not muddy.
        var input = new Tape();
        input.Add(dry);
        input.SetLength(dry.Length + Tape.Samples(Seconds));
        Prepare(input.Left);
        Prepare(input.Right);

        var lines = Array.ConvertAll(Delays, static length => new float[length]);
        var losses = Array.ConvertAll(Delays, length => (float)Math.Pow(0.001, length / Seconds / Tape.Rate));
        var places = new int[8];
        var dull = new float[8];
        Span<float> heard = stackalloc float[8];
        var left = input.Left;
        var right = input.Right;
        for (var i = 0; i < input.Length; i++)
        {
            for (var n = 0; n < 8; n++)
            {
                dull[n] += (1 - Dullness) * (lines[n][places[n]] - dull[n]);
                heard[n] = dull[n] * losses[n];
            }
            var (outLeft, outRight) = (heard[0] - heard[2] + heard[4] - heard[6], heard[1] - heard[3] + heard[5] - heard[7]);
            Scatter(heard);
            for (var n = 0; n < 8; n++)
            {
                lines[n][places[n]] = heard[n] + (n % 2 == 0 ? left[i] : right[i]);
                places[n] = places[n] + 1 == Delays[n] ? 0 : places[n] + 1;
            }
            (left[i], right[i]) = (outLeft, outRight);
        }
        return input;
    }

    static void Prepare(Span<float> sound)
    {
        Filter.Apply(sound, FilterKind.High, new Glide(180), 0.7f, 1);
        Filter.Apply(sound, FilterKind.Low, new Glide(6500), 0.7f, 1);
        foreach (var length in Spreaders)
            Spread(sound, new float[length]);
    }

    /// <summary>Smears a knock into many without colouring it.</summary>
    static void Spread(Span<float> sound, float[] line)
    {
        const float Gain = 0.7f;
        for (int i = 0, at = 0; i < sound.Length; i++, at = at + 1 == line.Length ? 0 : at + 1)
        {
            var old = line[at];
            line[at] = sound[i] + Gain * old;
            sound[i] = old - Gain * line[at];
        }
    }

    /// <summary>Each delay feeds all others, without gain or loss.</summary>
    static void Scatter(Span<float> eight)
    {
        for (var half = 1; half < 8; half *= 2)
            for (var i = 0; i < 8; i++)
                if ((i & half) == 0)
                    (eight[i], eight[i | half]) = (eight[i] + eight[i | half], eight[i] - eight[i | half]);
        foreach (ref var value in eight)
            value *= 0.35355339f;
    }
}
