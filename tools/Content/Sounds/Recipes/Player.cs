using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>Plays recipes: sounds as they are, instruments at a note.</summary>
static class Player
{
    /// <summary>How hard a note is played when nobody says.</summary>
    public const float Plain = 0.7f;

    /// <summary>The share of a dying sound in which it can well be heard; tones and filters glide within it.</summary>
    const double Heard = 0.5;

    /// <param name="recipe">What to play.</param>
    /// <param name="note">In hertz; of no use to a sound that has its own.</param>
    /// <param name="held">Seconds for which the note is held; it rings until it dies when nobody says.</param>
    /// <param name="force">0 to 1.</param>
    public static Tape Play(SoundRecipe recipe, float note = 440, double held = double.PositiveInfinity, float force = Plain)
    {
        var tape = new Tape();
        var dice = Dice.Named(recipe.Name);
        foreach (var layer in recipe.Layers)
            for (var (turn, gain) = (0, 1f); turn < layer.Repeat.Times; turn++, gain *= layer.Repeat.Fade)
                for (var step = 0; step < layer.Steps.Length; step++)
                {
                    var at = Tape.Samples(layer.At + (turn * layer.Steps.Length + step) * layer.Every);
                    foreach (var tone in layer.Steps[step])
                    {
                        var stops = Array.ConvertAll(tone, stop => stop.Hertz(note) * MathF.Pow(2, layer.Repeat.Rise * turn / 12));
                        Add(tape, layer, stops, at, gain * layer.Volume, held, force, new Dice((uint)(dice.Next() * int.MaxValue)));
                    }
                }
        recipe.Shaping.Apply(tape, note, Math.Max(1, tape.Length));
        recipe.Echo?.Add(tape);
        recipe.Room?.Add(tape);
        if (recipe.Length is { } length && length < tape.Seconds)
            tape.SetLength(Tape.Samples(length), length / 3);
        return tape;
    }

    static void Add(Tape tape, Layer layer, float[] stops, int at, float gain, double held, float force, Dice dice)
    {
        var (count, spread) = layer.Choir;
        for (var n = 0; n < count; n++)
        {
            var side = count == 1 ? 0 : 2f * n / (count - 1) - 1;
            var off = MathF.Pow(2, side * spread / 2 / 12);
            var voice = Play(layer, Array.ConvertAll(stops, stop => stop * off), held, force, new Dice((uint)(dice.Next() * int.MaxValue)));
            var pan = Math.Clamp(layer.Pan + side * 0.7f, -1, 1);
            var level = gain / MathF.Sqrt(count);
            tape.Add(voice, at, level * MathF.Min(1, 1 - pan), level * MathF.Min(1, 1 + pan));
        }
    }

    /// <summary>Plays one layer at one tone.</summary>
    static Tape Play(Layer layer, float[] stops, double held, float force, Dice dice)
    {
        held = layer.Hold ?? held;
        // Struck softly, a thing sounds duller too.
        var brightness = MathF.Pow(2, 2.5f * (force - Plain));
        var note = stops[0];
        if (layer.Recipe is { } recipe)
        {
            var played = Play(recipe, note, held, force);
            if (layer.Speed != 1)
                played = played.Speed(layer.Speed);
            var envelope = layer.Envelope;
            if (envelope.Length(double.PositiveInfinity) is var shorter && shorter < played.Length)
                played.SetLength(shorter);
            layer.Shaping.Apply(played, note, Moving(layer, played.Length), brightness);
            envelope.Apply(played.Left, double.PositiveInfinity, false);
            envelope.Apply(played.Right, double.PositiveInfinity, false);
            return played;
        }

        var length = layer.Envelope.Length(held);
        var moving = Moving(layer, length);
        var sound = new float[length];
        layer.Source!.Fill(sound, Heights(layer, new Glide(stops), length, moving), layer.Decay ?? 0, dice);
        layer.Shaping.Apply(sound, note, moving, brightness);
        layer.Envelope.Apply(sound, held, layer.Source.DiesAway);
        if (layer.Tremolo.Depth > 0)
            for (var i = 0; i < length; i++)
                sound[i] *= 1 - layer.Tremolo.Depth * (0.5f - 0.5f * MathF.Cos(MathF.Tau * layer.Tremolo.Rate * i / Tape.Rate));
        var tape = new Tape();
        tape.Add(sound, sound, 0, 1, 1);
        return tape;
    }

    static int Moving(Layer layer, int length) => Math.Max(1, layer.Glide is { } glide
        ? Tape.Samples(glide)
        : layer.Decay is { } decay && layer.Sustain == 0 ? Math.Min(length, Tape.Samples(layer.Attack + decay * Heard)) : length);

    /// <summary>The height at each sample, with glide and vibrato.</summary>
    static float[] Heights(Layer layer, Glide glide, int length, int moving)
    {
        const int Steady = 32;
        var heights = new float[length];
        var (depth, rate, after) = layer.Vibrato;
        float At(int i)
        {
            var seconds = (float)i / Tape.Rate;
            var height = glide.At((float)i / moving);
            if (depth > 0)
                height *= MathF.Pow(2, depth / 12 * MathF.Sin(MathF.Tau * rate * seconds) * Math.Clamp((seconds - (float)after) * 4 + 1, 0, 1));
            return height;
        }
        var next = At(0);
        for (var from = 0; from < length; from += Steady)
        {
            var now = next;
            next = At(from + Steady);
            for (var i = from; i < Math.Min(length, from + Steady); i++)
                heights[i] = now + (next - now) * (i - from) / Steady;
        }
        return heights;
    }
}
