using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Base of the controllers of obstacles whose rules reach over the whole board. One of each kind lives as long as the board.
/// </summary>
public abstract class GimmickBase(PuzzleController puzzleController)
{
    Countdown timer;

    protected PuzzleController PuzzleController { get; } = puzzleController;

    protected PuzzleGimmickManager PuzzleGimmickManager => PuzzleController.PuzzleGimmickManager;

    protected ScriptablePuzzleStage StageData => PuzzleController.PuzzleManager.StageData;

    /// <summary>The pictures of its objects, for a kind that has several.</summary>
    public SpritePackObject? SpritePack { get; private set; }

    public virtual GimmickType GimmickType => GimmickType.Default;

    /// <summary>The moments of the stage at which its new pieces are due; none when it brings none.</summary>
    public virtual AppearTimingDataType? AppearTiming => null;

    /// <summary>Set once the stage really has such obstacles; others take no part.</summary>
    public bool IsInitialized { get; protected set; }

    /// <summary>In the middle of something that those below it must wait for.</summary>
    public bool IsActive { get; protected set; }

    protected int State { get; set; }

    /// <summary>Subscribes to the events that it needs.</summary>
    public virtual void RegisterCallbacks() { }

    /// <summary>Offers something for the empty container of a new piece. True when it has filled it.</summary>
    public virtual bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container) => false;

    /// <summary>Takes pictures that have been loaded with the stage.</summary>
    protected void SetSpritePack(string path) =>
        SpritePack = ResourceManager.Instance.GetResource<SpritePackObject>(path);

    protected void SetTimer(float seconds) => timer.Set(seconds);

    protected bool DecTimer() => timer.Step();

    /// <summary>Someone with more weight is at work, or a lesson has the board.</summary>
    protected bool ExistHighPriorityActive =>
        PuzzleController.TouchChecker.TransferControl || PuzzleGimmickManager.HighPriorityActiveGimmickBase is not null;
}
