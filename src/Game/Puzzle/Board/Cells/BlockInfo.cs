namespace Tavi.Puzzle;

/// <summary>
/// A cell of the board: its ground, its walls and what it is busy with. What lies on it is in one container, which answers most questions.
/// </summary>
public sealed class BlockInfo(BlockPosition position)
{
    readonly List<object> dropProhibitList = [];

    public BlockPosition Position { get; } = position;

    public BlockType BlockType { get; set; }

    public PlaceType PlaceType { get; set; }

    public WallBit WallBit { get; set; }

    /// <summary>Number of the point at which new pieces enter here, from 1; 0 for none.</summary>
    public int NewPiecePointNo { get; set; }

    /// <summary>The deal leaves it empty.</summary>
    public bool IsDontArrange { get; set; }

    /// <summary>No skill item or booster comes here.</summary>
    public bool IsDontArrangeItem { get; set; }

    public BlockState State { get; set; }

    /// <summary>A new piece reaches it straight from above.</summary>
    public bool IsNewPiecePointLine { get; set; }

    /// <summary>The run of cells in its column through which pieces fall, from 1; 0 for a cell that stops them.</summary>
    public int DropArea { get; set; }

    /// <summary>Distance from the top of that run.</summary>
    public int DropAreaIndex { get; set; }

    /// <summary>Stands in the queue for a match check.</summary>
    public bool IsWaitingMatchCheck { get; set; }

    /// <summary>The last match here came from the player's own move.</summary>
    public bool IsMatchedManual { get; set; }

    /// <summary>Seconds until the next new piece may enter here.</summary>
    public float NewPieceTimer { get; set; }

    /// <summary>What lies on the cell; none for an empty one.</summary>
    public GimmickObjectBase? Gimmick { get; set; }

    /// <summary>What falls into the cell and will land there.</summary>
    public GimmickObjectBase? DropGimmick { get; set; }

    /// <summary>What passes the cell in its fall.</summary>
    public GimmickObjectBase? DropRouteGimmick { get; set; }

    /// <summary>The lily pad that floats here and carries pieces.</summary>
    public LilyBehaviour? Lily { get; set; }

    public bool IsExistLily => Lily is not null;

    /// <summary>The end of a burrow in this cell.</summary>
    public WarpInfo? WarpInfo { get; set; }

    /// <summary>High grass that fills the cell; pieces only fall through.</summary>
    public GrassBehaviour? Grass { get; set; }

    public bool IsExistGrass => Grass is not null;

    /// <summary>Ivy on the cell's ground.</summary>
    public IvyBehaviour? Ivy { get; set; }

    /// <summary>It has grown thick and holds the piece as well.</summary>
    public bool IsThickIvy => Gimmick?.GetGimmickObject(GimmickObjectType.Ivy) is not null;

    /// <summary>Lawn under the cell.</summary>
    public LawnBehaviour? Lawn { get; set; }

    public bool IsExistLawn => Lawn is not null;

    /// <summary>The gnomes that lie buried here.</summary>
    public List<GnomeInfo> GnomeInfoList { get; } = [];

    public bool IsExistGnome => GnomeInfoList.Count > 0;

    public PieceType PieceType => Gimmick?.PieceType ?? PieceType.None;

    public MatchColor MatchColor => PieceType.GetMatchColor();

    public PieceOrigin PieceOrigin
    {
        get => Gimmick?.PieceOrigin ?? PieceOrigin.None;
        set => Gimmick?.PieceOrigin = value;
    }

    public bool IsNewPiecePoint => NewPiecePointNo > 0;

    // ---- what keeps pieces out

    /// <summary>Keeps pieces from falling into the cell until the same object is removed.</summary>
    public void AddDropProhibit(object owner) => dropProhibitList.Add(owner);

    public void RemoveDropProhibit(object owner) => dropProhibitList.Remove(owner);

    public bool IsDropProhibit => dropProhibitList.Count > 0;

    /// <summary>True when every one of the walls stands.</summary>
    public bool ExistWall(WallBit bits) => (WallBit & bits) == bits;

    /// <summary>Whether a piece may rest here.</summary>
    public bool CanStay => BlockType switch
    {
        BlockType.None or BlockType.Marsh => false,
        BlockType.Block => !IsExistGrass,
        _ => IsExistLily && !IsExistGrass
    };

    /// <summary>Whether the cell may take part in a swap.</summary>
    public bool CheckTouchPossible => State == BlockState.Normal && CanStay && (Gimmick is null || CanFlick);

    /// <summary>Whether its ordinary piece may become a special one now.</summary>
    public bool IsChangeable => !IsDontArrangeItem && State == BlockState.Normal && !IsSealdPiece && PieceType.IsChangeble();

    // ---- its content

    /// <summary>Forgets the content, which has gone elsewhere.</summary>
    public void ResetGimmick() => (Gimmick, State) = (null, BlockState.Normal);

    /// <summary>Destroys the content. A cloth over it stays.</summary>
    public void DestroyGimmick()
    {
        if (Gimmick?.GetGimmickObject(GimmickObjectType.Sheet) is not null)
        {
            Gimmick.DestroyOthers(GimmickObjectType.Sheet);
            State = BlockState.Normal;
            return;
        }
        Gimmick?.DestroySelf();
        ResetGimmick();
    }

    /// <summary>Puts another piece in the place of the one that lies here.</summary>
    public void ChangePieceType(PieceType pieceType)
    {
        if (Gimmick is not { } container)
            return;
        if (container.GetGimmickObject(GimmickObjectType.Piece) is { } old)
        {
            container.RemoveGimmickObject(old, isCheckMatch: false, isCheckDisappear: false);
            old.DestroySelf();
        }
        container.PuzzleController.PuzzleGimmickObjectManager.Create(container, pieceType);
    }

    // ---- what can be done to the content

    public bool CheckJudgeFlag(JudgeFlag flag) => Gimmick?.CheckJudgeFlag(flag) == true;

    public bool CanDropGimmick => Gimmick?.CheckActionFlag(ActionFlag.CanDrop) == true;

    public bool IsSealdPiece => CheckJudgeFlag(JudgeFlag.SealdPiece);

    public bool CanFlick => CheckJudgeFlag(JudgeFlag.CanFlick);

    public bool CanMatch => CheckJudgeFlag(JudgeFlag.CanMatch);

    public bool IsAffectExplosion => CheckJudgeFlag(JudgeFlag.AffectExplosion);

    public bool IsAffectBlastSingle => CheckJudgeFlag(JudgeFlag.AffectBlastSingle);

    public bool IsAffectBlastDouble => CheckJudgeFlag(JudgeFlag.AffectBlastDouble);

    public bool IsAffectAdjacentMatch => CheckJudgeFlag(JudgeFlag.AffectAdjacentMatch);

    public bool IsAffectAdjacentBlastSingle => CheckJudgeFlag(JudgeFlag.AffectAdjacentBlastSingle);

    public bool IsInfluenceAdjacent => CheckJudgeFlag(JudgeFlag.InfluenceAdjacent);

    public bool IsInfluenceGround => CheckJudgeFlag(JudgeFlag.InfluenceGround);

    public bool IsInvalidHelpItem => CheckJudgeFlag(JudgeFlag.InvalidHelpItem);

    public bool IsThroughHelpItem => CheckJudgeFlag(JudgeFlag.ThroughHelpItem);

    public override string ToString() => $"{Position.X},{Position.Y} {State} {PieceType}";
}
