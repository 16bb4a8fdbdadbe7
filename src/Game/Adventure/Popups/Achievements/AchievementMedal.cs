/*
 * Fills one card of the achievements list. Show asks AchievementManager whether the row is earned
 * and how far it has been counted, and sets picture, texts, mark and bar from that. PictureOf and
 * NameOf build the asset path and the text key from the same achievement ID, and need no card.
 */
using System.Globalization;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>An achievement among the others. What is still to be earned is pale, and says what it takes.</summary>
public sealed class AchievementMedal : Component
{
    const float Pale = 0.35f;

    [Part("Medal")] readonly Image medal = null!;
    [Part("Name")] readonly Text title = null!;
    [Part("How")] readonly Text how = null!;
    [Part("Done")] readonly SceneObject done = null!;
    [Part("Bar")] readonly LayoutRect bar = null!;
    [Part("Bar/Fill")] readonly LayoutRect fill = null!;
    [Part("Bar/Number")] readonly Text number = null!;

    public static Sprite? PictureOf(AchievementData row) =>
        World.Current.Assets.Load<Sprite>("Adventure/Images/Achievement/" + row.AndroidAchievementID);

    public static string NameOf(AchievementData row) => TextManager.Instance.GetText("ACHIEVEMENT_" + row.AndroidAchievementID);

    public void Show(AchievementData row)
    {
        var isEarned = AchievementManager.IsEarned(row);
        medal.Sprite = PictureOf(row);
        medal.Color = medal.Color with { A = isEarned ? 1 : Pale };
        title.Words = NameOf(row);
        var way = AchievementManager.CountOf(row);
        // A counted achievement uses a shared sentence with its number filled in; one without a
        // count has a text of its own.
        how.Words = way is { Needed: var needed }
            ? TextManager.Instance.GetText("ACHIEVEMENT_STAGES", needed)
            : TextManager.Instance.GetText($"ACHIEVEMENT_{row.AndroidAchievementID}_HOW");
        done.SetActive(isEarned);
        bar.Object.SetActive(!isEarned && way is not null);
        if (way is not var (won, all))
            return;
        // On a bar 200 wide, 3 won of 10 gives a fill of 60.
        fill.Resize(fill.Size with { X = bar.Size.X * won / all });
        number.Words = string.Create(CultureInfo.InvariantCulture, $"{won}/{all}");
    }
}
