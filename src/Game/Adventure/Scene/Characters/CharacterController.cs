using System.Numerics;
using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>A person on stage, with one or more drawings of which one is seen.</summary>
public sealed class CharacterController : Component
{
    const float CROSS_FADE_TIME = 0.2f;
    const float StepLength = 1.3f, StepHeight = 0.1f, GrowthSpeed = 9, AsideSpeed = 9;

    /// <summary>When in a change one pose takes the other's place, in parts of its time, and how far the person gives way for it.</summary>
    const float PoseSwap = 0.35f, GiveWay = 0.022f;

    /// <summary>From how far away the eyes turn all the way.</summary>
    const float FullGaze = 4;

    readonly List<CharacterPatternController> patterns = [];
    readonly ColorLerp tint = new(), alpha = new();
    CharacterPatternController? now, before;
    Routine? change, walk;
    Vector2 target;
    Color color = Color.White;
    float wantedAlpha = 1;
    Func<bool>? isSpeaking;
    float? lookedAt;
    bool isStill, isReverse;
    float height = 1, size = 1, give, aside;
    int order;

    public CharacterController()
    {
        // Each writes only its own part, so that both can run at once.
        tint.SetCallback(to => Paint(to with { A = color.A }));
        alpha.SetCallback(to => Paint(color with { A = to.A }));
    }

    /// <summary>In front of everybody else.</summary>
    public bool IsFrontDrawing { get; set; }

    /// <summary>Stands back while somebody else speaks.</summary>
    public bool IsListening { get; set; }

    /// <summary>The light in which the person stands. Whoever shines needs none.</summary>
    public Color Light { get; set => Relight(ref field, value); } = Color.White;

    public bool IsShining { get; set => Relight(ref field, value); }

    /// <summary>How large the person is to be, in parts of their own size; they come to it by and by.</summary>
    public float Size { get; set; } = 1;

    /// <summary>Divides the time of every move, also of one that runs.</summary>
    public float SplitSpeed { get; set; } = 1;

    /// <summary>Where the person has been told to stand.</summary>
    public Vector2 Post => CheckIsAction() ? target : new Vector2(Transform.Position.X - aside, Transform.Position.Y);

    /// <summary>How far from there they are to make room for others; they come to it by and by.</summary>
    public float Aside { get; set; }

    /// <summary>Where the person stands, or will once everything has come to rest.</summary>
    public Vector2 Destination => Post + new Vector2(Aside, 0);

    /// <summary>The width of the head with its hat, and how high that reaches above the ground, at the person's usual size.</summary>
    public Vector2 Head => height * (patterns.FirstOrDefault()?.Head ?? Vector2.Zero);

    /// <summary>Also true for those who have walked out of the picture, and no longer for those who fade.</summary>
    public bool IsSeen => now is not null && wantedAlpha > 0 && Object.IsActiveInScene;

    /// <summary>Takes over drawings that have come since the last call. They are hidden until they are asked for.</summary>
    public void SearchInChildren()
    {
        foreach (var pattern in Object.GetAllInChildren<CharacterPatternController>(withInactive: true))
        {
            if (patterns.Contains(pattern))
                continue;
            patterns.Add(pattern);
            pattern.Object.SetActive(false);
            pattern.Tint = Tint;
            pattern.SetReverse(isReverse);
        }
    }

    /// <summary>Shows the drawing of that name, or the first one when there is none.</summary>
    public void ChangePattern(string stObjectName)
    {
        if (patterns.Count == 0)
            return;
        FinishChange();
        var next = patterns.Find(pattern => pattern.Object.Name == stObjectName) ?? patterns[0];
        if (next == now)
            return;
        (before, now) = (now, next);
        now.Object.SetActive(true);
        if (before is not null)
            now.Follow(before);
        ShowStill();
        LookAt(lookedAt);
        SetSortingOrder(order);
        if (Object.IsActiveInScene)
            change = StartRoutine(CrossFade(now, before));
        else
            FinishChange();
    }

    /// <summary>
    /// A new face comes softly, and covers the old one before that goes, or the garden would shine through. A new pose would have three
    /// hands meanwhile: it takes the old one's place at once, while the person gives way a little.
    /// </summary>
    IEnumerator<Wait> CrossFade(CharacterPatternController next, CharacterPatternController? last)
    {
        var isPose = last is not null && !next.HasBodyOf(last);
        for (var elapsed = 0f; elapsed < CROSS_FADE_TIME; elapsed += Global.DeltaTime)
        {
            var rate = elapsed / CROSS_FADE_TIME;
            next.Presence = isPose ? rate < PoseSwap ? 0 : 1 : Math.Min(1, 2 * rate);
            last?.Presence = isPose ? 1 - next.Presence : Math.Min(1, 2 - 2 * rate);
            give = !isPose ? 0 : GiveWay * (rate < PoseSwap ? rate / PoseSwap : Rebound((rate - PoseSwap) / (1 - PoseSwap)));
            yield return Wait.EndOfFrame;
        }
        FinishChange();

        static float Rebound(float rate) => (1 - rate) * MathF.Cos(1.5f * MathF.PI * rate);
    }

    void FinishChange()
    {
        change?.Stop();
        change = null;
        give = 0;
        now?.Presence = 1;
        before?.Object.SetActive(false);
        before = null;
    }

    /// <summary>Walks to a place in the world.</summary>
    public void MovePosition(Vector2 vecMovePos, float fMoveTime)
    {
        walk?.Stop();
        target = vecMovePos;
        if (fMoveTime > 0 && Object.IsActiveInScene)
            walk = StartRoutine(Walk(fMoveTime));
        else
            StandAt(target);
    }

    IEnumerator<Wait> Walk(float time)
    {
        var from = new Vector2(Transform.Position.X - aside, Transform.Position.Y);
        var steps = MathF.Round(Vector2.Distance(from, target) / StepLength);
        for (var rate = 0f; rate < 1; rate += Global.DeltaTime * SplitSpeed / time)
        {
            var eased = rate * rate * (3 - 2 * rate);
            StandAt(Vector2.Lerp(from, target, eased) + new Vector2(0, StepHeight * MathF.Abs(MathF.Sin(MathF.PI * steps * eased))));
            yield return Wait.EndOfFrame;
        }
        StandAt(target);
    }

    void StandAt(Vector2 place) => Transform.Position = new Vector3(place.X + aside, place.Y, 0);

    void StepAside()
    {
        if (aside == Aside)
            return;
        var next = color.A <= 0 || MathF.Abs(Aside - aside) < 0.01f
            ? Aside
            : aside + (Aside - aside) * Math.Min(1, AsideSpeed * Global.DeltaTime);
        Transform.SetPositionX(Transform.Position.X + next - aside);
        aside = next;
    }

    public bool CheckIsAction() => walk is { IsRunning: true };

    public bool IsChangePatternDone() => change is not { IsRunning: true };

    /// <summary>Ends walks and changes of the drawing where they lead.</summary>
    public void ForceActionDone()
    {
        if (CheckIsAction())
        {
            walk!.Stop();
            StandAt(target);
        }
        FinishChange();
    }

    public void SetReverse(bool bIsReverse)
    {
        isReverse = bIsReverse;
        foreach (var pattern in patterns)
            pattern.SetReverse(isReverse);
    }

    /// <summary>Turns the eyes to somebody who stands there; to the player without a place.</summary>
    public void LookAt(float? worldX)
    {
        lookedAt = worldX;
        now?.Gaze = worldX is { } x ? Math.Clamp((x - Destination.X) / FullGaze, -1, 1) : 0;
    }

    public void SetAlpha(float fSetAlpha, float fTime)
    {
        wantedAlpha = fSetAlpha;
        alpha.SetColor(fTime, color, color with { A = fSetAlpha }, ColorLerp.ColorMask.RGB);
    }

    public bool IsFadeAlphaDone() => !alpha.IsLerp();

    /// <summary>Tints the person; how far they can be seen through stays.</summary>
    public void SetColor(Color setColor, float fTime) => tint.SetColor(fTime, color, setColor, ColorLerp.ColorMask.A);

    void Relight<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Paint(color);
    }

    void Paint(Color to)
    {
        color = to;
        foreach (var pattern in patterns)
            pattern.Tint = Tint;
    }

    Color Tint =>
        IsShining ? Color.White with { A = color.A } : new Color(color.R * Light.R, color.G * Light.G, color.B * Light.B, color.A);

    /// <summary>Each drawing has a place of its own in the order, so that a new one covers the old one.</summary>
    public void SetSortingOrder(int nSetValue)
    {
        order = nSetValue;
        now?.SetSortingOrder(2 * order + 1);
        before?.SetSortingOrder(2 * order);
    }

    /// <summary>Moves the lips: once, or again and again for as long as there is something to say.</summary>
    public void DoLipSync(Func<bool>? goesOn = null)
    {
        isSpeaking = goesOn;
        now?.DoLipSync();
    }

    public void BeginToSpeak() => (now ?? patterns.FirstOrDefault())?.BeginToSpeak();

    public void PlayAnimation()
    {
        isStill = false;
        ShowStill();
    }

    /// <summary>Rests and is silent, whatever the drawing.</summary>
    public void StopAnimation()
    {
        (isStill, isSpeaking) = (true, null);
        ShowStill();
    }

    void ShowStill()
    {
        if (isStill)
            now?.StopAnimation();
        else
            now?.PlayAnimation();
    }

    /// <summary>Nobody sees how somebody who comes in has found their size.</summary>
    void Grow()
    {
        var wanted = height * Size;
        var isThere = color.A <= 0 || MathF.Abs(size - wanted) < 0.002f;
        size = isThere ? wanted : size + (wanted - size) * Math.Min(1, GrowthSpeed * Global.DeltaTime);
        var scale = new Vector3(size * (1 + give / 2), size * (1 - give), 1);
        if (Transform.LocalScale != scale)
            Transform.LocalScale = scale;
    }

    protected override void OnCreate() => height = size = Transform.LocalScale.X;

    protected override void OnFrame()
    {
        Grow();
        StepAside();
        if (isSpeaking is null || now is not { IsSilent: true })
            return;
        if (isSpeaking())
            now.DoLipSync();
        else
            isSpeaking = null;
    }

    /// <summary>What ends with the object's routines ends where it leads.</summary>
    protected override void OnDeactivate() => ForceActionDone();

    protected override void OnDestroyed()
    {
        tint.OnDestroy();
        alpha.OnDestroy();
    }
}
