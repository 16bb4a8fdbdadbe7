using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A card that tells what the player has been given, until it is tapped away. Automatic reading goes on after a while.</summary>
public abstract class AddProduction : BasePopupUI
{
    const string Sound = "Sound/SE/SE_A_C018_N001_V001";

    const float LongestLook = 8;

    readonly LoadedPicture picture = new();
    float look;

    [Part("Title_Text")] protected Text Title { get; } = null!;

    [Part("Item_Image")] readonly Image illustration = null!;

    public bool IsSpriteLoaded() => picture.IsLoaded;

    protected void LoadPicture(string id) => picture.Load(AdventureTexturePathGetter.GetPath(id), sprite => illustration.Sprite = sprite);

    /// <summary>A tap anywhere does what its button does.</summary>
    protected override bool IsBeside() =>
        !InputManager.GetCursorOnScreenObject().Exists(thing => thing.Transform.IsWithin(CloseButton.Transform));

    /// <summary>Whoever shows it waits until it has been read.</summary>
    public override bool IsAnimDone() => !Object.IsActiveInScene;

    protected override void OnActivate()
    {
        base.OnActivate();
        look = 0;
    }

    protected override void OnFrame()
    {
        if (Motion.IsOpen && UIScenarioOptionMenu.Current?.IsAutoMode == true && (look += Global.DeltaTime) >= LongestLook)
            Close();
    }

    protected override void PlayOpen() => SoundResourcesController.Instance.PlayOneShotSE(Sound);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        picture.Release();
    }
}
