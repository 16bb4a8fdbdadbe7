namespace Tavi.Puzzle;

/// <summary>The kinds of piece that may enter a stage.</summary>
[Flags]
public enum PieceBit : uint
{
    None = 0, Red = 1, Purple = 2, Green = 4, Yellow = 8, Blue = 16, Pink = 32, Acorn = 64, Lemonade = 128,
    FireworksRed = 256, FireworksPurple = 512, FireworksGreen = 1024, FireworksYellow = 2048, FireworksBlue = 4096, FireworksPink = 8192,
    FireworksFlower = 16384,
    MudRed = 32768, MudPurple = 65536, MudGreen = 131072, MudYellow = 262144, MudBlue = 524288, MudOrange = 1048576, MudFlower = 2097152,
    Mud = 4161536,

    /// <summary>What new pieces are chosen from: colours, acorns and mud.</summary>
    Standard = 4161663
}

public static class PieceBitExtension
{
    public const int Number = 22;

    /// <summary>The piece behind one bit when it is set.</summary>
    public static PieceType CheckPieceType(this PieceBit bits, int bitIndex) =>
        ((uint)bits >> bitIndex & 1) == 0
            ? PieceType.None
            : (PieceType)(bitIndex switch
            {
                >= 0 and <= 5 => bitIndex + 1,
                6 => (int)PieceType.Acorn,
                7 => (int)PieceType.Lemonade,
                >= 8 and <= 14 => bitIndex + 9,
                >= 15 and <= 21 => bitIndex + 21,
                _ => 0
            });
}
