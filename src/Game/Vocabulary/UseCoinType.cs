namespace Tavi;

/// <summary>What coins were spent on. The names are stored with each spend.</summary>
public enum UseCoinType
{
    None = 0, Booster1 = 1, Booster2 = 2, Booster3 = 3, Hammer = 4, HeartMax = 5, Contiune = 6
}
