/*
 * Tries the machinery beneath the obstacles: the order of callbacks, the deal, matches under a
 * cover, drops and pools. Two helpers serve this: Listener writes down when a callback reaches it,
 * and Cover seals a piece until a match removes it. The tests set off an event by hand on a laid
 * board and look at what is left. On these boards BlockInfoMap takes the row first and then the
 * column plus 2, so [1, 2] is the first piece of the second row.
 */
using Tavi.Engine;
using Tavi.Puzzle;

namespace Tavi.Tests;

/// <summary>What obstacles stand on: who hears of events when, and the objects that are used again.</summary>
public sealed class GimmickTests(BoardTable table) : IClassFixture<BoardTable>
{
    [Fact]
    public void Who_is_busy_holds_back_those_below()
    {
        table.Lay("pbyk/rrgr/gybp");
        var (board, heard) = (table.Board, new List<string>());
        var hub = board.PuzzleGimmickManager;
        var honey = new Listener(board, GimmickType.Honey, heard);
        // They are added in another order than they are heard in: Fireworks come first, then
        // Honey, then Lemonade, so a busy Honey holds back only Lemonade.
        foreach (var listener in
            (GimmickBase[])[new Listener(board, GimmickType.Lemonade, heard), honey, new Listener(board, GimmickType.Fireworks, heard)])
            hub.Add(listener);
        hub.Initialize();
        var cell = board.BlockInfoMap[1, 3];

        honey.IsBusy = true;
        hub.AddReserveBlockInfo(cell);
        hub.BeforePieceDrop.Raise(board);
        hub.RaiseAfterPieceDropped();
        Assert.Equal(["Fireworks", "Honey", "Lemonade waits"], heard);
        Assert.False(cell.IsWaitingMatchCheck);

        // The cell is not reserved again: what was put aside while Honey was busy has to be
        // checked once it is free.
        heard.Clear();
        honey.IsBusy = false;
        hub.BeforePieceDrop.Raise(board);
        hub.RaiseAfterPieceDropped();
        Assert.Equal(["Fireworks", "Honey", "Lemonade"], heard);
        Assert.True(cell.IsWaitingMatchCheck);
    }

    [Fact]
    public void The_deal_reaches_under_obstacles()
    {
        // Only blue and pink fit into the middle.
        table.Lay("kbgkb/bkgbk/rrbpp/kbybk/bkykb");
        var cell = table.Board.BlockInfoMap[2, 4];
        cell.DestroyGimmick();
        cell.Gimmick = table.Board.PuzzleGimmickObjectManager.GetContainer(cell, PieceOrigin.Initial);
        cell.Gimmick.AddGimmickObject(new SceneObject("Cover").Add<Cover>());
        for (var deal = RandomPieceInitialize.Run(table.Board, null); deal.MoveNext();) { }
        Assert.Contains(cell.PieceType, (PieceType[])[PieceType.Blue, PieceType.Pink]);
    }

    [Fact]
    public void What_covers_a_piece_takes_its_hits()
    {
        table.Lay("pbyk/rrgr/gybp");
        var cell = table.Board.BlockInfoMap[1, 2];
        var cover = new SceneObject("Cover").Add<Cover>();
        cell.Gimmick!.AddGimmickObject(cover);
        // The piece stays sealed against flicks but may match, so the three reds hit the cover:
        // two disappear, and the one beneath it stays as r.
        cover.SetJudgeFlag(JudgeFlag.CanMatch, true);
        Assert.False(cell.CanFlick);
        Assert.Equal("p--k\nrbyg\ngybp", table.Swap(3, 1, FlickDir.Left));
        Assert.True(cell.CanFlick);
    }

    sealed class Cover : GimmickObject
    {
        public override GimmickObjectType Type => GimmickObjectType.Chain;

        protected override void OnCreate()
        {
            base.OnCreate();
            SetJudgeFlag(JudgeFlag.SealdPiece, true);
        }

        public override void Matched(GimmickObjectCallbackParameter hit) =>
            RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
    }

    [Fact]
    public void A_fall_whose_way_is_taken_meanwhile_holds_nothing()
    {
        table.Lay("pbyk/rrgr/gybp");
        var board = table.Board;
        var (from, to) = (board.BlockInfoMap[0, 2], board.BlockInfoMap[1, 2]);
        to.DestroyGimmick();
        from.Gimmick!.RequestFunction(GimmickObjectFunction.Drop, new FunctionArgs { Route = [to], Delay = 0.1f });
        // The drop waits 0.1 before it starts, time enough to put a blue piece in its way; the
        // purple one then has to stay and become Normal again.
        to.Gimmick = board.PuzzleGimmickObjectManager.GetContainer(to, PieceOrigin.Initial);
        board.PuzzleGimmickObjectManager.Create(to.Gimmick, PieceType.Blue);
        table.WaitUntil(() => !board.IsMovingAll);
        Assert.Equal(
            (BlockState.Normal, PieceType.Purple, BlockState.Normal, PieceType.Blue), (from.State, from.PieceType, to.State, to.PieceType));
    }

    [Fact]
    public void A_pool_keeps_only_what_it_has_room_for()
    {
        table.Lay("pbyk/rrgr/gybp");
        var pool = new ObjectPool<EffectPieceShine>(new SceneObject("Home").Transform, capacity: 2, createNumber: 1);
        EffectPieceShine[] used = [pool.Get(), pool.Get(), pool.Get()];
        foreach (var thing in used)
            thing.DestroySelf();
        // Three came back but only two fit. The next Get hands out the last one kept, used[1], not
        // the third.
        Assert.Equal(2, pool.IdleCount);
        Assert.Same(used[1], pool.Get());
        Assert.True(used[1].IsActiveSelf);
    }

    sealed class Listener : GimmickBase
    {
        readonly List<string> heard;

        public Listener(PuzzleController board, GimmickType type, List<string> heard) : base(board) =>
            (GimmickType, this.heard, IsInitialized) = (type, heard, true);

        public override GimmickType GimmickType { get; }

        public bool IsBusy { set => IsActive = value; }

        /// <summary>
        /// ExistHighPriorityActive is read when the callback runs, not when it is added, so IsBusy
        /// may change between two rounds.
        /// </summary>
        public override void RegisterCallbacks() =>
            PuzzleGimmickManager.BeforePieceDrop.Add(
                this, (PuzzleController _) => heard.Add(ExistHighPriorityActive ? $"{GimmickType} waits" : $"{GimmickType}"));
    }
}
