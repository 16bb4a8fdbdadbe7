using Tavi.Online;
using Tavi.Services;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Online;

/// <summary>The game's own requests against services that answer badly.</summary>
public sealed class RequestTests : StorageTest
{
    readonly ServiceHost services;

    public RequestTests()
    {
        services = Task.Run(() => ServiceHost.Start(new ServiceOptions(World.Folders.Cache, World.Folders.Cache))).GetAwaiter().GetResult();
        Directory.CreateDirectory(World.Folders.Cache);
        SDKManager.OutsideWorld = Task.FromResult(services.Address);
        Until(() => SDKManager.Instance.IsInitialized);
    }

    string Help => services.Address + "/help";

    [Fact]
    public void Requests_run_some_at_a_time_and_each_is_answered_once()
    {
        services.Faults.Expect("/help", new Faults.Fault(Delay: TimeSpan.FromMilliseconds(50)), times: 3);
        var answers = new int[12];
        for (var i = 0; i < answers.Length; i++)
        {
            var place = i;
            URIManager.Instance.GetAsync(i % 2 == 0 ? Help : services.Address + "/nowhere", result => answers[place] += result.IsSuccess ? 1 : 100);
        }
        Until(() => answers.All(static count => count > 0), () => Assert.InRange(World.Network.Running, 0, URIManager.Instance.MaxConnectionCount));
        Run(10);
        Assert.Equal(answers.Select(static (_, i) => i % 2 == 0 ? 1 : 100), answers);
    }

    [Fact]
    public void A_request_without_an_answer_ends_after_its_time()
    {
        services.Faults.Expect("/help", new Faults.Fault(Delay: TimeSpan.FromMinutes(5)));
        URIManager.Instance.TimeOut = 1;
        RequestResult? ended = null;
        URIManager.Instance.GetAsync(Help, result => ended = result);
        Until(() => ended is not null);
        Assert.False(ended!.IsSuccess);
    }

    [Theory]
    [InlineData("{\"status\":401,\"message\":\"Sign in first\"}", true)]
    [InlineData("{\"status\":500,\"message\":\"\"}", false)]
    [InlineData("{\"status\":200,\"message\":\"\",\"data\":\"2026-05-01T00:00:00Z\"}", false)]
    [InlineData("{\"Signature\":\"AAAA\",\"Da", false)]
    [InlineData("", false)]
    public void An_answer_counts_when_it_is_whole_and_signed_and_a_lost_sign_in_is_renewed(string body, bool isGood)
    {
        SignIn();
        services.Faults.Expect("/v1/account/getutc", new Faults.Fault(Body: body));
        bool? isKnown = null;
        WebAccessor.Instance.Account.GetServerUniversalTime((done, _) => isKnown = done);
        Until(() => isKnown is not null);
        Assert.Equal(isGood, isKnown);
    }

    [Fact]
    public void Requests_that_have_lost_the_same_sign_in_need_one_new_one()
    {
        SignIn();
        const string Lost = "{\"status\":401}";
        services.Faults.Expect("/v1/account/getutc", new Faults.Fault(Body: Lost));
        services.Faults.Expect("/v1/gift/listcount", new Faults.Fault(Body: Lost, Delay: TimeSpan.FromMilliseconds(300)));
        bool? isKnown = null, isCounted = null;
        WebAccessor.Instance.Gift.GetItemCount((done, _) => isCounted = done);
        WebAccessor.Instance.Account.GetServerUniversalTime((done, _) => isKnown = done);
        Until(() => isKnown is not null);
        services.Faults.Expect("/v1/account/auth", new Faults.Fault(Status: 500));
        Until(() => isCounted is not null);
        Assert.Equal((true, true), (isKnown, isCounted));
    }

    [Fact]
    public void Portraits_come_from_the_network_and_a_stopped_one_never()
    {
        var told = new List<float?>();
        var network = SDKManager.Instance.Facebook;
        TextureGetterForURL.StopRoutine(TextureGetterForURL.GetCreateSprite(network.GetUserIconURL("2001"), (_, _) => told.Add(-1)));
        foreach (var address in (string[])[network.GetUserIconURL("2001"), network.GetUserIconURL("nobody"), Help])
        {
            var count = told.Count;
            TextureGetterForURL.GetCreateSprite(address, (isSuccess, sprite) => told.Add(isSuccess ? sprite!.WorldSize.X : null));
            Until(() => told.Count > count);
        }
        Assert.Equal([0.96f, null, null], told);
    }

    void SignIn()
    {
        SDKManager.Instance.Auth.Login();
        Until(() => SDKManager.Instance.Auth.UserLoginStatus == LoginStatus.Login);
        Player.GameParameter.UserParameter.UserID = SDKManager.Instance.Auth.UserID;
        bool? isSignedIn = null;
        WebAccessor.Instance.Account.Auth(done => isSignedIn = done);
        Until(() => isSignedIn is not null);
        Assert.True(isSignedIn);
    }

    void Until(Func<bool> holds, Action? always = null)
    {
        for (var end = Environment.TickCount64 + 20_000; !holds(); Thread.Sleep(1))
        {
            Assert.True(Environment.TickCount64 < end, "It takes too long");
            Run();
            always?.Invoke();
        }
    }

    public override void Dispose()
    {
        Task.Run(async () => await services.DisposeAsync()).GetAwaiter().GetResult();
        base.Dispose();
    }
}
