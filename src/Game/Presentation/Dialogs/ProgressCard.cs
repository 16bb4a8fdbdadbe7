using System.Globalization;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>One of two progresses between which the player chooses by a tap.</summary>
public sealed class ProgressCard : Component
{
    const string StageNumber = "BT9120", Episode = "BT9122", StoryDone = "BT9123", Today = "BT9124", Yesterday = "BT9125", Day = "BT9126";

    [Part("Stage")] readonly Text stage = null!;
    [Part("Paper")] readonly SceneObject paper = null!;
    [Part("Story")] readonly Text story = null!;
    [Part("Coins/Number")] readonly Text coins = null!;
    [Part("Time")] readonly Text time = null!;
    [Part("Ahead")] readonly SceneObject ahead = null!;
    [Part] readonly Image image = null!;

    /// <summary>The button of one that has not come as far.</summary>
    [Setting] public Sprite? Behind { get; set; }

    /// <param name="progress">None when nobody could tell.</param>
    /// <param name="other">What it is compared with: the card of the one that is behind steps back.</param>
    public void Show(ProgressSummary? progress, ProgressSummary? other)
    {
        var texts = TextManager.Instance;
        stage.Words = progress is { Stage: > 0 } ? texts.GetText(StageNumber, progress.Stage) : "";
        paper.SetActive(progress is { Episode: > 0 } or { SavedAt: not null });
        if (progress is null)
            return;
        ahead.SetActive(other is not null && progress.IsAheadOf(other));
        story.Words = progress.IsStoryDone
            ? texts.GetText(StoryDone) : texts.GetText(Episode, progress.Casefile + 1, Math.Max(1, progress.Episode));
        coins.Words = ParameterManager.GetCoinNumTextForNum(progress.Coins);
        time.Words = progress.SavedAt is { } saved ? WordsOf(TimeUtility.ToLocal(saved)) : "";
        if (other?.IsAheadOf(progress) == true)
            image.Sprite = Behind;
    }

    static string WordsOf(DateTime time)
    {
        var (texts, days) = (TextManager.Instance, (TimeManager.Instance.CurrentLocalTime().Date - time.Date).Days);
        var hour = time.ToString("H:mm", CultureInfo.InvariantCulture);
        return days switch
        {
            0 => texts.GetText(Today, hour),
            1 => texts.GetText(Yesterday, hour),
            _ => time.ToString(texts.GetText(Day), CultureInfo.InvariantCulture)
        };
    }
}
