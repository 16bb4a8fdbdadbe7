using System.Buffers;
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Recipes;

/// <summary>Plays recipes: sounds as they are, instruments at a note.</summary>
static class Player
{
    /// <summary>How hard a note is played when nobody says.</summary>
    public const float Plain = 0.7f;

    /// <summary>The share of a dying sound in which it can well be heard; tones and filters glide within it.</summary>
    const double Heard = 0.5;

    /// <summary>Decibels to which recipes are brought that sound within others.</summary>
    const double Even = -10;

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

    /// <summary>The gain that brings a recipe to the loudness of all others.</summary>
    public static float Balance(SoundRecipe recipe) => Loudness.Gain(Even - Loudness.OfMoment(Play(recipe, NoteName.Hertz(72), 0.5)));

    /// <summary>Adds one tone of a layer, with all who play it side by side.</summary>
    static void Add(Tape tape, Layer layer, float[] stops, int at, float gain, double held, float force, Dice dice)
    {
        held = layer.Hold ?? held;
        // Struck softly, a thing sounds duller too.
        var brightness = MathF.Pow(2, 2.5f * (force - Plain));
        var (count, spread) = layer.Choir;
        for (var n = 0; n < count; n++)
        {
            var side = count == 1 ? 0 : 2f * n / (count - 1) - 1;
            var off = MathF.Pow(2, side * spread / 2 / 12);
            var tuned = Array.ConvertAll(stops, stop => stop * off);
            var pan = Math.Clamp(layer.Pan + side * 0.7f, -1, 1);
            var level = gain / MathF.Sqrt(count);
            var (left, right) = (level * MathF.Min(1, 1 - pan), level * MathF.Min(1, 1 + pan));
            if (layer.Recipe is { } recipe)
                tape.Add(Play(layer, recipe, tuned, held, force, brightness), at, left, right);
            else
                Add(tape, layer, layer.Source!, tuned, at, left, right, held, brightness, new Dice((uint)(dice.Next() * int.MaxValue)));
        }
    }

    static void Add(
        Tape tape, Layer layer, Source source, float[] stops, int at, float left, float right, double held, float brightness, Dice dice)
    {
        var length = layer.Envelope.Length(held);
        var moving = Moving(layer, length);
        // A piece of music plays thousands of notes: their memory is used again.
        var rented = (Sound: ArrayPool<float>.Shared.Rent(length), Heights: ArrayPool<float>.Shared.Rent(length));
        var sound = rented.Sound.AsSpan(0, length);
        var heights = rented.Heights.AsSpan(0, length);
        sound.Clear();
        FillHeights(heights, layer, new Glide(stops), moving);
        source.Fill(sound, heights, layer.Decay ?? 0, dice);
        layer.Shaping.Apply(sound, stops[0], moving, brightness);
        layer.Envelope.Apply(sound, held, source.DiesAway);
        Waver(sound, layer.Tremolo);
        tape.Add(sound, sound, at, left, right);
        ArrayPool<float>.Shared.Return(rented.Sound);
        ArrayPool<float>.Shared.Return(rented.Heights);
    }

    /// <summary>Plays another recipe as one layer; it glides as a tape does that runs faster or slower.</summary>
    static Tape Play(Layer layer, SoundRecipe recipe, float[] stops, double held, float force, float brightness)
    {
        var shorter = layer.Envelope.Length(double.PositiveInfinity);
        var played = Play(recipe, stops[0], Math.Min(held, (double)shorter / Tape.Rate), force);
        played.Scale(recipe.Balance);
        if (layer.Speed != 1 || stops.Length > 1)
            played = played.Speed(new Glide(Array.ConvertAll(stops, stop => stop / stops[0] * layer.Speed)), Moving(layer, played.Length));
        if (shorter < played.Length)
            played.SetLength(shorter);
        layer.Shaping.Apply(played, stops[0], Moving(layer, played.Length), brightness);
        layer.Envelope.Apply(played.Left, double.PositiveInfinity, false);
        layer.Envelope.Apply(played.Right, double.PositiveInfinity, false);
        Waver(played.Left, layer.Tremolo);
        Waver(played.Right, layer.Tremolo);
        return played;
    }

    static void Waver(Span<float> sound, (float Depth, float Rate) tremolo)
    {
        for (var i = 0; i < sound.Length && tremolo.Depth > 0; i++)
            sound[i] *= 1 - tremolo.Depth * (0.5f - 0.5f * MathF.Cos(MathF.Tau * tremolo.Rate * i / Tape.Rate));
    }

    static int Moving(Layer layer, int length) => Math.Max(1, layer.Glide is { } glide
        ? Tape.Samples(glide)
        : layer.Decay is { } decay && layer.Sustain == 0 ? Math.Min(length, Tape.Samples(layer.Attack + decay * Heard)) : length);

    /// <summary>The height at each sample, with glide and vibrato.</summary>
    static void FillHeights(Span<float> heights, Layer layer, Glide glide, int moving)
    {
        const int Steady = 32;
        var next = Height(layer, glide, 0, moving);
        for (var from = 0; from < heights.Length; from += Steady)
        {
            var now = next;
            next = Height(layer, glide, from + Steady, moving);
            for (var i = from; i < Math.Min(heights.Length, from + Steady); i++)
                heights[i] = now + (next - now) * (i - from) / Steady;
        }
    }

    static float Height(Layer layer, Glide glide, int at, int moving)
    {
        var (depth, rate, after) = layer.Vibrato;
        var seconds = (float)at / Tape.Rate;
        var waver = depth * MathF.Sin(MathF.Tau * rate * seconds) * Math.Clamp((seconds - (float)after) * 4 + 1, 0, 1);
        return glide.At((float)at / moving) * (waver == 0 ? 1 : MathF.Pow(2, waver / 12));
    }
}
