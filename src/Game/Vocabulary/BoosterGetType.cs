namespace Tavi;

/// <summary>Where boosters came from.</summary>
public enum BoosterGetType
{
    Scenario = 1, Pancake = 2, Bonus = 3, Purchase = 99
}
