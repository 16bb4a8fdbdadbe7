/*
 * Answers questions about a cell's ground by arithmetic on the numbers of BlockType. The range
 * checks guard the calculations, which yield 0 or None for other ground. They rely on the order of
 * the enum, so a value put between the rivers would break them.
 */
namespace Tavi.Puzzle;

public static class BlockTypeExtension
{
    public static bool IsNone(this BlockType type) => type == BlockType.None;
    public static bool IsExist(this BlockType type) => type != BlockType.None;
    public static bool IsBlock(this BlockType type) => type == BlockType.Block;
    public static bool IsShoal(this BlockType type) => type == BlockType.Shoal;
    public static bool IsMarsh(this BlockType type) => type == BlockType.Marsh;
    public static bool IsRiver(this BlockType type) => type is >= BlockType.River_U and <= BlockType.River_R_Out4;
    public static bool IsWarpIn(this BlockType type) => type is >= BlockType.River_U_In1 and <= BlockType.River_R_In4;
    public static bool IsWarpOut(this BlockType type) => type is >= BlockType.River_U_Out1 and <= BlockType.River_R_Out4;

    /// <summary>The river warp that begins here, 1 to 4, or 0.</summary>
    public static int GetWarpInNo(this BlockType type) => type.IsWarpIn() ? (type - BlockType.River_U_In1) / 4 + 1 : 0;

    /// <summary>The river warp that ends here, 1 to 4, or 0.</summary>
    public static int GetWarpOutNo(this BlockType type) => type.IsWarpOut() ? (type - BlockType.River_U_Out1) / 4 + 1 : 0;

    /// <summary>
    /// Each group of four runs up, down, left, right, as FlickDir does from 1. River_L_In2 is 14:
    /// (14 - 4) % 4 + 1 = 3, which is Left.
    /// </summary>
    public static FlickDir GetFlowDirection(this BlockType type) =>
        type.IsRiver() ? (FlickDir)((type - BlockType.River_U) % 4 + 1) : FlickDir.None;
}
