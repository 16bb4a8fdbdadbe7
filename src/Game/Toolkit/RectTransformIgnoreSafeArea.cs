using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>Covers the whole screen, although its layer keeps to the part that nothing covers, and its window may move and grow.</summary>
public sealed class RectTransformIgnoreSafeArea : Component
{
    int screenVersion = -1;

    [Setting] public bool isWidth { get; set; } = true;

    [Setting] public bool isHeight { get; set; } = true;

    protected override void OnLateFrame()
    {
        if (UIManager.Instance.RootRectTransform is not { } root || Object.Rect is not { } own)
            return;
        if (screenVersion != World.Screen.Version)
        {
            screenVersion = World.Screen.Version;
            own.AnchorMin = own.AnchorMax = own.Pivot = new Vector2(0.5f);
            own.Resize(new Vector2(isWidth ? root.Size.X : own.Size.X, isHeight ? root.Size.Y : own.Size.Y));
        }
        Transform.WorldScale = root.Transform.WorldScale;
        Transform.Position = root.Transform.Position;
    }
}
