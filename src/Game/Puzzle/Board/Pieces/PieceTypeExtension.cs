namespace Tavi.Puzzle;

/// <summary>The rules that follow from the kind of a piece alone.</summary>
public static class PieceTypeExtension
{
    public const int GummyNumber = 6;

    // ---- kinds

    public static bool IsNone(this PieceType type) => type == PieceType.None;
    public static bool IsExist(this PieceType type) => type != PieceType.None;
    public static bool IsFuka(this PieceType type) => type == PieceType.Fuka;

    /// <summary>One of the six ordinary colours.</summary>
    public static bool IsGummy(this PieceType type) => type is >= PieceType.Red and <= PieceType.Pink;

    /// <summary>A special piece that explodes; the rainbow star does not.</summary>
    public static bool IsBomb(this PieceType type) => type is >= PieceType.Cracker and <= PieceType.Barrel;

    public static bool IsRainbowBlast(this PieceType type) => type == PieceType.RainbowBlast;
    public static bool IsAcorn(this PieceType type) => type == PieceType.Acorn;
    public static bool IsLemonade(this PieceType type) => type == PieceType.Lemonade;
    public static bool IsFlower(this PieceType type) => type == PieceType.Flower;
    public static bool IsBottleCap(this PieceType type) => type == PieceType.BottleCap;
    public static bool IsHoneyPot(this PieceType type) => type == PieceType.HoneyPot;
    public static bool IsJamJar(this PieceType type) => type == PieceType.JamJar;
    public static bool IsFireworks(this PieceType type) => type is >= PieceType.Fireworks_Red and <= PieceType.Fireworks_Flower;
    public static bool IsButterfly(this PieceType type) => type is >= PieceType.Butterfly_Red and <= PieceType.Butterfly_Pink;
    public static bool IsPaperBag(this PieceType type) => type is >= PieceType.PaperBag_Red and <= PieceType.PaperBag_Pink;
    public static bool IsMud(this PieceType type) => type is >= PieceType.Mud_Red and <= PieceType.Mud_Flower;

    /// <summary>A skill item or booster may take its place.</summary>
    public static bool IsChangeble(this PieceType type) => type.IsGummy();

    /// <summary>A shuffle may move it.</summary>
    public static bool IsShuffle(this PieceType type) => type.IsGummy();

    // ---- behaviour; the numbers are those of PieceType

    public static bool CanFlick(this PieceType type) => (int)type is >= 1 and <= 43;
    public static bool CanMatch(this PieceType type) => (int)type is >= 1 and <= 6 or 14 or >= 17 and <= 42;
    public static bool IsAffectExplosion(this PieceType type) => (int)type is >= 1 and <= 43;
    public static bool IsAffectBlastSingle(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or 14 or >= 17 and <= 42;
    public static bool IsAffectBlastDouble(this PieceType type) => (int)type is >= 1 and <= 43;
    public static bool IsAffectAdjacentMatch(this PieceType type) => (int)type is 12 or 15 or 16 or 43;
    public static bool IsAffectAdjacentBlastSingle(this PieceType type) => type.IsAffectAdjacentMatch();
    public static bool IsInfluenceAdjacent(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or 14 or >= 16 and <= 42;
    public static bool IsInfluenceGround(this PieceType type) => (int)type is >= 1 and <= 15 or >= 17 and <= 42;
    public static bool IsAffectGnomeAppeared(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or >= 14 and <= 43;
    public static bool IsTargetFireworks(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or 14 or >= 17 and <= 23;
    public static bool CanAppearButterfly(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or 14 or >= 36 and <= 42;
    public static bool CanReplaceButterfly(this PieceType type) => (int)type is >= 1 and <= 12 or >= 14 and <= 23 or >= 30 and <= 43;
    public static bool CannotErodeHoney(this PieceType type) => (int)type is 12 or 13 or 16 or >= 24 and <= 29 or 43;

    /// <summary>A rainbow star that is swapped with it blasts its colour.</summary>
    public static bool IsSwapBlast(this PieceType type) => (int)type is >= 1 and <= 6 or 11 or 12 or 14 or >= 17 and <= 42;

    /// <summary>A bomb that is swapped with it explodes; so does one that moves to an empty cell.</summary>
    public static bool IsSwapBomb(this PieceType type) => (int)type is >= 0 and <= 43;

    /// <summary>Goes by itself when an explosion, a blast or a gnome reaches it.</summary>
    public static bool IsDisappearExplosion(this PieceType type) => (int)type is >= 1 and <= 6 or 12 or 14;

    // ---- conversions

    public static MatchColor GetMatchColor(this PieceType type) => (MatchColor)((int)type switch
    {
        >= 1 and <= 6 => (int)type,
        14 => 7,
        >= 17 and <= 23 => (int)type - 16,
        >= 24 and <= 29 => (int)type - 23,
        >= 30 and <= 35 => (int)type - 29,
        >= 36 and <= 42 => (int)type - 35,
        _ => 0
    });

    public static BombType GetBombType(this PieceType type) =>
        type is >= PieceType.Cracker and <= PieceType.RainbowBlast ? (BombType)(type - PieceType.Pink) : BombType.None;
}
