namespace Tavi.Online;

/// <summary>Short adverts: one between two stages, and one that players choose for a reward.</summary>
public interface IAdvertisingSDKService
{
    AdvertisingStatus InterstitialStatus { get; }

    /// <summary>Seconds for which the last one was shown.</summary>
    float InterstitialPlayTime { get; }

    AdvertisingStatus VideoStatus { get; }

    float VideoPlayTime { get; }

    /// <summary>What the last one gives; empty when it was closed too early.</summary>
    string LastVideoRewardType { get; }

    /// <summary>Whether one is on its way or there.</summary>
    bool RequestInterstitial();

    /// <summary>False when there is none.</summary>
    bool ShowInterstitial();

    bool RequestRewardBasedVideo();

    bool ShowRewardBasedVideo();
}

public enum AdvertisingStatus
{
    None, Requested, Loaded, FailedToLoad, Opening, Rewarded, Closed
}
