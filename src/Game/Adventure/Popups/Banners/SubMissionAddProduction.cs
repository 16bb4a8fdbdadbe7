/*
 * Looks up a side mission by its ID and puts its title and icon on the card; the base class does
 * the rest. An unknown ID is logged and leaves the card as it was.
 */
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>There is a new side mission.</summary>
[Template("Adventure/Prefabs/Popup/SubMission/SubMissionAddProduction")]
public sealed class SubMissionAddProduction : AddProduction
{
    public void SetParameter(string stSubMissionID)
    {
        if (Hub.Tables.SubScenarioDataBase.GetData(stSubMissionID) is not { } mission)
        {
            Log.Error($"A script tells of the side mission \"{stSubMissionID}\", which does not exist");
            return;
        }
        Title.Words = TextManager.Instance.GetText(mission.TitleID);
        LoadPicture(mission.IconID);
    }
}
