using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Makes an element smaller until it fits into the height of another.</summary>
public sealed class UIScalingForTargetRect : Component
{
    [Setting] public LayoutRect? TargetRectTransform { get; set; }

    [Setting] public LayoutRect? ScalingRectTransform { get; set; }

    /// <summary>Brings the element to the middle of the screen's height first. The way there counts as part of its height.</summary>
    [Setting] public bool IsTopToBottomCenter { get; set; }

    /// <summary>What already fits is not enlarged.</summary>
    public void DoScaling()
    {
        if (TargetRectTransform is not { } target || ScalingRectTransform is not { } scaled)
            return;
        var needed = scaled.Size.Y;
        if (IsTopToBottomCenter)
        {
            needed += MathF.Abs(scaled.Transform.Position.Y) * Canvas.UnitsPerWorldUnit;
            scaled.Transform.SetPositionY(0);
        }
        if (target.Size.Y < needed)
            scaled.Transform.LocalScale *= target.Size.Y / needed;
    }

    protected override void OnFirstFrame() => DoScaling();
}
