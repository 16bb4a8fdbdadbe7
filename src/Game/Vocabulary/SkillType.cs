namespace Tavi;

/// <summary>What the full skill gauge puts on the board.</summary>
public enum SkillType
{
    RainbowBlast = 0, Cracker = 1, Bomb = 2, Dynamite = 3, Barrel = 4
}
