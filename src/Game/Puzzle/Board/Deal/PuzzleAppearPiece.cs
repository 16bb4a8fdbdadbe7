/*
 * Chooses the piece for each container that enters the board, from the stage's colours, rates,
 * timings and forced lists. Initialize reads the stage, and Initialize2 must follow once the
 * obstacles exist, so that timings can reach them. After that DecideNewDropObject goes through its
 * sources in order until one fills the container, while MoveCountDecremented keeps the timings up
 * to date. Forced lists and due timings are used up as they are read, so asking twice gives
 * different answers.
 */
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Decides what enters the board at a point of entry.</summary>
public sealed class PuzzleAppearPiece(PuzzleController puzzleController)
{
    /// <summary>
    /// Positions in SlotBits and in the rates; the slots before them are colours, counted from
    /// PieceType.Red.
    /// </summary>
    const int AcornSlot = 6, MudSlot = 7;

    /// <summary>Colours and acorns; all that stages knew before mud.</summary>
    const uint WithoutMud = 127;

    static readonly PieceType[] AllColors =
        [.. Enumerable.Range((int)PieceType.Red, PieceTypeExtension.GummyNumber).Select(static i => (PieceType)i)];

    /// <summary>The kinds to which a stage's rates belong, in their order.</summary>
    public static readonly PieceBit[] SlotBits =
        [PieceBit.Red, PieceBit.Purple, PieceBit.Green, PieceBit.Yellow, PieceBit.Blue, PieceBit.Pink, PieceBit.Acorn, PieceBit.Mud];

    /// <summary>
    /// The first kind that fills the container ends the round. Those after it are not asked, so
    /// they stay due for the next piece.
    /// </summary>
    static readonly AppearTimingDataType[] OfferOrder =
    [
        AppearTimingDataType.Lemonade, AppearTimingDataType.JamJar, AppearTimingDataType.PaperBag, AppearTimingDataType.Fireworks,
        AppearTimingDataType.Acorn, AppearTimingDataType.Mud
    ];

    PieceType[] mud = [];
    /// <summary>
    /// Null when the stage gives no rates; DrawByRate then decides nothing and the even draw takes
    /// over.
    /// </summary>
    float[]? rates;
    /// <summary>
    /// Null when the stage sets no timings; obstacles are then asked through the manager's event,
    /// and acorns come by rate. Otherwise it is indexed by AppearTimingDataType.
    /// </summary>
    AppearTimingInfo[]? timings;
    (byte[] Pieces, int Next)[] forced = [];

    /// <summary>The stage's colours and the acorn.</summary>
    public PieceType[] PieceTypeArray { get; private set; } = AllColors;

    /// <summary>The stage's colours.</summary>
    public PieceType[] NormalPieceTypeArray { get; private set; } = AllColors;

    public void Initialize(ScriptablePuzzleStage stage)
    {
        // For older stages the mask 127 keeps bits 0 to 6 only, so a mud bit in their data has no
        // effect.
        var bits = (PieceBit)(stage.bitPieceType
            & (stage.version > PuzzleResourceDefine.STAGE_DATA_VERSION_BEFORE_MUD ? (uint)PieceBit.Standard : WithoutMud));
        var kinds = Enumerable.Range(0, PieceBitExtension.Number)
            .Select(i => bits.CheckPieceType(i)).Where(static type => type.IsExist()).ToArray();
        mud = [.. kinds.Where(static type => type.IsMud())];
        PieceTypeArray = [.. kinds.Except(mud)];
        NormalPieceTypeArray = [.. PieceTypeArray.Where(static type => type.IsGummy())];
        if (NormalPieceTypeArray.Length == 0)
            AllNormalPiece();

        if (stage.arrPieceAppearRate.Length > 0)
        {
            // Slots for which the stage has no rate stay 0, and rates beyond the last slot are
            // ignored.
            rates = new float[SlotBits.Length];
            for (var i = 0; i < Math.Min(rates.Length, stage.arrPieceAppearRate.Length); i++)
                rates[i] = stage.arrPieceAppearRate[i];
            // Rates that are all 0 mean equal shares. Four colours and an acorn get 100 / 5 = 20
            // each; mud counts as one share, however many kinds there are.
            if (rates.Sum() == 0)
            {
                var share = 100f / (PieceTypeArray.Length + (mud.Length > 0 ? 1 : 0));
                for (var i = 0; i < rates.Length; i++)
                    rates[i] = (SlotBits[i] & bits) != 0 ? share : 0;
            }
        }
        // A kind without data still gets an entry, so the index stays valid; its timing type is
        // None, which offers it with every new piece.
        if (stage.arrAppearTimingData.Length > 0)
            timings = [.. Enumerable.Range(0, (int)AppearTimingDataType.Number)
                .Select(i => new AppearTimingInfo((AppearTimingDataType)i, stage.arrAppearTimingData.ElementAtOrDefault(i)))];
        // A list of nothing but zeros counts as no list, so that point goes straight on to the
        // other sources.
        forced = Array.ConvertAll(stage.arrAppearPointData,
            static point => (Array.Exists(point.arrAppearPiece, static piece => piece != 0) ? point.arrAppearPiece : [], 0));
    }

    /// <summary>Once the obstacles are there: each supplies its own kind.</summary>
    public void Initialize2()
    {
        foreach (var timing in timings ?? [])
            timing.GimmickBase = puzzleController.PuzzleGimmickManager.Find(timing.DataType);
    }

    /// <summary>From now on all six colours come, and nothing else.</summary>
    public void AllNormalPiece() => (PieceTypeArray, NormalPieceTypeArray, mud) = (AllColors, AllColors, []);

    public void MoveCountDecremented(LimitType limitType, int moveCount)
    {
        foreach (var timing in timings ?? [])
            timing.MoveCountDecremented(limitType, moveCount);
    }

    public PieceType GetRandomPieceType() => Draw(PieceTypeArray);

    public PieceType GetRandomNormalPieceType() => Draw(NormalPieceTypeArray);

    static PieceType Draw(PieceType[] types) => types.Length == 0 ? PieceType.None : types[StaticFunctions.RandomForPCG32(0, types.Length)];

    /// <summary>
    /// Fills the container of a new piece: what the stage forces first, then what obstacles offer, then help, then chance.
    /// </summary>
    public void DecideNewDropObject(BlockInfo point, GimmickObjectBase container)
    {
        // Once the stage is clear only colours come, and neither forced lists nor timings are used
        // up.
        if (puzzleController.IsStageClear)
        {
            Create(GetRandomNormalPieceType());
            return;
        }
        if (TakeForced(point) is var own and not PieceType.None)
        {
            Create(own);
            return;
        }
        // True means that an obstacle has already filled the container, so nothing more may be
        // created in it.
        if (timings is not null
            ? OfferTimed(point, container)
            : puzzleController.PuzzleGimmickManager.DecideNewDropObject.Raise(new(point, container)))
            return;
        if (puzzleController.TouchChecker.TransferControl)
        {
            Create(QuietDeal.Choose(puzzleController.BlockInfoMap, point, NormalPieceTypeArray));
            return;
        }
        var type = puzzleController.PuzzleHelpManager.DecideNewPieceType();
        // With timings, acorns come only through OfferTimed, so they are left out here. Mud never
        // comes this way.
        if (type == PieceType.None)
            type = DrawByRate(withAcorn: timings is null, withMud: false);
        // Reached without a type when there are no rates or the draw fell into a share that was
        // left out.
        Create(type != PieceType.None ? type : timings is null ? GetRandomPieceType() : GetRandomNormalPieceType());

        void Create(PieceType piece) => puzzleController.PuzzleGimmickObjectManager.Create(container, piece);
    }

    PieceType TakeForced(BlockInfo point)
    {
        // Points count from 1, so a cell that is no point of entry gives -1 and has no list.
        var index = point.NewPiecePointNo - 1;
        if (index < 0 || index >= forced.Length || forced[index].Next >= forced[index].Pieces.Length)
            return PieceType.None;
        // The counter is raised inside the array itself, so each piece of the list is given once.
        return (PieceType)forced[index].Pieces[forced[index].Next++];
    }

    bool OfferTimed(BlockInfo point, GimmickObjectBase container)
    {
        foreach (var kind in OfferOrder)
        {
            var timing = timings![(int)kind];
            // Take uses up the due moment even if the kind then fails to come; it has to fall due
            // again.
            if (!timing.Take())
                continue;
            if (kind is AppearTimingDataType.Acorn or AppearTimingDataType.Mud)
            {
                // Being due only opens the chance: the draw covers all rates, and any result but
                // the kind itself is dropped. Mud gets a draw of its own.
                var drawn = DrawByRate(withAcorn: true, withMud: true);
                if (kind == AppearTimingDataType.Acorn ? !drawn.IsAcorn() : !drawn.IsMud())
                    continue;
                puzzleController.PuzzleGimmickObjectManager.Create(container, drawn);
                return true;
            }
            if (timing.GimmickBase?.DecideNewDropObject(point, container) == true)
                return true;
        }
        return false;
    }

    PieceType DrawByRate(bool withAcorn, bool withMud)
    {
        if (rates is null)
            return PieceType.None;
        var drawn = StaticFunctions.RandomForPCG32(0f, 99f);
        var sum = 0f;
        for (var slot = 0; slot < rates.Length; slot++)
        {
            // A slot left out adds nothing to the sum, so the others keep their chances and a high
            // draw may find no slot. With five shares of 20 and no acorn the sum ends at 80, and
            // 85 gives None.
            if (rates[slot] == 0 || slot == AcornSlot && !withAcorn || slot == MudSlot && !withMud)
                continue;
            sum += rates[slot];
            // The first slot whose running sum exceeds the draw wins: with shares of 20, a draw of
            // 45 passes 20 and 40 and stops at 60, slot 2.
            if (drawn < sum)
                return slot switch
                {
                    AcornSlot => PieceType.Acorn,
                    MudSlot => Draw(mud),
                    _ => PieceType.Red + slot
                };
        }
        return PieceType.None;
    }
}
