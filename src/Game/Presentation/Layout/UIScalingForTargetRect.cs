namespace Tavi.Presentation;

/// <summary>Makes an element smaller until it fits into the height of another.</summary>
public sealed class UIScalingForTargetRect : Component
{
    [Setting] public LayoutRect? TargetRectTransform { get; set; }

    [Setting] public LayoutRect? ScalingRectTransform { get; set; }

    /// <summary>What already fits is not enlarged.</summary>
    public void DoScaling()
    {
        if (TargetRectTransform is { } target && ScalingRectTransform is { } scaled && target.Size.Y < scaled.Size.Y)
            scaled.Transform.LocalScale *= target.Size.Y / scaled.Size.Y;
    }

    protected override void OnFirstFrame() => DoScaling();
}
