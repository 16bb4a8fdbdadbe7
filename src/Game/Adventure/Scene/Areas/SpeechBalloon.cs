using System.Numerics;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>What somebody in the place says, above their head: as large as its words, and always within the window.</summary>
public sealed class SpeechBalloon : Component
{
    const float Narrowest = 190;

    /// <summary>What the counters take at the upper edge, in world units.</summary>
    const float Counters = 1.1f;
    static readonly Vector2 Largest = new(560, 170), Margin = new(84, 60);

    [Part("Message_Text")] readonly Text words = null!;
    [Part("Window")] readonly LayoutRect window = null!;
    [Part("Pivot")] readonly Animator animator = null!;

    Sight sight;

    public bool IsOpen { get; private set; }

    /// <summary>The touch of now was not meant for these words: they have only just come.</summary>
    public bool IsUnseen => IsOpen && !sight.TakesTouch;

    public void Open(string text)
    {
        words.Words = text;
        Fit(window, words, Largest, Margin, new Vector2(Narrowest, 0));
        animator.Play("Open");
        (IsOpen, sight) = (true, Sight.Begin());
    }

    /// <summary>Makes a window as large as the words in it, with a margin around them.</summary>
    public static void Fit(LayoutRect window, Text words, Vector2 largest, Vector2 margin, Vector2 least)
    {
        window.Resize(largest);
        window.Resize(Vector2.Max(words.Layout.Size + margin, least));
    }

    public void Close()
    {
        animator.Play("Close");
        IsOpen = false;
    }

    public bool IsUnder(Vector3 point) => IsOpen && !IsUnseen && Object.IsActiveInScene && window.Contains(point);

    /// <summary>
    /// Moves aside where it would stand beyond the edge, while the tail stays with the speaker, and down from behind the counters.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || !animator.Object.IsActiveInScene)
            return;
        var half = window.Size.X / 2 * window.Transform.LocalScale.X * Transform.WorldScale.X;
        var room = MathF.Max(0, camera.ViewSize.X / 2 - half);
        var middle = Transform.Position.X - camera.Transform.Position.X;
        var shift = Math.Clamp(middle, -room, room) - middle;
        window.Transform.SetLocalPositionX(shift / Transform.WorldScale.X);
        var height = window.Transform.Parent!.LocalPosition.Y + window.Size.Y * window.Transform.LocalScale.Y;
        var top = Transform.Position.Y + height * Transform.WorldScale.Y;
        var limit = camera.Transform.Position.Y + camera.ViewSize.Y / 2 - Counters;
        animator.Transform.SetLocalPositionY(Math.Min(0, limit - top) / Transform.WorldScale.Y);
    }
}
