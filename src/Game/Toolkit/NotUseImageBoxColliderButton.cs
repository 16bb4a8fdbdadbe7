using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>A button of the adventure's picture. None of them answers while a window stands over it.</summary>
public sealed class NotUseImageBoxColliderButton : BoxColliderButton
{
    static readonly WorldLocal<bool> Muted = new();

    public static bool bNotRepeat { get => Muted.Value; set => Muted.Value = value; }

    protected override void OnClick()
    {
        if (!bNotRepeat)
            base.OnClick();
    }

    protected override void OnDown()
    {
        if (!bNotRepeat)
            base.OnDown();
    }
}
