using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The word that the stage is won.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo")]
public sealed class PuzzleResultLogo : LeavingBehaviour
{
    const string Music = "BGM_C001_N002_V001";

    public static PuzzleResultLogo Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultLogo>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.RESULT_FRONT.Order());
        PlaySE(SeID.Clear_PuzzleClearFont);
        PuzzleSoundManager.PlayBGM(Music);
    }
}
