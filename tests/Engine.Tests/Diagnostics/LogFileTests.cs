using Tavi.Engine;

namespace Tavi.Tests;

public sealed class LogFileTests
{
    /// <summary>Whoever asks the game's servers senseless things can bring about any number of lines.</summary>
    [Fact]
    public void A_log_never_fills_the_disk()
    {
        using var folder = new Folder();
        var path = Path.Combine(folder.Path, "log.txt");
        using (new LogFile(path))
            for (var line = 0; line < 25; line++)
                Log.Info($"{line} {new string('x', 1024 * 1024)}");
        Assert.InRange(Directory.GetFiles(folder.Path).Sum(static file => new FileInfo(file).Length), 1, 23 * 1024 * 1024);
        Assert.Contains(" 24 x", File.ReadAllText(path));
    }
}
