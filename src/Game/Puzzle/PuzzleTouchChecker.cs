using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Turns touches into moves: a swipe swaps two neighbours, so does a tap on one and then the other, and a second tap on a special piece
/// sets it off. Lessons can take the board over and leave only some moves.
/// </summary>
public sealed class PuzzleTouchChecker(PuzzleController puzzleController)
{
    static readonly int Touched = Animator.Hash("Touched");

    readonly record struct TouchAction(Vector2 Position, float Radius, Action Act);

    /// <summary>A cell that a lesson leaves free, with the ways that a swipe may take from it.</summary>
    public readonly record struct FlickBlockInfo(BlockInfo BlockInfo, FlickDir[] ValidFlickDirs);

    readonly CursorBehaviour cursor = CursorBehaviour.Instantiate();
    readonly PlayerMove move = new(puzzleController);
    readonly List<FlickBlockInfo> allowedCells = [];
    readonly List<TouchAction> touchActions = [];
    FlickDir[] allowedDirs = [];
    FlickDir[]? allowedFromHere;
    BlockInfo? start, selected;
    (GimmickObjectBase?, PieceType) chosen;
    Vector2 startPosition;
    Vector2? earlyTouch;
    FlickDir flickDir;
    bool hasStarted, firesBomb, isTransferControl;

    static Input Input => World.Current.Input;

    /// <summary>Swaps are not taken.</summary>
    public bool DisableFlick { get; set; }

    /// <summary>Special pieces are not set off by a second tap.</summary>
    public bool DisableDoubleTap { get; set; }

    /// <summary>A lesson has the board: without cells that it leaves free nothing can be touched.</summary>
    public bool TransferControl
    {
        get => isTransferControl;
        set
        {
            isTransferControl = value;
            puzzleController.MainUI.SetTouchEnable(!value);
            BackKeyManager.Instance.SetEnable(!value, BackKeyManager.BACKKEY_SET_ENABLE_GROBAL_NAME);
        }
    }

    /// <summary>Leaves a cell free, with the ways that a swipe may take from it; none takes all back.</summary>
    public void SetFlickBlockInfo(BlockInfo? blockInfo, params FlickDir[] flickDirs)
    {
        if (blockInfo is null)
            ResetFlickBlockInfo();
        else
            allowedCells.Add(new FlickBlockInfo(blockInfo, flickDirs));
    }

    public IReadOnlyList<FlickBlockInfo> AllowedCells => allowedCells;

    public void ResetFlickBlockInfo() => allowedCells.Clear();

    /// <summary>The only ways that swipes may take; none for all.</summary>
    public void SetFlickDirection(params FlickDir[] flickDirs) => allowedDirs = flickDirs;

    /// <summary>Something answers touches at a place of the world.</summary>
    public void AddTouchAction(Vector2 position, float radius, Action action) =>
        touchActions.Add(new TouchAction(position, radius, action));

    public void Finish() => touchActions.Clear();

    /// <summary>A touch has just ended, anywhere.</summary>
    public static bool CheckTouchScreen() => Input.Phase == TouchPhase.Ended;

    /// <summary>The same, unless anybody but one keeps touches away.</summary>
    public bool CheckTouchPuzzleScreen(string exclusionName) =>
        CheckTouchScreen() && !puzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DisableTouch, exclusionName);

    /// <summary>The touch that has just begun is for the board, although a lesson had it until now.</summary>
    public void TakeTouch() => earlyTouch = TouchPosition;

    /// <summary>The stage is won, or nothing is left to win it with.</summary>
    bool IsOver => puzzleController.IsLimit || puzzleController.PuzzleTargetManager.IsAllClear();

    /// <summary>Moves that are still on their way cannot be spent yet.</summary>
    bool CanMove => !puzzleController.PuzzleFlag.Check(PuzzleFlag.Type.DisableTouch)
        && !IsOver && puzzleController is not { LimitType: LimitType.Move, MoveCount: <= 0 }
        && (!TransferControl || allowedCells.Count > 0);

    /// <summary>Once a frame. Adds what the player's move has made, once its pieces have arrived.</summary>
    public void Run(List<MatchParam> actions)
    {
        // Who is quick touches the next piece before the last ones have arrived.
        if (!Input.IsHeld)
            earlyTouch = move.IsUnderWay && Input.Phase == TouchPhase.Began ? TouchPosition : null;
        if (move.IsUnderWay)
        {
            if (move.TryEnd(actions))
                (hasStarted, firesBomb, flickDir, selected) = (false, false, FlickDir.None, null);
            return;
        }
        if (MessageDialogManager.Instance.IsOpen)
        {
            (start, hasStarted) = (null, false);
            return;
        }
        // Something else has come into the cell.
        if (selected is not null && (selected.Gimmick, selected.PieceType) != chosen)
        {
            selected = null;
            if (!Input.IsHeld)
                cursor.Hide();
        }
        if (!CanMove)
        {
            if (IsOver)
                selected = null;
            // Who lets go meanwhile no longer wants to swap.
            if (!Input.IsHeld || IsOver)
            {
                (hasStarted, flickDir) = (false, FlickDir.None);
                ShowSelected();
            }
            return;
        }
        var isQuickSwipe = ReadTouch();
        if (DisableFlick)
            flickDir = FlickDir.None;
        firesBomb &= !DisableDoubleTap;
        if (flickDir == FlickDir.None && !firesBomb)
            return;

        puzzleController.ShuffleCount = 0;
        selected = null;
        cursor.Hide();
        if (firesBomb)
            move.Fire(start!);
        // A swap that cannot be made now is tried again while the finger stays down.
        else if (!move.TrySwap(CellAt(startPosition), flickDir) && isQuickSwipe)
            flickDir = FlickDir.None;
    }

    // ---- touches

    static Vector2 TouchPosition => (Camera.Main?.ScreenToWorld(Input.Position) ?? default).AsVector2();

    /// <summary>In high windows the menu opens over the board.</summary>
    static bool IsOnButton => World.Current.Pointer.Find(Input.Position)?.GetInParents<Button>() is not null;

    /// <summary>The cell under the touch; none if that is for a button.</summary>
    public BlockInfo? TouchedCell => IsOnButton ? null : CellAt(TouchPosition);

    BlockInfo? CellAt(Vector2 position) => puzzleController.GetBlockInfo(puzzleController.CalcBlockPosition(position));

    /// <summary>Finds out what the player wants. True when the finger was gone before a frame saw how far it had come.</summary>
    bool ReadTouch()
    {
        switch (Input.Phase)
        {
            case TouchPhase.Began:
                Begin(TouchPosition);
                break;
            case TouchPhase.Moved or TouchPhase.Stationary when earlyTouch is { } position:
                Begin(position);
                earlyTouch = null;
                break;
            case TouchPhase.Moved when hasStarted && flickDir == FlickDir.None:
                flickDir = FindSwipe(TouchPosition - startPosition);
                break;
            case TouchPhase.Ended
                when hasStarted && flickDir == FlickDir.None && FindSwipe(TouchPosition - startPosition) is var swipe and not FlickDir.None:
                (hasStarted, flickDir) = (false, swipe);
                return true;
            case TouchPhase.Ended:
                End(TouchedCell);
                break;
            case TouchPhase.Canceled:
                (hasStarted, flickDir) = (false, FlickDir.None);
                break;
        }
        return false;
    }

    void Begin(Vector2 position)
    {
        (hasStarted, firesBomb, flickDir, start, startPosition) = (false, false, FlickDir.None, null, position);
        if (IsOnButton)
            return;
        foreach (var touch in touchActions)
            if (Vector2.Distance(touch.Position, position) <= touch.Radius)
                touch.Act();
        var cell = CellAt(position);
        allowedFromHere = null;
        if (allowedCells.Count > 0)
        {
            var index = allowedCells.FindIndex(allowed => allowed.BlockInfo == cell);
            if (index < 0)
                return;
            allowedFromHere = allowedCells[index].ValidFlickDirs;
        }
        if (cell is null)
            return;
        if (cell.Gimmick is { } content)
        {
            if (!cell.CanFlick)
                PlaySE(content.Tap());
        }
        else if (cell.BlockType > BlockType.Block && !cell.IsExistLily)
            PlaySE(SeID.Tap_River);
        // What is about to land can be taken hold of; its swap waits until it has.
        if (!cell.CheckTouchPossible && cell.DropGimmick is null)
            return;
        start = cell;
        hasStarted = true;
        cursor.Show(cell.Position);
        if (cell.State == BlockState.Normal)
            cell.Gimmick?.GetHighestGimmickObject()?.PlayAnimation(Touched);
    }

    FlickDir FindSwipe(Vector2 way)
    {
        var dir = MathF.Abs(way.X) > MathF.Abs(way.Y)
            ? MathF.Abs(way.X) < Gesture.SwipeDistance ? FlickDir.None : way.X < 0 ? FlickDir.Left : FlickDir.Right
            : MathF.Abs(way.Y) < Gesture.SwipeDistance ? FlickDir.None : way.Y >= 0 ? FlickDir.Up : FlickDir.Down;
        return allowedDirs.Length > 0 && !allowedDirs.Contains(dir) || allowedFromHere?.Contains(dir) == false ? FlickDir.None : dir;
    }

    void End(BlockInfo? cell)
    {
        (hasStarted, firesBomb, flickDir) = (false, false, FlickDir.None);
        if (cell is null || cell != start)
        {
            // Let go elsewhere: what was chosen before still is.
            ShowSelected();
            return;
        }
        if (cell == selected && cell.PieceType.IsBomb() && cell.State == BlockState.Normal)
            firesBomb = true;
        else if (selected is { } other && cell.Position.DirectionTo(other.Position) is var dir and not FlickDir.None)
            flickDir = dir;
        else
        {
            (selected, chosen) = (cell, (cell.Gimmick, cell.PieceType));
            if (cell.CanFlick)
                PlaySE(cell.Gimmick!.Tap());
        }
    }

    void ShowSelected()
    {
        if (selected is null)
            cursor.Hide();
        else
            cursor.Show(selected.Position);
    }

    void PlaySE(SeID sound)
    {
        if (sound != SeID.None)
            puzzleController.PuzzleManager.PuzzleSoundManager?.PlaySE(sound);
    }
}
