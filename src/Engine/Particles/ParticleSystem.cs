using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Sends out many small pictures. It counts as alive from the moment it begins until it sends no more and the last one is gone.
/// Ranges are given as "least,most"; sizes and speeds are world units. Each activation of its object begins anew; while only the component
/// is switched off, everything stands still and hidden.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    Particle[] particles = [];
    int count;
    float time, owed;
    bool isPlaying, isEmitting, hasBurst, hasBegun, isNew;
    Dice? ownDice;

    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>Pictures that each goes through in its life, in place of one sprite.</summary>
    [Setting] public Sprite[] Frames { get; set; } = [];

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

    /// <summary>Width and height of the space in which they begin.</summary>
    [Setting] public Vector2 Area { get; set; }

    /// <summary>The form of that space.</summary>
    [Setting] public ParticleShape Shape { get; set; }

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

    /// <summary>How much longer it gets for each unit of speed, as a share of its size. For those that aim.</summary>
    [Setting] public float Stretch { get; set; }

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

    /// <summary>Colours that each goes through in its life, evenly spread, multiplied into its own.</summary>
    [Setting] public Color[] Shades { get; set; } = [];

    /// <summary>They stay where they are in the world when the object moves.</summary>
    [Setting] public bool StaysBehind { get; set; }

    /// <summary>Begins by itself on each activation.</summary>
    [Setting] public bool PlaysOnActivation { get; set; } = true;

    /// <summary>One that loops begins as if it had run for a while.</summary>
    [Setting] public bool BeginsFull { get; set; }

    /// <summary>With a number other than 0 it looks the same each time it plays.</summary>
    [Setting] public int Seed { get; set; }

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

    /// <summary>Begins anew; what flies already flies on. An inactive object's system takes no orders.</summary>
    public void Play(bool withChildren = false)
    {
        if (!Object.IsActiveInScene)
            return;
        (isPlaying, isEmitting, isNew, hasBurst, time, owed) = (true, true, true, false, 0, 0);
        if (Seed != 0)
            (ownDice ??= new Dice()).Restart(Seed);
        if (withChildren)
            foreach (var child in Transform.Children)
                foreach (var below in child.Object.GetAllInChildren<ParticleSystem>())
                    below.Play();
    }

    /// <summary>Sends no more; what flies flies on.</summary>
    public void Stop(bool withChildren = false)
    {
        isEmitting = false;
        if (withChildren)
            foreach (var child in Transform.Children)
                foreach (var below in child.Object.GetAllInChildren<ParticleSystem>())
                    below.Stop();
    }

    public void Clear() => count = 0;

    internal override void Join()
    {
        base.Join();
        if (!hasBegun && PlaysOnActivation)
            Play();
        hasBegun = true;
    }

    internal override void Forget()
    {
        isPlaying = isEmitting = hasBegun = false;
        count = 0;
    }

    internal override void OnAnimate()
    {
        if (!isPlaying)
            return;
        var seconds = World.Clock.Delta;
        if (isNew && isEmitting && BeginsFull && Loops)
            for (var past = 0f; past < Delay + Life.Y; past += Clock.LongestFrame)
            {
                Fly(Clock.LongestFrame);
                Emit(Clock.LongestFrame);
            }
        isNew = false;
        Fly(seconds);
        if (isEmitting)
            Emit(seconds);
        isPlaying = isEmitting || count > 0;
    }

    internal protected override bool HasPicture => count > 0 && (Sprite is not null || Frames.Length > 0) && Color.A > 0;

    internal protected override void Paint(Painter painter)
    {
        var toWorld = StaysBehind ? Matrix4x4.Identity : Transform.ToWorld;
        for (var i = 0; i < count; i++)
        {
            ref var p = ref particles[i];
            var age = p.Age / p.Life;
            var sprite = Frames.Length > 0 ? Frames[Math.Min((int)(age * Frames.Length), Frames.Length - 1)] : Sprite!;
            var half = sprite.Size / sprite.Size.Y * (p.Size * Grows.At(age) / 2);
            if (Stretch != 0)
                half.Y *= 1 + Stretch * p.Speed.Length();
            var (sin, cos) = MathF.SinCos(p.Turn);
            var right = Vector3.TransformNormal(new Vector3(cos * half.X, sin * half.X, 0), toWorld);
            var up = Vector3.TransformNormal(new Vector3(-sin * half.Y, cos * half.Y, 0), toWorld);
            var at = Vector3.Transform(new Vector3(p.Place, 0), toWorld);
            painter.Quad(sprite.Texture, at - right - up, at - right + up, at + right + up, at + right - up, sprite.Area,
                Color * ShadeAt(age) * p.Color.WithAlpha(p.Color.A * Fades.At(age)));
        }
    }

    Color ShadeAt(float age)
    {
        if (Shades.Length == 0)
            return Color.White;
        var at = age * (Shades.Length - 1);
        var from = Math.Min((int)at, Shades.Length - 1);
        return Color.Lerp(Shades[from], Shades[Math.Min(from + 1, Shades.Length - 1)], at - from);
    }

    /// <summary>A place in the space in which they begin, from -0.5 to 0.5 each way.</summary>
    Vector2 Spot(Dice dice)
    {
        var (x, y) = (dice.Next(), dice.Next());
        switch (Shape)
        {
            case ParticleShape.Ellipse:
                var (sin, cos) = MathF.SinCos(x * MathF.Tau);
                return new Vector2(cos, sin) * (MathF.Sqrt(y) / 2);
            case ParticleShape.Frame:
                // Along the outline from the top left; the longer sides get more.
                var way = x * (Area.X + Area.Y);
                var along = way < Area.X
                    ? new Vector2(way / Area.X - 0.5f, 0.5f)
                    : new Vector2(0.5f, Area.Y > 0 ? (way - Area.X) / Area.Y - 0.5f : 0);
                return y < 0.5f ? along : -along;
            default:
                return new Vector2(x - 0.5f, y - 0.5f);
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
        var (from, end) = (Math.Max(time, Delay), Delay + Duration);
        time += seconds;
        if (time < Delay)
            return;
        if (!hasBurst)
        {
            hasBurst = true;
            for (var i = 0; i < Burst; i++)
                Add();
        }
        for (owed += Rate * ((Loops ? time : Math.Min(time, end)) - from); owed >= 1; owed--)
            Add();
        if (time < end)
            return;
        if (Loops)
            // What a frame overshot belongs to the next round, so that bursts keep their beat.
            (time, hasBurst) = (Delay + Math.Min(time - end, Duration), false);
        else
            isEmitting = false;
    }

    void Add()
    {
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Max(8, count * 2));
        var dice = Seed != 0 && ownDice is not null ? ownDice : World.Dice;
        var way = (dice.Next() - 0.5f) * Spread * MathF.PI / 180;
        var direction = new Vector2(-MathF.Sin(way), MathF.Cos(way));
        var place = direction * Ring + Spot(dice) * Area;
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
