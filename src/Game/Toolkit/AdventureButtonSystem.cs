using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>Answers a touch that begins within so much of its place in the world, or one anywhere else.</summary>
public sealed class AdventureButtonSystem : Component
{
    [Setting] public float m_fLeftXTolerance { get; set; }

    [Setting] public float m_fRightXTolerance { get; set; }

    [Setting] public float m_fTopYTolerance { get; set; }

    [Setting] public float m_fBottomYTolerance { get; set; }

    /// <summary>Answers those beside it instead.</summary>
    [Setting] public bool m_bReverse { get; set; }

    /// <summary>Answers every touch.</summary>
    [Setting] public bool m_bIsTouchReaction { get; set; }

    [Setting] public SceneEvent onRepeat { get; set; } = new();

    protected override void OnFrame()
    {
        if (CheckTouchInArea())
            onRepeat.Invoke();
    }

    public bool CheckTouchInArea()
    {
        if (!InputManager.GetInputDown())
            return false;
        if (m_bIsTouchReaction)
            return true;
        if (Camera.Main is not { } camera)
            return false;
        var from = camera.ScreenToWorld(World.Input.Position) - Transform.Position;
        var isInside = from.X >= -m_fLeftXTolerance && from.X <= m_fRightXTolerance
            && from.Y >= -m_fBottomYTolerance && from.Y <= m_fTopYTolerance;
        return isInside != m_bReverse;
    }
}
