using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Holds one picture up over the whole notebook. A tap anywhere, or the back key, puts it down again.</summary>
sealed class EnlargedPicture : Component
{
    const string BackKey = nameof(EnlargedPicture);

    /// <summary>The white rim around the picture, and what must stay free around that.</summary>
    const float Rim = 28, Margin = 70;

    [Part] readonly WindowMotion motion = null!;
    [Part("Print")] readonly LayoutRect print = null!;
    [Part] readonly StoryPicture picture = null!;
    [Part("Anywhere")] readonly Button anywhere = null!;

    public void Open(string spriteID)
    {
        Object.SetActive(true);
        UIAdventureMainMenu.ShowCounters(false);
        BackKeyManager.Instance.AddListener(BackKey, BackKeyManager.Priority.Dialog, Close);
        picture.Show(spriteID, sprite =>
            print.Resize(
                ImageScalingRatioHold.Fit(sprite.Size, Object.Rect!.Size - new Vector2(2 * (Rim + Margin))) + new Vector2(2 * Rim)));
        motion.Open();
    }

    void Close()
    {
        motion.Close();
        UIAdventureMainMenu.ShowCounters(true);
    }

    protected override void OnCreate() => anywhere.Clicked.Add(Close);

    protected override void OnLateFrame()
    {
        if (motion.IsHidden)
            Object.SetActive(false);
    }

    protected override void OnDeactivate() => BackKeyManager.Instance.RemoveListener(BackKey);
}
