using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The character whose snapping fingers pace the result.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_003")]
public sealed class PuzzleResultChar003 : LeavingBehaviour
{
    [Part] readonly AnimationEvent marks = null!;

    [Setting] public Vector2 Place { get; set; }

    public bool IsPacchin { get; private set; }

    public bool IsPacchin2 { get; private set; }

    public bool IsBikun { get; private set; }

    /// <param name="isTwice">She snaps for two ideas.</param>
    public static PuzzleResultChar003 Instantiate(PuzzleController board, bool isTwice)
    {
        var character = board.PuzzleManager.Make<PuzzleResultChar003>();
        if (isTwice)
            character.FirstAnimator?.SetTrigger("Start2");
        return character;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        Begin(OnLowerEdge(Place));
        marks.AddActions(0, () => PlaySE(SeID.Clear_LilyGlad));
        marks.AddActions(1, () => Snap(() => IsPacchin = true));
        marks.AddActions(2, () => Snap(() => IsPacchin2 = true));
        marks.AddActions(3, () => IsBikun = true);
    }

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnFrame()
    {
        SetPosition(OnLowerEdge(Place));
        base.OnFrame();
    }

    void Snap(Action mark)
    {
        mark();
        PlaySE(SeID.Clear_Pachin);
    }
}
