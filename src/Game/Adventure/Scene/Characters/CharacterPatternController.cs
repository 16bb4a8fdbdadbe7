using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// One drawing of a person: a pose with a face. Its animator breathes, blinks and moves the lips; one without an animator breathes by
/// itself.
/// </summary>
public sealed class CharacterPatternController : Component
{
    const int BodyLayer = 0, EyesLayer = 1, LipsLayer = 2;
    const float GazeWidth = 0.09f, GazeSpeed = 9;
    const float VoiceLoudness = 1.15f;
    const float BreathTime = 4, BreathDepth = 0.01f, SmallBreath = 0.375f;

    static readonly int StartState = Animator.Hash("Start"), ListenState = Animator.Hash("Listen");

    readonly List<(SpriteRenderer Sprite, Color Own)> sprites = [];
    Animator? animator;
    Transform? iris;
    SpriteRenderer? body;
    SortingGroup? group;
    bool isPrepared, isStill, isSmallBreath, isOther;
    float breath;

    /// <summary>The first sound that they make when they begin to speak with this face.</summary>
    [Setting] public Sound? Voice { get; set; }

    /// <summary>The same mood in other syllables, every other time.</summary>
    [Setting] public Sound? OtherVoice { get; set; }

    /// <summary>Its mouth stands open in laughter; whoever listens only smiles.</summary>
    [Setting] public bool Laughs { get; set; }

    /// <summary>Laid over all its sprites, opacity included.</summary>
    public Color Tint { get; set => Paint(ref field, value); } = Color.White;

    /// <summary>How far it has appeared, from 0 to 1, while one drawing takes the place of another.</summary>
    public float Presence { get; set => Paint(ref field, value); } = 1;

    /// <summary>Where the eyes look, from -1 at the left to 1 at the right; 0 is the player.</summary>
    public float Gaze { get; set; }

    /// <summary>How wide the head is with its hat, and how high that reaches above the ground.</summary>
    public Vector2 Head { get; private set; }

    /// <summary>Whether the lips have come to rest.</summary>
    public bool IsSilent => animator is null || animator.TimeOf(LipsLayer) >= 1;

    /// <summary>Mirrored, it looks the other way.</summary>
    public void SetReverse(bool isReverse) => Transform.SetLocalEulerAnglesY(isReverse ? 180 : 0);

    public void SetSortingOrder(int nSetValue) => group?.Order = nSetValue;

    public void DoLipSync() => animator?.Play(StartState, LipsLayer);

    /// <summary>Says the first syllable, never twice in quite the same way. While a longer voice is heard, that is enough.</summary>
    public void BeginToSpeak()
    {
        if (Voice is null || SoundResourcesController.Instance.IsSpeaking)
            return;
        var voice = isOther && OtherVoice is not null ? OtherVoice : Voice;
        isOther = !isOther;
        SoundResourcesController.Instance.PlayOneShotVoice(voice, SoundPriority.Normal, VoiceLoudness,
            StaticFunctions.Random(0.95f, 1.06f));
    }

    /// <summary>Its gestures stop and its lips close; it goes on breathing.</summary>
    public void StopAnimation()
    {
        isStill = true;
        animator?.SetFloat("Speed", 0);
        animator?.Play(Laughs ? ListenState : StartState, LipsLayer, 1);
    }

    public void PlayAnimation()
    {
        if (isStill && Laughs)
            animator?.Play(StartState, LipsLayer, 1);
        isStill = false;
        animator?.SetFloat("Speed", 1);
    }

    /// <summary>Breathes less deeply, as people do who are seen from afar.</summary>
    public void SetIsSmallDefaultAnim(bool bIsActive) => isSmallBreath = bIsActive;

    /// <summary>Holds it quite still.</summary>
    public void SetIsForceDefaultAnim(bool bIsActive)
    {
        isStill = bIsActive;
        animator?.Enabled = !bIsActive;
    }

    /// <summary>Whether only the face differs.</summary>
    public bool HasBodyOf(CharacterPatternController other) => body?.Sprite == other.body?.Sprite;

    /// <summary>Takes over where the drawing before it stands in its breath.</summary>
    public void Follow(CharacterPatternController before)
    {
        for (var layer = BodyLayer; layer <= EyesLayer; layer++)
            animator?.Play(StartState, layer, (before.animator?.TimeOf(layer) ?? 0) % 1);
    }

    protected override void OnCreate() => Prepare();

    protected override void OnActivate()
    {
        breath = 0;
        animator?.SetFloat("Speed", isStill ? 0 : 1);
        // Nobody breathes and blinks in step with the others.
        animator?.Play(StartState, BodyLayer, StaticFunctions.Random(0f, 1));
        animator?.Play(StartState, EyesLayer, StaticFunctions.Random(0f, 1));
    }

    protected override void OnLateFrame()
    {
        TurnEyes();
        if (animator?.HasClip == true || isStill)
            return;
        breath = (breath + Global.DeltaTime / BreathTime) % 1;
        // Up, back, down and back, a quarter of the time each.
        var height = breath < 0.25f ? 4 * breath : breath < 0.75f ? 2 - 4 * breath : 4 * breath - 4;
        Transform.LocalScale = new Vector3(1 + height * BreathDepth * (isSmallBreath ? SmallBreath : 1));
    }

    void TurnEyes()
    {
        if (iris is null)
            return;
        var target = Gaze * GazeWidth * (Transform.LocalAngles.Y == 0 ? 1 : -1);
        var now = iris.LocalPosition.X;
        if (now != target)
            iris.LocalPosition = iris.LocalPosition with
            {
                X = MathF.Abs(target - now) < 0.001f ? target : now + (target - now) * Math.Min(1, GazeSpeed * Global.DeltaTime)
            };
    }

    void Paint<T>(ref T field, T value)
    {
        field = value;
        Prepare();
        // As one picture: nobody wants to see hair through a face.
        group!.Opacity = Tint.A * Presence;
        foreach (var (sprite, own) in sprites)
            sprite.Color = new Color(own.R * Tint.R, own.G * Tint.G, own.B * Tint.B, own.A);
    }

    /// <summary>It may be coloured before it is first seen.</summary>
    void Prepare()
    {
        if (isPrepared)
            return;
        isPrepared = true;
        animator = Object.GetInChildren<Animator>(withInactive: true);
        group = Object.GetInChildren<SortingGroup>(withInactive: true) ?? Object.Add<SortingGroup>();
        iris = Transform.Find("Iris");
        body = Transform.Find("Body")?.Object.Get<SpriteRenderer>();
        if ((Transform.Find("Skull") ?? Transform.Find("Nod"))?.Object.Get<SpriteRenderer>()?.Sprite is { } skull)
            Head = new Vector2(skull.WorldSize.X, Transform.Find("Head")!.LocalPosition.Y + (1 - skull.Pivot.Y) * skull.WorldSize.Y);
        foreach (var sprite in Object.GetAllInChildren<SpriteRenderer>(withInactive: true))
            sprites.Add((sprite, sprite.Color));
    }
}
