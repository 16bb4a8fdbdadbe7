using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Where an object is, how it is turned and how large, within its parent, and which objects it has below it.
/// World units: y up, 100 pixels a unit. Angles are degrees, counter-clockwise; of several angles z turns first, then x, then y.
/// </summary>
public sealed class Transform
{
    readonly List<Transform> children = new(0);
    Vector3 position;
    Vector3 angles;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Matrix4x4 toWorld = Matrix4x4.Identity;
    bool stale = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    /// <summary>The layout rectangle that places a UI object, none for others.</summary>
    public LayoutRect? Rect { get; internal set; }

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    internal List<Transform> ChildList => children;

    /// <summary>Place in the whole tree, depth first; valid after <see cref="World.NumberTree"/>.</summary>
    internal int TreeIndex { get; set; }

    // ---- within the parent

    public Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            Rect?.FollowPosition();
            Touch();
        }
    }

    /// <summary>Turns about x, y and z in degrees, as they were set.</summary>
    public Vector3 LocalAngles
    {
        get => angles;
        set
        {
            if (angles == value)
                return;
            angles = value;
            rotation = Angles.ToRotation(value);
            Touch();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            rotation = Quaternion.Normalize(value);
            angles = Angles.FromRotation(rotation);
            Touch();
        }
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value)
                return;
            scale = value;
            Touch();
        }
    }

    // ---- in the world

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is null ? value : Parent.PointToLocal(value);
    }

    public Quaternion Rotation
    {
        get => Parent is null ? rotation : Quaternion.Normalize(Parent.Rotation * rotation);
        set => LocalRotation = Parent is null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>Turns in the world, each from 0 up to 360.</summary>
    public Vector3 WorldAngles
    {
        get => Angles.Wrap(Angles.FromRotation(Rotation));
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>The size that the whole chain of parents gives, axis by axis. Setting it changes the local scale.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var m = ToWorld * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(Rotation));
            return new Vector3(m.M11, m.M22, m.M33);
        }
        set
        {
            var now = WorldScale;
            LocalScale = new Vector3(Fit(scale.X, now.X, value.X), Fit(scale.Y, now.Y, value.Y), Fit(scale.Z, now.Z, value.Z));

            static float Fit(float local, float world, float wanted) => world == 0 ? wanted : local / world * wanted;
        }
    }

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    /// <summary>Takes a point of this object's own space to the world.</summary>
    public Matrix4x4 ToWorld
    {
        get
        {
            if (stale)
                Refresh();
            return toWorld;
        }
    }

    public Vector3 PointToWorld(Vector3 local) => Vector3.Transform(local, ToWorld);

    /// <summary>False while it is scaled to nothing or seen edge on: then nothing in it can be hit.</summary>
    internal bool HasArea => ToWorld is var m && MathF.Abs(m.M11 * m.M22 - m.M12 * m.M21) > 1e-12f;

    /// <summary>The point in this object's own space; an axis of size 0 keeps its value at 0.</summary>
    public Vector3 PointToLocal(Vector3 world)
    {
        if (Matrix4x4.Invert(ToWorld, out var back))
            return Vector3.Transform(world, back);
        // Something in the chain is flat (scale 0 while it opens): go step by step and leave out what cannot be turned back.
        var outer = Parent?.PointToLocal(world) ?? world;
        var turned = Vector3.Transform(outer - position, Quaternion.Inverse(rotation));
        return new Vector3(Part(turned.X, scale.X), Part(turned.Y, scale.Y), Part(turned.Z, scale.Z));

        static float Part(float value, float by) => by == 0 ? 0 : value / by;
    }

    // ---- the tree

    /// <summary>
    /// Hangs the object under another, as its last child, or makes it a root of its scene.
    /// With <paramref name="keepWorld"/> it stays where it is seen; without, it keeps its local values.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new InvalidOperationException($"{Object} cannot hang below itself.");
        // Nothing leaves or joins a tree whose last callbacks run.
        if (Object.IsLeaving || parent is { Object.IsLeaving: true })
            return;

        var (place, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var scene = Object.Scene ?? parent?.Object.Scene;
        if (Parent is not null)
            Parent.children.Remove(this);
        else
            Object.RootScene?.Drop(Object);
        Parent = parent;
        if (parent is not null)
            parent.children.Add(this);
        else if (Object.World is { } world)
            (scene ?? world.ActiveScene).Adopt(Object);
        Touch();
        if (keepWorld)
        {
            Rotation = turn;
            WorldScale = size;
            Position = place;
            // The place within the parent may be the same and yet another distance from the anchors.
            Rect?.FollowPosition();
        }
        Rect?.Refresh();
        Object.World?.TouchTree();
        Object.RefreshActive();
    }

    /// <summary>The place among the parent's children; the first is drawn first.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Object.World?.TouchTree();
        }
    }

    /// <summary>Lets go of all children at once; they become roots.</summary>
    public void DetachChildren()
    {
        foreach (var child in children.ToArray())
            child.SetParent(null);
    }

    /// <summary>The first object below this one with that name, depth first, inactive ones too.</summary>
    public Transform? Find(string name)
    {
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].Object.Name == name)
                return children[i];
            if (children[i].Find(name) is { } deeper)
                return deeper;
        }
        return null;
    }

    /// <summary>The object at a path of names below this one, such as "Window/Title".</summary>
    public Transform? At(string path)
    {
        var at = this;
        foreach (var part in path.Split('/'))
            if (part == "..")
                at = at?.Parent;
            else if (part.Length > 0)
                at = at?.children.Find(child => child.Object.Name == part);
        return at;
    }

    /// <summary>"; did you mean …" for a path that <see cref="At"/> does not find.</summary>
    internal string Nearest(string path)
    {
        var at = this;
        foreach (var part in path.Split('/'))
            if (at.At(part) is { } next)
                at = next;
            else
                return ContentTypes.Closest(part, at.children.Select(static child => child.Object.Name));
        return "";
    }

    public bool IsWithin(Transform other)
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Takes the local values of a pattern and hangs itself, fresh as it is, under a parent that does not run yet.</summary>
    internal void TakePlace(Transform pattern, Transform? parent)
    {
        (position, angles, rotation, scale) = (pattern.position, pattern.angles, pattern.rotation, pattern.scale);
        Parent = parent;
        parent?.children.Add(this);
    }

    /// <summary>Hangs a part of a template under another.</summary>
    internal void Hang(Transform parent)
    {
        Parent = parent;
        parent.children.Add(this);
    }

    /// <summary>Takes a part out of its template.</summary>
    internal void Cut()
    {
        Parent?.children.Remove(this);
        Parent = null;
    }

    internal void Detach()
    {
        Parent?.children.Remove(this);
        Parent = null;
        Object.World?.TouchTree();
    }

    /// <summary>Sets the place without telling the layout rectangle, which worked it out.</summary>
    internal void PlaceByLayout(Vector2 at)
    {
        if (position.X == at.X && position.Y == at.Y)
            return;
        position = new Vector3(at, position.Z);
        Touch();
    }

    internal void Touch()
    {
        if (stale)
            return;
        stale = true;
        foreach (var child in children)
            child.Touch();
    }

    void Refresh()
    {
        var own = rotation.IsIdentity
            ? Matrix4x4.CreateScale(scale)
            : Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        own.Translation = position;
        toWorld = Parent is null ? own : own * Parent.ToWorld;
        stale = false;
    }
}
