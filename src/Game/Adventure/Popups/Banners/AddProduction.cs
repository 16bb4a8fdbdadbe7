using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A card that tells what the player has been given, until it is tapped away.</summary>
public abstract class AddProduction : BasePopupUI
{
    const string Sound = "Sound/SE/SE_A_C018_N001_V001";

    readonly LoadedPicture picture = new();

    [Part("Title_Text")] protected Text Title { get; } = null!;

    [Part("Item_Image")] readonly Image illustration = null!;

    public bool IsSpriteLoaded() => picture.IsLoaded;

    protected void LoadPicture(string id) => picture.Load(AdventureTexturePathGetter.GetPath(id), sprite => illustration.Sprite = sprite);

    /// <summary>A tap anywhere does what its button does.</summary>
    protected override bool IsBeside() =>
        !InputManager.GetCursorOnScreenObject().Exists(thing => thing.Transform.IsWithin(CloseButton.Transform));

    /// <summary>Whoever shows it waits until it has been read.</summary>
    public override bool IsAnimDone() => !Object.IsActiveInScene;

    protected override void PlayOpen() => SoundResourcesController.Instance.PlayOneShotSE(Sound);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        picture.Release();
    }
}
