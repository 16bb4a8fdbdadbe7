using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The side missions; a mark tells that one waits.</summary>
public sealed class UISubMissionOpenController : BaseNormalUIAdventure
{
    [Part("Badge")] readonly SceneObject badge = null!;

    public override void CheckParameter() => badge.SetActive(Hub.AdvParameter.GetSubScenarioInfoList()
        .Any(static side => side.CanRead && !ParameterManager.Instance.GetScenarioFlag(side.ScenarioData.ReadFlagID)));

    protected override void OnTap() => Open(ePopupUIType.SubMissionDialog);
}
