/*
 * Flies one rocket to the cell it was given and reports the hit to FireworksGimmick. Instantiate
 * fills the fields and ends with SetOut, which picks the first heading; from then on OnFrame goes
 * through the states in order, never back. Move and Turn do the work of a frame and return true
 * once their goal is reached. Both use angle and destination; after the hit, destination changes
 * from the cell to a point off to the side.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>
/// A rocket: climbs, turns in a loop until it points at its cell, dives, and flies off the board once it has hit.
/// </summary>
[Template(FireRocketBehaviour.Template)]
public sealed class FireRocketBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Fireworks/FireRocket";

    const float START_ANGLE_RANGE = 30, START_MOVE_TIME = 0.2f, ROTATE_ACCEL = 1800, ROTATE_SPEED_MAX = 360, ARRIVAL_ANGLE = 8;
    const float MOVE_ACCEL = 72, ClimbSpeed = 9.6f, TurnSpeed = 6, DiveSpeed = 15.6f, EscapeSpeed = 18, ARRIVAL_DIST = 0.1f;
    const float STOP_TIME = 0.15f, EscapeX = 10, EscapeHeight = 3;

    const int Climbs = 0, Turns = 1, Dives = 2, Rests = 3, Escapes = 4, Gone = 5;

    FireworksGimmick gimmick = null!;
    BlockInfo cell = null!;
    MatchColor color;
    Vector2 destination;
    float angle, turnWay, rotateSpeed, moveSpeed, escapeX;

    /// <param name="index">Of the rockets that set out together, which spread like a fan.</param>
    public static void Instantiate(FireworksGimmick gimmick, Vector2 position, BlockInfo cell, PieceType pieceType, int index)
    {
        var rocket = PuzzleManager.Make<FireRocketBehaviour>(Template);
        (rocket.gimmick, rocket.cell, rocket.color) = (gimmick, cell, pieceType.GetMatchColor());
        rocket.Begin(position);
        rocket.destination = rocket.PuzzleController.CalcBlockWorldPosition(cell.Position);
        rocket.SwitchSprite(pieceType - PieceType.Fireworks_Red);
        rocket.SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
        rocket.SetMoving(true);
        // SetOut reads Position and destination, so it has to come after Begin and after
        // destination is set.
        rocket.SetOut(index);
    }

    void SetOut(int index)
    {
        escapeX = destination.X < Position.X - ARRIVAL_DIST ? -EscapeX : EscapeX;
        var target = AngleToDestination;
        // To the side of the target, and then the long way round.
        var side = MathF.IEEERemainder(target - 90, 360);
        // side is how far the target lies from straight up, positive to the left. With the target
        // at 150 degrees side is 60, and rockets 0, 1 and 2 set out at 90, 120 and 150 degrees.
        angle = side == 0 ? 0 : 90 + MathF.Sign(side) * START_ANGLE_RANGE * index;
        // The sign is the reverse of the short way: from 120 to 150 degrees that is +30, so
        // turnWay is -1 and the rocket takes the other 330.
        turnWay = MathF.IEEERemainder(target - angle, 360) < 0 ? 1 : -1;
        SetTimer(START_MOVE_TIME);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case Climbs:
                Move(ClimbSpeed);
                if (!DecTimer())
                    State = Turns;
                break;
            case Turns:
                if (Turn())
                {
                    // MayWhistle counts every call, so a rocket asks once, in the frame its turn
                    // ends.
                    if (gimmick.MayWhistle())
                        PlaySE(SeID.Move_Fireworks);
                    State = Dives;
                }
                // In the frame Turn succeeds, this step already follows the final angle, so the
                // rocket stays on the line to its cell and the dive needs no steering.
                Move(TurnSpeed);
                break;
            // The guard itself moves the rocket; until it returns true no case matches and the
            // frame is done.
            case Dives when Move(DiveSpeed):
                PlaySE(SeID.Landing_Fireworks);
                EffectFireworksSmoke.Instantiate(Position);
                SetMoving(false);
                gimmick.NotifyFireRocketArrived(this, cell, color);
                SetTimer(STOP_TIME);
                State = Rests;
                break;
            case Rests when !DecTimer():
                destination = new Vector2(escapeX, Position.Y + EscapeHeight);
                (angle, moveSpeed) = (AngleToDestination, 0);
                State = Escapes;
                break;
            case Escapes when Move(EscapeSpeed):
                FirstSpriteRenderer?.Enabled = false;
                SortingOrderControl.StopParticle();
                State = Gone;
                break;
            case Gone:
                EndWithParticles();
                break;
        }
    }

    float AngleToDestination => MathF.Atan2(destination.Y - Position.Y, destination.X - Position.X) * 180 / MathF.PI;

    /// <summary>One step ahead. True once it is there.</summary>
    bool Move(float topSpeed)
    {
        Transform.LocalAngles = new Vector3(0, 0, angle);
        moveSpeed = Math.Min(topSpeed, moveSpeed + Global.DeltaTime * MOVE_ACCEL);
        // Capped at the distance left: at speed 15.6 and a frame of 1/60 s the step would be 0.26,
        // more than twice ARRIVAL_DIST, and could jump over the destination.
        var step = Math.Min(Vector2.Distance(Position, destination), moveSpeed * Global.DeltaTime);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        SetPosition(Position + new Vector2(cos, sin) * step);
        if (Vector2.Distance(Position, destination) > ARRIVAL_DIST)
            return false;
        SetPosition(destination);
        return true;
    }

    /// <summary>True once it points at its destination.</summary>
    bool Turn()
    {
        rotateSpeed = Math.Min(rotateSpeed + Global.DeltaTime * ROTATE_ACCEL, ROTATE_SPEED_MAX);
        // A frame of 0.05 s at full speed turns 18 degrees, so the tolerance below is then 18
        // rather than 8.
        var step = rotateSpeed * Global.DeltaTime;
        angle += step * turnWay;
        // However long a frame is, it must not turn past its destination.
        if (MathF.Abs(MathF.IEEERemainder(AngleToDestination - angle, 360)) > Math.Max(ARRIVAL_ANGLE, step))
            return false;
        angle = AngleToDestination;
        return true;
    }
}
