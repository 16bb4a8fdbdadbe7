namespace Tavi.Engine;

/// <summary>Keeps the rectangle of a text as high as its lines, so that the list or scroll view around it knows its size.</summary>
[StepOrder(890)]
public sealed class TextFit : Component
{
    protected internal override void OnLateFrame()
    {
        if (Object.Rect is { } rect && Object.Get<Text>() is { Font: not null, Layout.Size.Y: var height } && height != rect.Size.Y)
            rect.Resize(rect.Size with { Y = height });
    }
}
