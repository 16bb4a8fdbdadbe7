/*
 * Shows the lives and the time to the next one, and offers ways to get more. Refresh runs on every
 * frame but redraws only when the lives, the unlimited state or the whole second has changed. With
 * no lives left, coins fill them all up through OnClickUseLife, or a video earns one through
 * Watch; both end in Keep, which counts and saves the gain. The friends' buttons close this window
 * and open the list of friends. While a video is running, isWatching blocks all of these ways.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.Market;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// How many lives there are and when the next one comes. Whoever has none left can fill them up or watch a video for one, and friends can
/// always help each other.
/// </summary>
[Template("Adventure/Prefabs/Popup/LifeWindow")]
public sealed class UILifeWindow : MarketWindow
{
    [Part("Base")] readonly SceneObject body = null!;
    [Part("Title")] readonly UITextControl title = null!;
    [Part("Words")] readonly UITextControl words = null!;
    [Part("Rays")] readonly SceneObject rays = null!;
    [Part("Heart")] readonly Image heart = null!;
    [Part("Asleep")] readonly SceneObject asleep = null!;
    [Part("Number")] readonly Text number = null!;
    [Part("Unlimited")] readonly SceneObject unlimited = null!;
    [Part("Next")] readonly SceneObject next = null!;
    [Part("Next/Time")] readonly Text time = null!;
    [Part("Ways")] readonly SceneObject ways = null!;
    [Part("RecoveryLife_Button")] readonly Button refill = null!;
    [Part("RecoveryLifeUseNum_Text")] readonly Text price = null!;
    [Part("AdRewardLife_Button")] readonly Button video = null!;
    [Part("VideosLeft")] readonly Text videosLeft = null!;
    [Part("Friends")] readonly SceneObject friends = null!;
    [Part("SendLife_Button")] readonly Button send = null!;
    [Part("RequestLife_Button")] readonly Button request = null!;

    (int Lives, bool IsInfinity, int Second) shown = (-1, false, -1);
    bool isWatching;

    static ParameterManager Player => ParameterManager.Instance;

    static HeartParameter Hearts => Player.GameParameter.HeartParameter;

    static EtcParameter Counters => Player.GameParameter.EtcParameter;

    /// <summary>
    /// The fallback is the largest number, so a missing price makes the refill unaffordable and not
    /// free.
    /// </summary>
    static int Price => Player.VariableDataBase.GetNumber("VARIABLE_HEART_HEAL_COIN_NUM", int.MaxValue);

    static int MostVideos => Player.VariableDataBase.GetNumber("VARIABLE_HEART_HEAL_ADREWARD_NUM");

    /// <summary>
    /// Held at zero, so that a limit lowered below the count already watched doesn't show a
    /// negative number.
    /// </summary>
    static int VideosLeft => Math.Max(0, MostVideos - Counters.AdRewardLifePlayCount);

    /// <summary>
    /// Unlimited lives don't count as none, even if the stored number is zero.
    /// </summary>
    static bool HasNone => Hearts is { IsInfinity: false, Value: 0 };

    protected override void OnCreate()
    {
        base.OnCreate();
        refill.Clicked.Add(OnClickUseLife);
        video.Clicked.Add(OnClickAdRewardLife);
        send.Clicked.Add(() => OpenFriends(UILifeSendOrRequestController.Type.Send));
        request.Clicked.Add(() => OpenFriends(UILifeSendOrRequestController.Type.Request));
        friends.SetActive(SDKManager.Instance.Variables.IsEnableSendLife);
        price.Words = Price.ToString("#,0", CultureInfo.CurrentCulture);
        Refresh();
    }

    protected override void OnFrame()
    {
        Refresh();
        base.OnFrame();
    }

    /// <summary>What is shown changes once a second at most, and when lives come or go.</summary>
    void Refresh()
    {
        // The starting value has -1 lives, which differs from a real state, so the first call
        // draws everything.
        var now = (Hearts.Value, Hearts.IsInfinity, (int)Hearts.TimeToRecovery.TotalSeconds);
        if (now == shown)
            return;
        shown = now;
        var isFull = Hearts.IsInfinity || Hearts.IsHeartMax;
        (title.textID, words.textID) = HasNone ? ("LIFE_NONE_TITLE", "LIFE_NONE")
            : Hearts.IsInfinity ? ("LIFE_ENDLESS_TITLE", "LIFE_ENDLESS")
            : isFull ? ("LIFE_FULL_TITLE", "LIFE_FULL") : ("LIFE_SOME_TITLE", "LIFE_SOME");
        unlimited.SetActive(Hearts.IsInfinity);
        number.Object.SetActive(!Hearts.IsInfinity && !HasNone);
        rays.SetActive(!HasNone);
        heart.Enabled = !HasNone;
        asleep.SetActive(HasNone);
        number.Words = Hearts.Value.ToString(CultureInfo.InvariantCulture);
        next.SetActive(Hearts.IsInfinity || !isFull);
        time.Words = Hearts.ToString();
        ways.SetActive(HasNone);
        // The height adds up from the parts shown, so this must follow the switching of the timer
        // above. With no lives, a timer and friends it is 556 + 164 + 138 = 858; with full lives
        // and no friends it is 482.
        body.Rect!.Resize(new Vector2(
            body.Rect.Size.X, (next.IsActive ? 556 : 482) + (HasNone ? 164 : 0) + (friends.IsActive ? 138 : 0)));
        videosLeft.Words = $"{VideosLeft}/{MostVideos}";
        video.IsInteractable = VideosLeft > 0;
    }

    /// <summary>Fills all lives up for coins.</summary>
    void OnClickUseLife()
    {
        // One may have come back under the finger.
        if (IsClosing || isWatching || !HasNone)
            return;
        // The callback does its work only on Success, and fills the lives before Keep so that the
        // save holds them. The returned result decides below what happens to the window.
        var answer = Player.UseCoinNum(Price, UseCoinType.HeartMax, static result =>
        {
            if (result != CoinParameter.Result.Success)
                return;
            Player.SetMaxHeart();
            Keep();
            LogEventManager.Instance.GetHeartLogEvent(Hearts.Value);
        }, FluctuationType.LifeRecovery);
        // The shop is told how much is missing: at a price of 900 with 300 coins, that is 600.
        // This window stays open then; any other result closes it.
        if (answer == CoinParameter.Result.NotHaveCoinsError)
            TaviMarket.OpenCoinShop(ChargeGods.Heart, Price - Player.GetCoinNum());
        else
            Close();
    }

    void OpenFriends(UILifeSendOrRequestController.Type type)
    {
        if (IsClosing || isWatching)
            return;
        // Whoever goes to friends does not come back to the stage.
        Closed = null;
        Close();
        UILifeSendOrRequestController.Open(type);
    }

    void OnClickAdRewardLife()
    {
        if (!IsClosing && !isWatching && HasNone && VideosLeft > 0)
            // What is earned counts without the window, too.
            RoutineManager.Instance.StartIE(Watch());
    }

    IEnumerator<Wait> Watch()
    {
        isWatching = true;
        var isEarned = new Answer<bool>();
        // The video runs as a routine of its own and reports through isEarned, for which this one
        // waits.
        RoutineManager.Instance.StartIE(RewardVideo.Watch("Heart", isEarned));
        yield return Wait.For(isEarned);
        isWatching = false;
        if (!isEarned.Value)
            yield break;
        // The life and the count of videos both change before Keep, so one save holds both.
        Player.AddHeartNum(1);
        Counters.AdRewardLifePlayCount++;
        Keep();
    }

    /// <summary>
    /// To be called after the lives have changed. The charge is counted first, so the attributes
    /// and the save include it.
    /// </summary>
    static void Keep()
    {
        Counters.IncrementHeartChargeTimes();
        UserAttributeManager.Instance.UpdateHeartCharge();
        UserAttributeManager.Instance.UpdateUserAttributes();
        SaveDataManager.Instance.SaveInPlay();
    }
}
