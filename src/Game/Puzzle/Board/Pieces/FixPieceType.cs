namespace Tavi.Puzzle;

/// <summary>The numbers by which a stage's layer of fixed pieces names them.</summary>
public static class FixPieceType
{
    const byte FirstMud = 15, LastMud = 21, Nothing = 255;

    public static PieceType GetPieceType(byte value) => value switch
    {
        < FirstMud => (PieceType)value,
        <= LastMud => (PieceType)(value - FirstMud + (int)PieceType.Mud_Red),
        Nothing => PieceType.Fuka,
        _ => PieceType.None
    };

    public static byte GetValue(PieceType piece) => (byte)(piece.IsMud() ? piece - PieceType.Mud_Red + FirstMud : (int)piece);
}
