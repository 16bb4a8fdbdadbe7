namespace Tavi.Engine;

/// <summary>
/// A piece of behaviour on a scene object. Override only the callbacks you need: one that is not overridden costs nothing.
/// A failure in a callback is reported with the object's path and ends that call alone.
/// </summary>
public abstract class Component
{
    [Flags]
    internal enum Marks : byte
    {
        Created = 1, Running = 2, FirstFrameDone = 4, Leaving = 8, Destroyed = 16
    }

    SceneObject owner = null!;
    ComponentType type = null!;
    Marks marks;
    bool enabled = true;

    /// <summary>In which step lists the component still stands; it may stand there while it sleeps.</summary>
    internal Phases ListedIn;

    internal List<Routine>? Routines;

    /// <summary>The copy of this component, while its tree is being copied.</summary>
    internal Component? Twin;

    public SceneObject Object => owner;

    public Transform Transform => owner.Transform;

    public World World => owner.World ?? throw new InvalidOperationException($"{this} is part of a template and has no world.");

    /// <summary>Grows with age; steps of the same order run older components first.</summary>
    public int Id { get; } = World.NextId();

    public bool IsDestroyed => (marks & Marks.Destroyed) != 0 || owner is { IsDestroyed: true };

    /// <summary>The component's own switch. While it is off there are no steps; routines go on.</summary>
    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            UpdateRunning();
        }
    }

    /// <summary>True while the component takes part: enabled, on an active object, and not destroyed.</summary>
    public bool IsRunning => (marks & Marks.Running) != 0;

    /// <summary>Its frames last as long as ever when the world takes more of them: see <see cref="Clock.Tempo"/>.</summary>
    public bool FollowsTempo { get; set; }

    internal ComponentType Type => type;

    internal bool FirstFrameDone => (marks & Marks.FirstFrameDone) != 0;

    public override string ToString() => $"{owner?.Path} ({GetType().Name})";

    // ---- callbacks

    /// <summary>
    /// Once, when the object is first active: inside the call that adds the component, copies the template or activates the object.
    /// </summary>
    protected internal virtual void OnCreate() { }

    /// <summary>Each time the component begins to run, also the first.</summary>
    protected internal virtual void OnActivate() { }

    /// <summary>Once, before the component's first step and before it is first drawn.</summary>
    protected internal virtual void OnFirstFrame() { }

    /// <summary>Each time the fixed clock moves: at least once a frame.</summary>
    protected internal virtual void OnFixedStep() { }

    /// <summary>Once a frame.</summary>
    protected internal virtual void OnFrame() { }

    /// <summary>Once a frame, after routines, animators and particles, before drawing.</summary>
    protected internal virtual void OnLateFrame() { }

    /// <summary>Each time the component ceases to run, also before it is destroyed.</summary>
    protected internal virtual void OnDeactivate() { }

    /// <summary>Once, when the component is destroyed, if it was ever created.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>The application ends: before anything is destroyed.</summary>
    protected internal virtual void OnAppQuit() { }

    /// <summary>The engine's own step between routines and late steps: animators and particles.</summary>
    internal virtual void OnAnimate() { }

    /// <summary>The engine's own hook when the component begins to run, before <see cref="OnActivate"/>.</summary>
    internal virtual void Join() { }

    /// <summary>The engine's own hook when the component ceases to run, after <see cref="OnDeactivate"/>.</summary>
    internal virtual void Leave() { }

    /// <summary>The engine's own hook when the object no longer takes part, also for a component that is switched off itself.</summary>
    internal virtual void Forget() { }

    // ---- routines

    /// <summary>
    /// Starts a routine; its first step runs inside the call. Returns none when it has ended there.
    /// It ends for good when the object becomes inactive or the component is destroyed.
    /// </summary>
    public Routine? StartRoutine(IEnumerator<Wait> steps)
    {
        if (owner.IsActiveInScene && (marks & Marks.Leaving) == 0)
            return World.Routines.Start(steps, this);
        Log.Error($"A routine cannot start on an inactive object: {this}");
        steps.Dispose();
        return null;
    }

    /// <summary>Stops a routine. An ended one, or none, is no matter.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    // ---- life

    /// <summary>Removes this component from its object at the end of the frame.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
            owner.World?.DestroyLater(this);
    }

    internal void Attach(SceneObject to, ComponentType of)
    {
        owner = to;
        type = of;
        Attached();
    }

    /// <summary>Fills what is marked with <see cref="PartAttribute"/>.</summary>
    internal void FindParts()
    {
        foreach (var part in type.Parts)
            part.Fill(this);
    }

    /// <summary>The engine's own hook when the component gets its object, in templates too.</summary>
    internal virtual void Attached() { }

    internal void RunCreate()
    {
        if ((marks & (Marks.Created | Marks.Leaving)) != 0 || !owner.IsActiveInScene)
            return;
        marks |= Marks.Created;
        if (type.Has(Callbacks.Create))
            Guard(static c => c.OnCreate(), nameof(OnCreate));
    }

    /// <summary>Starts or stops the component when its switches say so.</summary>
    internal void UpdateRunning()
    {
        var present = owner.IsActiveInScene && (marks & (Marks.Created | Marks.Leaving)) == Marks.Created;
        SetRunning(enabled && present);
        if (present)
            return;
        StopRoutines();
        Forget();
    }

    void SetRunning(bool value)
    {
        if (value == IsRunning)
            return;
        if (value)
        {
            marks |= Marks.Running;
            World.Steps.Enter(this);
            Join();
            if (type.Has(Callbacks.Activate))
                Guard(static c => c.OnActivate(), nameof(OnActivate));
        }
        else
        {
            marks &= ~Marks.Running;
            if (type.Has(Callbacks.Deactivate))
                Guard(static c => c.OnDeactivate(), nameof(OnDeactivate));
            Leave();
        }
    }

    internal void RunFirstFrame()
    {
        if (FirstFrameDone || !IsRunning)
            return;
        marks |= Marks.FirstFrameDone;
        if (type.Has(Callbacks.FirstFrame))
            Guard(static c => c.OnFirstFrame(), nameof(OnFirstFrame));
    }

    internal void DestroyNow()
    {
        RunDestroyed();
        marks |= Marks.Destroyed;
        owner.Forget(this);
    }

    /// <summary>Runs the last callbacks. The component still counts as there until all of its object have run.</summary>
    internal void RunDestroyed()
    {
        if ((marks & Marks.Leaving) != 0)
            return;
        marks |= Marks.Leaving;
        UpdateRunning();
        if ((marks & Marks.Created) != 0 && type.Has(Callbacks.Destroyed))
            Guard(static c => c.OnDestroyed(), nameof(OnDestroyed));
    }

    void StopRoutines()
    {
        while (Routines is { Count: > 0 } running)
            running[^1].Stop();
    }

    internal void Guard(Action<Component> call, string name)
    {
        try
        {
            call(this);
        }
        catch (Exception failure)
        {
            Log.Error($"{name} failed on {this}", failure);
        }
    }
}
