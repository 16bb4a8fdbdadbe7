using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Paper that falls behind the result until it is told to stop.</summary>
public sealed class EffectPaperWall : EffectBehaviour
{
    const float Above = 0.6f;

    bool isClosing;

    public static EffectPaperWall Instantiate(PuzzleController board) => board.PuzzleManager.Make<EffectPaperWall>(TemplateID.EFFECT_PAPER_WALL);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        Stand();
    }

    /// <summary>Above the upper edge, wherever the window has it now.</summary>
    void Stand() => SetPosition(new Vector2(0, (Camera.Main?.ViewSize.Y ?? UsualHeight) / 2 + Above));

    public void RequestClose()
    {
        isClosing = true;
        SortingOrderControl.StopParticle();
    }

    protected override void OnFrame()
    {
        Stand();
        if (isClosing)
            EndWithParticles();
    }
}

/// <summary>Something that was won: it waits, flies to the status bar when it is called, and flashes there.</summary>
public abstract class ResultFlight : EffectBehaviour
{
    Vector2 destination;
    float wait;
    bool isRequested;

    /// <summary>Where it stands first.</summary>
    [Setting] public Vector2 Place { get; set; }

    /// <summary>Seconds of the flight.</summary>
    [Setting] public float FlightTime { get; set; } = 0.6f;

    /// <summary>Seconds between the call and the flight.</summary>
    [Setting] public float WaitTime { get; set; }

    /// <summary>Its size at the end.</summary>
    [Setting] public float ReducedSize { get; set; } = 0.35f;

    /// <summary>It has arrived and counts.</summary>
    public bool IsCollected { get; private set; }

    protected abstract Priority Priority { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.Order());
        Begin(Place);
    }

    public void RequestCollect(Vector2 to) => (destination, isRequested, wait) = (to, true, WaitTime);

    /// <summary>Whether it may leave.</summary>
    protected virtual bool IsReady => true;

    /// <summary>It counts now.</summary>
    protected abstract void Arrive(ResultInfo result);

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0 when isRequested && IsReady && (wait -= Global.DeltaTime) <= 0:
                StartScale(1, ReducedSize, FlightTime, CubicEasingIn);
                StartMove(destination, FlightTime, CubicEasingIn, CubicEasingIn);
                SortingOrderControl.PlayParticle();
                State = 1;
                break;
            case 1 when UpdateScale() & UpdateMove():
                Hide();
                Arrive(PuzzleController.ResultInfo);
                State = 2;
                break;
            case 2 when !SortingOrderControl.IsAliveParticle():
                IsCollected = true;
                State = 3;
                break;
        }
    }

    protected void Hide()
    {
        foreach (var renderer in Object.GetAllInChildren<Renderer>(withInactive: true))
            renderer.Enabled = renderer is ParticleSystem;
        SortingOrderControl.StopParticle();
        EffectStatusFlash.Instantiate(PuzzleController, Position);
        PlaySE(SeID.Clear_InspirationCollect);
    }
}

/// <summary>An idea: the point that opens the next scene of the story.</summary>
public sealed class ResultReward : ResultFlight
{
    public bool IsAppeared { get; private set; }

    protected override Priority Priority => Priority.SUB_UI_EFFECT;

    public static ResultReward Instantiate(PuzzleController board, TemplateID template) => board.PuzzleManager.Make<ResultReward>(template);

    protected override void OnCreate()
    {
        base.OnCreate();
        var marks = Object.GetInChildren<AnimationEvent>(withInactive: true);
        marks?.AddActions(0, () => IsAppeared = true);
        marks?.AddActions(1, () => PlaySE(SeID.Clear_InspirationAppear));
    }

    /// <summary>Starts at the second idea beside it.</summary>
    public void RequestBikun() => FirstAnimator?.SetTrigger("Bikun");

    protected override void Arrive(ResultInfo result) => result.CurrentSparkle++;
}

/// <summary>The purse with all coins of the win.</summary>
public sealed class ResultWallet : ResultFlight
{
    const float MoveTime = 0.5f;

    bool hasEntered;

    /// <summary>Where it stands after it has come in.</summary>
    [Setting] public Vector2 End { get; set; }

    protected override Priority Priority => Priority.SUB_UI_EFFECT;

    public static ResultWallet Instantiate(PuzzleController board) => board.PuzzleManager.Make<ResultWallet>(TemplateID.RESULT_WALLET);

    protected override void OnCreate()
    {
        base.OnCreate();
        Part<Text>("Number_Text").Words = PuzzleController.ResultInfo.AcquireCoin.ToString("#,0", CultureInfo.InvariantCulture);
        StartMove(End, MoveTime, BackEasingOut, BackEasingOut);
    }

    protected override bool IsReady => hasEntered && HasAnimationEnded;

    protected override void Arrive(ResultInfo result) => result.CurrentCoin += result.AcquireCoin;

    protected override void OnFrame()
    {
        if (!hasEntered)
            hasEntered = UpdateMove();
        else
            base.OnFrame();
    }
}

/// <summary>The candy of the endless stages. Its own animation carries it to the character who takes it.</summary>
public sealed class ResultCandy : EffectBehaviour
{
    [Setting] public Vector2 Place { get; set; }

    public bool IsAppeared { get; private set; }

    public bool IsArrived { get; private set; }

    public bool IsCollected { get; private set; }

    public static ResultCandy Instantiate(PuzzleController board) => board.PuzzleManager.Make<ResultCandy>(TemplateID.RESULT_CANDY);

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.SUB_UI_OBJECT_EFFECT.Order());
        Begin(Place);
        var marks = Object.GetInChildren<AnimationEvent>(withInactive: true);
        marks?.AddActions(0, () => IsAppeared = true);
        marks?.AddActions(1, () => PlaySE(SeID.Clear_InspirationAppear));
        marks?.AddActions(2, () => IsArrived = true);
    }

    public void RequestCollect()
    {
        FirstAnimator?.SetTrigger("Move");
        State = 1;
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            // The animation answers from the next frame on.
            case 1:
                State = 2;
                break;
            case 2 when HasAnimationEnded:
                PlaySE(SeID.Clear_InspirationCollect);
                IsCollected = true;
                State = 3;
                break;
        }
    }
}

/// <summary>A flash where something was counted.</summary>
public sealed class EffectStatusFlash : EffectBehaviour
{
    public static void Instantiate(PuzzleController board, Vector2 position)
    {
        var flash = board.PuzzleManager.Make<EffectStatusFlash>(TemplateID.EFFECT_PARAMETER_UI_HIT);
        flash.SortingOrderControl.SetSortingOrder(Priority.SUB_UI_EFFECT.Order());
        flash.Begin(position);
    }

    protected override void OnFrame() => EndWithParticles();
}
