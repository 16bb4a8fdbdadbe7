using System.Numerics;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>The people of a scene, and the places of the stage.</summary>
public sealed class ScenarioCharacterManager : AdventureCharacterManager
{
    /// <summary>Beyond it nobody is seen.</summary>
    const float Edge = 9.6f;

    /// <summary>How large people are who listen, and who speaks: that one comes a step forward.</summary>
    const float StepBack = 0.93f, StepForward = 1.015f;

    const float LightSpeed = 5;

    /// <summary>Free space around heads, around what is held up, and for the sleeves of the outermost.</summary>
    const float HeadGap = 0.1f, ThingGap = 0.4f, SleeveGap = 0.3f;

    /// <summary>How large it is, and how large among many people.</summary>
    const float ThingSize = 4.3f, SmallThing = 3.5f, PhoneSize = 5.6f;

    /// <summary>The light around whoever shines, and the rays around what is held up. Both fall behind the people.</summary>
    [Part("Shine")] readonly SpriteRenderer shine = null!;
    [Part("Rays")] readonly SpriteRenderer rays = null!;

    readonly List<(object? Who, float X, float Half)> row = [];
    CharacterController? shining;
    float? heldX;

    /// <summary>From left to right.</summary>
    [Setting] public SceneObject?[] PosObjects { get; set; } = [];

    /// <summary>What is held up: its middle, its width and height.</summary>
    public (Vector2 Place, float Size)? Thing { get; private set; }

    /// <summary>Whoever is called is seen in it. It hangs between the people, too.</summary>
    public PhonePerformController? Phone { get; set; }

    public bool RequestMoveCharacter(string stCharaName, int nPosIndex, float fMoveTime) =>
        PosObjects.ElementAtOrDefault(nPosIndex).OrNull() is { } place && RequestMoveCharacter(
            stCharaName, new Vector2(place.Transform.Position.X, place.Transform.Position.Y), fMoveTime);

    /// <param name="place">As the places of the stage are written, wherever a high window lowers it to.</param>
    public bool MoveOnStage(string stCharaName, Vector2 place, float fMoveTime) =>
        RequestMoveCharacter(stCharaName, place + new Vector2(Transform.Position.X, Transform.Position.Y), fMoveTime);

    protected override void OnFrame()
    {
        base.OnFrame();
        Arrange();
        var light = AdventureManager.GetInstance()?.AdventureScene?.AdventureBackground?.PeopleLight ?? Color.White;
        foreach (var character in People)
            character.Light = light;
        if (shining is { IsDestroyed: false, IsSeen: true })
            shine.Transform.SetPositionX(shining.Transform.Position.X);
        Fade(shine, shining is { IsDestroyed: false, IsSeen: true });
        if (Thing is { } thing)
            rays.Transform.Position = new Vector3(thing.Place, 0);
        Fade(rays, Thing is not null);
    }

    static void Fade(SpriteRenderer light, bool isOn)
    {
        var step = LightSpeed * Global.DeltaTime;
        if (light.Color.A != (isOn ? 1 : 0))
            light.Color = light.Color with { A = Math.Clamp(light.Color.A + (isOn ? step : -step), 0, 1) };
    }

    // ---- room for everybody

    /// <summary>
    /// The more people there are, the smaller they stand, and whoever is too close to others or to what is held up makes room: nothing
    /// covers a face.
    /// </summary>
    public void Arrange()
    {
        row.Clear();
        var (size, heads) = (UsualSize(), 0f);
        foreach (var person in People)
        {
            // Nor does the picture's edge cut off a hat.
            person.Size = Math.Min(
                size * (person.IsListening ? StepBack : StepForward), (View.Y / 2 - HeadGap - Transform.Position.Y) / person.Head.Y);
            person.Aside = 0;
            if (!IsOnStage(person))
                continue;
            row.Add((person, person.Post.X, size * person.Head.X / 2 + HeadGap));
            heads = Math.Max(heads, size * StepForward * person.Head.Y);
        }
        Thing = heldX is { } held ? HoldUp(held, Transform.Position.Y + heads) : null;
        if (Phone.OrNull() is { IsCalling: true } call)
            row.Add((call, call.PlaceX, PhoneSize / 2));
        row.Sort(static (one, other) => one.X.CompareTo(other.X));
        Span<float> places = stackalloc float[row.Count], halves = stackalloc float[row.Count];
        for (var i = 0; i < row.Count; i++)
            (places[i], halves[i]) = (row[i].X, row[i].Half);
        StageRow.Spread(places, halves, Math.Max(Edge, View.X / 2) - SleeveGap);
        for (var i = 0; i < row.Count; i++)
            if (row[i].Who is CharacterController person)
                person.Aside = places[i] - row[i].X;
            else if (row[i].Who is PhonePerformController phone)
                phone.PlaceX = places[i];
            else
                Thing = (Thing!.Value.Place with { X = places[i] }, Thing.Value.Size);
    }

    static bool IsOnStage(CharacterController person) => person.IsSeen && MathF.Abs(person.Post.X) < Edge;

    static Vector2 View => Camera.Main?.ViewSize ?? new Vector2(2 * Edge, Camera.UsualHeight);

    /// <summary>In a high window there is more room above them than beside them.</summary>
    float UsualSize()
    {
        var (height, people) = (View.Y / Camera.UsualHeight, 0);
        foreach (var person in People)
            people += IsOnStage(person) ? 1 : 0;
        return people switch
        {
            <= 2 => Math.Clamp(height, 1, 1.3f),
            3 => Math.Clamp(height, 0.97f, 1.1f),
            _ => 0.92f
        };
    }

    /// <summary>Makes room for something, where most is free.</summary>
    public void HoldUp()
    {
        heldX = CharacterCommands.FreePlace(People.Where(IsOnStage).Select(static person => person.Post.X), ThingSize, 0, -4, 4);
        Arrange();
    }

    /// <summary>Above all heads, or else between the people, as high as it can be.</summary>
    (Vector2 Place, float Size) HoldUp(float x, float heads)
    {
        var top = View.Y / 2 - ThingGap;
        if (top - heads - ThingGap is var free and >= SmallThing)
        {
            var size = Math.Min(free, ThingSize);
            return (new Vector2(x, heads + ThingGap + size / 2), size);
        }
        var width = row.Count > 3 ? SmallThing : ThingSize;
        row.Add((null, x, width / 2 + ThingGap));
        return (new Vector2(x, top - width / 2), width);
    }

    public void PutAway() => heldX = null;

    // ---- light

    /// <summary>Somebody is the light of the scene, until somebody else is or nobody.</summary>
    public void SetShining(string stCharaName, bool isShining)
    {
        var person = DicCharacter.GetValueOrDefault(stCharaName).OrNull();
        if (isShining == (person == shining))
            return;
        shining.OrNull()?.IsShining = false;
        shining = isShining ? person : null;
        shining?.IsShining = true;
    }
}
