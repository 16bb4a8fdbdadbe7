/*
 * Turns the text of an animator into an AnimatorAsset. The static Read splits the text into lines,
 * and one reader then walks them in order, filling the asset that all its methods share.
 * Parameters must stand above the lines that name them, because Known looks them up at once. Names
 * of target states are only collected on the way and checked after the last line, so a way may
 * lead to a state further down. At the end layers without states are dropped and the calls of each
 * state are put in order of time.
 */
using System.Globalization;
using System.Numerics;

namespace Tavi.Engine;

/// <summary>
/// Reads an animator: parameters, then states with what they drive and call.
/// <code>
/// trigger Close
/// state Open 0.3 then Wait
///   Window scale 0: 0  0.3: 1 back
///   call 0.1 PlaySound(4)
/// state Wait 2 loop
///   on Close -> Out
/// </code>
/// </summary>
sealed class AnimatorReader : ContentReader
{
    /// <summary>
    /// The keys are lower case and the lookup minds case, so an ease must be written in small
    /// letters.
    /// </summary>
    static readonly Dictionary<string, KeyEase> Eases =
        Enum.GetValues<KeyEase>().ToDictionary(static ease => ease.ToString().ToLowerInvariant());

    readonly AssetStore assets;
    readonly AnimatorAsset asset;

    AnimatorReader(AssetStore assets, string file, List<Mistake> mistakes, AnimatorAsset asset) : base(file, mistakes) =>
        (this.assets, this.asset) = (assets, asset);

    public static AnimatorAsset Read(AssetStore assets, string name, string file, string text, List<Mistake> mistakes)
    {
        var asset = new AnimatorAsset(name);
        new AnimatorReader(assets, file, mistakes, asset).Read(ContentText.Read(file, text, mistakes));
        return asset;
    }

    void Read(List<ContentLine> lines)
    {
        // States need no "layer" line before them: this first layer takes them. It counts as empty
        // when the file opens with "layer", and is then reported and removed below.
        var layer = new AnimatorLayer();
        asset.Layers.Add(layer);
        // Each entry keeps the layer it was written on, since a target is sought on that layer
        // alone.
        var ways = new List<(AnimatorLayer Layer, string To, int Line)>();
        foreach (var line in lines)
            Try(line.Number, () =>
            {
                switch (line.First)
                {
                    case "use":
                        Use(line);
                        // Use has thrown out the layer that was being filled, so the lines that
                        // follow must go to the first one taken over.
                        layer = asset.Layers[0];
                        break;
                    case "trigger" or "bool" or "int" or "float":
                        var kind = Enum.Parse<ParameterKind>(line.First, ignoreCase: true);
                        // One line can declare several parameters, each with or without a start
                        // value.
                        foreach (var word in line.Words.Skip(1))
                            asset.Parameters.Add(ContentLine.TrySplit(word, out var name, out var start)
                                ? new AnimatorParameter(name, kind, Amount(start))
                                : new AnimatorParameter(word, kind));
                        break;
                    case "layer":
                        asset.Layers.Add(layer = new AnimatorLayer());
                        break;
                    case "any":
                        layer.FromAny.Add(Way(line, 1, layer, ways));
                        break;
                    case "state":
                        ReadState(line, layer, ways);
                        break;
                    default:
                        throw new FormatException(
                            $"\"{line.First}\" begins no line here; there are use, trigger, bool, int, float, layer, any and state");
                }
            });
        // A way to an unknown state is reported but stays in the asset.
        foreach (var (of, to, line) in ways)
            if (of.Find(Animator.Hash(to)) < 0)
                Complain(line, $"there is no state \"{to}\" on this layer{ContentTypes.Closest(to, of.States.Select(static s => s.Name))}");
        if (asset.Layers.Exists(static l => l.States.Count == 0))
        {
            Complain(1, "a layer has no states");
            asset.Layers.RemoveAll(static l => l.States.Count == 0);
        }
        // Calls may be written in any order. The sort does not promise to keep the written order
        // of calls at the same time.
        foreach (var of in asset.Layers)
            foreach (var state in of.States)
                state.Marks.Sort(static (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>Takes over everything from another animator. States of the same name that follow replace those.</summary>
    void Use(ContentLine line)
    {
        if (line.Words.Count != 2)
            throw new FormatException("after \"use\" comes the path of an animator");
        // An animator that uses itself, directly or through others, ends here with a
        // FormatException, because the store refuses a path it is still reading. The problem can
        // be ignored: for an animator it always comes as that exception.
        var other = (AnimatorAsset)assets.LoadReferenced(ContentText.Unquote(line.Words[1]), typeof(AnimatorAsset), out _);
        asset.Parameters.AddRange(other.Parameters);
        // Layers read above the "use" line are lost, while parameters declared there stay.
        asset.Layers.Clear();
        foreach (var layer in other.Layers)
        {
            // The layers are new but their states are the same objects as in the other animator.
            // Replacing an entry in the copy leaves the other animator alone; changing a state
            // itself would change both.
            var copy = new AnimatorLayer();
            copy.States.AddRange(layer.States);
            copy.FromAny.AddRange(layer.FromAny);
            asset.Layers.Add(copy);
        }
    }

    void ReadState(ContentLine line, AnimatorLayer layer, List<(AnimatorLayer, string, int)> ways)
    {
        if (line.Words.Count < 2)
            throw new FormatException("a state needs a name");
        var state = new AnimationState(ContentText.Unquote(line.Words[1]));
        // The newer state takes over the index of the older one, and nothing of the older is
        // merged into it.
        var known = layer.States.FindIndex(other => other.Name == state.Name);
        if (known >= 0)
            layer.States[known] = state;
        else
            layer.States.Add(state);
        // Words after the name come in any order, and what is no known option is read as the
        // length. "state Open 0.3 then Wait" gives length 0.3 and Then "Wait"; the inner step of i
        // skips the word that belongs to an option.
        for (var i = 2; i < line.Words.Count; i++)
            switch (line.Words[i])
            {
                case "loop":
                    state.Loops = true;
                    break;
                case "then" when i + 1 < line.Words.Count:
                    state.Then = line.Words[++i];
                    ways.Add((layer, state.Then, line.Number));
                    break;
                case "speed" when i + 1 < line.Words.Count:
                    state.SpeedParameter = Known(line.Words[++i]);
                    break;
                default:
                    state.Length = ValueReader.Number(line.Words[i]);
                    break;
            }
        // The latest time of any call or key below, needed once all of them are read.
        var last = 0f;
        foreach (var below in line.Below)
            Try(below.Number, () =>
            {
                switch (below.First)
                {
                    case "on" or "done":
                        state.Transitions.Add(Way(below, 0, layer, ways));
                        break;
                    case "call":
                        last = Math.Max(last, ReadCall(below, state));
                        break;
                    default:
                        var track = ReadTrack(below);
                        state.Tracks.Add(track);
                        // The last key is the latest, because ReadTrack refuses falling times, and
                        // it exists, because a track without a key is refused too.
                        last = Math.Max(last, track.Keys[^1].Time);
                        break;
                }
            });
        // The last key ends a state that names no length.
        if (state.Length == 0)
            state.Length = last;
        else if (last > state.Length + 1e-4f)
            Complain(line.Number, $"state {state.Name} lasts {state.Length} s, but something in it comes at {last} s");
        // Length is still 0 here only if neither the state's own line nor anything below it gave a
        // later time.
        if (state.Loops && state.Length == 0)
            Complain(line.Number, $"state {state.Name} loops but has no length");
        if (state.Loops && (state.Then is not null || state.Transitions.Exists(static way => way.WhenDone)))
            Complain(line.Number, $"state {state.Name} loops, so it is never done: take away \"loop\", or lead out of it with \"on\"");
    }

    /// <summary><c>on Parameter [= value] -> State</c>; "done" in place of "on" waits until the state has played through.</summary>
    Transition Way(ContentLine line, int at, AnimatorLayer layer, List<(AnimatorLayer, string, int)> ways)
    {
        // For "any on Hit -> Hurt" the caller passes 1 to skip "any"; the rest reads like a way
        // inside a state.
        var words = line.Words.Skip(at).ToList();
        // Without "= value" the way compares with 1, which is also what "yes" stands for.
        var value = 1f;
        // "on Count = 2 -> Next" has six words; taking out "= 2" leaves "on Count -> Next", so one
        // check serves both forms. "done" needs a parameter as well.
        if (words.Count == 6 && words[2] == "=")
        {
            value = Amount(words[3]);
            words.RemoveRange(2, 2);
        }
        if (words.Count != 4 || words[0] is not ("on" or "done") || words[2] != "->")
            throw new FormatException("a way to another state reads: on Parameter -> State, or: on Parameter = 2 -> State");
        var way = new Transition(words[3], Known(words[1]), value, words[0] == "done");
        ways.Add((layer, way.To, line.Number));
        return way;
    }

    string Known(string parameter) => asset.FindParameter(parameter) >= 0
        ? parameter
        : throw new FormatException(
            $"there is no parameter \"{parameter}\"{ContentTypes.Closest(parameter, asset.Parameters.Select(static p => p.Name))}");

    /// <summary>
    /// <c>call 0.2 Operation(argument)</c>, with <c>Part/Name:</c> before the operation when it is not on the animated object.
    /// </summary>
    float ReadCall(ContentLine line, AnimationState state)
    {
        if (line.Words.Count != 3)
            throw new FormatException("a call reads: call 0.2 Operation, or: call 0.2 Part:Operation(argument)");
        var time = ValueReader.Number(line.Words[1]);
        var (target, operation, argument) = ("", line.Words[2], (object?)null);
        // In "PlaySound(4)" the bracket is at 9, which leaves the operation "PlaySound" and the
        // argument 4 as a float. An argument that is no number is passed as text.
        if (operation.IndexOf('(') is > 0 and var bracket && operation[^1] == ')')
        {
            var word = operation[(bracket + 1)..^1];
            argument = float.TryParse(word, Numbers.Float, Numbers.Plain, out var number) ? number : ContentText.Unquote(word);
            operation = operation[..bracket];
        }
        // The argument is cut off before this, so a colon inside the brackets is not mistaken for
        // the end of the part's name.
        if (operation.IndexOf(':') is > 0 and var colon)
            (target, operation) = (operation[..colon], operation[(colon + 1)..]);
        state.Marks.Add(new AnimationMark(time, target, operation, argument) { Written = PlaceOf(line) });
        return time;
    }

    /// <summary><c>[Part/Name] value 0: 1 0.5: 1.2 back</c>; the ease after a value is how it is reached.</summary>
    Track ReadTrack(ContentLine line)
    {
        // The first word ending in a colon is the first time. In "Window scale 0: 0 0.3: 1 back"
        // it is at 2, so a part and a value precede it; at 1 there is only the value.
        var firstKey = line.Words.ToList().FindIndex(static word => word[^1] == ':');
        if (firstKey is not (1 or 2))
            throw new FormatException("a track reads: [Part] value time: amount [ease] …, such as: Window scale 0: 0 0.3: 1 back");
        var (target, value) = firstKey == 1 ? ("", line.First) : (ContentText.Unquote(line.First), line.Words[1]);
        TrackTarget.Check(value, assets.Types);
        var keys = new List<TrackKey>();
        for (var i = firstKey; i < line.Words.Count; i++)
        {
            var word = line.Words[i];
            // A time takes the next word as its amount, and an ease changes the key just added.
            // The example gives the keys 0 at 0 and 1 at 0.3, the second with "back". The loop
            // starts at a time, so an ease always finds a key before it.
            if (word[^1] == ':' && i + 1 < line.Words.Count)
                keys.Add(Key(ValueReader.Number(word[..^1]), line.Words[++i], value, line.Number));
            else if (Eases.TryGetValue(word, out var ease))
                keys[^1] = keys[^1] with { Ease = ease };
            else
                throw new FormatException($"\"{word}\" is neither a time such as 0.5: nor one of {string.Join(", ", Eases.Keys)}");
        }
        // Equal times pass; only a step backwards is refused.
        for (var i = 1; i < keys.Count; i++)
            if (keys[i].Time < keys[i - 1].Time)
                throw new FormatException($"the times of {value} should rise, but {keys[i].Time} comes after {keys[i - 1].Time}");
        // A single dot means the animated object itself, the same as naming no part.
        return new Track(target == "." ? "" : target, value, [.. keys]) { Written = PlaceOf(line) };
    }

    TrackKey Key(float time, string word, string value, int line)
    {
        // Colours are tried first, so a word that is also a name in the palette becomes a colour
        // whatever the value is.
        if (word[0] == '#' || value is "color" || value.EndsWith(".Color", StringComparison.Ordinal)
            || assets.Palette.Colors.ContainsKey(word))
            return assets.Palette.Read(word) is var color ? new TrackKey(time, new Vector4(color.R, color.G, color.B, color.A)) : default;
        // This must come before the pictures, or "yes" for a value with a dot would be taken for a
        // path. All four numbers become 1 or 0.
        if (word is "yes" or "no")
            return new TrackKey(time, new Vector4(Amount(word)));
        if (value.Contains('.') && (char.IsLetter(word[0]) || word[0] == '"'))
        {
            var picture = assets.LoadReferenced(ContentText.Unquote(word), typeof(Sprite), out var problem);
            if (problem is not null)
                Complain(line, problem);
            return new TrackKey(time, default, Asset: picture);
        }
        var numbers = word.Split(',').Select(ValueReader.Number).ToArray();
        // A single number scales both ways: "1.2" gives 1.2, 1.2 for "scale", but 1.2, 0 for other
        // values. Numbers left out are 0.
        var (x, y) = (numbers[0], numbers.Length > 1 ? numbers[1] : value == "scale" ? numbers[0] : 0);
        return new TrackKey(time, new Vector4(x, y, numbers.Length > 2 ? numbers[2] : 0, numbers.Length > 3 ? numbers[3] : 0));
    }

    /// <summary>
    /// The invariant culture keeps "0.5" the same under any regional settings; a word that is no
    /// number throws a FormatException.
    /// </summary>
    static float Amount(string word) => word switch
    {
        "yes" => 1,
        "no" => 0,
        _ => float.Parse(word, Numbers.Float, CultureInfo.InvariantCulture)
    };
}
