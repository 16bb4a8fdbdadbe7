using System.Diagnostics;

namespace Tavi.Tests;

/// <summary>Waits for what happens beside the frames, however busy the machine is.</summary>
static class Patience
{
    public static void Until(Func<bool> holds, Action meanwhile)
    {
        for (var clock = Stopwatch.StartNew(); !holds(); Thread.Sleep(1))
        {
            Assert.True(clock.Elapsed < TimeSpan.FromMinutes(1), "It never comes.");
            meanwhile();
        }
    }
}
