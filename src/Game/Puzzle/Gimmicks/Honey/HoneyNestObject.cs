namespace Tavi.Puzzle;

/// <summary>A hive that stays for the whole stage. Its bees come out when it is about to give honey.</summary>
[Template(HoneyNestObject.Template)]
public sealed class HoneyNestObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/HoneyNest/HoneyNest";

    [Part] readonly Animator animator = null!;

    public override GimmickObjectType Type => GimmickObjectType.HoneyNest;

    public void Initialize()
    {
        SortingOrderControl.SetSortingOrder(RelativePriority.FLOWER_BED.Order());
        SetJudgeFlag(JudgeFlag.CannotErodeHoney | JudgeFlag.InvalidHelpItem, true);
    }

    /// <param name="isNear">Honey comes after the next move that leaves the old alone.</param>
    public void Announce(bool isNear) => animator.Play(isNear ? "Busy" : "Wait");

    public void Give() => animator.Play("Give");

    public override SeID Tap()
    {
        animator.Play("Tap");
        return SeID.Tap_HoneyNest;
    }
}
