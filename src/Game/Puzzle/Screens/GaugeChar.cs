using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The character who stands on the skill gauge, with a picture of what the gauge gives.</summary>
[Template("Puzzle/Prefabs/GaugeChar/GaugeChar")]
public sealed class GaugeChar : PuzzleBehaviour
{
    [Part] readonly Animator animator = null!;
    [Part("Skill_Icon")] readonly SpriteRenderer icon = null!;
    UIPuzzle mainUI = null!;

    /// <summary>Burns or glows on what the gauge gives, once it is full.</summary>
    PuzzleBehaviour? effect;

    public static GaugeChar Instantiate(UIPuzzle uiPuzzle)
    {
        var character = uiPuzzle.PuzzleController.PuzzleManager.Make<GaugeChar>();
        character.mainUI = uiPuzzle;
        return character;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.UIParent);
        SortingOrderControl.SetSortingOrder(Priority.GAUGE_CHAR.Order());
    }

    public void SetCharImage(SkillType skillType)
    {
        SwitchSprite((int)skillType);
        var piece = skillType.GetPieceType();
        icon.Sprite = PuzzleManager.GetPieceSprite(piece);
        effect = piece.IsBomb()
            ? EffectBombSpark.Instantiate(icon.Transform, piece)
            : EffectPieceBlast.Instantiate(icon.Transform);
        effect.SortingOrderControl.SetSortingOrder(Priority.GAUGE_EFFECT_TOP.Order());
        effect.SetActiveSelf(false);
    }

    public void RequestCharge()
    {
        animator.ResetTrigger("Idle");
        animator.SetTrigger("Charge");
    }

    public void RequestFullCharge()
    {
        animator.ResetTrigger("Idle");
        animator.SetTrigger("Full");
        effect?.SetActiveSelf(true);
        PlaySE(SeID.RB_GaugeMax);
    }

    public void RequestIdle()
    {
        animator.SetTrigger("Idle");
        effect?.SetActiveSelf(false);
    }

    /// <summary>Is glad about a great move.</summary>
    public void Cheer() => animator.SetTrigger("Cheer");

    /// <summary>Jumps for joy.</summary>
    public void Jump() => animator.SetTrigger("Jump");

    /// <summary>Moves or time run out.</summary>
    public void Worry(bool worries) => animator.SetBool("Worries", worries);

    /// <summary>The window may have changed its shape, and the gauge its place and, seen from near, its size in the world.</summary>
    protected override void OnLateFrame()
    {
        Transform.Position = new Vector3(mainUI.GetSkillGaugePosition(), 0);
        Transform.LocalScale = new Vector3(mainUI.TransformGauge.WorldScale.X * Canvas.UnitsPerWorldUnit);
    }
}
