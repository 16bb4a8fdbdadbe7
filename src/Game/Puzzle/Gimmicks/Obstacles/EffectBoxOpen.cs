using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// The lid flies off an obstacle that has lost its last level. If a goal asks for such obstacles, this one counts meanwhile.
/// </summary>
public sealed class EffectBoxOpen : EffectBehaviour
{
    const int Opens = 0, Fades = 1;

    /// <summary>From the first moment to the mark at which templates let the obstacle count.</summary>
    const float CountAfter = 0.5f;

    [Part("Sprite_BoxBtm")] readonly SpriteRenderer bottom = null!;
    [Part("Sprite_BoxTop")] readonly SpriteRenderer top = null!;
    [Part] readonly AnimationEvent? marks = null;
    ObstacleObject? obstacle;
    Obstacle kind = null!;
    int color;

    protected override void OnCreate()
    {
        base.OnCreate();
        KeepStep();
        marks?.AddActions(0, Count);
    }

    public static void Instantiate(ObstacleObject obstacle)
    {
        var kind = obstacle.Kind;
        var effect = PuzzleManager.Make<EffectBoxOpen>(kind.Opening!.Template);
        (effect.obstacle, effect.kind) = (obstacle, kind);
        effect.Begin(obstacle.Parent!.Position);
        effect.SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        (effect.bottom.Order, effect.top.Order) = (RelativePriority.BOX_BOTTOM.Order(), RelativePriority.BOX_TOP.Order());
        if (kind.HasColor)
            effect.SwitchSprite(effect.color = obstacle.MatchColor - MatchColor.Red);
        effect.PlaySE(kind.Opening.Sound);
        effect.PuzzleController.MovingObjects.Add(effect);
        if (kind.Target != TargetType.None)
            effect.PuzzleController.ShowCollected(effect.Position, kind.Target, CountAfter);
    }

    void Count() => PuzzleController.NotifyCollectTarget(null, kind.Target, 1, SeID.GimmickCollected);

    protected override void OnFrame()
    {
        switch (State)
        {
            case Opens when HasAnimationEnded:
                bottom.Enabled = top.Enabled = false;
                // The pack holds the same pictures for each colour.
                const int PicturesOfColor = 4;
                kind.Opening!.Debris.Throw(PuzzleController.PuzzleEffectManager, kind.SpritePack, Position, color * PicturesOfColor);
                if (obstacle.Exists())
                    obstacle.NotifyEffectEnd();
                FollowsTempo = false;
                State = Fades;
                break;
            case Fades when !SortingOrderControl.IsAliveParticle():
                PuzzleController.MovingObjects.Remove(this);
                DestroySelf();
                break;
        }
    }
}
