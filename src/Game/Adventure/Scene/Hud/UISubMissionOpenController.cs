using System.Globalization;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The side missions; a mark tells how many wait.</summary>
public sealed class UISubMissionOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;
    [Part("Badge/Count")] readonly Text count = null!;

    public override void CheckParameter()
    {
        var waiting = Hub.AdvParameter.GetSubScenarioInfoList()
            .Count(static side => side.CanRead && !ParameterManager.Instance.GetScenarioFlag(side.ScenarioData.ReadFlagID));
        badge.SetActive(waiting > 0);
        count.Words = waiting.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnTap() => Open(ePopupUIType.SubMissionDialog);
}
