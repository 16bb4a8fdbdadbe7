using System.Numerics;

namespace Tavi.Engine;

/// <summary>Keeps the rectangle of a text as large as its words, so that the list, row or scroll view around it knows its size.</summary>
[StepOrder(890)]
public sealed class TextFit : Component
{
    /// <summary>As wide as its one line, instead of as high as its lines.</summary>
    [Setting] public bool Wide { get; set; }

    protected internal override void OnLateFrame() => Fit();

    /// <summary>At once, as for measuring before the next frame.</summary>
    public void Fit()
    {
        if (Object.Rect is not { } rect || Object.Get<Text>() is not { Font: not null, Layout.Size: var words })
            return;
        var size = Wide ? new Vector2(words.X, rect.Size.Y) : new Vector2(rect.Size.X, words.Y);
        if (size != rect.Size)
            rect.Resize(size);
    }
}
