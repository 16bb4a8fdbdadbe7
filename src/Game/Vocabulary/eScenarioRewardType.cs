/*
 * Numbers the kinds of reward from 0 to 11; Max lies one past the last.
 */
namespace Tavi;

/// <summary>What a reward gives.</summary>
public enum eScenarioRewardType
{
    None = 0, Life = 1, InfinityLife = 2, Coin = 3, Bomb = 4, RB = 5, DynamiteAndRB = 6, Spoon = 7, Jackpot = 8,
    BombInfinity = 9, RBInfinity = 10, DynamiteAndRBInfinity = 11, Max = 12
}
