namespace Tavi.Adventure;

/// <summary>What makes somebody say something by the way.</summary>
public enum ePopUpMessageTriggerType
{
    FromStart = 0, FromScenario = 1, FromPuzzle = 2, Abandoned = 3, Max = 4
}
