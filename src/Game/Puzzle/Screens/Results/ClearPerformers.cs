/*
 * Shows the logo, the cheering character, the wallet and the coin numbers of a won stage. Each
 * static Instantiate has the board's PuzzleManager make the object, and the object sets up its own
 * order, place and sounds. The two characters and the coin number then run by State, a step
 * counter that OnFrame looks at once a frame. The owner steers the characters by polling their
 * IsFinished flags and answering with the Request methods; the coin number goes away by itself
 * once its animation has ended.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The word that the stage is won.</summary>
public sealed class PuzzleResultLogo : LeavingBehaviour
{
    const string Music = "BGM_C001_N002_V001";

    public static PuzzleResultLogo Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultLogo>(TemplateID.RESULT_LOGO);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.RESULT_FRONT.Order());
        PlaySE(SeID.Clear_PuzzleClearFont);
        PuzzleSoundManager.PlayBGM(Music);
    }
}

/// <summary>A character who is glad about the win.</summary>
public sealed class PuzzleResultChar001 : EffectBehaviour
{
    [Setting] public Vector2 Start { get; set; }

    [Setting] public Vector2 End { get; set; }

    [Setting] public float MoveTime { get; set; }

    public bool IsFinishedAnimation { get; private set; }

    public static PuzzleResultChar001 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar001>(TemplateID.RESULT_CHAR_001);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        // The animation's own mark 0 sets the moment of this sound. Without an AnimationEvent
        // among the children the character appears all the same, without the sound.
        Object.GetInChildren<AnimationEvent>()?.AddActions(0, () => PlaySE(SeID.Clear_LilyGlad));
        Begin(InCorner(Start));
        PlaySE(SeID.Clear_LilyAppear);
        StartMove(InCorner(End), MoveTime, CubicEasingOut, CubicEasingOut);
    }

    public void RequestClose()
    {
        FirstAnimator?.SetTrigger("Close");
        // Jumps here from whatever step is running. If that happens before step 2,
        // IsFinishedAnimation stays false, so nobody should wait for it after asking to close.
        State = 3;
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0 when UpdateMove():
                State = 1;
                break;
            // Must stand before the case for 1 or 2: while the animation still plays, this guard
            // fails and step 1 falls through to the repositioning below.
            case 1 when HasAnimationEnded:
                IsFinishedAnimation = true;
                State = 2;
                break;
            case 1 or 2:
                // The window may have changed its shape.
                SetPosition(InCorner(End));
                break;
            // Lets one frame pass after the Close trigger, so that HasAnimationEnded is not asked
            // in the frame of the request, when it could still speak of the animation before.
            case 3:
                State = 4;
                break;
            case 4 when HasAnimationEnded:
                DestroySelf();
                break;
        }
    }
}

/// <summary>The wallet that counts the coins of the bonus.</summary>
public sealed class PuzzleResultChar002 : EffectBehaviour
{
    Text number = null!;
    /// <summary>
    /// Requests are kept until their step comes: a move asked for during the opening starts after
    /// it, and a close waits until the wallet has arrived in step 3.
    /// </summary>
    bool mustMove, mustClose;

    /// <summary>Where it opens.</summary>
    [Setting] public Vector2 Start { get; set; }

    /// <summary>Where it counts, in its reduced size.</summary>
    [Setting] public Vector2 End { get; set; }

    [Setting] public float MoveTime { get; set; }

    [Setting] public float ReducedSize { get; set; }

    public bool IsFinishedAnimation { get; private set; }

    public bool IsFinishedMove { get; private set; }

    public static PuzzleResultChar002 Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultChar002>(TemplateID.RESULT_CHAR_002);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        number = Part<Text>("Number_Text");
        Begin(Start);
        ShowNumber();
        PlaySE(SeID.Clear_WalletAppear);
    }

    public void RequestMove() => mustMove = true;

    public void RequestClose() => mustClose = true;

    /// <summary>
    /// Reads the total afresh from ResultInfo, so the coins must have been added there before this
    /// call.
    /// </summary>
    public void RequestCount()
    {
        ShowNumber();
        FirstAnimator?.SetTrigger("Count");
    }

    /// <summary>
    /// Groups thousands with a comma whatever the language of the device: 12345 becomes 12,345, and
    /// 0 still shows as 0.
    /// </summary>
    void ShowNumber() => number.Words = PuzzleController.ResultInfo.AcquireCoin.ToString("#,0", CultureInfo.InvariantCulture);

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0 when HasAnimationEnded:
                IsFinishedAnimation = true;
                State = 1;
                break;
            case 1 when mustMove:
                StartMove(End, MoveTime, CubicEasingOut, CubicEasingOut);
                StartScale(1, ReducedSize, MoveTime, CubicEasingOut);
                State = 2;
                break;
            // The single & is needed: both updates must run each frame. With && the move would
            // stand still until the scaling was done.
            case 2 when UpdateScale() & UpdateMove():
                IsFinishedMove = true;
                FirstAnimator?.SetTrigger("Idle");
                State = 3;
                break;
            case 3 when mustClose:
                FirstAnimator?.SetTrigger("Close");
                State = 4;
                break;
            case 4:
                State = 5;
                break;
            case 5 when HasAnimationEnded:
                DestroySelf();
                break;
        }
    }
}

/// <summary>The coins that a special piece of the bonus was worth.</summary>
public sealed class ResultGetCoin : EffectBehaviour
{
    public static void Instantiate(PuzzleController board, Vector2 position, int coin)
    {
        var effect = board.PuzzleManager.Make<ResultGetCoin>(TemplateID.RESULT_GET_COIN_OBJECT);
        effect.SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        effect.Begin(position);
        effect.Object.GetInChildren<Text>(withInactive: true)?.Words = $"+{coin}";
        effect.PlaySE(SeID.Clear_Coin);
    }

    protected override void OnFrame()
    {
        // Compares the old value and then counts up: the first frame gives 0 > 0 and skips the
        // question, and from the second frame on the end of the animation destroys the object.
        if (State++ > 0 && HasAnimationEnded)
            DestroySelf();
    }
}
