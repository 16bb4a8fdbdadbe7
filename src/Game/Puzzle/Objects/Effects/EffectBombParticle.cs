/*
 * Turns one of three pictures against the direction in which its parent carries it. OnFrame
 * compares the present place with endPoint, a point that it drags close behind, and so needs no
 * speed or direction from outside. The picture shows only during steady movement and hides as soon
 * as the object rests.
 */
using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The trail behind a piece that the player moves or that flies into a new special piece. Its owner ends it.</summary>
[Template("Puzzle/Prefabs/Effect/BombParticle_02")]
public sealed class EffectBombParticle : PuzzleBehaviour
{
    public enum EffectType
    {
        Bomb = 0, RBS = 1, Swap = 2
    }

    /// <summary>Frames of movement before the trail shows.</summary>
    const int ShowAfter = 4;

    [Part("Swap")] readonly RendererSwitch swap = null!;
    [Part("Gather")] readonly RendererSwitch gather = null!;
    [Part("Rainbow")] readonly RendererSwitch rainbow = null!;
    Vector2 endPoint;
    int movingFrames;
    EffectType effectType;

    public static EffectBombParticle Instantiate(Transform parent, EffectType effectType)
    {
        var trail = PuzzleManager.Instance.Make<EffectBombParticle>(parent);
        trail.effectType = effectType;
        return trail;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.BOMB_PARTICLE.Order());
        endPoint = Place;
        // effectType is set only after Make has returned, so all three are hidden without asking
        // for it.
        foreach (var part in (ReadOnlySpan<RendererSwitch>)[swap, gather, rainbow])
        {
            part.UpdateObject();
            part.Hide();
        }
    }

    Vector2 Place => Transform.Position.AsVector2();

    protected override void OnFrame()
    {
        var shown = effectType switch
        {
            EffectType.Swap => swap,
            EffectType.Bomb => gather,
            _ => rainbow
        };
        var back = endPoint - Place;
        // The dragged point stays 0.001 behind, so an object at rest measures less than 0.0015.
        // While resting, endPoint is left alone, and slow creeping adds up until it counts as
        // movement.
        if (back.Length() <= 0.0015f)
        {
            movingFrames = 0;
            shown.Hide();
            return;
        }
        var way = Vector2.Normalize(back);
        endPoint = Place + way * 0.001f;
        // Turns the upward axis backwards: moving right gives way (-1, 0), hence Atan2(1, 0),
        // which is 90 degrees.
        Transform.WorldAngles = new Vector3(0, 0, MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI);
        if (++movingFrames > ShowAfter)
            shown.Show();
    }
}
