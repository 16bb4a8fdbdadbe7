namespace Tavi.Puzzle;

/// <summary>The pieces that a point of entry lets in first; 0 for an ordinary one.</summary>
public sealed class AppearPointData
{
    [Setting] public byte[] arrAppearPiece = [];
}

/// <summary>When a kind of piece is due: always, every so many moves, or when so many are left.</summary>
public sealed class AppearTimingData
{
    [Setting] public int appearTimingType;
    [Setting] public int moveCountInterval;
    [Setting] public int[] arrMoveCountRemaining = [];
}

public sealed class LemonadeData
{
    /// <summary>Moves left from which on any number of lemonades may come.</summary>
    [Setting] public int limitDisableMoveCount;
}

public sealed class PaperBagData
{
    /// <summary>Colour of the bags that the stage places; 0 for any that makes no match.</summary>
    [Setting] public int color;

    /// <summary>Colour of those that drop in; 0 for any.</summary>
    [Setting] public int appearColor;

    [Setting] public int appearRate;
    [Setting] public int appearMax;

    /// <summary>What is in a bag, by the numbers of <see cref="PaperBagAppearItem"/>, and how often in percent.</summary>
    [Setting] public int[] arrAppearItem = [];
    [Setting] public float[] arrAppearItemRate = [];
}

public sealed class JamJarData
{
    [Setting] public int appearJamJarType;
    [Setting] public int appearRate;
    [Setting] public int appearMax;
}

public sealed class SheetData
{
    [Setting] public int width;
    [Setting] public int height;
    [Setting] public int color;
    [Setting] public int chargeMax;
    [Setting] public int chargePriority;
}

public sealed class ButterflyGroupData
{
    /// <summary>The points at which the group may appear.</summary>
    [Setting] public uint pointBit;

    [Setting] public int startInterval;
    [Setting] public int appearInterval;
    [Setting] public int reappearInterval;
}

public sealed class LawnMowerData
{
    [Setting] public int color;
    [Setting] public int direction;
    [Setting] public int chargeMax;
    [Setting] public int chargePriority;
}

public sealed class FrogData
{
    [Setting] public int color;
    [Setting] public int level;
    [Setting] public int startInterval;
    [Setting] public int appearColor;
    [Setting] public int appearRate;
    [Setting] public int appearInterval;
    [Setting] public int reappearInterval;
    [Setting] public int appearMax;
}

public sealed class LeafBagData
{
    [Setting] public int level;

    /// <summary>For whoever draws the stage; the map counts.</summary>
    [Setting] public int gnomeNumber;

    /// <summary>What lies around the bag once it bursts.</summary>
    [Setting] public byte[] gnomeMap = [];
}

public sealed class StageLightData
{
    [Setting] public int type;
    [Setting] public byte[] arrColor = [];
}
