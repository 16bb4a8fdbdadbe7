using System.Collections.Concurrent;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Everything that runs: the scenes with their objects, the clock and the order of a frame. One world is current at a time, and it
/// belongs to the thread that steps it; other threads <see cref="Post"/> to it.
/// </summary>
public sealed class World : IDisposable
{
    const float UsualRate = 60;

    static World? current;
    static int lastId;

    readonly ConcurrentQueue<Action> posted = new();
    readonly List<(SceneObject Thing, double At)> doomedLater = [];
    readonly Stack<List<Component>> spareLists = new();
    readonly Queue<object> doomed = new();
    readonly List<EngineScene> loadedScenes = [];
    int numberedAt = -1, works;

    /// <summary>Makes a world and makes it the current one.</summary>
    public World()
    {
        current = this;
        Steps = new StepLists(Clock);
        Routines = new RoutineRunner(Clock);
        Renderers = new RendererList(this);
        Gesture = new Gesture(this);
        Pointer = new Pointer(this);
        ActiveScene = new EngineScene("");
        loadedScenes.Add(LastingScene);
        loadedScenes.Add(ActiveScene);
    }

    public static World Current => current ?? throw new InvalidOperationException("No world runs.");

    internal static World? CurrentOrNone => current;

    public Clock Clock { get; } = new();

    /// <summary>The device's own clock and time zone: what the game calls today. Tests and drivers set another.</summary>
    public TimeProvider DeviceTime { get; set; } = TimeProvider.System;

    /// <summary>The scene to which new root objects belong.</summary>
    public EngineScene ActiveScene { get; set; }

    /// <summary>Home of the objects that outlive every scene change.</summary>
    public EngineScene LastingScene { get; } = new("Lasting");

    public bool IsQuitting { get; private set; }

    /// <summary>The window's size and the part of it that nothing covers.</summary>
    public Screen Screen { get; } = new();

    public SortingLayers SortingLayers { get; } = new();

    public RendererList Renderers { get; }

    /// <summary>The touch and the keys, as they are in this frame.</summary>
    public Input Input { get; } = new();

    /// <summary>What the player means by them.</summary>
    public Gesture Gesture { get; }

    /// <summary>Brings the touch to the UI.</summary>
    public Pointer Pointer { get; }

    /// <summary>The content that the world is made of.</summary>
    public AssetStore Assets { get; set; } = new();

    /// <summary>
    /// Work may run beside the frames instead of within them. For windows; without one a run should always go the same way.
    /// </summary>
    public bool UsesThreads { get; set; }

    /// <summary>The same for content alone: loads take as long as they take.</summary>
    public bool LoadsOnThread { get => field || UsesThreads; set; }

    /// <summary>Something is done beside the frames. Who runs the world faster than real time should give it time.</summary>
    public bool IsWorking => Volatile.Read(ref works) > 0;

    public Folders Folders { get; set; } = new("", "", "");

    public Preferences Preferences { get; set; } = new();

    public Network Network { get; } = new();

    public Clipboard Clipboard { get; set; } = new();

    /// <summary>What the system speaks to the player, such as "ja".</summary>
    public string SystemLanguage { get; set; } = "en";

    /// <summary>Shows a web page outside the game.</summary>
    public Action<string> OpenPage { get; set; } = WebPage.Open;

    internal List<Collider> RunningColliders { get; } = [];

    public SoundBoard Sounds { get; } = new();

    /// <summary>The cameras that run, in the order in which they began to.</summary>
    public IReadOnlyList<Camera> Cameras => RunningCameras;

    internal List<Camera> RunningCameras { get; } = [];

    /// <summary>Shows the world at the end of each frame; without one, nothing is drawn and everything else runs the same.</summary>
    public IWorldView? View { get; set; }

    /// <summary>Nobody can see the world just now, so it is not drawn.</summary>
    public bool IsHidden { get; set; }

    internal Dice Dice { get; } = new();

    internal StepLists Steps { get; }

    internal RoutineRunner Routines { get; }

    /// <summary>
    /// Runs as many frames as fit into the real time since the last picture, and draws the last of them: what waits for a frame here and
    /// there takes no longer on a slow machine.
    /// </summary>
    public void Advance(float elapsed)
    {
        elapsed = Math.Min(elapsed, Clock.LongestFrame);
        var tempo = Clock.Tempo;
        var steps = Math.Max(1, (int)MathF.Round(elapsed * UsualRate)) * tempo;
        for (var left = steps; left > 0 && !IsQuitting; left--)
            Step(elapsed / steps, isDrawn: left == 1, tempo);
    }

    /// <summary>Runs one frame. <paramref name="elapsed"/> is the real time since the frame before, in seconds.</summary>
    public void Step(float elapsed, bool isDrawn = true) => Step(elapsed, isDrawn, tempo: 1);

    void Step(float elapsed, bool isDrawn, int tempo)
    {
        var fixedSteps = Clock.Begin(elapsed, tempo);
        RunPosted();
        Input.Sample();
        Gesture.Step();
        Pointer.Step();
        Sounds.Step(Clock.UnscaledDelta);
        for (var step = 0; step < fixedSteps; step++)
        {
            Clock.BeginFixedStep(step, fixedSteps);
            Steps.RunFixed();
            Routines.WakeForFixedStep();
        }
        Steps.RunFrames();
        Routines.WakeForFrame();
        Steps.RunAnimations();
        Steps.RunLate();
        DestroyDoomed();
        Steps.RunFirstFrames();
        if (!isDrawn)
            return;
        if (!IsHidden)
            View?.Draw(this);
        Routines.WakeForEndOfFrame();
    }

    /// <summary>Does something beside the frames, or at once where the world uses no threads.</summary>
    /// <param name="workers">Who does it; the system's threads otherwise.</param>
    public Task Work(Action work, TaskScheduler? workers = null)
    {
        if (!UsesThreads)
        {
            var done = new Task(work);
            done.RunSynchronously();
            return done;
        }
        BeginWork();
        return Task.Factory.StartNew(() =>
        {
            try
            {
                work();
            }
            finally
            {
                EndWork();
            }
        }, CancellationToken.None, TaskCreationOptions.DenyChildAttach, workers ?? TaskScheduler.Default);
    }

    internal void BeginWork() => Interlocked.Increment(ref works);

    internal void EndWork() => Interlocked.Decrement(ref works);

    /// <summary>Lets an action run on the world's thread, at the beginning of the next frame. Any thread may call this.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Something was posted and waits for the next step.</summary>
    public bool HasPosted => !posted.IsEmpty;

    /// <summary>
    /// Everything is gone, and nobody asks for anything any more. Whoever keeps files open closes them now: the next start may want to
    /// replace them, which not every system allows while they are open.
    /// </summary>
    public event Action? Ended;

    /// <summary>Whoever has kept something for this world forgets it.</summary>
    internal event Action<World>? Disposed;

    /// <summary>Tells every component that the application ends, then destroys everything.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        foreach (var component in FindAll<Component>(withInactive: true))
            if (component.Type.Has(Callbacks.AppQuit))
                component.Guard(static c => c.OnAppQuit(), nameof(Component.OnAppQuit));
        foreach (var scene in loadedScenes.ToList())
            Clear(scene);
        Preferences.Finish();
        Network.Finish();
        Ended?.Invoke();
    }

    public void Dispose()
    {
        Quit();
        Disposed?.Invoke(this);
        if (current == this)
            current = null;
    }

    // ---- searches

    /// <summary>The first object of that name in any scene, depth first, inactive ones too.</summary>
    public SceneObject? Find(string name)
    {
        foreach (var scene in Scenes())
            foreach (var root in scene.Roots)
                if (root.Name == name)
                    return root;
                else if (root.Transform.Find(name) is { } found)
                    return found.Object;
        return null;
    }

    /// <summary>The first component of a class or interface in any scene.</summary>
    public T? FindFirst<T>(bool withInactive = false) where T : class
    {
        foreach (var scene in Scenes())
            foreach (var root in scene.Roots)
                if (root.GetInChildren<T>(withInactive) is { } found)
                    return found;
        return null;
    }

    public List<T> FindAll<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes())
            foreach (var root in scene.Roots)
                root.GetAllInChildren(found, withInactive);
        return found;
    }

    /// <summary>Adds every running collider that a point of the world lies in, the oldest first.</summary>
    public void FindColliders(Vector3 point, List<Collider> found)
    {
        foreach (var collider in RunningColliders)
            if (collider.Contains(point))
                found.Add(collider);
    }

    /// <summary>All scenes that are loaded, the lasting one first.</summary>
    public IEnumerable<EngineScene> Scenes() => loadedScenes;

    /// <summary>Told of every scene that has been loaded, in whichever way.</summary>
    public event Action<EngineScene>? SceneLoaded;

    public event Action<EngineScene>? SceneUnloaded;

    /// <summary>
    /// Begins to load a scene: a template whose children become its roots. Unless it is <paramref name="added"/>, it takes the place of all
    /// others; it comes in only once <see cref="SceneLoad.MayBegin"/> allows it.
    /// </summary>
    public SceneLoad LoadScene(string path, bool added = false) => new(this, path, added);

    /// <summary>Destroys a scene with everything in it, at once.</summary>
    public void Unload(EngineScene scene)
    {
        Clear(scene);
        if (scene != ActiveScene)
            loadedScenes.Remove(scene);
        SceneUnloaded?.Invoke(scene);
    }

    /// <summary>Destroys what is there now. What callbacks make meanwhile stays: they might never come to an end.</summary>
    static void Clear(EngineScene scene)
    {
        foreach (var root in scene.Roots.Reverse().ToList())
            root.DestroyNow();
    }

    internal EngineScene Begin(string name, SceneObject content, bool added)
    {
        var scene = new EngineScene(name);
        if (!added)
        {
            ActiveScene = scene;
            foreach (var old in loadedScenes.Where(old => old != LastingScene).ToList())
                Unload(old);
        }
        loadedScenes.Add(scene);
        foreach (var root in content.Transform.Children)
            Copier.CopyInto(root.Object, scene);
        SceneLoaded?.Invoke(scene);
        return scene;
    }

    // ---- templates

    /// <summary>Copies the template of a class, with the class on it. None when the template cannot be had.</summary>
    public T? Make<T>(Transform? parent = null) where T : Component
    {
        var made = Assets.Load<SceneObject>(TemplateAttribute.PathOf<T>())?.Copy(parent);
        return made?.Get<T>() ?? made?.Add<T>();
    }

    // ---- within the engine

    internal static int NextId() => Interlocked.Increment(ref lastId);

    internal void DestroyLater(SceneObject thing, float delay)
    {
        if (delay > 0)
            doomedLater.Add((thing, Clock.Time + delay));
        else
            doomed.Enqueue(thing);
    }

    internal void DestroyLater(Component component) => doomed.Enqueue(component);

    /// <summary>Notes that the tree changed: the order of equals in the picture follows it.</summary>
    internal void TouchTree() => TreeVersion++;

    /// <summary>Rises whenever an object moves in the tree.</summary>
    internal int TreeVersion { get; private set; }

    /// <summary>Gives every object its place in the tree when something moved there since the last time.</summary>
    internal void NumberTree()
    {
        if (numberedAt == TreeVersion)
            return;
        numberedAt = TreeVersion;
        var next = 0;
        foreach (var scene in loadedScenes)
            foreach (var root in scene.Roots)
                Number(root.Transform, ref next);

        static void Number(Transform at, ref int next)
        {
            at.TreeIndex = next++;
            foreach (var child in at.ChildList)
                Number(child, ref next);
        }
    }

    internal List<Component> RentComponents() => spareLists.TryPop(out var list) ? list : [];

    internal void ReturnComponents(List<Component> list)
    {
        list.Clear();
        spareLists.Push(list);
    }

    void RunPosted()
    {
        // Only what was there when the frame began: an action that posts itself again gets one turn a frame.
        for (var due = posted.Count; due > 0 && posted.TryDequeue(out var action); due--)
            try
            {
                action();
            }
            catch (Exception failure)
            {
                Log.Error("A posted action failed", failure);
            }
    }

    void DestroyDoomed()
    {
        for (var i = doomedLater.Count - 1; i >= 0; i--)
            if (Clock.Time >= doomedLater[i].At)
            {
                doomed.Enqueue(doomedLater[i].Thing);
                doomedLater.RemoveAt(i);
            }
        while (doomed.TryDequeue(out var thing))
            if (thing is Component component)
                component.DestroyNow();
            else
                ((SceneObject)thing).DestroyNow();
    }
}
