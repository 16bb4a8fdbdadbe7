/*
 * Moves its object to a target along an eased line and shows its picture only meanwhile.
 * ThrowStart stores the settings and starts Fly, which shifts the position each frame and ends in
 * Land. Callers poll IsThrowDone, which is also true before the first throw.
 */
using System.Numerics;
using Tavi.Common;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>Flies a picture from where it stands to a place in the world. It is only seen on its way.</summary>
public sealed class ThrowSprite : Component
{
    Routine? flight;

    SpriteRenderer Picture => field ??= Object.Get<SpriteRenderer>() ?? Object.Add<SpriteRenderer>();

    [Setting] public Sprite? m_Sprite { get; set; }

    [Setting] public Vector2 m_vecTargetPos { get; set; }

    /// <summary>Seconds of the flight.</summary>
    [Setting] public float m_fTime { get; set; } = 1;

    [Setting] public Ease m_eEaseType { get; set; }

    public bool IsThrowDone => flight is not { IsRunning: true };

    /// <param name="setSprite">None for the one before.</param>
    public void ThrowStart(Sprite? setSprite, Vector2 setPos, float setTime, Ease setMoveType)
    {
        (m_Sprite, m_vecTargetPos, m_fTime, m_eEaseType) = (setSprite ?? m_Sprite, setPos, setTime, setMoveType);
        ThrowStart();
    }

    public void ThrowStart()
    {
        (Picture.Sprite, Picture.Enabled) = (m_Sprite, true);
        // Two routines would otherwise both set the position; the new flight starts wherever the
        // old one had got to.
        flight?.Stop();
        flight = StartRoutine(Fly());
    }

    IEnumerator<Wait> Fly()
    {
        var from = new Vector2(Transform.Position.X, Transform.Position.Y);
        for (var elapsed = 0f; elapsed < m_fTime; elapsed += Global.DeltaTime)
        {
            Transform.Position = new Vector3(Vector2.Lerp(from, m_vecTargetPos, Easing.Get(m_eEaseType, elapsed, m_fTime, 0, 1, 1)), 0);
            yield return Wait.EndOfFrame;
        }
        // The loop stops before the full time is drawn, so this sets the exact target; a time of 0
        // comes straight here.
        Land();
    }

    void Land()
    {
        Transform.Position = new Vector3(m_vecTargetPos, 0);
        Picture.Enabled = false;
    }

    /// <summary>
    /// Reading Picture also creates a missing renderer, which ThrowSpriteManager expects right
    /// after adding this component.
    /// </summary>
    protected override void OnCreate() => Picture.Enabled = false;

    protected override void OnDeactivate()
    {
        if (!IsThrowDone)
            Land();
    }
}
