/*
 * Brings the purse in from Place to End and then hands its frames to ResultFlight, which waits for
 * the call and flies it to the status bar.
 */
using System.Globalization;
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The purse with all coins of the win.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/Wallet")]
public sealed class ResultWallet : ResultFlight
{
    const float MoveTime = 0.5f;

    [Part("Number_Text")] readonly Text number = null!;
    bool hasEntered;

    /// <summary>Where it stands after it has come in.</summary>
    [Setting] public Vector2 End { get; set; }

    protected override Priority Priority => Priority.SUB_UI_EFFECT;

    public static ResultWallet Instantiate(PuzzleController board) => board.PuzzleManager.Make<ResultWallet>();

    protected override void OnCreate()
    {
        base.OnCreate();
        number.Words = PuzzleController.ResultInfo.AcquireCoin.ToString("#,0", CultureInfo.InvariantCulture);
        StartMove(End, MoveTime, BackEasingOut, BackEasingOut);
    }

    /// <summary>
    /// A call that comes during the entrance is kept by the base class and waits here.
    /// </summary>
    protected override bool IsReady => hasEntered && HasAnimationEnded;

    protected override void Arrive(ResultInfo result) => result.CurrentCoin += result.AcquireCoin;

    protected override void OnFrame()
    {
        // Entrance and flight share UpdateMove, so the base gets no frame before the entrance has
        // ended.
        if (!hasEntered)
            hasEntered = UpdateMove();
        else
            base.OnFrame();
    }
}
