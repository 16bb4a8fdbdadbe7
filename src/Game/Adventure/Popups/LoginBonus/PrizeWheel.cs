using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// Turns freely until it is told where to rest, and runs out without a jerk. The pin ticks at each edge between two prizes.
/// </summary>
public sealed class PrizeWheel : Component
{
    /// <summary>Rounds that it still makes, at least.</summary>
    const int LastRounds = 1;

    const float PinFall = 9;

    [Part("Wheel")] readonly Transform wheel = null!;
    [Part("Pin")] readonly Transform pin = null!;
    [Part("Flash")] readonly Transform? flash = null;
    [Part] readonly SeComponent sounds = null!;

    float start, way, passed, time, pinTurn;
    int edge;

    /// <summary>Degrees a second.</summary>
    [Setting] public float Speed { get; set; } = 360;

    /// <summary>How far the edges push the pin.</summary>
    [Setting] public float PinSwing { get; set; } = 24;

    public int Places { get; set; } = 8;

    /// <summary>How far it has turned, clockwise.</summary>
    public float Turned { get; private set; }

    public bool IsAtRest => time > 0 && passed >= time;

    /// <summary>The place under the pin.</summary>
    public int Place => (int)MathF.Floor(Wrap(-Turned + 180f / Places) / (360f / Places));

    /// <summary>Lets it run out on a place, somewhere within it.</summary>
    public void StopAt(int place, int places)
    {
        Places = places;
        var width = 360f / places;
        flash?.LocalAngles = new Vector3(0, 0, -place * width);
        // Not so near to an edge that somebody could doubt it.
        var end = -place * width + StaticFunctions.Random(-0.36f, 0.36f) * width;
        (start, passed) = (Turned, 0);
        way = Wrap(end - Turned) + 360 * LastRounds;
        time = 2 * way / Speed;
    }

    protected override void OnFrame()
    {
        if (IsAtRest)
            pinTurn = 0;
        else if (time > 0)
        {
            passed = Math.Min(time, passed + Global.DeltaTime);
            var left = 1 - passed / time;
            Turned = start + way * (1 - left * left);
        }
        else
            Turned += Speed * Global.DeltaTime;
        wheel.SetLocalEulerAnglesZ(-Turned);
        pinTurn = Math.Max(0, pinTurn - pinTurn * PinFall * Global.DeltaTime);
        var now = (int)MathF.Floor(Turned * Places / 360 + 0.5f);
        if (now != edge)
        {
            (edge, pinTurn) = (now, PinSwing);
            sounds.PlaySe(0);
        }
        pin.SetLocalEulerAnglesZ(pinTurn);
    }

    static float Wrap(float angle) => (angle % 360 + 360) % 360;
}
