using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>Base of effects that are nothing but particles, which begin when they are shown.</summary>
public abstract class ParticleEffect : EffectBehaviour
{
    protected abstract int Order { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Order);
    }

    public void Show(Vector2 position) => Begin(position);

    protected override void OnFrame() => EndWithParticles();
}

/// <summary>A special piece appears.</summary>
[Template("Puzzle/Prefabs/Effect/EffecBombCreate")]
public sealed class EffecBombCreate : ParticleEffect
{
    protected override int Order => Priority.EFFECT.Order();
}

/// <summary>A piece breaks under a rainbow.</summary>
[Template("Puzzle/Prefabs/Effect/RB_Particle")]
public sealed class EffectPieceBreakRainbow : ParticleEffect
{
    protected override int Order => Priority.EFFECT.Order();
}

/// <summary>Something has arrived where it is counted.</summary>
[Template("Puzzle/Prefabs/Effect/EffectPieceShine")]
public sealed class EffectPieceShine : ParticleEffect
{
    protected override int Order => Priority.FLOAT_PIECE_PARTICLE.Order();
}

/// <summary>A skill item has landed.</summary>
[Template("Puzzle/Prefabs/Effect/EffectSkillItemLanding")]
public sealed class EffectSkillItemLanding : ParticleEffect
{
    protected override int Order => Priority.EFFECT.Order();
}

/// <summary>Mud splashes away.</summary>
[Template("Puzzle/Prefabs/Effect/EffectMudSplash")]
public sealed class EffectMudSplash : ParticleEffect
{
    protected override int Order => Priority.BOMB_PARTICLE.Order();

    public static void Instantiate(Vector2 position)
    {
        var effect = PuzzleManager.Instance.Make<EffectMudSplash>();
        effect.Show(position);
        effect.PlaySE(SeID.Match_Mud);
    }
}

/// <summary>A piece is washed clean.</summary>
[Template("Puzzle/Prefabs/Effect/EffectMudCrash")]
public sealed class EffectMudCrash : ParticleEffect
{
    protected override int Order => Priority.FLOAT_PIECE_PARTICLE.Order();

    public static void Instantiate(Vector2 position) =>
        PuzzleManager.Instance.Make<EffectMudCrash>().Show(position);
}
