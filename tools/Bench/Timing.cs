/*
 * Measures steps on the calling thread and boils repeated figures down to one.
 */
using System.Diagnostics;

namespace Tavi.Bench;

static class Timing
{
    /// <summary>Runs a step many times. Gives the milliseconds and the bytes allocated for one.</summary>
    public static (double Milliseconds, double Bytes) Measure(Action step, int times)
    {
        // Counts this thread only; what a step allocates on others is left out.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var begin = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++)
            step();
        var elapsed = Stopwatch.GetElapsedTime(begin);
        return (elapsed.TotalMilliseconds / times, (double)(GC.GetAllocatedBytesForCurrentThread() - bytes) / times);
    }

    /// <summary>
    /// Of an even number of values, the upper middle one: the third of four. Throws if there are
    /// none.
    /// </summary>
    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }
}
