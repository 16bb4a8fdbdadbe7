/*
 * Covers a cell's content with one to three layers that hits take off one by one, and pays out an
 * emerald if it holds one. Hits end in Dig, except that a match beside the last layer runs
 * FuncSoilCrack first; both finish in Go. While at rest the earth is registered with SoilGimmick,
 * which calls DrawEdges on it; each kind of movement unregisters it at the start and registers it
 * again at the end.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Earth over a piece or an emerald, up to three layers deep. It falls with what it holds.</summary>
[Template(SoilObject.Template)]
public sealed class SoilObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Soil/Soil";

    public const int Deepest = 3, Kinds = 3;

    const float CrackTime = 0.35f;

    /// <summary>The pictures that make an edge, by the numbers of their names.</summary>
    enum Parts
    {
        Body = 0, Top, Bottom, Left, Right, TopLeft, TopRight, BottomLeft, BottomRight,
        Corner_LeftTop, Corner_LeftBottom, Corner_RightTop, Corner_RightBottom, Number
    }

    /// <summary>What flies off: earth, then small and large rocks.</summary>
    static readonly Fragments[] Debris =
    [
        new([14, 15, 16, 17, 18, 19, 20, 21], [100, 90, 80, 135, 270, 300, 330, 350]) { Range = 30, Distance = 1, Time = 1, Offset = 0.4f },
        new([3, 4, 5, 6, 7], [135, 90, 70, 200, 300]) { Range = 30, Distance = 1, Time = 1, Offset = 0.4f },
        new([8, 9, 10, 11, 12, 13], [110, 75, 150, 20, 200, 350]) { Range = 30, Distance = 1, Time = 1, Offset = 0.4f }
    ];

    /// <summary>What flies to the goal: a small find is two stones, of which one counts.</summary>
    static readonly int[] SmallEmeralds = [1, 2], LargeEmerald = [0];

    /// <summary>
    /// Indexed by Parts: the 13 pictures 00 to 12 must stay in the order of that enum.
    /// </summary>
    [Part("00..12")] readonly SpriteRenderer[] parts = null!;
    [Part("Emerald_0..1")] readonly SceneObject[] emeralds = null!;
    [Part("Rock_0..1")] readonly SceneObject[] rocks = null!;
    [Part("Burial")] readonly SpriteVariationControl burial = null!;
    [Part("Crack")] readonly SceneObject crack = null!;
    SoilGimmick soilGimmick = null!;
    /// <summary>
    /// The position entered in the grid of SoilGimmick, or null while there is none. It is
    /// remembered so that Unregister clears that very entry, wherever the container is by then.
    /// </summary>
    BlockPosition? registered;

    public override GimmickObjectType Type => GimmickObjectType.Soil;

    public SoilKind Kind { get; private set; }

    /// <summary>The hits that it still takes; 0 while it cracks open.</summary>
    public int Depth { get; private set; }

    /// <param name="type">As in the layer of a stage: 1 to 3 for the kinds one layer deep, 4 to 6 for two, 7 to 9 for three.</param>
    public static SoilObject Instantiate(GimmickObjectBase gimmickObjectBase, int type)
    {
        // Zero and negative types wrap round to huge unsigned numbers, so this one comparison
        // rejects them together with those above 9.
        ArgumentOutOfRangeException.ThrowIfGreaterThan((uint)type - 1, (uint)(Deepest * Kinds) - 1, nameof(type));
        // Type 5 gives 4 % 3 + 1 = 2, a small emerald, and 4 / 3 + 1 = 2 layers. Both values must
        // be set before Initialize, which picks the pictures by them.
        var soil = PuzzleManager.Make<SoilObject>(Template, gimmickObjectBase.Transform);
        (soil.Kind, soil.Depth) = ((SoilKind)((type - 1) % Kinds + 1), (type - 1) / Kinds + 1);
        // Comes before Initialize, whose Register looks up the cell through Container.
        gimmickObjectBase.AddGimmickObject(soil);
        soil.Initialize();
        return soil;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soilGimmick = PuzzleController.PuzzleGimmickManager.Find<SoilGimmick>()!;
        AddFunction(GimmickObjectFunction.SoilCrack, FuncSoilCrack);
    }

    void Initialize()
    {
        SetVisualFlag(VisualFlag.EnableVisibleLowObject | VisualFlag.EnableAnimationLowObject, false, isUpdate: true);
        SetActionFlag(ActionFlag.CanDrop | ActionFlag.CanWarp, true);
        SetJudgeFlag(JudgeFlag.SealdPiece | JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastSingle | JudgeFlag.AffectBlastDouble
            | JudgeFlag.AffectAdjacentMatch | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.AffectGnomeAppeared
            | JudgeFlag.TargetFireworks
            | JudgeFlag.CannotErodeHoney | JudgeFlag.CanReplaceButterfly, true);
        SortingOrderControl.SetSortingOrder(RelativePriority.SOIL.Order());
        // Emerald_S shows picture 0 and Emerald_L picture 1, so the two values must stay next to
        // each other in SoilKind.
        if (Kind != SoilKind.Soil)
            emeralds[Kind - SoilKind.Emerald_S].SetActive(true);
        ShowRocks();
        Register();
    }

    void ShowRocks()
    {
        // Rock 0 shows at depth 2 and rock 1 at depth 3; the last layer has none.
        for (var i = 0; i < rocks.Length; i++)
            rocks[i].SetActive(Depth == i + 2);
    }

    // ---- what lies beneath shows a little

    public override void EnableVisible(bool isEnable)
    {
        base.EnableVisible(isEnable);
        if (!isEnable || Parent is not { } container)
            return;
        // Pieces from Red to Acorn take their distance from Red as the picture, and BottleCap
        // takes the one after Acorn. Anything else gives -1 and hides the picture.
        var icon = container.PieceType switch
        {
            var piece and >= PieceType.Red and <= PieceType.Acorn => piece - PieceType.Red,
            PieceType.BottleCap => PieceType.Acorn - PieceType.Red + 1,
            _ => -1
        };
        burial.Object.SetActive(icon >= 0);
        burial.Select(icon);
    }

    // ---- neighbours

    void Register()
    {
        // Only a cell that the board itself has at that position counts; earth elsewhere stays out
        // of the grid.
        if (Container.BlockInfo is { } cell && PuzzleController.GetBlockInfo(cell.Position) == cell)
            soilGimmick.RegisterSoilObject((registered = cell.Position).Value, this);
    }

    void Unregister()
    {
        // Does nothing if the earth is not registered, as when it is destroyed on its way.
        if (registered is { } position)
            soilGimmick.RegisterSoilObject(position, null);
        registered = null;
    }

    /// <summary>Alone for as long as it moves.</summary>
    void Leave()
    {
        // The neighbours close their edges at the next Draw. Body stays visible, and the earth's
        // own edges come back only with DrawEdges after it has registered again.
        Unregister();
        for (var part = Parts.Body + 1; part < Parts.Number; part++)
            parts[(int)part].Enabled = false;
    }

    protected override void MoveStart() => Leave();

    protected override void MoveEnd() => Register();

    protected override void DropStart(bool isNew) => Leave();

    protected override void DropEnd() => Register();

    protected override void FlowStart() => Leave();

    protected override void FlowEnd() => Register();

    protected override void WarpStart() => Leave();

    protected override void WarpEnd() => Register();

    /// <summary>Closes up with earth in the neighbouring cells, and ends where there is none.</summary>
    public void DrawEdges()
    {
        // Needs a registered position. SoilGimmick calls this just for earth in its grid, and
        // Register sets the position before it enters the earth there.
        var (x, y) = (registered!.Value.X, registered.Value.Y);
        // Y grows downwards, so -1 is the row above.
        var (up, down, left, right) = (Is(0, -1), Is(0, 1), Is(-1, 0), Is(1, 0));
        var (upLeft, upRight, downLeft, downRight) = (Is(-1, -1), Is(1, -1), Is(-1, 1), Is(1, 1));
        Show(Parts.Top, !up);
        Show(Parts.Bottom, !down);
        Show(Parts.Left, !left);
        Show(Parts.Right, !right);
        // An outer corner shows only if both sides and the diagonal between them are free of
        // earth.
        Show(Parts.TopLeft, !up && !left && !upLeft);
        Show(Parts.TopRight, !up && !right && !upRight);
        Show(Parts.BottomLeft, !down && !left && !downLeft);
        Show(Parts.BottomRight, !down && !right && !downRight);
        Show(Parts.Corner_LeftTop, upLeft && !left);
        Show(Parts.Corner_LeftBottom, down && downLeft && !left);
        Show(Parts.Corner_RightTop, upRight && !right);
        Show(Parts.Corner_RightBottom, downRight && !right);

        bool Is(int dx, int dy) => soilGimmick.IsSoil(x + dx, y + dy);

        void Show(Parts part, bool isShown) => parts[(int)part].Enabled = isShown;
    }

    public override void DestroySelf()
    {
        // Otherwise the grid would keep the destroyed earth, and neighbours would go on joining
        // it.
        Unregister();
        SetMoving(false);
        base.DestroySelf();
    }

    // ---- hits

    public override void Exploded(GimmickObjectCallbackParameter hit) => Dig();

    public override void BlastSingle(GimmickObjectCallbackParameter hit) => Dig();

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => Dig();

    public override void GnomeAppeared(GimmickObjectCallbackParameter hit) => Dig();

    public override void FullBreak(GimmickObjectCallbackParameter hit)
    {
        // Dig lowers Depth by one each time, so the loop ends. From depth 3 it scatters three
        // times and calls Go once.
        while (Depth > 0)
            Dig();
    }

    /// <summary>The last layer cracks before it goes.</summary>
    public override void AdjacentMatch(GimmickObjectCallbackParameter hit)
    {
        // Depth 2 or 3 loses a layer as with any hit. Depth 0 also comes here, and Dig ignores it.
        if (Depth != 1)
        {
            Dig();
            return;
        }
        // Set at once and not when the crack ends, so that further hits meanwhile cannot dig the
        // same layer and pay out twice.
        Depth = 0;
        Container.RequestFunction(GimmickObjectFunction.SoilCrack);
    }

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => AdjacentMatch(hit);

    public override SeID Tap() => SeID.Tap_Soil;

    void Dig()
    {
        if (Depth == 0)
            return;
        // Scatter gets the depth before the decrement: a hit at depth 3 throws Debris[2] and
        // leaves 2.
        Scatter(Depth--);
        if (Depth > 0)
            ShowRocks();
        else
            Go();
    }

    void FuncSoilCrack()
    {
        // The first run sets up the crack and the timer; later runs count down until DecTimer
        // returns false.
        if (State == Begins)
        {
            // Marks the cell as busy; a basket, for one, does not lift its cloth while a cell
            // beneath is in this state.
            Container.BlockInfo!.State = BlockState.SoilCrack;
            // The stage must not end before an emerald has got away.
            SetMoving(true);
            crack.SetActive(true);
            SetTimer(CrackTime);
            State = Runs;
        }
        else if (!DecTimer())
        {
            // Depth is already 0 here, so the last layer is named outright.
            Scatter(1);
            Container.BlockInfo!.State = BlockState.Normal;
            Go();
        }
    }

    void Scatter(int depth)
    {
        Debris[depth - 1].Throw(PuzzleController.PuzzleEffectManager, soilGimmick.SpritePack, Container.Position);
        PlaySE(SeID.Match_Soil);
    }

    /// <summary>Frees what it holds.</summary>
    void Go()
    {
        if (Kind != SoilKind.Soil)
        {
            var stones = Kind == SoilKind.Emerald_S ? SmallEmeralds : LargeEmerald;
            // Each stone flies, but only the first adds to the goal: a small emerald sends two and
            // counts 1 + 0.
            for (var i = 0; i < stones.Length; i++)
                PuzzleController.CheckCollectTarget(
                    Container.Position, soilGimmick.SpritePack?.Get(stones[i]), TargetType.Emerald, i == 0 ? 1 : 0, SeID.PieceCollected);
        }
        RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }
}
