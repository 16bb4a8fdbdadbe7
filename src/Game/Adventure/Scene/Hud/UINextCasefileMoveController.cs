using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>More of the story is out than is on this device: it leads there.</summary>
public sealed class UINextCasefileMoveController : BaseNormalUIAdventure
{
    public override void CheckParameter() => Object.SetActive(Hub.AdvParameter.IsCanNextCasefileMove);

    protected override void OnTap()
    {
        var player = ParameterManager.Instance;
        ScriptManager.Instance.RemoveAllScript();
        player.GameParameter.ScenarioParameter.IsStopProgress = false;
        player.SetDownloadScenarioProgress(player.GetScenarioProgress());
        player.TempParameter.BootDownloadFromSceneType = GameSceneType.ADVENTURE;
        Hub.AdvParameter.IsCanNextCasefileMove = false;
        Object.SetActive(false);
        Hub.Parts.Leave(GameSceneType.DOWNLOAD);
    }
}
