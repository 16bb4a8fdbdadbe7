using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Offers to take a booster along for watching an advert in place of spending one.</summary>
[Template("Resident/PuzzleStart/uiAdBooster")]
public sealed class UIAdBooster : Component
{
    const string LoadingName = "UIAdBoosterLoading";

    /// <summary>An advert that never comes is not waited for.</summary>
    const float LongestLoad = 15;

    [Part] readonly WindowMotion motion = null!;
    [Part("Booster_Image")] readonly SpriteVariationControl picture = null!;
    [Part("Icon_Item")] readonly SpriteVariationControl icon = null!;
    BoosterType booster;
    Result chosen;
    bool isBusy;
    Action<Result> closed = static _ => { };

    public enum Result
    {
        None = 0, Consumption = 1, Watching = 2, Cancel = 3
    }

    static IAdvertisingSDKService Adverts => SDKManager.Instance.Advertising;

    /// <param name="closed">Told the answer once the window has gone.</param>
    /// <returns>False when there is no such window.</returns>
    public static bool Open(BoosterType booster, Action<Result> closed)
    {
        if (World.Current.Make<UIAdBooster>() is not { } window)
            return false;
        (window.booster, window.closed) = (booster, closed);
        window.picture.Select((int)booster - 1);
        window.icon.Select((int)booster - 1);
        return true;
    }

    protected override void OnCreate() =>
        BackKeyManager.Instance.AddListener(nameof(UIAdBooster), BackKeyManager.Priority.Dialog, OnClick_Cancel);

    protected override void OnDestroyed() => BackKeyManager.Instance.RemoveListener(nameof(UIAdBooster));

    protected override void OnFirstFrame()
    {
        SystemSound.PlayOpen();
        motion.Open();
    }

    public void OnClick_Consumption() => Choose(Result.Consumption);

    public void OnClick_Cancel() => Choose(Result.Cancel);

    public void OnClick_Watching()
    {
        if (motion.IsOpen && !isBusy && chosen == Result.None)
            StartRoutine(Watch());
    }

    void Choose(Result result)
    {
        if (!motion.IsOpen || isBusy || chosen != Result.None)
            return;
        chosen = result;
        SystemSound.PlayClose();
        motion.Close();
    }

    IEnumerator<Wait> Watch()
    {
        isBusy = true;
        if (!Adverts.ShowRewardBasedVideo())
        {
            LoadingGimmick.Instance.StartSmallLoading(LoadingName);
            if (Adverts.RequestRewardBasedVideo())
                for (var rest = LongestLoad; rest > 0 && Adverts.VideoStatus == AdvertisingStatus.Requested;
                    rest -= World.Clock.UnscaledDelta)
                    yield return Wait.Frame;
            LoadingGimmick.Instance.EndSmallPerform(LoadingName);
            if (!Adverts.ShowRewardBasedVideo())
            {
                yield return Wait.For(Question.Tell(MessageDialogCreator.RewardBasedVideoError));
                isBusy = false;
                yield break;
            }
        }
        BGMManager.Instance.Pause();
        while (Adverts.VideoStatus != AdvertisingStatus.Closed)
            yield return Wait.Frame;
        BGMManager.Instance.RePause();
        var isEarned = Adverts.LastVideoRewardType.Length > 0;
        LogEventManager.Instance.AddRewardLogEvent(Adverts.VideoPlayTime, isEarned ? $"Booster{(int)booster}" : "None");
        Adverts.RequestRewardBasedVideo();
        isBusy = false;
        if (!isEarned)
            yield break;
        InventoryLogManager.Instance.AddItemLog(
            (ItemType)booster, 0, ParameterManager.Instance.GetBoosterNum(booster), FluctuationType.AdReward);
        Choose(Result.Watching);
    }

    protected override void OnFrame()
    {
        if (chosen == Result.None || !motion.IsHidden)
            return;
        Object.Destroy();
        closed(chosen);
    }
}
