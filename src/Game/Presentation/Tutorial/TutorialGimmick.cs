using System.Numerics;
using Tavi.Common;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// What every lesson speaks through: the screen gets dark but for some holes, somebody says something, and a finger points. The back key
/// rests for as long as it is there. Whoever holds the lesson keeps touches from what is dark.
/// </summary>
[Template("Other/Tutorial/TutorialGimmick")]
public sealed class TutorialGimmick : Component
{
    /// <summary>Of the message: its usual width, and the one below which the face stands above the words instead of beside them.</summary>
    const float UsualWidth = 11.6f, NarrowWidth = 6;

    const float FaceSize = 1.8f;

    /// <summary>Ends the name of a picture that softens the edge of a hole.</summary>
    const string Rim = "_Rim";

    [Part("MessageWindow")] readonly Transform window = null!;
    [Part("MessageWindow/Body")] readonly Animator windowAnimator = null!;
    [Part("Panel")] readonly SpriteRenderer panel = null!;
    [Part("Words")] readonly Text text = null!;
    [Part("Next")] readonly SceneObject next = null!;
    [Part("Finger")] readonly SpriteRenderer finger = null!;
    [Part("CircleEffect")] readonly SceneObject circle = null!;
    readonly List<TutorialMask> masks = [];
    readonly List<LoadedPicture> maskPictures = [];
    readonly LoadedPicture iconPicture = new(), fingerPicture = new();
    readonly ColorLerp blackout = new();
    Routine? fingerMove, windowMove;
    float widest = UsualWidth;
    bool isWindowOpen;

    [Part("Blackout")] public SpriteRenderer Blackout { get; } = null!;

    /// <summary>Here the holes are made.</summary>
    [Part("Masks")] public Transform MaskPlace { get; } = null!;

    [Part("Icon")] public SpriteRenderer CharaIcon { get; } = null!;

    public int MaskCount => masks.Count;

    public string Message => text.Words;

    /// <summary>A tap anywhere goes on. After a moment a sign says so, unless the finger does.</summary>
    public bool AsksForTap { get; set; }

    /// <summary>The window rests, open or closed.</summary>
    public bool IsWindowAnimDone => windowAnimator.Is(isWindowOpen ? "OpenWait" : "CloseWait");

    public static TutorialGimmick? Instantiate() => World.Current.Make<TutorialGimmick>();

    public void DestroySelf() => Object.Destroy();

    // ---- the dark and its holes

    public void SetBlackoutAlpha(float fTime, float fAlpha, Action? finishedCallback = null) =>
        blackout.SetColor(fTime, Blackout.Color, Blackout.Color with { A = fAlpha }, callbackFinish: finishedCallback);

    /// <summary>Adds holes. One has no shape until it gets a sprite.</summary>
    public void AddMask(int addNum)
    {
        for (; addNum > 0; addNum--)
        {
            var hole = new SceneObject($"BlackoutMask_{masks.Count}");
            hole.Transform.SetParent(MaskPlace, keepWorld: false);
            var mask = hole.Add<SpriteMask>();
            // Enlarged shapes keep smooth edges.
            mask.Cutoff = 0.5f;
            // It cuts the dark and nothing else.
            (mask.HasRange, mask.FrontLayer, mask.BackLayer, mask.FrontOrder, mask.BackOrder) =
                (true, Blackout.SortingLayer, Blackout.SortingLayer, Blackout.Order + 1, Blackout.Order - 1);
            masks.Add(new TutorialMask(mask));
        }
    }

    public void SetMaskActive(bool bIsActive, params int[] nIndexes) =>
        ForEach(nIndexes, mask => mask.SpriteMask.Object.SetActive(bIsActive));

    /// <summary>Loads the picture first; until then the holes keep their shape.</summary>
    public void SetMaskSprite(string spritePath, params int[] indexes)
    {
        Load(spritePath, sprite => SetMaskSprite(sprite, indexes));
        if (World.Assets.Has(spritePath + Rim))
            Load(spritePath + Rim, sprite => ForEach(indexes, mask => mask.SetRim(sprite, Blackout)));

        void Load(string path, Action<Sprite?> show)
        {
            maskPictures.Add(new LoadedPicture());
            maskPictures[^1].Load(path, show);
        }
    }

    public void SetMaskSprite(Sprite? sprite, params int[] nIndexes) => ForEach(nIndexes, mask => mask.SpriteMask.Sprite = sprite);

    public void SetMaskPosition(float fMoveTime, Vector3 vecMoveWorldPos, params int[] nIndexes) =>
        ForEach(nIndexes, mask => mask.Move(fMoveTime, vecMoveWorldPos, Ease.InOutCubic));

    public void SetMaskLocalScale(float fTime, Vector3 vecLocalScale, params int[] nIndexes) =>
        ForEach(nIndexes, mask => mask.Scale(fTime, vecLocalScale, Ease.Linear));

    public void SetMaskLossyScale(float fTime, Vector3 vecLossyScale, params int[] nIndexes) =>
        ForEach(nIndexes, mask => mask.ScaleInWorld(fTime, vecLossyScale, Ease.Linear));

    // ---- the message

    /// <summary>Opens or closes the window, if it rests.</summary>
    public void SetMessageActive(bool bIsActive)
    {
        if (!windowAnimator.Is(bIsActive ? "CloseWait" : "OpenWait"))
            return;
        windowAnimator.SetTrigger(bIsActive ? "Open" : "Close");
        isWindowOpen = bIsActive;
    }

    public void SetMessage(string stMessageText)
    {
        SetMessageActive(true);
        OnlySetMessage(stMessageText);
    }

    public void OnlySetMessage(string stMessageText)
    {
        FitMessage(stMessageText, widest);
        text.Words = stMessageText;
        next.SetActive(false);
    }

    /// <summary>Makes the window as large as these words, but no wider than asked for. Tells its corners, with the face.</summary>
    public (Vector2 Min, Vector2 Max) FitMessage(string words, float widest)
    {
        this.widest = widest;
        var isNarrow = widest < NarrowWidth;
        var beside = isNarrow ? new Vector2(0.6f, 1.3f) : new Vector2(2, 0.9f);
        var field = text.Rect!;
        field.Resize(new Vector2((widest - beside.X) * Canvas.UnitsPerWorldUnit, 1000));
        var lines = text.Measure(words).Size;
        field.Resize(lines + new Vector2(4));
        var size = Vector2.Max(lines / Canvas.UnitsPerWorldUnit + beside, isNarrow ? new Vector2(2.6f, 1.9f) : new Vector2(4, 1.5f));
        panel.Stretched = size;
        text.Transform.LocalPosition = isNarrow ? new Vector3(0, -0.28f, 0) : new Vector3(0.55f, 0.05f, 0);
        CharaIcon.Transform.LocalPosition = isNarrow ? new Vector3(0, size.Y / 2 + 0.1f, 0) : new Vector3(0.2f - size.X / 2, 0.1f, 0);
        next.Transform.LocalPosition = new Vector3(size.X / 2 - 0.4f, 0.27f - size.Y / 2, 0);
        var face = CharaIcon.Transform.LocalPosition.AsVector2();
        return (Vector2.Min(-size / 2, face - new Vector2(FaceSize / 2)), Vector2.Max(size / 2, face + new Vector2(FaceSize / 2)));
    }

    public void SetCharaIcon(Sprite? setSprite) => CharaIcon.Sprite = setSprite;

    public void SetCharaIcon(string stSpritePath) => iconPicture.Load(stSpritePath, SetCharaIcon);

    public bool IsCharaIconLoaded => iconPicture.IsLoaded;

    public void SetMessageWindowPos(float fTime, Vector3 vecWorldPos) => windowMove = TutorialMask.Change(
        windowMove, fTime, window.Position, vecWorldPos, Ease.Linear, value => window.Position = value);

    public void SetMessageWindowScale(float scale) => window.LocalScale = new Vector3(scale, scale, 1);

    // ---- finger and circle

    public void SetFingerSprite(string spritePath) => fingerPicture.Load(spritePath, sprite => finger.Sprite = sprite);

    public bool IsFingerIconLoaded => fingerPicture.IsLoaded;

    /// <summary>Something is to be touched.</summary>
    public bool IsPointing => finger.Object.IsActive;

    public void SetFingerActive(bool bIsActive) => finger.Object.SetActive(bIsActive);

    public void SetFingerPos(float fTime, Vector3 vecWorldPos) => fingerMove = TutorialMask.Change(
        fingerMove, fTime, finger.Transform.Position, vecWorldPos, Ease.InOutCubic, value => finger.Transform.Position = value);

    public void SetFingerEulerAngle(Vector3 vecWorldEulerAngle) => finger.Transform.WorldAngles = vecWorldEulerAngle;

    public void SetCircleEffectActive(bool bIsActive) => circle.SetActive(bIsActive);

    public void SetCircleEffectPos(Vector3 vecWorldPos) => circle.Transform.Position = vecWorldPos;

    public void SetCircleEffectLocalScale(Vector3 vecSetLocalScale) => circle.Transform.LocalScale = vecSetLocalScale;

    protected override void OnCreate()
    {
        BackKeyManager.Instance.SetEnable(false, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
        blackout.SetCallback(color => Blackout.Color = color);
        SetBlackoutAlpha(0, 0);
        SetFingerActive(false);
        SetCircleEffectActive(false);
    }

    protected override void OnFrame() => next.SetActive(AsksForTap && isWindowOpen && IsWindowAnimDone && !IsPointing);

    protected override void OnDestroyed()
    {
        BackKeyManager.Instance.SetEnable(true, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
        blackout.StopColorLerp();
        fingerMove?.Stop();
        windowMove?.Stop();
        foreach (var mask in masks)
            mask.Destroy();
        foreach (var picture in maskPictures.Append(iconPicture).Append(fingerPicture))
            picture.Release();
    }

    /// <summary>Numbers that no hole has are passed over.</summary>
    void ForEach(int[] indexes, Action<TutorialMask> act)
    {
        foreach (var index in indexes)
            if (index >= 0 && index < masks.Count)
                act(masks[index]);
    }
}
