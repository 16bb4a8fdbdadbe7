/*
 * Fills one entry of the news from its record and opens the linked page on a click. Show keeps the
 * record in a field; the click handler, added once on creation, reads that field and the date text
 * only when clicked, so it follows whatever Show set last.
 */
using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>One piece of news. Its button leads to a page, where there is one.</summary>
public sealed class NewsContent : Component
{
    const string Pictures = "Adventure/Textures/NewsIconSprite/";

    [Part("Icon")] readonly Image icon = null!;
    [Part("TitleText")] readonly Text title = null!;
    [Part("DateText")] readonly Text date = null!;
    [Part("SentenceText")] readonly Text sentence = null!;
    [Part("Details_Button")] readonly Button details = null!;

    readonly LoadedPicture picture = new();
    InformationController.InformationData? shown;

    protected override void OnCreate() => details.Clicked.Add(() => UIWebViewPaperWindowController.Open(
        0, new UIWebViewPaperWindowController.ViewProperty
        {
            title = shown!.TitleText, url = shown.URL, heading = $"<size=80%><color=#3c7580>{date.Words}</color></size>\n\n"
        }));

    public void Show(InformationController.InformationData news)
    {
        shown = news;
        (title.Words, sentence.Words) = (news.TitleText, news.SummaryText);
        date.Words = TimeUtility.StringToVisualTimeExcludingSeconds(news.StartSchedule);
        // An entry with an empty URL shows no button, as there is no page to open.
        details.Object.SetActive(news.URL.Length > 0);
        // Hidden until the load calls back, so an earlier picture can't stand beside new text; a
        // null sprite leaves it hidden.
        icon.Object.SetActive(false);
        picture.Load(Pictures + news.ImageID, sprite =>
        {
            icon.Sprite = sprite;
            icon.Object.SetActive(sprite is not null);
        });
    }

    protected override void OnDestroyed() => picture.Release();
}
