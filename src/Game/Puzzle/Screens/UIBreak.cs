using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>The pause: go on, or give the stage up. The back key goes on.</summary>
[Template("Puzzle/Prefabs/UI/uiBreak")]
public sealed class UIBreak : UIDialog
{
    /// <summary>The two answers of the dialogs in a stage.</summary>
    public enum Choice
    {
        None = 0, Continue = 1, Exit = 2
    }

    [Part] readonly GoalList goals = null!;
    [Part("Cost")] readonly SceneObject cost = null!;
    bool isCostly;

    public static UIBreak Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIBreak>();

    protected override void OnCreate()
    {
        base.OnCreate();
        // The life went with the first move.
        isCostly = PuzzleController.IsMoved && !PuzzleManager.IsFirstStage
            && !ParameterManager.Instance.GameParameter.HeartParameter.IsInfinity;
        BackKeyManager.Instance.AddListener(
            BackKeyManager.BACKKEYACTION_PUZZLE, BackKeyManager.Priority.Puzzle, () => Choose(Choice.Continue));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Pieces that were on their way still count.
        goals.Show(PuzzleController.PuzzleTargetManager.TargetInformations, GoalList.Missing);
        cost.SetActive(isCostly && !PuzzleController.PuzzleTargetManager.IsAllClear());
    }

    public override void DestroySelf()
    {
        BackKeyManager.Instance.RemoveListener(BackKeyManager.BACKKEYACTION_PUZZLE);
        base.DestroySelf();
    }
}
