using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The word that the stage is won.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo")]
public sealed class PuzzleResultLogo : LeavingBehaviour
{
    const string Music = "BGM_C001_N002_V001";

    /// <summary>Ids of what it says, one of them each time.</summary>
    static readonly string[] Cheers = ["UT9223", "UT9236", "UT9237", "UT9238"];

    [Part("Words")] readonly UITextControl words = null!;

    public static PuzzleResultLogo Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultLogo>();

    protected override void OnCreate()
    {
        base.OnCreate();
        words.textID = Cheers[StaticFunctions.Random(0, Cheers.Length)];
        SortingOrderControl.SetSortingOrder(Priority.RESULT_FRONT.Order());
        PlaySE(SeID.Clear_PuzzleClearFont);
        PuzzleSoundManager.PlayBGM(Music);
    }
}
