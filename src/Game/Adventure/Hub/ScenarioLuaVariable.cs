namespace Tavi.Adventure;

/// <summary>A scene that waits for its turn.</summary>
/// <param name="FinalCheck">Asked right before it begins; false calls it off.</param>
public sealed record ScenarioLuaVariable(
    string ScenarioInfoID, bool IsMainScenario, bool HideMainUI, bool IsOneShot, bool IsCloseLoading, bool IsTutorial,
    Action? RequestDone = null, Func<bool>? FinalCheck = null, Action? Cancel = null);
