using System.Numerics;

namespace Tavi.Adventure;

/// <summary>
/// Lies open as large as the window allows: the second page at the right of the first, or below it where there is more room that way.
/// Everything called "First" or "Second" fills that page.
/// </summary>
[StepOrder(880)]
sealed class Notebook : Component
{
    /// <summary>How far the cover looks out, the width of the tabs at its right, and the room for the counters above.</summary>
    const float Rim = 26, Tabs = 150, Above = 128, Margin = 16;

    const float Largest = 1.35f;

    static readonly Vector2 Page = new(780, 850);

    [Part("Rings")] readonly LayoutRect rings = null!;
    [Part("Pages")] readonly Transform pages = null!;
    [Part("Fold")] readonly Transform fold = null!;

    /// <summary>Its prints go on over both pages.</summary>
    [Part("Album")] readonly SceneObject album = null!;

    readonly List<LayoutRect> all = [];
    Vector2 room;
    bool stands;

    protected override void OnCreate()
    {
        pages.Object.GetAllInChildren(all, withInactive: true);
        all.RemoveAll(static rect => rect.Object.Name is not ("First" or "Second"));
        Fit();
    }

    protected override void OnLateFrame()
    {
        Fit();
        rings.Object.SetActive(!stands || !album.IsActive);
    }

    void Fit()
    {
        if (Transform.Parent?.Rect?.Size is not { } size || size == room)
            return;
        room = size;
        var free = size - new Vector2(2 * Margin, Above + Margin);
        var (beside, below) = (Scale(Page with { X = 2 * Page.X }), Scale(Page with { Y = 2 * Page.Y }));
        stands = below > beside;
        Object.Rect!.Resize((stands ? Page with { Y = 2 * Page.Y } : Page with { X = 2 * Page.X }) + new Vector2(2 * Rim));
        Transform.LocalScale = new Vector3(Math.Min(Largest, Math.Max(beside, below)));
        Object.Rect.AnchoredPosition = new Vector2(-Tabs / 2 * Transform.LocalScale.X, (Margin - Above) / 2);
        rings.Transform.LocalAngles = new Vector3(0, 0, stands ? 90 : 0);
        rings.Transform.LocalScale = stands ? new Vector3(0.6f, Page.X / Page.Y, 1) : Vector3.One;
        fold.LocalAngles = new Vector3(0, 0, stands ? -90 : 0);
        fold.LocalScale = stands ? new Vector3(Page.Y / Page.X, Page.X / Page.Y, 1) : Vector3.One;
        foreach (var rect in all)
        {
            var isFirst = rect.Object.Name == "First";
            rect.AnchorMin = isFirst ? new Vector2(0, stands ? 0.5f : 0) : new Vector2(stands ? 0 : 0.5f, 0);
            rect.AnchorMax = isFirst ? new Vector2(stands ? 1 : 0.5f, 1) : new Vector2(1, stands ? 0.5f : 1);
        }

        float Scale(Vector2 open)
        {
            var part = free / (open + new Vector2(2 * Rim + Tabs, 2 * Rim));
            return Math.Min(part.X, part.Y);
        }
    }
}
