using System.Collections;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// One stretch of a stage, from the start banner to the exit. Exactly one runs at a time, a step a frame, and ends by naming the next.
/// </summary>
public abstract class SequenceBase(PuzzleController puzzleController)
{
    public const string MY_NAME = "Sequence";
    const string UsualMusic = "BGM_C001_N001_V001", QuickMusic = "BGM_C001_N004_V001";

    IEnumerator? steps;
    Countdown timer;

    protected PuzzleController PuzzleController { get; } = puzzleController;

    protected PuzzleManager PuzzleManager => PuzzleController.PuzzleManager;

    protected UIPuzzle MainUI => PuzzleController.MainUI;

    /// <summary>That of the place, or a quicker piece against the clock.</summary>
    protected string Music => PuzzleController.LimitType == LimitType.Time ? QuickMusic
        : ParameterManager.Instance.TempParameter.PuzzleMusic is { Length: > 0 } own ? own : UsualMusic;

    /// <summary>Begins anew.</summary>
    public void Reset() => (steps, timer) = (null, default);

    /// <summary>One frame.</summary>
    public void Sequence() => (steps ??= Play()).MoveNext();

    /// <summary>
    /// All that happens, from top to bottom; "yield return null" ends a frame. After the last step the stage waits for its end, unless the
    /// next sequence was named.
    /// </summary>
    protected abstract IEnumerator Play();

    protected void SetTimer(float seconds) => timer.Set(seconds);

    /// <summary>True while time is left.</summary>
    protected bool DecTimer() => timer.Step();

    protected void PlaySE(SeID sound, float volume = 1) => PuzzleManager.PuzzleSoundManager?.PlaySE(sound, volume);

    protected void PlayJingle(SeID jingle, float seconds) => PuzzleManager.PuzzleSoundManager?.PlayJingle(jingle, Music, seconds);

    protected void Hold(PuzzleFlag.Type flag) => PuzzleController.PuzzleFlag.Add(flag, MY_NAME);

    protected void Release(PuzzleFlag.Type flag) => PuzzleController.PuzzleFlag.Remove(flag, MY_NAME);

    /// <summary>Takes the board out of the player's hands.</summary>
    protected void HoldBoard()
    {
        MainUI.SetTouchEnable(false);
        Hold(PuzzleFlag.Type.DisableTouch);
        PuzzleController.IsActiveLimitTimer = false;
    }
}
