using System.Diagnostics;
using System.Text;

namespace Tavi.Framework;

/// <summary>Measures pieces of work that lie within one another and lists their times, indented. One thread may use it.</summary>
public sealed class PerformanceMonitor
{
    readonly Stopwatch stopwatch = Stopwatch.StartNew();
    readonly Stack<Property> samples = [];
    readonly SortedDictionary<int, Property> completeList = [];
    int uniqueNumber;

    /// <param name="StackNumber">How many others were open when it began.</param>
    /// <param name="TotalTime">Known once it has ended.</param>
    readonly record struct Property(int StackNumber, int UniqueNumber, string Name, TimeSpan Start, TimeSpan TotalTime = default);

    public void PushSample(string name) => samples.Push(new Property(samples.Count, uniqueNumber++, name, stopwatch.Elapsed));

    /// <summary>Ends what was begun last and tells how long it took; zero when nothing is open.</summary>
    public TimeSpan PopSample()
    {
        if (!samples.TryPop(out var sample))
            return TimeSpan.Zero;
        var time = stopwatch.Elapsed - sample.Start;
        completeList.Add(sample.UniqueNumber, sample with { TotalTime = time });
        return time;
    }

    public void Clear()
    {
        uniqueNumber = 0;
        samples.Clear();
        completeList.Clear();
    }

    /// <summary>What has ended, a line each, in the order in which it began.</summary>
    public override string ToString()
    {
        var report = new StringBuilder();
        foreach (var sample in completeList.Values)
            report.Append(' ', 4 * sample.StackNumber).AppendLine($"{sample.Name} : {sample.TotalTime:c}");
        return report.ToString();
    }
}
