using Tavi.Drive;

namespace Tavi.Tests;

/// <summary>Plays every file in this folder.</summary>
public sealed class JourneyTests
{
    /// <summary>Nobody answers at this proxy, and the services within the game need none.</summary>
    static JourneyTests() => Environment.SetEnvironmentVariable("http_proxy", "http://127.0.0.1:9");

    public static TheoryData<string> Files => [.. Directory.GetFiles(Folder, "*.drive").Select(static file => Path.GetFileName(file))];

    static string Folder => Path.Combine(AppContext.BaseDirectory, "Journeys");

    [Theory]
    [MemberData(nameof(Files))]
    public void Journey(string file)
    {
        var told = new List<string>();
        using var journey = new Journey(new JourneyOptions { Tell = told.Add });
        Assert.True(journey.Run(file, File.ReadAllLines(Path.Combine(Folder, file))), string.Join('\n', told));
        Assert.Empty(journey.Errors);
    }
}
