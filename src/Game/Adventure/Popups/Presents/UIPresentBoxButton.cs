/*
 * Keeps the badge's number current: OnFrame counts down and calls CheckParameter, which asks
 * through PresentBox. A tap opens the box.
 */
using System.Globalization;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Opens the present box, and says how many presents wait there.</summary>
public sealed class UIPresentBoxButton : BaseNormalUIAdventure
{
    const int ITEM_COUNT_MAX = 99;
    const float Pause = 300;

    [Part("Badge")] readonly SceneObject badge = null!;
    [Part("Badge/Count")] readonly Text count = null!;
    float untilNext = Pause;

    public int ItemCount
    {
        // Zero hides the badge; 100 shows as "99+".
        set
        {
            badge.SetActive(value > 0);
            count.Words = value > ITEM_COUNT_MAX ? $"{ITEM_COUNT_MAX}+" : value.ToString(CultureInfo.InvariantCulture);
        }
    }

    public override void CheckParameter()
    {
        // Restarted before the answer comes, so a slow or failed request is not repeated every
        // frame.
        untilNext = Pause;
        PresentBox.RequestForItemCount((isAnswered, number) =>
        {
            // The answer may arrive after the button is destroyed; a failed one leaves the old
            // number standing.
            if (isAnswered && !IsDestroyed)
                ItemCount = number;
        });
    }

    protected override void OnTap() => Open(ePopupUIType.PresentBox);

    protected override void OnFrame()
    {
        if ((untilNext -= Global.DeltaTime) <= 0)
            CheckParameter();
    }
}
