using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Leads to the running sale and says how long it lasts. Without one it is not to be seen.</summary>
public sealed class UICampaignShopButton : BaseNormalUIAdventure
{
    const string Days = "UT0143";

    /// <summary>Hidden, it still has to notice the next sale.</summary>
    [Part("Shown")] readonly SceneObject shown = null!;
    [Part("Time")] readonly Text time = null!;
    int shownSeconds = -1;

    /// <summary>The days that are left, at last the hours, minutes and seconds.</summary>
    public static string Format(TimeSpan left) => left.TotalDays >= 1
        ? TextManager.Instance.GetText(Days, left.Days + 1)
        : NumConversionString.TimeToString(left.TotalSeconds, ":");

    protected override void OnTap() => Open(ePopupUIType.CampaignShop);

    protected override void OnFrame()
    {
        var left = Hub.CampaignShopController.CampaignShopData?.TimeLeft ?? TimeSpan.Zero;
        if ((int)left.TotalSeconds == shownSeconds)
            return;
        shownSeconds = (int)left.TotalSeconds;
        shown.SetActive(shownSeconds > 0);
        time.Words = Format(left);
    }
}
