/*
 * Two flights that keep their own State: 0 sets out, 1 flies, 2 lets the particles run out. Show
 * stores the destination and what to report, and OnFrame does the rest, one step a frame. On
 * arrival the energy notifies the controller, while the item runs its callback and shows a landing
 * effect.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>Energy on its way from an explosion to the skill gauge.</summary>
public sealed class EffectSkillEnergy : EffectBehaviour
{
    Vector2 destination;
    int energyIndex;
    float gaugePower;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }

    public void Show(Vector2 position, Vector2 destination, int energyIndex, float gaugePower)
    {
        Begin(position);
        (this.destination, this.energyIndex, this.gaugePower) = (destination, energyIndex, gaugePower);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case 0:
                StartFlight(destination, 0.95f, SinusoidalEasingIn, SinusoidalEasingInOut);
                break;
            // The guard itself moves the effect, once a frame, and holds only on arrival, so the
            // energy is reported at the end of the way.
            case 1 when UpdateMove():
                PuzzleController.NotifySkillEnergy(energyIndex, gaugePower);
                EndFlight();
                break;
            case 2:
                EndWithParticles();
                break;
        }
    }
}

/// <summary>A special piece that the full gauge throws onto the board.</summary>
public sealed class EffectSkillItem : EffectBehaviour
{
    const float FlightTime = 0.475f;

    Vector2 destination;
    Action? arrivedCallback;
    float time;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
    }

    public void Show(Vector2 position, Vector2 destination, SkillType skillType, Action arrivedCallback)
    {
        Begin(position);
        (this.destination, this.arrivedCallback, time) = (destination, arrivedCallback, 0);
        // Where the type has no picture, the sprite that was there stays.
        if (PuzzleManager?.GetPieceSprite(skillType.GetPieceType()) is { } sprite)
            FirstSpriteRenderer?.Sprite = sprite;
        FirstSpriteRenderer?.Enabled = true;
    }

    protected override void OnFrame()
    {
        // No return here: the flight takes its first step in the frame in which it sets out.
        if (State == 0)
        {
            SortingOrderControl.PlayParticle();
            StartMove(destination, FlightTime, SinusoidalEasingIn, SinusoidalEasingIn);
            State = 1;
        }
        // Has to come before the movement, or the arrival would be handled again while the
        // particles end.
        if (State == 2)
        {
            EndWithParticles();
            return;
        }
        time += Global.DeltaTime;
        var way = Math.Min(1, time / FlightTime);
        // Up to 2.5 at half way and down again: after 0.38 of 0.475 seconds way is 0.8, and the
        // size 1 + 3 * 0.2 = 1.6.
        Transform.LocalScale = new Vector3(1 + 3 * Math.Min(way, 1 - way));
        if (!UpdateMove())
            return;
        arrivedCallback?.Invoke();
        // Let go once it has run, so the effect does not hold on to the caller's objects.
        arrivedCallback = null;
        PuzzleController.PuzzleEffectManager.EffectSkillItemLandingPool.Get().Show(destination);
        PlaySE(SeID.RB_Landing);
        EndFlight();
    }
}
