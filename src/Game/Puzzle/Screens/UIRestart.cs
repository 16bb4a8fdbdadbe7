namespace Tavi.Puzzle;

/// <summary>After a lost stage: another try, or leave.</summary>
public sealed class UIRestart : UIDialog
{
    public static UIRestart Instantiate(PuzzleController board)
    {
        var dialog = Make<UIRestart>(board, TemplateID.UI_RESTART);
        GoalList.Show(dialog.Window, board.PuzzleTargetManager.TargetInformations, GoalList.Progress);
        return dialog;
    }
}
