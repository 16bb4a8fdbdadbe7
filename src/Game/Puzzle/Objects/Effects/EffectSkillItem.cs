/*
 * Flies a piece's picture to a cell, swelling on the way, and runs the caller's callback on
 * landing. FlyingEffect keeps the states; OnFrame adds the size, and Arrive hands over to a pooled
 * landing effect.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>A special piece that the full gauge throws onto the board.</summary>
[Template("Puzzle/Prefabs/Effect/EffectSkillItem")]
public sealed class EffectSkillItem : FlyingEffect
{
    const float FlightTime = 0.475f;

    Action? arrivedCallback;
    float time;

    protected override bool IsOfTheBoard => true;

    public void Show(Vector2 position, Vector2 destination, SkillType skillType, Action arrivedCallback)
    {
        Begin(position);
        (Destination, this.arrivedCallback, time) = (destination, arrivedCallback, 0);
        if (PuzzleManager.GetPieceSprite(skillType.GetPieceType()) is { } sprite)
            FirstSpriteRenderer?.Sprite = sprite;
        Object.Get<SeComponent>()?.PlaySe(0);
    }

    protected override void SetOut() => StartMove(Destination, FlightTime, SinusoidalEasingIn, SinusoidalEasingIn);

    protected override void OnFrame()
    {
        // The base does one step for each call. This extra call sets out, so that the flight moves
        // in the same frame.
        if (!HasSetOut)
            base.OnFrame();
        time += Global.DeltaTime;
        var way = Math.Min(1, time / FlightTime);
        // Size 1 at both ends and 2.5 half way; a quarter of the way gives 1 + 3 * 0.25 = 1.75.
        Transform.LocalScale = new Vector3(1 + 3 * Math.Min(way, 1 - way));
        base.OnFrame();
    }

    protected override void Arrive()
    {
        arrivedCallback?.Invoke();
        arrivedCallback = null;
        PuzzleController.PuzzleEffectManager.EffectSkillItemLandingPool.Get().Show(Destination);
        PlaySE(SeID.RB_Landing);
    }
}
