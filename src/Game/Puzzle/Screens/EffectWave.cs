using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A ripple that runs over the camera's whole picture from a point of the world.</summary>
public sealed class EffectWave : ImageEffect
{
    const float Duration = 1.8f;

    readonly Material material = new("Wave", MaterialKinds.Wave);
    Vector3 center;
    float time = Duration;

    public override bool HasEffect => time is >= 0 and < Duration;

    /// <param name="delay">Seconds before it begins.</param>
    public void PlayWave(Vector2 point, float delay) => (center, time) = (new Vector3(point, 0), -delay);

    protected override void OnFrame()
    {
        if (time < Duration)
            time += Global.DeltaTime;
    }

    public override void Draw(IPictures pictures, RenderTexture from, RenderTexture to)
    {
        material.Set("_Center", Object.Get<Camera>()!.WorldToViewport(center));
        material.Set("_PlayTime", time);
        pictures.Copy(from, to, material);
    }
}
