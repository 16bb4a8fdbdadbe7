using System.Net;
using System.Text.Json;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Tavi.Services.Cloud;
using Tavi.Services.Game;
using Tavi.Services.Store;

namespace Tavi.Services;

/// <summary>
/// Everything outside that the game talks to, in one program: accounts, game server, content server, cloud saves, settings, the shop that
/// takes no money, and a social network with some friends.
/// </summary>
public sealed class ServiceHost : IAsyncDisposable
{
    /// <summary>The save of somebody who has played for years takes a seventh of it.</summary>
    const int LargestBody = 1024 * 1024;

    /// <summary>So much of each request is taken in before its turn.</summary>
    const int LargestBuffer = 64 * 1024;

    readonly WebApplication app;
    readonly Database database;
    readonly string password;

    ServiceHost(ServiceOptions options)
    {
        // The server's own key lies there, for nobody else on this machine.
        _ = OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(options.Data)
            : Directory.CreateDirectory(options.Data, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        Configuration = Configuration.Load(Path.Combine(options.Data, "configuration.json"));
        database = Database.Open(Path.Combine(options.Data, "services.db"), options.Log);

        // Nothing around the program has a say: no settings file where it was started, no variables.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddRoutingCore();
        builder.WebHost.UseKestrelCore().UseUrls(options.Address);
        builder.WebHost.UseSockets(static transport => transport.MaxReadBufferSize = LargestBuffer).ConfigureKestrel(static server =>
        {
            server.Limits.MaxRequestBodySize = LargestBody;
            server.AddServerHeader = false;
        });
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        app = builder.Build();
        app.Use(async (context, next) =>
        {
            if (IsForeign(context))
            {
                context.Response.StatusCode = StatusCodes.Status421MisdirectedRequest;
                return;
            }
            try
            {
                await Faults.Meet(context, next);
            }
            catch (Exception failure) when (!context.RequestAborted.IsCancellationRequested)
            {
                var (status, why) = failure switch
                {
                    BadHttpRequestException refused => (refused.StatusCode, refused.Message),
                    JsonException or FormatException or InvalidOperationException or KeyNotFoundException or ArgumentException =>
                        (StatusCodes.Status400BadRequest, $"the request cannot be understood ({failure.GetType().Name})"),
                    _ => (StatusCodes.Status500InternalServerError, failure.Message)
                };
                // The path itself may name a player.
                options.Log($"{(context.GetEndpoint() as RouteEndpoint)?.RoutePattern.RawText}: {why}");
                if (!context.Response.HasStarted)
                    context.Response.StatusCode = status;
            }
        });

        var network = new SocialNetwork(database, options.Clock);
        password = network.Password;
        var people = new Identities(database, network);
        var saves = new CloudSaves(database, people, Configuration, options.Clock);
        var sales = new Sales(database, saves, options.Clock);
        var shop = new PurchaseService(database, people, sales);
        people.Map(app);
        saves.Map(app);
        shop.Map(app);
        new Documents(database, people).Map(app);
        network.Map(app);
        new ContentFiles(options.Packs, database, Configuration).Map(app);
        Configuration.Map(app);
        Pages.Map(app);
        News.Map(app);
        new GameServer(database, people, network, saves, shop, sales, Configuration, options).Map(app);
    }

    /// <summary>Where the services answer.</summary>
    public string Address { get; private set; } = "";

    /// <summary>
    /// The address for the games of this machine's player. What follows the # never travels with it; it lets new players in and opens
    /// the account.
    /// </summary>
    public string Entrance => $"{Address}#{password}";

    /// <summary>What the game is told of the services' state.</summary>
    public Configuration Configuration { get; }

    /// <summary>What goes wrong, on wish.</summary>
    public Faults Faults { get; } = new();

    public static async Task<ServiceHost> Start(ServiceOptions options)
    {
        var host = new ServiceHost(options);
        await host.app.StartAsync();
        host.Address = host.app.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First();
        return host;
    }

    public Task WaitForEnd() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        database.Dispose();
    }

    /// <summary>
    /// A web page that the player has opened can give this machine a name of its own, and would then be allowed to read the answers. Under
    /// its own name it may still ask, and browsers say so.
    /// </summary>
    static bool IsForeign(HttpContext context) => context.Request.Headers["Sec-Fetch-Site"].ToString() is "cross-site" or "same-site"
        || IPAddress.IsLoopback(context.Connection.LocalIpAddress ?? IPAddress.Loopback)
        && !(Uri.TryCreate($"http://{context.Request.Host}", UriKind.Absolute, out var asked) && asked.IsLoopback);

    /// <summary>The services live within another program: what the system asks of that is none of their business.</summary>
    sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;

        public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
    }
}
