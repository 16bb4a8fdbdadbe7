namespace Tavi.Adventure;

/// <summary>What somebody in the place says, above their head, and always within the window.</summary>
public sealed class SpeechBalloon : Component
{
    [Part("Message_Text")] readonly Text words = null!;
    [Part("Window")] readonly LayoutRect window = null!;
    [Part("Pivot")] readonly Animator animator = null!;

    public void Open(string text)
    {
        words.Words = text;
        animator.Play("Open");
    }

    public void Close() => animator.Play("Close");

    /// <summary>Moves aside where it would stand beyond the edge; the tail stays with the speaker.</summary>
    protected override void OnLateFrame()
    {
        if (Camera.Main is not { } camera || !animator.Object.IsActiveInScene)
            return;
        var half = window.Size.X / 2 * window.Transform.LocalScale.X * Transform.WorldScale.X;
        var room = MathF.Max(0, camera.ViewSize.X / 2 - half);
        var middle = Transform.Position.X - camera.Transform.Position.X;
        var shift = Math.Clamp(middle, -room, room) - middle;
        window.Transform.LocalPosition = window.Transform.LocalPosition with { X = shift / Transform.WorldScale.X };
    }
}
