using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The news, as the server told them when the player came here. Whoever has seen the list has read them.</summary>
[Template("Adventure/Prefabs/Popup/UINews/UINews")]
public sealed class UINewsController : BasePopupUI
{
    const string ConnectingName = nameof(UINewsController);

    [Part] readonly ScrollList list = null!;
    [Part("Empty")] readonly SceneObject empty = null!;

    protected override void OnActivate()
    {
        base.OnActivate();
        list.Show<NewsContent>(0, static (_, _) => { });
        empty.SetActive(false);
        StartRoutine(Show());
    }

    protected override void OnDeactivate()
    {
        LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
        base.OnDeactivate();
    }

    IEnumerator<Wait> Show()
    {
        while (Hub.AdvParameter.InfomationDataList is null)
        {
            LoadingGimmick.Instance.StartSmallConnecting(ConnectingName);
            var isKnown = AdvSettingSequence.SearchInformationData(Hub);
            yield return Wait.For(isKnown);
            LoadingGimmick.Instance.EndSmallPerform(ConnectingName);
            if (isKnown.Value)
                break;
            var again = Question.Ask(MessageDialogCreator.NetworkError);
            yield return Wait.For(again);
            if (again.Value)
                continue;
            Close();
            yield break;
        }
        var news = Hub.AdvParameter.InfomationDataList!;
        empty.SetActive(news.Count == 0);
        list.Show<NewsContent>(news.Count, (row, index) => row.Show(news[index]));
        var read = ParameterManager.Instance.GameParameter.EtcParameter;
        var unread = news.FindAll(entry => !read.IsReadNews(entry.ID));
        unread.ForEach(entry => read.ReadNews(entry.ID));
        if (unread.Count > 0)
            Hub.DoSaveGameParameter();
    }
}
