using Tavi.Engine;
using Tavi.Framework;
using Tavi.Online;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>A test with a new game and a device clock that stands at noon, five hours ahead of UTC.</summary>
public abstract class GameTest : WorldTest
{
    protected GameTest()
    {
        World.DeviceTime = Time;
        StaticFunctions.SetSeed(1);
        ParameterManager.Books = new PlayerBooks();
    }

    protected ManualTime Time { get; } = new(
        new DateTimeOffset(2026, 5, 10, 12, 0, 0, TimeSpan.FromHours(5)),
        TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.FromHours(5), "Test", "Test"));

    protected static ParameterManager Player => ParameterManager.Instance;
}
