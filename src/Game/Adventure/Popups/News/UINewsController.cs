/*
 * Shows the news and marks it as read. Each activation empties the list, then starts a routine
 * that fetches the news if the hub holds none, fills the rows and records the unread entries.
 */
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The news, as the server told them when the player came here. Whoever has seen the list has read them.</summary>
[Template("Adventure/Prefabs/Popup/UINews/UINews")]
public sealed class UINewsController : BasePopupUI
{
    [Part] readonly ScrollList list = null!;
    [Part("Empty")] readonly SceneObject empty = null!;

    protected override void OnActivate()
    {
        base.OnActivate();
        list.Show<NewsContent>(0, static (_, _) => { });
        empty.SetActive(false);
        StartRoutine(Show());
    }

    IEnumerator<Wait> Show()
    {
        if (Hub.AdvParameter.InfomationDataList is null)
        {
            var isKnown = Question.Insist(this, static () => AdvSettingSequence.SearchInformationData(Hub), static isKnown => !isKnown);
            yield return Wait.For(isKnown);
            // Without a result the popup closes here, before the list is used and before anything
            // counts as read.
            if (!isKnown.Value)
            {
                Close();
                yield break;
            }
        }
        var news = Hub.AdvParameter.InfomationDataList!;
        empty.SetActive(news.Count == 0);
        list.Show<NewsContent>(news.Count, (row, index) => row.Show(news[index]));
        var read = ParameterManager.Instance.GameParameter.EtcParameter;
        // FindAll builds its own list before any entry is marked, so the count below still tells
        // whether there was something new to save.
        var unread = news.FindAll(entry => !read.IsReadNews(entry.ID));
        unread.ForEach(entry => read.ReadNews(entry.ID));
        if (unread.Count > 0)
            Hub.DoSaveGameParameter();
    }
}
