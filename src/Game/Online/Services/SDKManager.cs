using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The one way to every service outside the game. Without an outside world, substitutes answer that there is nobody.</summary>
public sealed class SDKManager : Singleton<SDKManager>
{
    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(15);

    static readonly WorldLocal<Task<string>?> Outside = new();
    static readonly WorldLocal<IServiceScreen> ShownOn = new();

    public SDKManager()
    {
        if (OutsideWorld is null)
            (Auth, Variables, Facebook, Advertising) =
                (new DummyAuthenticationSDKService(), new DummyVariablesSDKService(),
                    new DummyFacebookSDKService(), new DummyAdvertisingSDKService());
        else
            (Auth, Variables, Facebook, Advertising) =
                (new AuthenticationSDKService(), new VariablesSDKService(), new FacebookSDKService(), new AdvertisingSDKService());
    }

    /// <summary>The address of the outside world, as soon as it is there; none for a run without one. Set before the first use.</summary>
    public static Task<string>? OutsideWorld
    {
        get => Outside.Value;
        set
        {
            Outside.Value = value;
            TimeManager.AskServer = value is null ? null : static tell => WebAccessor.Instance.Account.GetServerUniversalTime(tell);
        }
    }

    /// <summary>None in a run that nobody sees.</summary>
    public static IServiceScreen? Screen { get => ShownOn.Value; set => ShownOn.Value = value; }

    /// <summary>The services have come up, or will not.</summary>
    public bool CanBeAsked { get; private set; }

    /// <summary>Everything that the start needs has answered, or has had its time.</summary>
    public bool IsInitialized { get; private set; }

    public IAuthenticationSDKService Auth { get; }

    public IVariablesSDKService Variables { get; }

    public IFacebookSDKService Facebook { get; }

    public IAdvertisingSDKService Advertising { get; }

    public IAnalyticsSDKService Analytics { get; } = new AnalyticsSDKService();

    public IAchievementSDKService Achievement { get; } = new AchievementSDKService();

    public ISupportSDKService Support { get; } = new SupportSDKService();

    public ISmartBeatSDKService SmartBeat { get; } = new SmartBeatSDKService();

    protected override void OnMade()
    {
        DataBaseManager.Instance.Remote = Variables;
        RoutineManager.Instance.StartIE(InitializeRoutine());
    }

    IEnumerator<Wait> InitializeRoutine()
    {
        if (OutsideWorld is { } outside)
        {
            var since = World.Current.Clock.UnscaledTime;
            while (!outside.IsCompleted && World.Current.Clock.UnscaledTime - since < LongestWait.TotalSeconds)
                yield return Wait.Frame;
            if (!outside.IsCompletedSuccessfully)
                Log.Error("The services outside the game cannot be reached", outside.Exception);
            SyncSaveDataManager.Instance.Cloud = new DatabaseSDKService(this);
        }
        Variables.Initialize();
        CanBeAsked = true;
        while (!Variables.IsInitialized)
            yield return Wait.Frame;
        IsInitialized = true;
    }
}
