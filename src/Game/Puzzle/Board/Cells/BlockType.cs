namespace Tavi.Puzzle;

/// <summary>
/// The ground of a cell. River cells flow in one of four directions, and may be the way into or out of one of four river warps:
/// their number is 4 for plain rivers, 8 for ways in and 24 for ways out, plus 4 for each warp after the first, plus the direction.
/// </summary>
public enum BlockType
{
    None = 0, Block = 1, Shoal = 2, Marsh = 3,
    River_U = 4, River_D, River_L, River_R,
    River_U_In1 = 8, River_D_In1, River_L_In1, River_R_In1, River_U_In2, River_D_In2, River_L_In2, River_R_In2,
    River_U_In3, River_D_In3, River_L_In3, River_R_In3, River_U_In4, River_D_In4, River_L_In4, River_R_In4,
    River_U_Out1 = 24, River_D_Out1, River_L_Out1, River_R_Out1, River_U_Out2, River_D_Out2, River_L_Out2, River_R_Out2,
    River_U_Out3, River_D_Out3, River_L_Out3, River_R_Out3, River_U_Out4, River_D_Out4, River_L_Out4, River_R_Out4
}
