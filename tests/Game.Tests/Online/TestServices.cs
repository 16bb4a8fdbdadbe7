using Tavi.Services;
using Tavi.Services.Game;

namespace Tavi.Tests.Online;

/// <summary>Starts services for a test. All of them use one key, since it takes long to draw one.</summary>
static class TestServices
{
    static string? key;

    public static Task<ServiceHost> Start(ServiceOptions options)
    {
        Directory.CreateDirectory(options.Data);
        using (var database = new Database(Path.Combine(options.Data, "services.db")))
        {
            if (key is not null)
                database.SetSetting("key", key);
            _ = new Sessions(database).PublicKey;
            key = database.GetSetting("key");
        }
        return ServiceHost.Start(options);
    }
}
