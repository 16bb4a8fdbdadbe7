using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Sends out many small pictures. It counts as alive from the moment it begins until it sends no more and the last one is gone.
/// Ranges are given as "least,most"; sizes and speeds are world units.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    Particle[] particles = [];
    int count;
    float time, owed;
    bool isPlaying, isEmitting, hasBurst;

    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Particles a second, while it emits.</summary>
    [Setting] public float Rate { get; set; }

    /// <summary>Particles sent out at once at its beginning, and at each beginning of a loop.</summary>
    [Setting] public int Burst { get; set; }

    /// <summary>Seconds for which it emits.</summary>
    [Setting] public float Duration { get; set; } = 1;

    /// <summary>Emits until it is stopped.</summary>
    [Setting] public bool Loops { get; set; }

    /// <summary>Seconds before the first particle.</summary>
    [Setting] public float Delay { get; set; }

    [Setting] public Vector2 Life { get; set; } = new(0.5f, 0.8f);

    [Setting] public Vector2 Speed { get; set; } = new(1, 2);

    /// <summary>Degrees around the object's up direction into which they fly; 360 for all sides.</summary>
    [Setting] public float Spread { get; set; } = 360;

    /// <summary>The box in which they begin.</summary>
    [Setting] public Vector2 Area { get; set; }

    /// <summary>Distance from the middle at which they begin, along the way they fly.</summary>
    [Setting] public float Ring { get; set; }

    /// <summary>Height of the picture.</summary>
    [Setting] public Vector2 Size { get; set; } = new(0.2f, 0.3f);

    /// <summary>Degrees a second.</summary>
    [Setting] public Vector2 Spin { get; set; }

    /// <summary>Each begins turned at random.</summary>
    [Setting] public bool Tumbles { get; set; }

    /// <summary>Points along the way it flies.</summary>
    [Setting] public bool Aims { get; set; }

    /// <summary>Pulls down, or up when negative.</summary>
    [Setting] public float Gravity { get; set; }

    /// <summary>The share of speed lost in a second.</summary>
    [Setting] public float Drag { get; set; }

    /// <summary>Multiplied into the size over a particle's life, 0 to 1.</summary>
    [Setting] public Curve Grows { get; set; } = new(new CurveKey(0, 1), new CurveKey(0.5f, 1), new CurveKey(1, 0));

    /// <summary>Opacity over a particle's life, 0 to 1.</summary>
    [Setting] public Curve Fades { get; set; } = new(new CurveKey(0, 1), new CurveKey(0.6f, 1), new CurveKey(1, 0));

    /// <summary>One of these is chosen for each; none for white.</summary>
    [Setting] public Color[] Colors { get; set; } = [];

    /// <summary>They stay where they are in the world when the object moves.</summary>
    [Setting] public bool StaysBehind { get; set; }

    /// <summary>Begins by itself on each activation.</summary>
    [Setting] public bool PlaysOnActivation { get; set; } = true;

    /// <summary>True until it sends no more and the last particle is gone.</summary>
    public bool IsAlive => isPlaying && IsRunning;

    /// <summary>The same for the systems at and below an object together.</summary>
    public static bool IsAnyAlive(SceneObject thing)
    {
        foreach (var component in thing.Components)
            if (component is ParticleSystem { IsAlive: true })
                return true;
        foreach (var child in thing.Transform.Children)
            if (child.Object.IsActive && IsAnyAlive(child.Object))
                return true;
        return false;
    }

    /// <summary>Begins anew. What flies already flies on.</summary>
    public void Play()
    {
        (isPlaying, isEmitting, hasBurst, time, owed) = (true, true, false, 0, 0);
    }

    /// <summary>Sends no more; what flies flies on.</summary>
    public void Stop() => isEmitting = false;

    public void Clear() => count = 0;

    protected internal override void OnActivate()
    {
        if (PlaysOnActivation)
            Play();
    }

    protected internal override void OnDeactivate()
    {
        isPlaying = isEmitting = false;
        count = 0;
    }

    internal override void OnAnimate()
    {
        if (!isPlaying)
            return;
        var seconds = World.Clock.Delta;
        Fly(seconds);
        if (isEmitting)
            Emit(seconds);
        isPlaying = isEmitting || count > 0;
    }

    internal protected override bool HasPicture => count > 0 && Sprite is not null && Color.A > 0;

    internal protected override void Paint(Painter painter)
    {
        if (Sprite is not { } sprite)
            return;
        var toWorld = StaysBehind ? Matrix4x4.Identity : Transform.ToWorld;
        var shape = sprite.Size / sprite.Size.Y;
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            var age = p.Age / p.Life;
            var half = shape * (p.Size * Grows.At(age) / 2);
            var (sin, cos) = MathF.SinCos(p.Turn);
            var right = Vector3.TransformNormal(new Vector3(cos * half.X, sin * half.X, 0), toWorld);
            var up = Vector3.TransformNormal(new Vector3(-sin * half.Y, cos * half.Y, 0), toWorld);
            var at = Vector3.Transform(new Vector3(p.Place, 0), toWorld);
            painter.Quad(sprite.Texture, at - right - up, at - right + up, at + right + up, at + right - up, sprite.Area,
                Color * p.Color.WithAlpha(p.Color.A * Fades.At(age)));
        }
    }

    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin;
        public Color Color;
    }

    void Fly(float seconds)
    {
        var slowed = MathF.Exp(-Drag * seconds);
        for (var i = count - 1; i >= 0; i--)
        {
            ref var p = ref particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                p = particles[--count];
                continue;
            }
            p.Speed = p.Speed * slowed - new Vector2(0, Gravity * seconds);
            p.Place += p.Speed * seconds;
            p.Turn = Aims ? MathF.Atan2(-p.Speed.X, p.Speed.Y) : p.Turn + p.Spin * seconds;
        }
    }

    void Emit(float seconds)
    {
        time += seconds;
        if (time < Delay)
            return;
        if (!hasBurst)
        {
            hasBurst = true;
            for (var i = 0; i < Burst; i++)
                Add();
        }
        for (owed += Rate * Math.Min(seconds, time - Delay); owed >= 1; owed--)
            Add();
        if (time < Delay + Duration)
            return;
        if (Loops)
            (time, hasBurst) = (Delay, false);
        else
            isEmitting = false;
    }

    void Add()
    {
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Max(8, count * 2));
        var dice = World.Dice;
        var way = (dice.Next() - 0.5f) * Spread * MathF.PI / 180;
        var direction = new Vector2(-MathF.Sin(way), MathF.Cos(way));
        var place = direction * Ring + new Vector2(dice.Next() - 0.5f, dice.Next() - 0.5f) * Area;
        var speed = direction * dice.Between(Speed);
        if (StaysBehind)
        {
            var toWorld = Transform.ToWorld;
            (place, speed) = (Vector2.Transform(place, toWorld), Vector2.TransformNormal(speed, toWorld));
        }
        particles[count++] = new Particle
        {
            Place = place,
            Speed = speed,
            Life = Math.Max(0.01f, dice.Between(Life)),
            Size = dice.Between(Size),
            Turn = Aims ? MathF.Atan2(-speed.X, speed.Y) : Tumbles ? dice.Next() * MathF.Tau : 0,
            Spin = dice.Between(Spin) * MathF.PI / 180,
            Color = Colors.Length > 0 ? Colors[(int)(dice.Next() * Colors.Length)] : Color.White
        };
    }
}
