/*
 * Checks that a game which has ended lets go of its files and its memory. The first test disposes
 * the world in the middle of a download and again with the content in use, and lists the open
 * files below its home folder. The second keeps only a weak reference to a world, restarts, and
 * sees whether the garbage collector can take the old one.
 */
using System.Runtime.CompilerServices;
using Tavi.Drive;

namespace Tavi.Tests.Startup;

public sealed class EndTests
{
    [Fact]
    public void When_a_game_has_ended_none_of_its_files_is_open()
    {
        const string Pack = "fault /content/gl/1/Android/en_us/5f0f6a0e-6c3c-4f57-9d1e-0c4ad9a1b003";
        using var journey = new Journey(new JourneyOptions());
        Assert.True(journey.Run("first start", ["services", "tap Start", "tap \"I agree\"", Pack + " stuck 99", "tap Yes", "wait 1"]));
        var home = Path.GetDirectoryName(journey.World.Folders.Data)!;
        // While content arrives and is unpacked, and when all of it is in use.
        journey.World.Dispose();
        Assert.Empty(OpenFiles(home));
        Assert.True(journey.Run("second start",
            [Pack + " 0", "restart", "tap Start", "tap Yes", "tap Skip", "tap Yes", "read", "scene adventure"]));
        // Shows that OpenFiles does find files while a game runs; otherwise the empty lists would
        // prove nothing.
        Assert.NotEmpty(OpenFiles(home));
        journey.World.Dispose();
        Assert.Empty(OpenFiles(home));
    }

    [Theory]
    [InlineData("scene S001_F000_E001_C020", "read 4")]
    [InlineData("stage 9", "play 3")]
    public void Nothing_of_an_ended_game_stays_in_memory(params string[] steps)
    {
        using var journey = new Journey(new JourneyOptions());
        var ended = Play();
        Assert.True(journey.Run("next start", ["scene adventure"]));
        // The first collection leaves objects with finalizers alive. Once those have run, the
        // second can take them and what they held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(ended.IsAlive);

        // A method of its own that is not inlined, so that no local of the caller keeps the world
        // alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Play()
        {
            Assert.True(journey.Run("game", ["scene adventure", .. steps]));
            // Taken before the restart, because afterwards journey.World is the new world.
            var world = new WeakReference(journey.World);
            journey.Take("restart");
            return world;
        }
    }

    /// <summary>All but the services' own.</summary>
    static IEnumerable<string> OpenFiles(string home) => (OperatingSystem.IsLinux()
        ? Directory.GetFiles("/proc/self/fd").Select(static entry => new FileInfo(entry).LinkTarget ?? "")
            .Where(file => file.StartsWith(home))
        : Directory.GetFiles(home, "*", SearchOption.AllDirectories).Where(IsInUse))
        .Where(static file => !file.Contains("services"));

    /// <summary>
    /// Used where there is no /proc to list open files. Opening without sharing fails with an
    /// IOException as long as another handle is open.
    /// </summary>
    static bool IsInUse(string file)
    {
        try
        {
            using var alone = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None);
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }
}
