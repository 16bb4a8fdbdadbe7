using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A telephone over the scene, in which whoever is called can be seen.</summary>
[Template("Adventure/Prefabs/Popup/PhonePerform")]
public sealed class PhonePerformController : Component, IAdvPopupUI
{
    [Part] readonly Animator animator = null!;
    [Part("Phone")] readonly Transform phone = null!;
    [Part("Background")] readonly SpriteRenderer backgroundSpriteRenderer = null!;

    readonly Dictionary<string, Sprite?> backgrounds = [];
    int loadingBackgrounds;

    /// <summary>Whoever is called; they come and go apart from those on stage.</summary>
    [Part] public AdventureCharacterManager Callers { get; } = null!;

    /// <summary>Where it is seen, so that it covers as little as it can of people who stand there.</summary>
    public float PlaceX { get => phone.Position.X; set => phone.SetPositionX(value); }

    public bool IsCalling { get; private set; }

    public bool IsLoaded => Callers.IsLoaded() && loadingBackgrounds == 0;

    /// <param name="drawings">Ids of drawings and of those who are drawn.</param>
    public void LoadCharacter(IEnumerable<(string Drawing, string Character)> drawings)
    {
        foreach (var (drawing, character) in drawings)
            Callers.RequestLoad(LuaEventController.GetCharacterPath(drawing), drawing, character);
        Callers.LoadStart(Fit);
    }

    /// <summary>They sit in the middle of the screen, where all are equally tall, and are cut off at its edge.</summary>
    void Fit()
    {
        foreach (var caller in Callers.DicCharacter.Values)
            (caller.Transform.LocalPosition, caller.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        foreach (var picture in Callers.Object.GetAllInChildren<SpriteRenderer>(withInactive: true))
            picture.Masking = MaskInteraction.InsideMasks;
    }

    public void LoadBackground(IEnumerable<string> textureIDs)
    {
        foreach (var id in textureIDs)
        {
            loadingBackgrounds++;
            ConvertToSprite.LoadSprite(AdventureTexturePathGetter.GetPath(id), sprite =>
            {
                loadingBackgrounds--;
                backgrounds[id] = sprite;
            });
        }
    }

    /// <summary>One that was not loaded changes nothing.</summary>
    public void ChangeBackground(string textureID)
    {
        if (backgrounds.GetValueOrDefault(textureID) is { } sprite)
            backgroundSpriteRenderer.Sprite = sprite;
    }

    public bool IsAnimDone() => !Object.IsActiveInScene || animator.NormalizedTime >= 1;

    public void SetActive(bool isActive, bool isAnim)
    {
        // A second call from somebody else finds it open. Whoever rings right after the last call comes up anew.
        if (isActive && IsCalling && Object.IsActiveInScene)
            return;
        IsCalling = isActive;
        if (isActive || !isAnim)
            Object.SetActive(isActive);
        if (Object.IsActiveInScene)
            animator.Play(isActive ? "Open" : "Close");
    }

    /// <summary>Called by the animation.</summary>
    public void CloseDoneNotification() => Object.SetActive(false);

    protected override void OnDestroyed()
    {
        foreach (var id in backgrounds.Keys)
            ResourceManager.Instance.UnLoadResource(AdventureTexturePathGetter.GetPath(id));
    }
}
