using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The word that the stage is won.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Logo")]
public sealed class PuzzleResultLogo : LeavingBehaviour
{
    const string Music = "BGM_C001_N002_V001";

    /// <summary>What it says when nothing was left to play with.</summary>
    const string JustInTime = "UT9247";

    /// <summary>Ids of what it says otherwise, one of them each time.</summary>
    static readonly string[] Cheers = ["UT9223", "UT9236", "UT9237", "UT9238"];

    [Part("Words")] readonly UITextControl words = null!;

    public static PuzzleResultLogo Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<PuzzleResultLogo>();

    protected override void OnCreate()
    {
        base.OnCreate();
        words.textID = PuzzleController is { IsLimit: true } ? JustInTime : Cheers[StaticFunctions.Random(0, Cheers.Length)];
        SortingOrderControl.SetSortingOrder(Priority.RESULT_FRONT.Order());
        PlaySE(SeID.Clear_PuzzleClearFont);
        PuzzleSoundManager.PlayBGM(Music);
    }
}
