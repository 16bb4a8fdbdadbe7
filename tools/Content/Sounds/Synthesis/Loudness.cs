/*
 * Measures a tape by cutting it into overlapping blocks and taking the weighted power of each in
 * decibels. OfMoment takes the loudest block, OfWhole averages those that pass two gates;
 * Mastering sets either against its target and turns the difference into a factor with Gain. Peak
 * stands apart: it looks at the bare samples, for limiting and trimming.
 */
namespace Tavi.Content.Sounds.Synthesis;

/// <summary>How loud a sound is to the ear, in decibels below full scale; music and broadcasts are measured the same way.</summary>
static class Loudness
{
    const double Silence = -70;

    /// <summary>The loudest fifth of a second: what counts for an effect.</summary>
    public static double OfMoment(Tape sound) => Blocks(sound, 0.2, 0.05).DefaultIfEmpty(Silence).Max();

    /// <summary>The whole, without its quiet stretches: what counts for music.</summary>
    public static double OfWhole(Tape sound)
    {
        var heard = Blocks(sound, 0.4, 0.1).Where(static block => block > Silence).ToArray();
        if (heard.Length == 0)
            return Silence;
        // Quiet stretches would pull the mean down: for blocks of -20 and -50 the mean is about
        // -23, the gate -33 and the result -20.
        var gate = Mean(heard) - 10;
        return Mean(heard.Where(block => block > gate));
    }

    public static float Peak(Tape sound)
    {
        var peak = 0f;
        for (var i = 0; i < sound.Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])));
        return peak;
    }

    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);

    /// <summary>
    /// Averages power, not decibels, so loud blocks weigh more.
    /// </summary>
    static double Mean(IEnumerable<double> decibels) => 10 * Math.Log10(decibels.Average(static value => Math.Pow(10, value / 10)));

    static List<double> Blocks(Tape sound, double seconds, double step)
    {
        // Becomes a running sum in which entry i holds the power before sample i, so a block costs
        // one subtraction.
        var power = new double[sound.Length + 1];
        Add(sound.Left, power);
        Add(sound.Right, power);
        for (var i = 1; i < power.Length; i++)
            power[i] += power[i - 1];
        var length = Tape.Samples(seconds);
        var blocks = new List<double>();
        // The first block is taken even from a shorter sound and still divided by the full length,
        // so a steady 0.1 seconds in a block of 0.2 measures about 3 decibels lower. The 1e-12
        // keeps the logarithm finite in silence.
        for (var from = 0; from == 0 || from + length <= sound.Length; from += Tape.Samples(step))
            blocks.Add(-0.691 + 10 * Math.Log10((power[Math.Min(from + length, sound.Length)] - power[from]) / length + 1e-12));
        return blocks;
    }

    /// <summary>Weighs the heights as the ear does (ITU-R BS.1770) and adds up the power of each sample.</summary>
    static void Add(ReadOnlySpan<float> sound, double[] power)
    {
        // Each channel gets new stages, so that nothing of the left rings on into the right.
        var shelf = Stage.Shelf(1681.974450955533, 3.999843853973347, 0.7071752369554196);
        var pass = Stage.Pass(38.13547087602444, 0.5003270373238773);
        for (var i = 0; i < sound.Length; i++)
        {
            var heard = pass.Next(shelf.Next(sound[i]));
            power[i + 1] += heard * heard;
        }
    }

    /// <summary>
    /// Next changes the struct itself, so keep it in a plain variable; a copy would go its own way.
    /// </summary>
    struct Stage(double b0, double b1, double b2, double a1, double a2)
    {
        double one, two;

        public static Stage Shelf(double hertz, double gain, double quality)
        {
            var k = Math.Tan(Math.PI * hertz / Tape.Rate);
            var high = Math.Pow(10, gain / 20);
            var middle = Math.Pow(high, 0.4996667741545416);
            var a0 = 1 + k / quality + k * k;
            return new((high + middle * k / quality + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k / quality + k * k) / a0,
                2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }

        public static Stage Pass(double hertz, double quality)
        {
            var k = Math.Tan(Math.PI * hertz / Tape.Rate);
            var a0 = 1 + k / quality + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / quality + k * k) / a0);
        }

        public double Next(double input)
        {
            var output = b0 * input + one;
            one = b1 * input - a1 * output + two;
            two = b2 * input - a2 * output;
            return output;
        }
    }
}
