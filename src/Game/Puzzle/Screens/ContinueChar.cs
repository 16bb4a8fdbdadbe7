using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The character who comes in beside a dialog and leaves with it.</summary>
public sealed class ContinueChar : EffectBehaviour
{
    [Part("Mouth")] readonly SpriteRenderer? mouth = null;
    bool requestExit;

    [Setting] public Vector2 Start { get; set; } = new(-14, -1);

    [Setting] public Vector2 End { get; set; } = new(-6, -1);

    [Setting] public float MoveTime { get; set; } = 0.5f;

    [Setting] public float ExitTime { get; set; } = 0.4f;

    /// <summary>The mouth of somebody who fears for the stage.</summary>
    [Setting] public Sprite? Worried { get; set; }

    public static ContinueChar? Instantiate(PuzzleController board)
    {
        var character = board.PuzzleManager.ContinueCharTemplate?.Copy();
        return character?.Get<ContinueChar>() ?? character?.Add<ContinueChar>();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Begin(InCorner(Start));
        SortingOrderControl.SetSortingOrder(Priority.SUB_UI_OBJECT.Order());
        StartMove(InCorner(End), MoveTime, CubicEasingOut, CubicEasingOut);
    }

    /// <summary>The stage is lost, unless the player goes on.</summary>
    public void Worry() => mouth?.Sprite = Worried ?? mouth.Sprite;

    public void RequestExit() => requestExit = true;

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0 when UpdateMove():
                State = 1;
                break;
            case 1 when requestExit:
                StartMove(InCorner(Start), ExitTime, QuadraticEasingIn, QuadraticEasingIn);
                State = 2;
                break;
            case 1:
                // The window may have changed its shape.
                SetPosition(InCorner(End));
                break;
            case 2 when UpdateMove():
                DestroySelf();
                break;
        }
    }
}
