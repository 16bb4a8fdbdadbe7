using System.Numerics;

namespace Tavi.Engine;

/// <summary>States with their clips, and what leads from one to another. Any number of animators share one.</summary>
public sealed class AnimatorAsset(string name) : IAsset
{
    DrivenValue[]? drivenValues;

    public string Name { get; } = name;

    public List<AnimatorParameter> Parameters { get; } = [];

    /// <summary>Each layer is in one state at a time. Queries look at the first.</summary>
    public List<AnimatorLayer> Layers { get; } = [];

    /// <summary>
    /// Everything that some state drives. Gathered once, when the first animator begins; from then on the states are fixed.
    /// </summary>
    internal IReadOnlyList<DrivenValue> DrivenValues => drivenValues ??= Gather();

    DrivenValue[] Gather()
    {
        var found = new Dictionary<(string, string), DrivenValue>();
        for (var l = 0; l < Layers.Count; l++)
            for (var s = 0; s < Layers[l].States.Count; s++)
                foreach (var track in Layers[l].States[s].Tracks)
                {
                    if (!found.TryGetValue((track.Target, track.Value), out var value))
                        found.Add((track.Target, track.Value),
                            value = new DrivenValue(track.Target, track.Value, new TrackKey[]?[]?[Layers.Count], track.Written));
                    (value.Keys[l] ??= new TrackKey[]?[Layers[l].States.Count])[s] = track.Keys;
                }
        return [.. found.Values];
    }

    internal int FindParameter(string parameter)
    {
        for (var i = 0; i < Parameters.Count; i++)
            if (Parameters[i].Name == parameter)
                return i;
        return -1;
    }
}

/// <summary>One value that states drive, with the keys of each layer and state that does.</summary>
/// <param name="Written">Where that stands first.</param>
sealed record DrivenValue(string Target, string Value, TrackKey[]?[]?[] Keys, (string File, int Line) Written);

public enum ParameterKind
{
    /// <summary>Stays set until a transition takes it.</summary>
    Trigger,
    Bool, Int, Float
}

public sealed record AnimatorParameter(string Name, ParameterKind Kind, float Start = 0);

public sealed class AnimatorLayer
{
    /// <summary>The first is the one that the layer begins in.</summary>
    public List<AnimationState> States { get; } = [];

    /// <summary>Ways out of every state, tried before a state's own.</summary>
    public List<Transition> FromAny { get; } = [];

    internal int Find(int hash)
    {
        for (var i = 0; i < States.Count; i++)
            if (States[i].Hash == hash)
                return i;
        return -1;
    }
}

public sealed class AnimationState(string name)
{
    public string Name { get; } = name;

    public int Hash { get; } = Animator.Hash(name);

    /// <summary>Seconds; a state that only rests has none.</summary>
    public float Length { get; set; }

    public bool Loops { get; set; }

    /// <summary>A float parameter that sets its speed; none for 1.</summary>
    public string? SpeedParameter { get; set; }

    /// <summary>What comes when it has played through; none for nothing.</summary>
    public string? Then { get; set; }

    public List<Transition> Transitions { get; } = [];

    public List<Track> Tracks { get; } = [];

    /// <summary>In the order of their times.</summary>
    public List<AnimationMark> Marks { get; } = [];
}

/// <summary>Leads to a state when a parameter says so.</summary>
/// <param name="Value">For a trigger nothing; a bool counts as 1 or 0.</param>
/// <param name="WhenDone">Only once the state has played through.</param>
public sealed record Transition(string To, string Parameter, float Value = 1, bool WhenDone = false);

/// <summary>Calls an operation by its name at a time, on the components of a target below the animated object.</summary>
/// <param name="Target">A path of names; empty for the animated object itself.</param>
public sealed record AnimationMark(float Time, string Target, string Operation, object? Argument = null)
{
    /// <summary>The file and line that it comes from; other animators may take it over.</summary>
    public (string File, int Line) Written { get; init; }
}

/// <summary>Drives one value of a target through keys.</summary>
/// <param name="Target">A path of names; empty for the animated object itself.</param>
/// <param name="Value">A property of the object, such as "scale", or a component's setting, such as "Text.Size".</param>
public sealed record Track(string Target, string Value, TrackKey[] Keys)
{
    /// <summary>The same as for a mark.</summary>
    public (string File, int Line) Written { get; init; }
}

/// <param name="Value">Up to four numbers.</param>
/// <param name="Asset">For values that are assets, in place of numbers.</param>
public readonly record struct TrackKey(float Time, Vector4 Value, KeyEase Ease = KeyEase.Smooth, object? Asset = null);
