using Tavi.Presentation;

namespace Tavi.Online;

/// <summary>Shows cards of our own in place of adverts. They end by themselves.</summary>
public sealed class AdvertisingSDKService : IAdvertisingSDKService
{
    const float InterstitialTime = 3, VideoTime = 6;

    const string Reward = "reward";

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
        if (InterstitialStatus != AdvertisingStatus.Loaded || !AdvertCard.Show(InterstitialTime, mayClose: true, Close))
            return false;
        InterstitialStatus = AdvertisingStatus.Opening;
        return true;

        void Close(float seconds) => (InterstitialPlayTime, InterstitialStatus) = (seconds, AdvertisingStatus.Closed);
    }

    public bool RequestRewardBasedVideo()
    {
        if (VideoStatus != AdvertisingStatus.Loaded)
            (VideoStatus, LastVideoRewardType) = (AdvertisingStatus.Loaded, "");
        return true;
    }

    public bool ShowRewardBasedVideo()
    {
        if (VideoStatus != AdvertisingStatus.Loaded || !AdvertCard.Show(VideoTime, mayClose: false, Close))
            return false;
        VideoStatus = AdvertisingStatus.Opening;
        return true;

        void Close(float seconds) =>
            (VideoPlayTime, LastVideoRewardType, VideoStatus) = (seconds, seconds >= VideoTime ? Reward : "", AdvertisingStatus.Closed);
    }
}
