/*
 * Runs one pizza through its steps. A hit starts the eating, OnFrame moves on when the animation
 * ends, and the plate then waits in Ready. MushroomGimmick polls IsReady, calls RequestDisappear
 * when all plates are ready, and destroys the object after IsDisappeared turns true.
 */
namespace Tavi.Puzzle;

/// <summary>A pizza: the first hit eats it, and the plate stays until all are eaten.</summary>
[Template(MushroomObject.Template)]
public sealed class MushroomObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Pizza/Pizza";

    /// <summary>
    /// The order matters: OnFrame advances with step++, and IsReady accepts everything from Ready
    /// on.
    /// </summary>
    enum Step
    {
        Whole, Eating, Ready, Leaving, Gone
    }

    [Part] readonly Animator picture = null!;
    PuzzleAnimator animator = null!;
    Step step;

    public override GimmickObjectType Type => GimmickObjectType.Mushroom;

    /// <summary>Eaten up, and nothing lies over it.</summary>
    public bool IsReady => step >= Step.Ready && IsActiveSelf;

    /// <summary>Its plate has been cleared away.</summary>
    public bool IsDisappeared => step == Step.Gone;

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(picture);
    }

    public void Initialize(bool isEaten)
    {
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch
            | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.TargetFireworks | JudgeFlag.CannotErodeHoney, true);
        SortingOrderControl.SetSortingOrder(RelativePriority.MUSHROOM.Order());
        // One that starts eaten skips Eating, so it never calls SetMoving(true) and is ready as
        // soon as it is visible.
        step = isEaten ? Step.Ready : Step.Whole;
        animator.Play(isEaten ? "Idle2" : "Idle");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Only Eating and Leaving end with their animation; Whole waits for a hit and Ready for
        // the gimmick.
        if (step is not (Step.Eating or Step.Leaving) || !animator.IsFinished)
            return;
        // The comparison sees the step before the increment: Eating becomes Ready and shows the
        // plate, Leaving becomes Gone and plays nothing more.
        if (step++ == Step.Eating)
            animator.Play("Idle2");
        // Ends the SetMoving(true) of Eat. During Leaving the gimmick holds the board itself.
        SetMoving(false);
    }

    public override void DestroySelf()
    {
        // If it is destroyed while being eaten, OnFrame no longer gets to end the movement.
        SetMoving(false);
        base.DestroySelf();
    }

    /// <summary>All are eaten.</summary>
    public void RequestDisappear()
    {
        animator.Play("Disappear");
        PuzzleManager.Make<EffectPizzeParticle>(EffectPizzeParticle.Template).Show(Container.Position);
        // From here OnFrame waits for "Disappear" to finish before it sets Gone.
        step = Step.Leaving;
    }

    public override void Exploded(GimmickObjectCallbackParameter hit) => Eat();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Eat();

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => Eat();

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => Eat();

    public override void FullBreak(GimmickObjectCallbackParameter hit) => Eat();

    /// <summary>Its rest begins with a wobble.</summary>
    public override SeID Tap()
    {
        // On a plate or during eating, "Idle" would show a whole pizza again and replace the
        // animation that OnFrame waits for.
        if (step == Step.Whole)
            animator.Play("Idle");
        return SeID.Tap_Mushroom;
    }

    void Eat()
    {
        // Further hits change nothing, neither during eating nor on the plate.
        if (step != Step.Whole)
            return;
        step = Step.Eating;
        // It may be the last one.
        SetMoving(true);
        PlaySE(SeID.Match_Mushroom);
        animator.Play("Eat");
    }
}

/// <summary>A plate is cleared away.</summary>
[Template(EffectPizzeParticle.Template)]
public sealed class EffectPizzeParticle : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/Pizza/Pizza_Particle";

    protected override int Order => Priority.EFFECT.Order();
}
