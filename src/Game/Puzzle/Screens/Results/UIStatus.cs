/*
 * Slides a bar in from above the screen, keeps it at the upper edge and slides it out on request.
 * OnFrame drives the steps, and Slide starts each movement. Redraw compares the shared ResultInfo
 * with the numbers shown last, so whoever wants a number to rise only changes ResultInfo.
 * ResultDirector waits for IsFinished before it reads the two destinations, and calls RequestExit
 * at the end.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Storage;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>The bar with hearts, coins and ideas, into which flies what was won. Its numbers rise with each arrival.</summary>
[Template("Puzzle/Prefabs/UI/uiStatus")]
public sealed class UIStatus : PuzzleScreenBehaviour
{
    const float Hidden = 200, SlideTime = 0.3f;

    [Part("Base")] readonly Transform bar = null!;
    [Part("Infinite")] readonly SceneObject infinite = null!;
    [Part("Hearts/0..5")] readonly SceneObject[] hearts = [];
    [Part("Text_Heart")] readonly Text heartText = null!;
    [Part("Text_Coin")] readonly Text coinText = null!;
    [Part("Text_Sparkle")] readonly Text sparkleText = null!;
    [Part("Coins")] readonly Animator coinHop = null!;
    [Part("Ideas")] readonly Animator sparkleHop = null!;
    [Part("Dest_Coin")] readonly Transform coin = null!;
    [Part("Dest_Sparkle")] readonly Transform sparkle = null!;
    readonly EasingVector move = new();
    /// <summary>
    /// -1 means nothing has been written yet: the first Redraw fills in the numbers without a hop.
    /// </summary>
    long shownCoins = -1;
    int shownSparkles = -1, shownHearts = -1;
    Step step;
    bool isExiting;

    enum Step
    {
        Hidden, Enters, Stays, Leaves, Gone
    }

    /// <summary>The last slide has arrived.</summary>
    public bool IsFinished { get; private set; }

    public Vector2 CoinPosition => PlaceOf(coin);

    public Vector2 SparklePosition => PlaceOf(sparkle);

    static HeartParameter Hearts => ParameterManager.Instance.GameParameter.HeartParameter;

    public static UIStatus Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIStatus>();

    protected override void OnCreate()
    {
        base.OnCreate();
        // Without a Rect, Top is 540, so the bar starts at 740 and comes down to 540.
        bar.LocalPosition = new Vector3(0, Top + Hidden, 0);
        Redraw();
    }

    float Top => Object.Rect?.Max.Y ?? 540;

    /// <summary>
    /// IsFinished is taken back so that it can report the second slide; the request is only taken
    /// up in Stays.
    /// </summary>
    public void RequestExit() => (isExiting, IsFinished) = (true, false);

    protected override void OnFrame()
    {
        switch (step)
        {
            case Step.Hidden:
                Slide(Step.Enters, Top, Easing.Type.SinusoidalEasingOut);
                break;
            case Step.Stays when isExiting:
                Slide(Step.Leaves, Top + Hidden, Easing.Type.SinusoidalEasingIn);
                break;
            case Step.Stays:
                // The window may have changed its shape.
                bar.LocalPosition = new Vector3(0, Top, 0);
                break;
            case Step.Enters or Step.Leaves:
                var hasArrived = move.Run();
                bar.LocalPosition = new Vector3(move.NowPos, 0);
                // Gone has no case above: the bar then rests where it is, though Redraw goes on.
                if (hasArrived)
                    (IsFinished, step) = (true, step == Step.Enters ? Step.Stays : Step.Gone);
                break;
        }
        Redraw();
    }

    void Slide(Step next, float y, Easing.Type easing)
    {
        move.Initialize(bar.LocalPosition.AsVector2(), new Vector2(0, y), SlideTime, easing, easing);
        step = next;
    }

    void Redraw()
    {
        heartText.Words = Hearts.ToString()!;
        // Infinity gets a number of its own, so that a change to or from it counts as a change and
        // redraws the hearts.
        var count = Hearts.IsInfinity ? int.MaxValue : Hearts.Value;
        if (count != shownHearts)
        {
            shownHearts = count;
            infinite.SetActive(Hearts.IsInfinity);
            // A count without a picture falls back to the first: with six pictures, 3 lights
            // hearts[3] but 7 lights hearts[0].
            var shown = count >= 0 && count < hearts.Length ? count : 0;
            for (var i = 0; i < hearts.Length; i++)
                hearts[i].SetActive(!Hearts.IsInfinity && i == shown);
        }
        var result = PuzzleController.ResultInfo;
        if (result.CurrentCoin != shownCoins)
        {
            // Compared before the next statement stores the new number, so this still sees the old
            // one.
            if (shownCoins >= 0)
                coinHop.SetTrigger("Play");
            coinText.Words = ParameterManager.GetCoinNumTextForNum(shownCoins = result.CurrentCoin);
        }
        if (result.CurrentSparkle != shownSparkles)
        {
            if (shownSparkles >= 0)
                sparkleHop.SetTrigger("Play");
            sparkleText.Words = (shownSparkles = result.CurrentSparkle).ToString(CultureInfo.InvariantCulture);
        }
    }
}
