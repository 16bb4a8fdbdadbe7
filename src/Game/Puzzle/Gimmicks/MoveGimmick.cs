namespace Tavi.Puzzle;

/// <summary>
/// Base of the kinds that act once after every move of the player. Moves in quick succession are answered one after the other, and nobody
/// touches the board before the last answer is over.
/// </summary>
public abstract class MoveGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    const int Idle = 0, Waiting = 1, Acting = 2;

    int unanswered;

    public override void RegisterCallbacks()
    {
        PuzzleGimmickManager.MoveCountDecremented.Add(this, (PuzzleGimmickManager.MoveNews _) =>
        {
            if (!IsConcerned)
                return;
            unanswered++;
            CountMove();
        });
        PuzzleGimmickManager.BeforePieceDrop.Add(this, (PuzzleController _) => Update());
    }

    /// <summary>It changes the board just now.</summary>
    public bool IsAnswering => State == Acting;

    /// <summary>Acts once more, though nobody has moved.</summary>
    protected void Answer() => unanswered++;

    /// <summary>Whether there is anything on the board that would answer.</summary>
    protected virtual bool IsConcerned => true;

    /// <summary>The player has made a move; the answer comes later.</summary>
    protected virtual void CountMove() { }

    /// <summary>Whether the board is ready for the answer; asked once a frame until it is.</summary>
    protected abstract bool CheckStart();

    protected abstract void Start();

    /// <summary>One frame of the answer. True once it is over.</summary>
    protected abstract bool CheckEnd();

    void Update()
    {
        if (ExistHighPriorityActive)
            return;
        if (State == Idle && unanswered > 0)
        {
            Hold(PuzzleFlag.Type.DisableTouch);
            State = Waiting;
        }
        switch (State)
        {
            case Waiting when CheckStart():
                IsActive = true;
                Hold(PuzzleFlag.Type.Moving);
                Start();
                State = Acting;
                break;
            case Acting when CheckEnd():
                IsActive = false;
                Release(PuzzleFlag.Type.Moving);
                if (--unanswered == 0)
                    Release(PuzzleFlag.Type.DisableTouch);
                State = Idle;
                break;
        }
    }
}
