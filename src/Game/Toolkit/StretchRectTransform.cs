using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Fills its parent from the first frame on, wherever its template has put it.</summary>
public sealed class StretchRectTransform : Component
{
    public void ResetStretchRect() => Object.Rect?.ResetStretchRect();

    protected override void OnFirstFrame() => ResetStretchRect();
}
