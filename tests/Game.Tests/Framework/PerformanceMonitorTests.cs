/*
 * Nests one timed sample in another and checks that the outer one is listed first, though it ends
 * last, with the inner one indented below it.
 */
using Tavi.Framework;

namespace Tavi.Tests.Framework;

public class PerformanceMonitorTests
{
    [Fact]
    public void Work_is_listed_in_the_order_in_which_it_began()
    {
        var monitor = new PerformanceMonitor();
        monitor.PushSample("read");
        monitor.PushSample("decrypt");
        // Samples still open are not listed.
        Assert.Equal("", monitor.ToString());
        var inner = monitor.PopSample();
        var outer = monitor.PopSample();
        Assert.True(outer >= inner && inner > TimeSpan.Zero);
        // With nothing open, popping gives zero.
        Assert.Equal(TimeSpan.Zero, monitor.PopSample());
        Assert.Equal([$"read : {outer}", $"    decrypt : {inner}", ""], monitor.ToString().Split(Environment.NewLine));
        monitor.Clear();
        Assert.Equal("", monitor.ToString());
    }
}
