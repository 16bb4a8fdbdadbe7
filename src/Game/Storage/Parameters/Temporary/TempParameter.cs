using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>What one scene hands to the next within a run. Each flow overwrites what it owns; only what is owed is saved.</summary>
public sealed class TempParameter
{
    public const int NoBooster = -1;

    public bool BootAdvFromPuzzle { get; set; }
    public bool BootAdvDebugBootFromAdv { get; set; }
    public bool BootAdvFromDebugBoot { get; set; }
    public bool BootAdvFromTitle { get; set; }
    public bool BootPuzzleFromDebugBoot { get; set; }
    public BootAdvFromEditorType BootAdvFromEditorType { get; set; }

    /// <summary>How the last stage ended.</summary>
    public PuzzleClearStateTemp PuzzleClearStateTemp { get; set; }

    /// <summary>A move was made in the last stage.</summary>
    public bool IsPuzzleMoved { get; set; }

    /// <summary>The skill in use before the stage.</summary>
    public SkillType BeforeSkillType { get; set; }

    /// <summary>The boosters 1 to 3 chosen for the next stage.</summary>
    public bool[] UseBooster { get; set; } = new bool[3];

    /// <summary>Which of them are free for a time.</summary>
    public bool[] IsBoosterInfinity { get; set; } = new bool[3];

    /// <summary>Which of them an advert gave.</summary>
    public bool[] IsBoosterAd { get; set; } = new bool[3];

    /// <summary>The booster that an advert gave in the dialog before the stage. It is owed until its stage.</summary>
    public int AdRewardBoosterGetIndex
    {
        get => ParameterManager.Instance.GameParameter.EtcParameter.AdRewardBoosterGetIndex ?? NoBooster;
        set => ParameterManager.Instance.GameParameter.EtcParameter.AdRewardBoosterGetIndex = value == NoBooster ? null : value;
    }

    /// <summary>Season, case file and more for a start from an editor.</summary>
    public int[] CheckScenarioNum { get; set; } = new int[4];

    /// <summary>The address with which the game was opened.</summary>
    public string UrlScheme { get; set; } = "";

    /// <summary>What that address says behind its question mark.</summary>
    public IEnumerable<(string Key, string Value)> UrlValues =>
        Uri.TryCreate(UrlScheme, UriKind.Absolute, out var address) && address.Query.Length > 1
            ? address.Query[1..].Split('&').Select(static pair => pair.Split('='))
                .Select(static pair => (pair[0], pair.ElementAtOrDefault(1) ?? ""))
            : [];

    public ChargeGods OpenNormalShopFromChargeGods { get; set; }

    public TempCounterStopStageData CounterStopStageData { get; set; } = new();

    /// <summary>The reward of the challenge that the adventure has to show; none without one.</summary>
    public TempCounterStopRewardPerformData? CounterStopRewardPerformData { get; set; }

    /// <summary>How far stages and story are open.</summary>
    public TempLimitContentsValueData LimitContentsValueData { get; } = new();

    /// <summary>The background of the next stage.</summary>
    public string PuzzleBackgroundSpritePath { get; set; } = "";

    /// <summary>The music of the next stage; empty for the usual piece.</summary>
    public string PuzzleMusic { get; set; } = "";

    public PuzzleStartParameter PuzzleStartParameter { get; set; } = new();

    /// <summary>Who sent the player to the download scene.</summary>
    public GameSceneType BootDownloadFromSceneType { get; set; } = GameSceneType.DOWNLOAD;

    /// <summary>The last time that the cloud's copy of the save had changed.</summary>
    public SyncSaveCountErrorLogData SyncSaveCountErrorLogData { get; set; } = new();

    /// <summary>Hammers bought during the stage.</summary>
    public int BuyHammer { get; set; }
}
