using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The news; a mark tells of some that are unread.</summary>
public sealed class UINewsOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;

    public override void CheckParameter() => badge.SetActive(Hub.AdvParameter.InfomationDataList?
        .Exists(static news => !ParameterManager.Instance.GameParameter.EtcParameter.IsReadNews(news.ID)) == true);

    protected override void OnTap()
    {
        Open(ePopupUIType.UINews);
        badge.SetActive(false);
    }
}
