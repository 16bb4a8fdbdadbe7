/*
 * Turns a Speech into a stereo tape, computed sample by sample. Plan lays the syllables out as
 * moments in order of time; Speak then walks along them and blends shape and height between the
 * two moments around each sample. Pulse and breath run through five resonances in a row, while the
 * noise of consonants goes round them through a sixth. Plan and the loop draw from the same Dice,
 * so an added or moved draw changes the sound that follows.
 */
using Tavi.Content.Sounds.Synthesis;

namespace Tavi.Content.Sounds.Voices;

/// <summary>Speaks syllables: a buzz from the throat and a breath of air pass through a mouth that changes its shape.</summary>
static class Mouth
{
    /// <summary>Seconds from one shape to the next.</summary>
    const double Change = 0.045;

    /// <summary>
    /// Samples between two tunings of the resonances, about 1.5 ms, because Tune costs an Exp and a
    /// Cos. The wander of the voice also moves one step each time, so another number changes how
    /// fast the height drifts.
    /// </summary>
    const int Steady = 64;

    /// <summary>The mouth at a moment, and how high the voice is.</summary>
    readonly record struct Moment(double At, MouthShape Shape, float Hertz);

    public static Tape Speak(Speech speech, string name)
    {
        var dice = Dice.Named(name);
        var moments = Plan(speech, dice);
        // The last moment sets the length. Even after rounding, the last sample lies before that
        // moment, so next cannot run off the list. Without syllables there is one moment at 0, and
        // the loop has nothing to do.
        var sound = new float[Tape.Samples(moments[^1].At)];
        // The upper resonances make a voice near; they hardly move.
        Resonance[] mouth = [new(), new(), new(), new(), new()];
        Resonance air = new();
        float phase = 0, before = 0, wander = 0;
        for (int i = 0, next = 1; i < sound.Length; i++)
        {
            var now = (double)i / Tape.Rate;
            // Afterwards from.At is at most now and to.At is greater, so the division below is
            // never by zero, even if two moments share a time.
            while (moments[next].At <= now)
                next++;
            var (from, to) = (moments[next - 1], moments[next]);
            var way = (float)((now - from.At) / (to.At - from.At));
            way = way * way * (3 - 2 * way);
            var shape = MouthShape.Between(from.Shape, to.Shape, way);
            // Holds at sample 0 too; a resonance that was never tuned has only zeros and gives
            // silence.
            if (i % Steady == 0)
            {
                var size = 1 / (float)speech.Size;
                mouth[0].Tune(shape.First * size, 90);
                mouth[1].Tune(shape.Second * size, 110);
                mouth[2].Tune(shape.Third * size, 170);
                mouth[3].Tune(3700 * size, 280);
                mouth[4].Tune(4700 * size, 380);
                air.Tune(shape.NoiseHertz * MathF.Sqrt(size), 1400);
                wander += 0.05f * (dice.Next() - wander);
            }
            var hertz = (from.Hertz + (to.Hertz - from.Hertz) * way) * (1 + 0.03f * wander);
            phase += hertz / Tape.Rate;
            phase -= MathF.Floor(phase);
            // The throat opens slowly and closes at once.
            var throat = phase < 0.6f ? phase * phase * (0.6f - phase) * 46 : 0;
            var breath = dice.Next();
            // The 0.15 lets some air through while the throat is shut; without it the breath would
            // stop in each swing.
            var flow = shape.Voice * (throat + (float)speech.Breath * breath * (throat + 0.15f) * 0.4f);
            // The lips let highs out more easily than lows.
            var heard = flow - 0.93f * before;
            before = flow;
            // The ref is needed: Resonance is a struct, and a copy would forget its last two
            // outputs.
            foreach (ref var resonance in mouth.AsSpan())
                heard = resonance.Next(heard);
            sound[i] = heard + 0.12f * shape.Noise * air.Next(breath);
        }
        Filter.Apply(sound, FilterKind.High, new Glide(120), 0.7f, 1);
        Filter.Apply(sound, FilterKind.Low, new Glide(7000), 0.7f, 1);
        var tape = new Tape();
        tape.Add(sound, sound, 0, 1, 1);
        speech.Room?.Add(tape);
        return tape;
    }

    /// <summary>Lays the syllables out in time, with the melody that their stresses and endings ask for.</summary>
    static List<Moment> Plan(Speech speech, Dice dice)
    {
        var closed = Phonemes.Hum with { Voice = 0 };
        var moments = new List<Moment> { new(0, closed, (float)speech.Pitch) };
        var at = 0.02;
        var count = speech.Syllables.Count;
        for (var i = 0; i < count; i++)
        {
            var said = speech.Syllables[i];
            // Speech sinks a little as it goes on.
            var lift = 0.25 - 0.5 * i / count + (said.IsStressed ? 0.5 : 0) + 0.18 * dice.Next() + (said.Ending == Ending.Cry ? 0.25 : 0);
            var hertz = Height(speech, lift);
            var level = said.IsStressed || said.Ending == Ending.Cry ? 1.15f : 0.9f;
            // At pace 6 a plain syllable takes 0.167 s, a stressed one before a pause 1.25 * 1.35
            // / 6 = 0.281 s. A consonant's held time comes on top.
            var length = said.Length * (said.IsStressed ? 1.25 : 1) * (said.Ending == Ending.None ? 1 : 1.35) / speech.Pace;

            var vowel = Phonemes.Vowels[said.Vowel];
            vowel = vowel with { Voice = vowel.Voice * level };
            if (said.Consonant != "")
            {
                var (shape, held) = Phonemes.Consonants[said.Consonant];
                moments.Add(new(at, shape, hertz));
                // Quick speech shortens the consonant: at pace 15 a plain "ma" holds its m for 0.4
                // * 0.067 = 0.027 s instead of 0.06.
                moments.Add(new(at += Math.Min(held, length * 0.4), shape, hertz));
            }
            moments.Add(new(at + Change, vowel, hertz));
            // At least 0.0585 s, so that the vowel's end stays behind its start at Change, however
            // high the pace.
            at += Math.Max(Change * 1.3, length - Change);
            var last = said.Ending switch
            {
                Ending.Question => Height(speech, lift + 1),
                Ending.Cry => Height(speech, lift - 0.45),
                Ending.Calm or Ending.Pause => Height(speech, lift - 0.6),
                _ => hertz
            };
            moments.Add(new(at, vowel, last));
            if (said.IsHummed)
            {
                moments.Add(new(at += Change, Phonemes.Hum, last));
                moments.Add(new(at += Change, Phonemes.Hum, last));
            }
            at += Change * 0.6;
            if (said.Ending != Ending.None || i == count - 1)
            {
                moments.Add(new(at += 0.05, vowel with { Voice = 0 }, last));
                moments.Add(new(at += said.Ending == Ending.None ? 0.02 : 0.09, closed, last));
                at += 0.015;
            }
        }
        return moments;
    }

    /// <summary>
    /// A lift of 1 is the whole Melody, and twelve half-tones double the height: pitch 220 and
    /// melody 5 give 220 * 2^(5/12), about 294 Hz.
    /// </summary>
    static float Height(Speech speech, double lift) => (float)(speech.Pitch * Math.Pow(2, lift * speech.Melody / 12));

    /// <summary>One resonance of the mouth; it leaves the lowest heights as they are.</summary>
    struct Resonance
    {
        float a, b, c, one, two;

        public void Tune(float hertz, float width)
        {
            // Less than 1 for a width above 0, so the ringing dies out, and sooner the wider it
            // is.
            var fade = MathF.Exp(-MathF.PI * width / Tape.Rate);
            c = -fade * fade;
            b = 2 * fade * MathF.Cos(MathF.Tau * Math.Min(hertz, 0.45f * Tape.Rate) / Tape.Rate);
            a = 1 - b - c;
        }

        public float Next(float input)
        {
            var output = a * input + b * one + c * two;
            (two, one) = (one, output);
            return output;
        }
    }
}
