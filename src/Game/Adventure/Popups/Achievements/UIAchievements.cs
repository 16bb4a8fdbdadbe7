using System.Globalization;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>All achievements: medals that have been earned, and how far it is to the others.</summary>
[Template("Adventure/Prefabs/Popup/Achievements/UIAchievements")]
public sealed class UIAchievements : ClosingWindow
{
    [Part] readonly ScrollList list = null!;
    [Part("Count")] readonly Text count = null!;

    public static void Open() => World.Current.Make<UIAchievements>();

    /// <summary>Earned ones, and all.</summary>
    public static string Summary => string.Create(
        CultureInfo.InvariantCulture, $"{AchievementManager.All.Count(AchievementManager.IsEarned)}/{AchievementManager.All.Count()}");

    protected override void OnCreate()
    {
        base.OnCreate();
        var rows = AchievementManager.All.ToList();
        count.Words = Summary;
        list.Show<AchievementMedal>(rows.Count, (card, index) => card.Show(rows[index]));
    }
}
