using System.Numerics;
using Tavi.Framework;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>The banner that tells what a stage asks for. A touch shortens its stay.</summary>
public sealed class UIStageStart : PuzzleScreenBehaviour
{
    const float START_POSY = 960, GOAL_POSY = -64, SlideTime = 0.5f, Before = 0.3f, Stay = 1.5f;

    readonly EasingVector move = new();
    Transform banner = null!;
    float timer = Before;
    int state;

    /// <summary>It has left again.</summary>
    public bool IsFinished { get; private set; }

    public static UIStageStart Instantiate(PuzzleController board)
    {
        var screen = board.PuzzleManager.Make<UIStageStart>(TemplateID.UI_STAGE_START);
        var goals = board.PuzzleTargetManager.TargetInformations;
        GoalList.Show(screen.banner, goals, static goal => $"×  {goal.Max}");
        for (var i = 0; i < 3; i++)
            screen.banner.Find($"Image_Bar{i}")?.Object.SetActive(i == (int)board.DifficultyType);
        for (var i = 0; i < 5; i++)
            screen.banner.Find($"Image_Char{i}")?.Object.SetActive(i == (int)board.PuzzleSkillItemManager.SkillType);
        return screen;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        banner = Child("Base");
        banner.LocalPosition = banner.LocalPosition with { Y = START_POSY };
    }

    protected override void OnFrame()
    {
        switch (state)
        {
            case 0 or 2:
                if (PuzzleController.TouchChecker.CheckTouchPuzzleScreen(SequenceBase.MY_NAME))
                    timer = 0;
                if ((timer -= Global.DeltaTime) > 0)
                    return;
                Slide(state == 0 ? GOAL_POSY : START_POSY, state == 0 ? Easing.Type.BackEasingOut : Easing.Type.BackEasingIn);
                if (state == 0)
                    PlaySE(SeID.Start_ClearConditions);
                state++;
                break;
            case 1 or 3:
                var hasArrived = move.Run();
                banner.LocalPosition = new Vector3(move.NowPos, 0);
                if (!hasArrived)
                    return;
                IsFinished = state == 3;
                (timer, state) = (Stay, state + 1);
                break;
        }
    }

    void Slide(float y, Easing.Type easing) =>
        move.Initialize(banner.LocalPosition.AsVector2(), new Vector2(banner.LocalPosition.X, y), SlideTime, easing, easing);
}
