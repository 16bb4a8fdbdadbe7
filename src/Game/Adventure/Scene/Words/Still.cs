using Tavi.Framework;

namespace Tavi.Adventure;

/// <summary>
/// A picture that fills the screen during a scene. Where too much of it would be cut off, it stands there whole, in front of itself.
/// </summary>
sealed class Still : Component
{
    /// <summary>How many times as long as the window's the picture's longer side may be.</summary>
    const float MostCut = 1.25f;

    static readonly Color Shade = new(0.35f, 0.35f, 0.4f);

    Image cover = null!, whole = null!;
    string path = "";

    public bool IsLoading { get; private set; } = true;

    public void Load(string id)
    {
        path = AdventureTexturePathGetter.GetPath(id);
        (cover, whole) = (AddImage(Object), AddImage(new SceneObject("Whole", Transform)));
        (cover.Covers, whole.KeepsShape) = (true, true);
        ConvertToSprite.LoadSprite(path, sprite =>
        {
            IsLoading = false;
            if (IsDestroyed)
                return;
            if (sprite is null)
                Log.Error($"The picture {path} could not be loaded");
            cover.Sprite = whole.Sprite = sprite;
        });
    }

    static Image AddImage(SceneObject thing)
    {
        thing.Add<LayoutRect>().Stretch();
        var image = thing.Add<Image>();
        image.TakesTouches = false;
        return image;
    }

    protected override void OnLateFrame()
    {
        if (cover.Sprite is not { } sprite || Object.Rect is not { } window)
            return;
        var (wide, high) = (window.Size.X / sprite.Size.X, window.Size.Y / sprite.Size.Y);
        var isCut = MathF.Max(wide, high) > MostCut * MathF.Min(wide, high);
        whole.Object.SetActive(isCut);
        cover.Color = isCut ? Shade : Color.White;
    }

    protected override void OnDestroyed() => ResourceManager.Instance.UnLoadResource(path);
}
