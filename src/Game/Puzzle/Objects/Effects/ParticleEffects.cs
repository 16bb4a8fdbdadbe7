using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Base of effects that are nothing but particles, which begin when they are shown.</summary>
public abstract class ParticleEffect : EffectBehaviour
{
    protected abstract Priority Priority { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.Order());
    }

    public void Show(Vector2 position) => Begin(position);

    protected override void OnFrame() => EndWithParticles();
}

/// <summary>A special piece appears.</summary>
public sealed class EffecBombCreate : ParticleEffect
{
    protected override Priority Priority => Priority.EFFECT;
}

/// <summary>A special piece goes off.</summary>
public sealed class EffectBomb : ParticleEffect
{
    protected override Priority Priority => Priority.EFFECT;

    public void Show(BlockPosition blockPosition, float scale) => Begin(PuzzleController.CalcBlockWorldPosition(blockPosition), scale);
}

/// <summary>A piece breaks under a rainbow.</summary>
public sealed class EffectPieceBreakRainbow : ParticleEffect
{
    protected override Priority Priority => Priority.EFFECT;
}

/// <summary>Something has arrived where it is counted.</summary>
public sealed class EffectPieceShine : ParticleEffect
{
    protected override Priority Priority => Priority.FLOAT_PIECE_PARTICLE;
}

/// <summary>A skill item has landed.</summary>
public sealed class EffectSkillItemLanding : ParticleEffect
{
    protected override Priority Priority => Priority.EFFECT;
}

/// <summary>Mud splashes away.</summary>
public sealed class EffectMudSplash : ParticleEffect
{
    protected override Priority Priority => Priority.BOMB_PARTICLE;

    public static void Instantiate(Vector2 position)
    {
        var effect = PuzzleManager.Instance.Make<EffectMudSplash>(TemplateID.EFFECT_MUD_SPLASH);
        effect.Show(position);
        effect.PlaySE(SeID.Match_Mud);
    }
}
