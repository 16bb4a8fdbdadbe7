using System.Numerics;
using Tavi.Framework;
using Tavi.Utilities;

namespace Tavi.Puzzle;

/// <summary>The banner that tells what a stage asks for. A touch shortens its stay.</summary>
[Template("Puzzle/Prefabs/UI/uiStageStart")]
public sealed class UIStageStart : PuzzleScreenBehaviour
{
    const float START_POSY = 960, GOAL_POSY = -64, SlideTime = 0.5f, Before = 0.3f, Stay = 1.5f;

    [Part("Base")] readonly Transform banner = null!;
    [Part] readonly GoalList goals = null!;
    [Part("Image_Bar0..2")] readonly SceneObject[] difficulties = [];
    [Part("Image_Char0..4")] readonly SceneObject[] characters = [];
    readonly EasingVector move = new();
    float timer = Before;
    int state;

    /// <summary>It has left again.</summary>
    public bool IsFinished { get; private set; }

    public static UIStageStart Instantiate(PuzzleController board)
    {
        var screen = board.PuzzleManager.Make<UIStageStart>();
        screen.goals.Show(board.PuzzleTargetManager.TargetInformations, static goal => $"×  {goal.Max}");
        for (var i = 0; i < screen.difficulties.Length; i++)
            screen.difficulties[i].SetActive(i == (int)board.DifficultyType);
        for (var i = 0; i < screen.characters.Length; i++)
            screen.characters[i].SetActive(i == (int)board.PuzzleSkillItemManager.SkillType);
        return screen;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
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
