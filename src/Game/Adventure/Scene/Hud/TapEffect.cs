/*
 * Moves its object to the world point under a new press and plays its particles there, provided a
 * main camera exists.
 */
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A little light under each touch.</summary>
public sealed class TapEffect : Component
{
    [Part] readonly ParticleSystem light = null!;

    protected override void OnFrame()
    {
        if (!InputManager.GetInputDown() || Camera.Main is not { } camera)
            return;
        Transform.Position = camera.ScreenToWorld(World.Input.Position);
        light.Play();
    }
}
