using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Everybody is glad: friends at both sides of what a case brings, or, where a high window leaves room, all together below it.
/// </summary>
public sealed class CheeringFriends : Component
{
    const string Pictures = "Adventure/Images/Result/Cheer";

    [Part("Left")] readonly Image left = null!;
    [Part("Right")] readonly Image right = null!;
    readonly LoadedPicture leftPicture = new(), rightPicture = new();

    /// <summary>Half the width that the middle takes, and how far below the window's middle it ends.</summary>
    [Setting] public Vector2 Middle { get; set; }

    /// <summary>Whether the other Lily is one of them.</summary>
    public bool AreSeven { get; set; }

    protected override void OnActivate()
    {
        leftPicture.Load(Pictures + (AreSeven ? "Seven" : "Left"), sprite => left.Sprite = sprite);
        rightPicture.Load(Pictures + "Right", sprite => right.Sprite = sprite);
    }

    protected override void OnLateFrame()
    {
        var (window, size) = (Object.Rect!.Size / 2, left.Rect!.Size);
        var beside = (window.X - Middle.X) / size.X;
        var below = Math.Min(window.X / size.X, (window.Y - Middle.Y) / size.Y);
        var x = beside < below ? 0 : Middle.X;
        left.Transform.SetLocalPositionX(-x);
        right.Transform.SetLocalPositionX(x);
        left.Transform.LocalScale = right.Transform.LocalScale = new Vector3(Math.Min(1, Math.Max(beside, below)));
    }

    protected override void OnDestroyed()
    {
        leftPicture.Release();
        rightPicture.Release();
    }
}
