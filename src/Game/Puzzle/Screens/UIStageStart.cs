/*
 * Slides a banner with the stage's goals, difficulty, character and time limit into view, holds it
 * there and slides it out again. Instantiate fills it in once; after that OnFrame drives a state
 * that only goes up, from Waiting to Leaving. Slide starts each movement and Move advances it, and
 * the object destroys itself after the second one.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>The banner that tells what a stage asks for. A touch shortens its stay, but never to less than a glance.</summary>
[Template("Puzzle/Prefabs/UI/uiStageStart")]
public sealed class UIStageStart : PuzzleScreenBehaviour
{
    const float START_POSY = 960, GOAL_POSY = -64, SlideTime = 0.35f, Before = 0.05f, Stay = 0.6f, Glance = 0.3f;

    const int Waiting = 0, Entering = 1, Staying = 2, Leaving = 3;

    [Part("Base")] readonly Transform banner = null!;
    [Part("Base")] readonly SpriteVariationControl panel = null!;
    [Part] readonly GoalList goals = null!;
    [Part("Image_Bar0..2")] readonly SceneObject[] difficulties = [];
    [Part("Image_Char0..4")] readonly SceneObject[] characters = [];
    [Part("Clock")] readonly SceneObject clock = null!;
    [Part("Clock/Time")] readonly Text time = null!;
    readonly EasingVector move = new();
    /// <summary>
    /// Counts down while Waiting, then is set to 0 and counts up while Staying.
    /// </summary>
    float timer = Before;
    int state;
    /// <summary>
    /// Once set it stays set, so a touch during the wait or the entrance still shortens the stay.
    /// </summary>
    bool isHurried;

    /// <summary>It has been seen, and leaves by itself: the board may be played.</summary>
    public bool IsFinished => state >= Leaving;

    public static UIStageStart Instantiate(PuzzleController board)
    {
        var screen = board.PuzzleManager.Make<UIStageStart>();
        screen.goals.Show(board.PuzzleTargetManager.TargetInformations, static goal => $"×  {goal.Max}");
        screen.panel.Select((int)board.DifficultyType);
        for (var i = 0; i < screen.difficulties.Length; i++)
            screen.difficulties[i].SetActive(i == (int)board.DifficultyType);
        for (var i = 0; i < screen.characters.Length; i++)
            screen.characters[i].SetActive(i == (int)board.PuzzleSkillItemManager.SkillType);
        screen.clock.SetActive(board.LimitType == LimitType.Time);
        // Filled in for stages without a time limit too, where the clock stays hidden.
        screen.time.Words = UIPuzzle.ClockText((int)board.LimitTimer);
        return screen;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        banner.SetLocalPositionY(START_POSY);
    }

    /// <summary>
    /// Untouched, the banner leaves after about 0.05 + 0.35 + 0.6 = 1 second; touched at once,
    /// after about 0.35 + 0.3 = 0.65.
    /// </summary>
    protected override void OnFrame()
    {
        isHurried |= state < Leaving && PuzzleController.TouchChecker.CheckTouchPuzzleScreen(SequenceBase.MY_NAME);
        switch (state)
        {
            case Waiting when isHurried || (timer -= Global.DeltaTime) <= 0:
                PlaySE(SeID.Start_ClearConditions);
                Slide(GOAL_POSY, Easing.Type.BackEasingOut);
                break;
            // The guard itself moves the banner each frame; the case is entered only on arrival.
            case Entering when Move():
                (timer, state) = (0, Staying);
                break;
            case Staying when (timer += Global.DeltaTime) >= (isHurried ? Glance : Stay):
                Slide(START_POSY, Easing.Type.BackEasingIn);
                break;
            case Leaving when Move():
                DestroySelf();
                break;
        }
    }

    bool Move()
    {
        var hasArrived = move.Run();
        banner.LocalPosition = new Vector3(move.NowPos, 0);
        return hasArrived;
    }

    /// <summary>
    /// Also steps the state on, so call it only from Waiting or Staying, whose next states are the
    /// ones that run Move.
    /// </summary>
    void Slide(float y, Easing.Type easing)
    {
        move.Initialize(banner.LocalPosition.AsVector2(), new Vector2(banner.LocalPosition.X, y), SlideTime, easing, easing);
        state++;
    }
}
