using System.Collections;
using System.Numerics;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The character who comes in beside a dialog and leaves with it.</summary>
public sealed class ContinueChar : EffectBehaviour
{
    /// <summary>
    /// Seconds for which somebody who worries looks at the player, and then at the way to go on; how far the eyes move, and how fast.
    /// </summary>
    const float AtPlayer = 1.7f, AtButton = 1.1f, Glance = 0.11f, GlanceSpeed = 12;

    [Part("Mouth")] readonly SpriteRenderer? mouth = null;
    [Part("Iris")] readonly Transform? eyes = null;
    bool requestExit, isWorried;
    float time, glance;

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
        Begin(Start);
        SortingOrderControl.SetSortingOrder(Priority.SUB_UI_OBJECT.Order());
        StartMove(End, MoveTime, CubicEasingOut, CubicEasingOut);
        SetPosition(InCorner(Start));
        Do(Visit());
    }

    /// <summary>The stage is lost, unless the player goes on.</summary>
    public void Worry()
    {
        mouth?.Sprite = Worried ?? mouth.Sprite;
        isWorried = true;
    }

    public void RequestExit() => requestExit = true;

    /// <summary>Hopes that the player goes on.</summary>
    void LookAbout()
    {
        time += Framework.Global.DeltaTime;
        var wanted = isWorried && time % (AtPlayer + AtButton) > AtPlayer ? Glance : 0;
        glance += (wanted - glance) * Math.Min(1, Framework.Global.DeltaTime * GlanceSpeed);
        eyes?.LocalPosition = new Vector3(glance, 0, 0);
    }

    protected override void OnFrame()
    {
        LookAbout();
        base.OnFrame();
    }

    IEnumerator Visit()
    {
        while (!UpdateMoveInCorner())
            yield return null;
        yield return null;
        while (!requestExit)
        {
            SetPosition(InCorner(End));
            yield return null;
        }
        SetPosition(End);
        StartMove(Start, ExitTime, QuadraticEasingIn, QuadraticEasingIn);
        SetPosition(InCorner(End));
        do
            yield return null;
        while (!UpdateMoveInCorner());
        DestroySelf();
    }
}
