namespace Tavi.Adventure;

/// <summary>Somebody or something at the place.</summary>
/// <param name="PosName">Where in the area it stands.</param>
/// <param name="ResourceDataPath">Its template.</param>
/// <param name="IconID">The face that speaks for it; empty for people.</param>
/// <param name="ScenarioInfoID">The mission that it offers, if any.</param>
/// <param name="NotDeployMissionID">While one of these missions is open it is not there.</param>
/// <param name="HaveMissionOtherID">What is said while its mission is open; the other text is for all other times.</param>
/// <param name="CoinFlag">The flag of coins that are hidden there, if any.</param>
public sealed record MainPartObjectInfo(
    string PosName, string ResourceDataPath, string IconID, string CharaID, string ScenarioInfoID, string[] NotDeployMissionID,
    string HaveMissionOtherID, string OtherID, string CoinFlag, MainPartInfoHolder.InfoType InfoType, string InfoID);
