using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>An idea: the point that opens the next scene of the story.</summary>
public sealed class ResultReward : ResultFlight
{
    [Part] readonly AnimationEvent marks = null!;

    public bool IsAppeared { get; private set; }

    protected override Priority Priority => Priority.SUB_UI_EFFECT;

    public static ResultReward Instantiate(PuzzleController board, TemplateID template) =>
        board.PuzzleManager.Make(template).Get<ResultReward>()!;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Over the head of whoever has it.
        Begin(OnLowerEdge(Place));
        marks.AddActions(0, () => IsAppeared = true);
        marks.AddActions(1, () => PlaySE(SeID.Clear_InspirationAppear));
    }

    /// <summary>Starts at the second idea beside it.</summary>
    public void RequestBikun() => FirstAnimator?.SetTrigger("Bikun");

    protected override void Arrive(ResultInfo result) => result.CurrentSparkle++;
}
