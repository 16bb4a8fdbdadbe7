/*
 * Holds the positions of the mouth as numbers and blends between them. Vowels are found by their
 * letter, consonants by their spelling, together with the time to hold them. SpeechReader lets a
 * syllable pass only when the tables have its keys, and Mouth then looks them up without a check.
 * The reader lowers what is written, so a key with a capital would not be found.
 */
namespace Tavi.Content.Sounds.Voices;

/// <summary>Where the mouth stands: its three main resonances in hertz, and how much voice and breath come through.</summary>
readonly record struct MouthShape(float First, float Second, float Third, float Voice, float Noise = 0, float NoiseHertz = 2500)
{
    /// <summary>
    /// Way 0 gives a and 1 gives b; it is not clamped, so the caller must stay in that range. From
    /// 'a' to 'i' at 0.25, First is 850 - 520 * 0.25 = 720.
    /// </summary>
    public static MouthShape Between(MouthShape a, MouthShape b, float way)
    {
        return new(Mix(a.First, b.First), Mix(a.Second, b.Second), Mix(a.Third, b.Third),
            Mix(a.Voice, b.Voice), Mix(a.Noise, b.Noise), Mix(a.NoiseHertz, b.NoiseHertz));

        float Mix(float x, float y) => x + (y - x) * way;
    }
}

/// <summary>The sounds of which syllables are made.</summary>
static class Phonemes
{
    public static readonly Dictionary<char, MouthShape> Vowels = new()
    {
        ['a'] = new(850, 1350, 2800, 1), ['i'] = new(330, 2500, 3200, 0.85f), ['u'] = new(380, 1150, 2500, 0.85f),
        ['e'] = new(540, 2150, 2850, 0.95f), ['o'] = new(540, 950, 2650, 1)
    };

    /// <summary>
    /// Serves as the n that closes a hummed syllable and, with Voice at 0, as the closed mouth in
    /// silence, so a change here moves both.
    /// </summary>
    public static readonly MouthShape Hum = new(270, 1200, 2300, 0.45f);

    /// <summary>Each with the seconds that it is held.</summary>
    public static readonly Dictionary<string, (MouthShape Shape, double Seconds)> Consonants = new()
    {
        ["m"] = (new(260, 1000, 2200, 0.4f), 0.06), ["n"] = (new(270, 1600, 2500, 0.4f), 0.05),
        ["l"] = (new(360, 1300, 2800, 0.6f), 0.045), ["r"] = (new(400, 1450, 1900, 0.5f), 0.03),
        ["y"] = (new(300, 2450, 3100, 0.65f), 0.045), ["w"] = (new(320, 750, 2300, 0.6f), 0.05),
        ["h"] = (new(600, 1600, 2700, 0.05f, 0.3f, 1700), 0.05), ["s"] = (new(350, 1800, 2700, 0, 0.35f, 5200), 0.08),
        ["sh"] = (new(330, 2000, 2700, 0, 0.4f, 3100), 0.08), ["f"] = (new(350, 1100, 2400, 0, 0.2f, 3000), 0.06),
        ["z"] = (new(300, 1800, 2600, 0.25f, 0.2f, 4800), 0.06), ["b"] = (new(250, 800, 2200, 0.12f), 0.035),
        ["v"] = (new(280, 1000, 2300, 0.25f, 0.06f, 2500), 0.045),
        ["d"] = (new(250, 1800, 2700, 0.12f), 0.03), ["g"] = (new(250, 2000, 2400, 0.12f), 0.035),
        ["p"] = (new(350, 850, 2300, 0, 0.12f, 1200), 0.045), ["t"] = (new(350, 1800, 2700, 0, 0.25f, 4000), 0.04),
        ["k"] = (new(350, 1900, 2400, 0, 0.25f, 2200), 0.045), ["ch"] = (new(330, 2100, 2800, 0, 0.4f, 3300), 0.06)
    };
}
