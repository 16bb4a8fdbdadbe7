using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The character who stands on the skill gauge, with a picture of what the gauge gives.</summary>
public sealed class GaugeChar : PuzzleBehaviour
{
    UIPuzzle mainUI = null!;
    Animator? animator;

    public static GaugeChar Instantiate(UIPuzzle uiPuzzle)
    {
        var character = uiPuzzle.PuzzleController.PuzzleManager.GetTemplate(TemplateID.GAUGE_CHAR)!.Copy().Add<GaugeChar>();
        character.mainUI = uiPuzzle;
        return character;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.UIParent);
        SortingOrderControl.SetSortingOrder(Priority.GAUGE_CHAR.Order());
        animator = Object.Get<Animator>();
    }

    public void SetCharImage(SkillType skillType)
    {
        SwitchSprite((int)skillType);
        if (Transform.Find("Skill_Icon")?.Object.Get<SpriteRenderer>() is { } icon)
            icon.Sprite = PuzzleManager?.GetPieceSprite(skillType.GetPieceType());
    }

    public void RequestCharge()
    {
        animator?.ResetTrigger("Idle");
        animator?.SetTrigger("Charge");
    }

    public void RequestFullCharge()
    {
        animator?.ResetTrigger("Idle");
        animator?.SetTrigger("Full");
        PlaySE(SeID.RB_GaugeMax);
    }

    public void RequestIdle() => animator?.SetTrigger("Idle");

    /// <summary>The window may have changed its shape, and the gauge its place.</summary>
    protected override void OnLateFrame() => Transform.Position = new Vector3(mainUI.GetSkillGaugePosition(), 0);
}
