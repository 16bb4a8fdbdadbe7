namespace Tavi.Puzzle;

/// <summary>
/// Base of the kinds that send something to several cells when they are ready. Once the board is still each gets cells of its own; whoever
/// becomes ready meanwhile has its turn before the player. Too few cells may fill up as pieces fall, and at last it takes those that there
/// are.
/// </summary>
/// <typeparam name="T">What sends.</typeparam>
public abstract class VolleyGimmick<T>(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    const int Idle = 0, Aims = 1, Fires = 2, Rests = 3;
    const int MostTries = 4;
    const float RetryTime = 0.5f;

    readonly List<T> ready = [];
    readonly List<BlockInfo> targets = [];
    int flying, tries;

    /// <summary>Nothing is left to aim at, and only a move will change that.</summary>
    bool isWaitingForMove;

    /// <summary>How many cells each of them gets.</summary>
    protected abstract int Number { get; }

    /// <summary>What the chosen cells are busy with.</summary>
    protected abstract BlockState Marked { get; }

    protected virtual float RestTime => 0;

    protected abstract BlockInfo? FindTarget();

    /// <summary>Whether it can fire now; it was added a little earlier.</summary>
    protected virtual bool IsReady(T source) => true;

    /// <summary>Sends something to each of the cells, which reports back with <see cref="Arrived"/>.</summary>
    protected abstract void Fire(T source, BlockInfo[] cells);

    /// <summary>Everything has arrived.</summary>
    protected abstract void Finish(IReadOnlyList<BlockInfo> cells);

    public override void RegisterCallbacks()
    {
        PuzzleGimmickManager.MoveCountDecremented.Add(this, (PuzzleGimmickManager.MoveNews _) => isWaitingForMove = false);
        PuzzleGimmickManager.BeforePieceDrop.Add(this, (PuzzleController _) => Update());
    }

    protected void Add(T source) => ready.Add(source);

    protected void Arrived() => flying--;

    protected virtual void Update()
    {
        if (ExistHighPriorityActive)
            return;
        switch (State)
        {
            case Idle when ready.Count > 0 && !isWaitingForMove && !PuzzleController.PuzzleFlag.Check(PuzzleFlag.Type.Moving):
                IsActive = true;
                Hold(PuzzleFlag.Type.Moving);
                Hold(PuzzleFlag.Type.DisableTouch);
                BeginToAim();
                break;
            case Aims when !DecTimer() && ready.TrueForAll(IsReady):
                Hold(PuzzleFlag.Type.StopDropPiece);
                if (Aim())
                    State = Fires;
                else if (isWaitingForMove)
                    End();
                else
                {
                    tries++;
                    Release(PuzzleFlag.Type.StopDropPiece);
                    SetTimer(RetryTime);
                }
                break;
            case Fires when flying == 0:
                SetTimer(RestTime);
                State = Rests;
                break;
            case Rests when !DecTimer():
                Finish(targets);
                targets.Clear();
                if (ready.Count > 0)
                    BeginToAim();
                else
                    End();
                break;
        }
    }

    void BeginToAim()
    {
        Hold(PuzzleFlag.Type.StopDropPiece);
        tries = 0;
        SetTimer(0);
        State = Aims;
    }

    /// <summary>Lets all fire that find enough cells. False when none did.</summary>
    bool Aim()
    {
        var isLastTry = tries >= MostTries;
        var hasFired = false;
        while (ready.Count > 0)
        {
            var first = targets.Count;
            while (targets.Count < first + Number && FindTarget() is { } cell)
            {
                cell.State = Marked;
                targets.Add(cell);
            }
            if (targets.Count < first + Number && !isLastTry)
            {
                for (var i = first; i < targets.Count; i++)
                    targets[i].State = BlockState.Normal;
                targets.RemoveRange(first, targets.Count - first);
                break;
            }
            if (targets.Count == first && !FiresAtNothing)
            {
                isWaitingForMove = !hasFired;
                break;
            }
            flying += targets.Count - first;
            Fire(ready[0], [.. targets[first..]]);
            ready.RemoveAt(0);
            hasFired = true;
        }
        return hasFired;
    }

    /// <summary>Goes off even when nothing is left to hit; otherwise it keeps its charge for later.</summary>
    protected abstract bool FiresAtNothing { get; }

    void End()
    {
        Release(PuzzleFlag.Type.StopDropPiece);
        Release(PuzzleFlag.Type.DisableTouch);
        Release(PuzzleFlag.Type.Moving);
        IsActive = false;
        State = Idle;
    }
}
