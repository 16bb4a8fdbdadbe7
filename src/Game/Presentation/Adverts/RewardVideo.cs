using Tavi.Framework;
using Tavi.Online;

namespace Tavi.Presentation;

/// <summary>A video that the player watches for a reward. The music waits for its end.</summary>
public static class RewardVideo
{
    const string LoadingName = "RewardVideo";

    /// <summary>Nobody waits longer for one that is not there yet.</summary>
    const float LongestLoad = 15;

    static IAdvertisingSDKService Adverts => SDKManager.Instance.Advertising;

    /// <param name="reward">What is to be had for it, for the reports.</param>
    /// <param name="isEarned">False when there was none, or it was closed too early.</param>
    public static IEnumerator<Wait> Watch(string reward, Answer<bool> isEarned)
    {
        if (!Adverts.ShowRewardBasedVideo())
        {
            LoadingGimmick.Instance.StartSmallLoading(LoadingName);
            if (Adverts.RequestRewardBasedVideo())
                for (var rest = LongestLoad; rest > 0 && Adverts.VideoStatus == AdvertisingStatus.Requested;
                    rest -= World.Current.Clock.UnscaledDelta)
                    yield return Wait.Frame;
            LoadingGimmick.Instance.EndSmallPerform(LoadingName);
            if (!Adverts.ShowRewardBasedVideo())
            {
                yield return Wait.For(Question.Tell(MessageDialogCreator.RewardBasedVideoError));
                isEarned.Take(false);
                yield break;
            }
        }
        BGMManager.Instance.Pause();
        while (Adverts.VideoStatus != AdvertisingStatus.Closed)
            yield return Wait.Frame;
        BGMManager.Instance.RePause();
        var isWatched = Adverts.LastVideoRewardType.Length > 0;
        LogEventManager.Instance.AddRewardLogEvent(Adverts.VideoPlayTime, isWatched ? reward : "None");
        Adverts.RequestRewardBasedVideo();
        isEarned.Take(isWatched);
    }
}
