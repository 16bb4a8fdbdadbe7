namespace Tavi;

/// <summary>The set to which a stage number belongs.</summary>
public enum StageType
{
    Normal = 0, Extra = 1, Test = 2, Normal_B = 3, Max = 4
}
