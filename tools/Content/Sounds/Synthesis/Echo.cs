/*
 * Adds ever more filtered copies of the sound back into it, Seconds apart, until their gain falls
 * to 0.02.
 */
namespace Tavi.Content.Sounds.Synthesis;

/// <summary>Repeats that go from side to side, each weaker and duller.</summary>
sealed record Echo(double Seconds, float Share)
{
    public void Add(Tape sound)
    {
        var repeat = new Tape();
        repeat.Add(sound);
        var gain = Share;
        // Share must stay below 1, or the loop never ends; 0.5 gives five repeats.
        for (var n = 1; gain > 0.02f; n++, gain *= Share)
        {
            Filter.Apply(repeat.Left, FilterKind.Low, new Glide(4500), 0.7f, 1);
            Filter.Apply(repeat.Right, FilterKind.Low, new Glide(4500), 0.7f, 1);
            var side = n % 2 == 0 ? 0.55f : 1;
            sound.Add(repeat, Tape.Samples(Seconds * n), gain * side, gain * (1.55f - side));
        }
    }
}
