using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Plays the states of an asset on its object and what is below it. What is asked for acts at the animation step of the same frame; until
/// then the old state and its time are told. There is no blending: a new state begins at once, and every value that it does not drive
/// goes back to where it was when the animator began. An inactive object's animator forgets everything and takes no orders; one that is
/// only switched off stands still.
/// </summary>
public sealed class Animator : Component
{
    const int MostStepsAFrame = 8;

    /// <summary>Seconds for which a loop keeps its rounds.</summary>
    const float LongestTime = 3600;

    AnimatorAsset? asset;
    Layer[] layers = [];
    float[] parameters = [];
    Driven[] driven = [];
    bool isBound, hasBegun, isAsked;
    int starts;

    /// <summary>What plays.</summary>
    [Setting]
    public AnimatorAsset? Asset
    {
        get => asset;
        set
        {
            asset = value;
            isBound = false;
            Reset();
        }
    }

    /// <summary>How fast everything plays.</summary>
    [Setting] public float Speed { get; set; } = 1;

    /// <summary>Follows the wall clock instead of game time.</summary>
    [Setting] public bool IsUnscaled { get; set; }

    /// <summary>The number by which states are found quickly.</summary>
    public static int Hash(string stateName)
    {
        var hash = 2166136261;
        foreach (var letter in stateName)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    // ---- questions, to the first layer unless another is named

    /// <summary>Name of the current state; empty without an asset.</summary>
    public string StateName => Current(0)?.Name ?? "";

    public int StateHash => Current(0)?.Hash ?? 0;

    /// <summary>How often the state has played through: goes on past 1, in loops and after the end.</summary>
    public float NormalizedTime => TimeOf(0);

    public bool IsLooping => Current(0) is { Loops: true };

    /// <summary>Whether the state moves anything at all.</summary>
    public bool HasClip => Current(0) is { Length: > 0 };

    public bool Is(string state) => StateHash == Hash(state);

    public bool HasState(string state) => asset?.Layers.Exists(layer => layer.Find(Hash(state)) >= 0) == true;

    public bool HasParameter(string name) => asset?.FindParameter(name) >= 0;

    public float TimeOf(int layer) =>
        Current(layer) is { } state
            ? state.Length > 0 ? layers[layer].Time / state.Length : layers[layer].Time > 0 ? 1 + layers[layer].Time : 0
            : 0;

    // ---- orders

    /// <summary>Begins a state, also the one that runs, from a part of its length.</summary>
    public void Play(string state, int layer = 0, float from = 0) => Play(Hash(state), layer, from);

    public void Play(int stateHash, int layer = 0, float from = 0)
    {
        if (asset is null || layer >= layers.Length || !Object.IsActiveInScene)
            return;
        var index = asset.Layers[layer].Find(stateHash);
        if (index >= 0)
            (layers[layer].Wanted, layers[layer].WantedFrom, layers[layer].IsSettled, isAsked) = (index, from, false, true);
        else
            Log.Warning($"{asset.Name} has no such state on layer {layer}, asked for on {this}");
    }

    public void SetTrigger(string name) => Set(name, 1);

    public void ResetTrigger(string name) => Set(name, 0);

    public void SetBool(string name, bool value) => Set(name, value ? 1 : 0);

    public void SetInteger(string name, int value) => Set(name, value);

    public void SetFloat(string name, float value) => Set(name, value);

    public float Get(string name) => asset?.FindParameter(name) is >= 0 and var index ? parameters[index] : 0;

    /// <summary>Begins at once what was asked for and lets an amount of time pass, besides what passes by itself.</summary>
    public void Advance(float seconds)
    {
        if (!IsRunning)
            return;
        Pass(0);
        Pass(seconds);
    }

    void Pass(float seconds)
    {
        if (asset is null)
            return;
        Bind();
        // An event on one layer may switch off or hide them all.
        for (var i = 0; i < layers.Length && IsRunning; i++)
            if (layers[i].IsSettled)
                layers[i].Time += seconds * Speed * SpeedOf(asset.Layers[i].States[layers[i].State]);
            else
                Step(i, seconds * Speed);
    }

    // ---- life

    internal override void Join()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        if (asset is null)
            return;
        // The entry state shows from the first picture on. What others have asked for while they woke up stays asked for.
        Bind();
        for (var i = 0; i < layers.Length; i++)
            Show(i);
    }

    internal override void Forget()
    {
        hasBegun = false;
        Reset();
    }

    internal override void OnAnimate() => Pass(IsUnscaled ? World.Clock.UnscaledDelta : World.Clock.Delta);

    struct Layer
    {
        public int State, Wanted;
        public float Time, WantedFrom;

        /// <summary>Nothing has been shown or called since the state began: marks at its very beginning are still to come.</summary>
        public bool IsFresh;

        public bool IsShown;

        /// <summary>It has ended and been shown so: nothing more to do until something is asked for.</summary>
        public bool IsSettled;
    }

    /// <summary>One value that some state drives.</summary>
    readonly record struct Driven(object Owner, TrackTarget Target, Vector4 Start, object? StartAsset, TrackKey[]?[]?[] Keys);

    AnimationState? Current(int layer) =>
        asset is not null && layer < layers.Length ? asset.Layers[layer].States[layers[layer].State] : null;

    float SpeedOf(AnimationState state) => state.SpeedParameter is { } parameter ? Get(parameter) : 1;

    void Reset()
    {
        starts++;
        if (asset is null)
        {
            (layers, parameters) = ([], []);
            return;
        }
        if (layers.Length != asset.Layers.Count || parameters.Length != asset.Parameters.Count)
            (layers, parameters) = (new Layer[asset.Layers.Count], new float[asset.Parameters.Count]);
        for (var i = 0; i < layers.Length; i++)
            layers[i] = new Layer { Wanted = -1, IsFresh = true };
        for (var i = 0; i < parameters.Length; i++)
            parameters[i] = asset.Parameters[i].Start;
    }

    void Set(string name, float value)
    {
        if (asset is null || !Object.IsActiveInScene)
            return;
        var index = asset.FindParameter(name);
        if (index < 0)
        {
            Log.Warning($"{asset.Name} has no parameter \"{name}\", set on {this}");
            return;
        }
        (parameters[index], isAsked) = (value, true);
        for (var i = 0; i < layers.Length; i++)
            layers[i].IsSettled = false;
    }

    void Step(int index, float seconds)
    {
        var states = asset!.Layers[index].States;
        if (TakeOrder(index))
            seconds = 0;
        for (var steps = 0; steps < MostStepsAFrame; steps++)
        {
            var state = states[layers[index].State];
            var speed = SpeedOf(state);
            // After days a frame would be less than the last digit of its time.
            var before = state is { Loops: true, Length: > 0 } && layers[index].Time > LongestTime
                ? layers[index].Time % state.Length : layers[index].Time;
            var now = layers[index].Time = before + seconds * speed;
            isAsked = false;
            // Marks come before the end of their state can be seen, and before whatever follows it.
            if (state.Marks.Count > 0 && !CallMarks(index, state, before, now))
                return;
            layers[index].IsFresh = false;
            if (!IsRunning)
                break;
            // So does what a mark has asked for.
            if (isAsked && TakeOrder(index))
                seconds = 0;
            else if (state.Loops || now < state.Length)
                break;
            else if (TakeTransition(index, isDone: true))
                seconds = 0;
            else if (state.Then is { } next)
            {
                Enter(index, asset.Layers[index].Find(Hash(next)), 0);
                seconds = speed > 0 ? (now - state.Length) / speed : 0;
            }
            else
                break;
        }
        Show(index);
    }

    void Enter(int index, int state, float time)
    {
        starts++;
        layers[index] = new Layer { State = Math.Max(0, state), Time = time, Wanted = -1, IsFresh = true };
    }

    /// <summary>Begins what was asked for: a state by its name, or else by a parameter.</summary>
    bool TakeOrder(int index)
    {
        if (layers[index].Wanted is not (>= 0 and var wanted))
            return TakeTransition(index, isDone: false);
        Enter(index, wanted, layers[index].WantedFrom * asset!.Layers[index].States[wanted].Length);
        return true;
    }

    bool TakeTransition(int index, bool isDone)
    {
        var layer = asset!.Layers[index];
        var current = layers[index].State;
        return Take(layer.FromAny, current) || Take(layer.States[current].Transitions, -1);

        bool Take(List<Transition> transitions, int except)
        {
            for (var i = 0; i < transitions.Count; i++)
            {
                var transition = transitions[i];
                var parameter = asset.FindParameter(transition.Parameter);
                if (transition.WhenDone != isDone || parameter < 0 || parameters[parameter] != transition.Value)
                    continue;
                var isTrigger = asset.Parameters[parameter].Kind == ParameterKind.Trigger;
                var to = layer.Find(Hash(transition.To));
                // A condition that lasts must not restart its own state for ever.
                if (!isTrigger && to == except)
                    continue;
                if (isTrigger)
                    parameters[parameter] = 0;
                Enter(index, to, 0);
                return true;
            }
            return false;
        }
    }

    /// <summary>
    /// Calls what lies between two times, once for each pass of a loop. False when a call has ended or restarted what plays.
    /// </summary>
    bool CallMarks(int index, AnimationState state, float before, float now)
    {
        var (start, isFresh, lastTime) = (starts, layers[index].IsFresh, now);
        var (pass, lastPass) = (0, 0);
        // The times decide which marks are due. One pass more on either side, for a division may round across the seam of a loop.
        if (state is { Loops: true, Length: > 0 })
            (pass, lastPass) = (Math.Max(0, (int)(before / state.Length) - 1), (int)(now / state.Length) + 1);
        for (; pass <= lastPass; pass++)
            foreach (var mark in state.Marks)
            {
                var time = mark.Time < state.Length ? pass * state.Length + mark.Time : (pass + 1) * state.Length;
                if (time > lastTime || time < before || time == before && !isFresh)
                    continue;
                Call(mark);
                if (starts != start)
                    return false;
                // A jump to another state skips whatever would have come later.
                if (layers[index].Wanted >= 0)
                    lastTime = time;
            }
        return true;
    }

    void Call(AnimationMark mark)
    {
        if (PartAt(mark.Target) is not { } target)
            Log.Error($"{asset!.Name} calls {mark.Operation} on \"{mark.Target}\", which {this} does not have");
        else if (!Operation.Call(target.Object, mark.Operation, mark.Argument))
            Log.Error($"{asset!.Name} calls {mark.Operation}, which no component of {target.Object} has");
    }

    void Show(int index)
    {
        ref var layer = ref layers[index];
        if (layer.IsSettled)
            return;
        var isFirst = !layer.IsShown;
        layer.IsShown = true;
        var state = asset!.Layers[index].States[layer.State];
        var time = state is { Loops: true, Length: > 0 } ? layer.Time % state.Length : Math.Min(layer.Time, state.Length);
        foreach (var value in driven)
        {
            if (value.Keys[index] is not { } ofLayer)
                continue;
            var keys = ofLayer[layer.State];
            // What the state does not drive goes back once; from then on it is anybody's.
            if (keys is null && !isFirst)
                continue;
            if (value.Target.IsAsset)
                value.Target.WriteAsset(value.Owner, keys is null ? value.StartAsset : Sample(keys, time, out _).Asset ?? value.StartAsset);
            else if (keys is null)
                value.Target.Write(value.Owner, value.Start);
            else
            {
                var from = Sample(keys, time, out var to);
                value.Target.Write(value.Owner, Between(from, to, time));
            }
        }
        // What rests needs no more work until something is asked for. In its first frame its ways out are still to be tried.
        layer.IsSettled = !isFirst && !state.Loops && layer.Time >= state.Length;
    }

    static TrackKey Sample(TrackKey[] keys, float time, out TrackKey next)
    {
        var i = 0;
        while (i + 1 < keys.Length && keys[i + 1].Time <= time)
            i++;
        next = i + 1 < keys.Length ? keys[i + 1] : keys[i];
        return keys[i];
    }

    static Vector4 Between(TrackKey from, TrackKey to, float time)
    {
        if (to.Time <= from.Time || time <= from.Time)
            return from.Value;
        return from.Value + (to.Value - from.Value) * to.Ease.Apply((time - from.Time) / (to.Time - from.Time));
    }

    /// <summary>Finds everything that the states drive, once. What is missing is reported and left out.</summary>
    void Bind()
    {
        if (isBound || asset is null)
            return;
        isBound = true;
        var values = asset.DrivenValues;
        var found = new Driven[values.Count];
        var count = 0;
        foreach (var value in values)
            if (Find(value.Target, value.Value, out var mistake) is var (owner, target))
                found[count++] = new Driven(owner, target, target.Read(owner), target.ReadAsset(owner), value.Keys);
            else
                Log.Error($"{asset.Name} {mistake}");
        driven = count == found.Length ? found : found[..count];
    }

    (object Owner, TrackTarget Target)? Find(string target, string value, out string? mistake)
    {
        mistake = $"{Object.Path} has no \"{target}\"{Transform.Nearest(target)}";
        var found = PartAt(target) is { } thing ? TrackTarget.Find(thing.Object, value, out mistake) : null;
        if (found is null)
            mistake = $"drives \"{(target.Length == 0 ? "." : target)} {value}\", but {mistake}";
        return found;
    }

    Transform? PartAt(string path) => path.Length == 0 ? Transform : Transform.At(path);

    /// <summary>What the states name and the object does not have, with the animator's file and line.</summary>
    public IEnumerable<Mistake> FindMistakes()
    {
        if (asset is null)
            yield break;
        foreach (var value in asset.DrivenValues)
            if (Find(value.Target, value.Value, out var mistake) is null)
                yield return new Mistake(value.Written.File, value.Written.Line, $"this {mistake}");
        foreach (var state in asset.Layers.SelectMany(static layer => layer.States))
            foreach (var mark in state.Marks)
                if (PartAt(mark.Target) is not { } thing)
                    yield return Tell(mark, $"{Object.Path} has no \"{mark.Target}\"{Transform.Nearest(mark.Target)}");
                else if (!Operation.IsOfObject(mark.Operation)
                    && !thing.Object.Components.Any(component => Operation.Of(component.GetType(), mark.Operation) is not null))
                    yield return Tell(mark, $"\"{thing.Object.Name}\" does not have that{Operation.Possible(thing.Object)}");

        static Mistake Tell(AnimationMark mark, string text) =>
            new(mark.Written.File, mark.Written.Line, $"this calls {mark.Operation}, but {text}");
    }
}
