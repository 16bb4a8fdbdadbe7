/*
 * Carries a lily pad from one river cell to the next. Flow sets the target and starts a slide, or
 * a shrink for a warp; OnFrame then advances the animation until State is back at Floats.
 * RiverGimmick starts the pads together and polls IsFinished before it assigns them to their new
 * cells.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A lily pad that floats on a cell of the river and carries a piece.</summary>
[Template(LilyBehaviour.Template)]
public sealed class LilyBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Boat/Boat";

    const int Floats = 0, Flows = 1, Sinks = 2, Rises = 3;
    const float FlowTime = 0.45f, WarpTime = 0.25f, TurnSpeed = 240;

    BlockInfo cell = null!;
    float heading;

    /// <summary>Lies still in its cell.</summary>
    public bool IsFinished => State == Floats;

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
    }

    public static LilyBehaviour Instantiate(BlockInfo cell)
    {
        var pad = PuzzleManager.Make<LilyBehaviour>(Template);
        pad.Transform.SetParent(pad.PuzzleController.PuzzleObjectParents.OtherParent);
        pad.SortingOrderControl.SetSortingOrder(Priority.LILY.Order());
        pad.Begin(pad.PlaceOf(cell));
        (pad.cell, pad.heading) = (cell, HeadingOf(cell));
        return pad;
    }

    /// <param name="isWarp">Sinks here and comes up there.</param>
    public void Flow(BlockInfo next, bool isWarp)
    {
        // Set before the pad arrives, so Turn already follows the flow of the next cell during the
        // slide.
        cell = next;
        State = isWarp ? Sinks : Flows;
        if (isWarp)
            StartScale(1, 0, WarpTime, CubicEasingOut);
        else
            StartMove(PlaceOf(next), FlowTime, SinusoidalEasingInOut, SinusoidalEasingInOut);
    }

    protected override void OnFrame()
    {
        // Each guard advances the animation of its own state, so a case is taken just on the frame
        // that ends it.
        switch (State)
        {
            case Flows when UpdateMove():
            case Rises when UpdateScale():
                State = Floats;
                break;
            case Sinks when UpdateScale():
                // The jump happens at scale 0, and setting heading outright spares the pad a
                // visible turn as it comes up.
                SetPosition(PlaceOf(cell));
                heading = HeadingOf(cell);
                StartScale(0, 1, WarpTime, CubicEasingOut);
                State = Rises;
                break;
        }
        Turn();
    }

    /// <summary>Follows the bends of the river, the short way round.</summary>
    void Turn()
    {
        // From 0 to 270 the remainder is -90: a quarter turn back, not three quarters on. At
        // TurnSpeed that takes 0.375 s, less than FlowTime.
        var rest = MathF.IEEERemainder(HeadingOf(cell) - heading, 360);
        heading += Math.Clamp(rest, -TurnSpeed * Global.DeltaTime, TurnSpeed * Global.DeltaTime);
        Transform.LocalAngles = new Vector3(0, 0, heading);
    }

    Vector2 PlaceOf(BlockInfo at) => PuzzleController.CalcBlockWorldPosition(at.Position);

    /// <summary>The pad is drawn for a river that flows to the left.</summary>
    static float HeadingOf(BlockInfo at) => at.BlockType.GetFlowDirection() switch
    {
        FlickDir.Up => 270,
        FlickDir.Down => 90,
        FlickDir.Right => 180,
        _ => 0
    };
}
