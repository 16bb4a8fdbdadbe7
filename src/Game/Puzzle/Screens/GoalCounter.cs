using System.Globalization;

namespace Tavi.Puzzle;

/// <summary>A goal beside the board, with what is still missing.</summary>
public sealed class GoalCounter : Component
{
    [Part] readonly UITargetImage picture = null!;
    [Part("Picture")] readonly Animator pictureAnimator = null!;
    [Part("Count")] readonly Text count = null!;
    [Part("Count")] readonly Animator countAnimator = null!;
    [Part("Count")] readonly Canvas front = null!;
    [Part("Check")] readonly SceneObject check = null!;
    int? shown;

    /// <summary>Where things fly to.</summary>
    public Transform Destination => picture.Transform;

    protected override void OnCreate() => front.Order = Priority.FLOAT_GIMMICK.Order();

    public void SetTargetType(TargetType type)
    {
        picture.SetTargetType(type);
        Object.SetActive(type != TargetType.None);
    }

    /// <summary>False when that stands there already.</summary>
    /// <param name="isRare">Each one that is found shines.</param>
    public bool Show(int left, bool isRare)
    {
        if (left == shown)
            return false;
        var isFirst = shown is null;
        shown = left;
        count.Object.SetActive(left > 0);
        check.SetActive(left <= 0);
        count.Words = left.ToString(CultureInfo.InvariantCulture);
        if (isFirst)
            return true;
        pictureAnimator.SetTrigger("Play");
        if (isRare)
            countAnimator.SetTrigger("shine");
        return true;
    }
}
