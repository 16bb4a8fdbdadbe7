namespace Tavi.Puzzle;

/// <summary>What the player could do now.</summary>
public sealed class RecommendInfo
{
    /// <summary>A special piece that a tap sets off.</summary>
    public readonly record struct BombInfo(PieceType PieceType, BlockPosition Position);

    /// <summary>A rainbow star and a partner for it.</summary>
    public readonly record struct RainbowInfo(bool IsDouble, BlockPosition Position, BlockPosition Partner, FlickDir FlickDir);

    /// <summary>The best match that a move makes; 0 for none.</summary>
    public int MatchPatternNo { get; set; }

    /// <summary>Where the first of the cells has to go.</summary>
    public FlickDir FlickDir { get; set; }

    /// <summary>The cell to move, then those that match with it.</summary>
    public List<BlockPosition> BlockPositionList { get; } = [];

    /// <summary>The strongest first.</summary>
    public List<BombInfo> BombInfoList { get; } = [];

    /// <summary>Pairs of stars first.</summary>
    public List<RainbowInfo> RainbowInfoList { get; } = [];

    public bool IsExist => MatchPatternNo != 0 || BombInfoList.Count > 0 || RainbowInfoList.Count > 0;
}
