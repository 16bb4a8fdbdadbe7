/*
 * Refuses each request and each showing at once, so callers take the way they have for missing
 * adverts and need no null check.
 */
namespace Tavi.Online;

/// <summary>There are no adverts.</summary>
public sealed class DummyAdvertisingSDKService : IAdvertisingSDKService
{
    public AdvertisingStatus InterstitialStatus => AdvertisingStatus.None;
    public float InterstitialPlayTime => 0;
    /// <summary>
    /// Reads as an attempt that has ended, so nobody waits for a video to load.
    /// </summary>
    public AdvertisingStatus VideoStatus => AdvertisingStatus.FailedToLoad;
    public float VideoPlayTime => 0;
    public string LastVideoRewardType => "";

    public bool RequestInterstitial() => false;

    public bool ShowInterstitial() => false;

    public bool RequestRewardBasedVideo() => false;

    public bool ShowRewardBasedVideo() => false;
}
