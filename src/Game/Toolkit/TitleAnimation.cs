using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Utilities;

namespace Tavi.Toolkit;

/// <summary>A picture that stands on the lower edge of the view, and can rise to its place there from below.</summary>
public sealed class TitleAnimation : Component
{
    const float Depth = 14;

    readonly EasingVector way = new();
    bool isScrolling;

    protected override void OnCreate()
    {
        if (Object.Get<SpriteRenderer>()?.Sprite is { } picture)
            Transform.SetLocalPositionY((picture.WorldSize.Y - CameraManager.Instance.MainCamera.ViewSize.Y) / 2);
    }

    public void StartScroll(float time)
    {
        var end = Transform.LocalPosition.AsVector2();
        way.Initialize(end - new Vector2(0, Depth), end, time, Easing.Type.QuadraticEasingIn, Easing.Type.QuadraticEasingIn);
        isScrolling = true;
    }

    protected override void OnFrame()
    {
        if (!isScrolling)
            return;
        isScrolling = !way.Run();
        Transform.LocalPosition = new Vector3(way.NowPos, Transform.LocalPosition.Z);
    }
}
