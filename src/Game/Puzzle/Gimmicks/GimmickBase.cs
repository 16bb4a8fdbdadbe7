using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Base of the controllers of obstacles whose rules reach over the whole board. One of each kind lives as long as the board.
/// </summary>
public abstract class GimmickBase(PuzzleController puzzleController)
{
    Countdown timer;

    /// <summary>Under which it holds the board's flags.</summary>
    string Name => field ??= GetType().Name.Replace("Gimmick", "");

    protected PuzzleController PuzzleController { get; } = puzzleController;

    protected PuzzleGimmickManager PuzzleGimmickManager => PuzzleController.PuzzleGimmickManager;

    protected ScriptablePuzzleStage StageData => PuzzleController.PuzzleManager.StageData;

    /// <summary>The pictures of its objects, for a kind that has several.</summary>
    public SpritePackObject? SpritePack { get; private set; }

    public virtual GimmickType GimmickType => GimmickType.Default;

    /// <summary>The moments of the stage at which its new pieces are due; none when it brings none.</summary>
    public virtual AppearTimingDataType? AppearTiming => null;

    /// <summary>What its objects are made of.</summary>
    public virtual string[] Templates => [];

    /// <summary>Set once the stage really has such obstacles; others take no part.</summary>
    public bool IsInitialized { get; protected set; }

    /// <summary>In the middle of something that those below it must wait for.</summary>
    public bool IsActive { get; protected set; }

    /// <summary>What it is about to take along is still to be seen on its way.</summary>
    public virtual bool WaitsForView => false;

    protected int State { get; set; }

    /// <summary>Whether the stage has such obstacles; the usual sign is a cell of its layer that is not 0.</summary>
    public virtual bool IsWanted(byte[,] map)
    {
        foreach (var value in map)
            if (value != 0)
                return true;
        return false;
    }

    /// <summary>Lays its objects by its layer of the stage.</summary>
    public virtual void Initialize(byte[,] map) => IsInitialized = true;

    /// <summary>Lays the rest once other things lie on the board.</summary>
    public virtual void Initialize2(byte[,] map) { }

    /// <summary>Subscribes to the events that it needs.</summary>
    public virtual void RegisterCallbacks() { }

    /// <summary>Offers something for the empty container of a new piece. True when it has filled it.</summary>
    public virtual bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container) => false;

    /// <summary>Takes pictures that have been loaded with the stage.</summary>
    protected void SetSpritePack(string path) =>
        SpritePack = ResourceManager.Instance.GetResource<SpritePackObject>(path);

    /// <summary>The cells of a layer that are not 0, row by row.</summary>
    protected IEnumerable<(BlockInfo Cell, byte Value)> CellsOf(byte[,] map)
    {
        foreach (var cell in PuzzleController.BlockInfoMap)
            if (map[cell.Position.Y, cell.Position.X] is var value and not 0)
                yield return (cell, value);
    }

    /// <summary>Puts an object into a cell.</summary>
    protected T Lay<T>(BlockInfo cell, string template) where T : GimmickObject
    {
        var thing = PuzzleManager.Make<T>(template);
        PuzzleController.PuzzleGimmickObjectManager.GetContainer(cell).AddGimmickObject(thing);
        return thing;
    }

    /// <summary>Whether chance and the room on the board let another piece of a kind drop in.</summary>
    /// <param name="rate">Percent of all new pieces.</param>
    /// <param name="most">That may be there at a time.</param>
    protected bool MayDropIn(int rate, int most, Func<GimmickObjectBase, bool> isKind) => !PuzzleController.IsStageClear && rate > 0
        && CountOf(isKind) < most && StaticFunctions.RandomForPCG32(0, 100) < rate;

    /// <summary>How many of a kind lie on the board or fall.</summary>
    protected int CountOf(Func<GimmickObjectBase, bool> isKind)
    {
        var count = PuzzleController.FallingObjects.Count(isKind);
        foreach (var cell in PuzzleController.BlockInfoMap)
            count += cell.Gimmick is { } container && isKind(container) && !PuzzleController.FallingObjects.Contains(container) ? 1 : 0;
        return count;
    }

    protected void Hold(PuzzleFlag.Type flag) => PuzzleController.PuzzleFlag.Add(flag, Name);

    protected void Release(PuzzleFlag.Type flag) => PuzzleController.PuzzleFlag.Remove(flag, Name);

    /// <summary>The cell's content, which has been moved, is checked for matches once nobody is busy.</summary>
    protected void AddReserveBlockInfo(BlockInfo cell) => PuzzleGimmickManager.AddReserveBlockInfo(cell);

    protected void PlaySE(SeID sound) => PuzzleController.PuzzleManager.PuzzleSoundManager?.PlaySE(sound);

    protected void SetTimer(float seconds) => timer.Set(seconds);

    protected bool DecTimer() => timer.Step();

    /// <summary>
    /// Someone with more weight is at work, or a lesson has the board. Who has begun before the lesson came to its end all the same: the
    /// lesson waits for the board to be still.
    /// </summary>
    protected bool ExistHighPriorityActive => !IsActive && PuzzleController.TouchChecker.TransferControl
        || PuzzleGimmickManager.HighPriorityActiveGimmickBase is not null;
}
