using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Shows a thing over the scene, with a sound, until it is put away again.</summary>
public sealed class AdventureItemManager : Component
{
    const string POPUP_SE_PATH = "Sound/SE/SE_A_C014_N001_V001";
    const string PopDown = "ScenarioItemPopDown";

    [Part("Item_Big")] readonly Animator big = null!;
    [Part("Item")] readonly Image picture = null!;

    Routine? load, hiding;

    public enum eItemSize
    {
        Small = 0, Big = 1, Max = 2
    }

    /// <summary>It makes room for the thing.</summary>
    static ScenarioCharacterManager? Stage => AdventureManager.GetInstance()?.AdventureScene?.AdventureScenarioPart?.CharaManager;

    /// <summary>The size of that name; "Max" for any other word.</summary>
    public static eItemSize GetItemSizeType(string stCheckString) =>
        Enum.TryParse<eItemSize>(stCheckString, out var size) && size.ToString() == stCheckString ? size : eItemSize.Max;

    /// <summary>Only the thing that was asked for last appears. There is only one size.</summary>
    public void SetSprite(eItemSize eSetItemSize, string stSpriteID)
    {
        if (eSetItemSize != eItemSize.Big)
            return;
        // What is put away makes room, and must not take the new one with it.
        StopRoutine(hiding);
        Stage?.HoldUp();
        var path = AdventureTexturePathGetter.GetPath(stSpriteID);
        ConvertToSprite.StopLoadSprite(load);
        load = ConvertToSprite.LoadSprite(path, sprite =>
        {
            if (sprite is null)
                Log.Error($"The picture {path} could not be loaded");
            else if (Object.IsActiveInScene)
                Show(sprite);
        });
    }

    void Show(Sprite sprite)
    {
        picture.Sprite = sprite;
        // Anew, so that it pops up again.
        big.Object.SetActive(false);
        big.Object.SetActive(true);
        SoundResourcesController.Instance.PlayOneShotSE(POPUP_SE_PATH);
    }

    public void InactiveProduct()
    {
        Stage?.PutAway();
        ConvertToSprite.StopLoadSprite(load);
        if (Object.IsActiveInScene)
            hiding = StartRoutine(Hide());
    }

    IEnumerator<Wait> Hide()
    {
        big.Play(PopDown);
        yield return Wait.EndOfFrame;
        while (big.Object.IsActiveInScene && big.Is(PopDown) && big.NormalizedTime < 1)
            yield return Wait.EndOfFrame;
        Object.SetActive(false);
    }

    protected override void OnActivate() => big.Object.SetActive(false);

    protected override void OnLateFrame()
    {
        if (Stage?.Thing is not { } thing)
            return;
        big.Transform.Position = big.Transform.Position with { X = thing.Place.X, Y = thing.Place.Y };
        picture.Rect!.SizeDelta = new Vector2(thing.Size / Transform.WorldScale.X);
    }
}
