/*
 * Turns a skill into its special piece, by counting on from the last ordinary colour, and into its
 * character's number, 0 when it has none.
 */
namespace Tavi.Puzzle;

public static class SkillTypeExtension
{
    public static PieceType GetPieceType(this SkillType skill) =>
        skill == SkillType.RainbowBlast ? PieceType.RainbowBlast : PieceType.Pink + (int)skill;

    /// <summary>Who has the skill.</summary>
    public static int GetCharacterNo(this SkillType skill) => skill switch
    {
        SkillType.RainbowBlast => 1,
        SkillType.Cracker => 4,
        SkillType.Bomb => 5,
        SkillType.Dynamite => 2,
        SkillType.Barrel => 3,
        _ => 0
    };
}
