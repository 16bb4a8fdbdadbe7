/*
 * Takes two kinds of timed card through the same round: a request marks one loaded, a show hands
 * it to the screen, and the screen's callback stores the seconds and marks it closed. A show
 * without a loaded card returns false, so each showing needs its own request. Callers read the
 * outcome from the properties.
 */
using Tavi.Storage;

namespace Tavi.Online;

/// <summary>Shows cards of our own in place of adverts. They end by themselves.</summary>
public sealed class AdvertisingSDKService : IAdvertisingSDKService
{
    const float InterstitialTime = 3, VideoTime = 6;

    /// <summary>Seconds from the start, and from each card on, in which none comes between two stages.</summary>
    const float InterstitialPause = 600;

    /// <summary>In the first stages none comes at all.</summary>
    const int StagesWithout = 10;

    const string Reward = "reward";

    double quietUntil = InterstitialPause;

    public AdvertisingStatus InterstitialStatus { get; private set; }
    public float InterstitialPlayTime { get; private set; }
    public AdvertisingStatus VideoStatus { get; private set; }
    public float VideoPlayTime { get; private set; }
    public string LastVideoRewardType { get; private set; } = "";

    public bool RequestInterstitial()
    {
        InterstitialStatus = AdvertisingStatus.Loaded;
        return true;
    }

    public bool ShowInterstitial()
    {
        var now = World.Current.Clock.UnscaledTime;
        // ShowAdvert comes last, so no card goes up unless the other checks pass; a missing screen
        // counts as a refusal. After a refusal the card stays loaded. One shown at 700 seconds
        // keeps the next away until 1300.
        if (InterstitialStatus != AdvertisingStatus.Loaded || now < quietUntil
            || ParameterManager.Instance.GetPuzzleStageNo() <= StagesWithout
            || SDKManager.Screen?.ShowAdvert(InterstitialTime, mayClose: true, Close) != true)
            return false;
        (InterstitialStatus, quietUntil) = (AdvertisingStatus.Opening, now + InterstitialPause);
        return true;

        void Close(float seconds) => (InterstitialPlayTime, InterstitialStatus) = (seconds, AdvertisingStatus.Closed);
    }

    public bool RequestRewardBasedVideo()
    {
        // Clears the last reward, so that it cannot pass for the new card's.
        if (VideoStatus != AdvertisingStatus.Loaded)
            (VideoStatus, LastVideoRewardType) = (AdvertisingStatus.Loaded, "");
        return true;
    }

    public bool ShowRewardBasedVideo()
    {
        if (VideoStatus != AdvertisingStatus.Loaded || SDKManager.Screen?.ShowAdvert(VideoTime, mayClose: false, Close) != true)
            return false;
        VideoStatus = AdvertisingStatus.Opening;
        return true;

        // 4 seconds leave the reward type empty; 6 or more set it.
        void Close(float seconds) =>
            (VideoPlayTime, LastVideoRewardType, VideoStatus) = (seconds, seconds >= VideoTime ? Reward : "", AdvertisingStatus.Closed);
    }
}
