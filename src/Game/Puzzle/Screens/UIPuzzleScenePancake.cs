using System.Numerics;
using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// The next pancake lands on the pile. A box that it has reached jumps off the meter and opens, and waits until the player has seen it.
/// </summary>
[Template("Puzzle/Prefabs/Event/Pancake/uiPuzzleScenePancake")]
public sealed class UIPuzzleScenePancake : PuzzleScreenBehaviour
{
    const float JumpTime = 0.4f, JumpHeight = 1.2f;

    [Part] readonly PancakeObject pile = null!;
    [Part("Table")] readonly CanvasGroup table = null!;
    [Part("Prize")] readonly SceneObject prize = null!;
    [Part("Prize/Box")] readonly PancakeEventSmallBoxObject box = null!;
    [Part("Prize/Headline")] readonly UITextControl headline = null!;

    PancakeEventRewardBoxDataBase.BoxData? reached;
    Sight sight;
    bool mayGoOn;

    public bool IsEnd { get; private set; }

    /// <param name="run">As it was before the stage.</param>
    public static UIPuzzleScenePancake Instantiate(PuzzleController board, PancakeRun run)
    {
        var screen = board.PuzzleManager.Make<UIPuzzleScenePancake>();
        screen.StartRoutine(screen.Play(run));
        return screen;
    }

    IEnumerator<Wait> Play(PancakeRun run)
    {
        var count = run.Count + 1;
        reached = run.BoxAt(count);
        (mayGoOn, sight) = (reached is null, Sight.Begin());
        pile.Show(run, count - 1);
        yield return Wait.Seconds(0.4f);
        yield return Wait.For(StartRoutine(pile.Add(count)));
        if (count >= run.Details.GaugeMaxNum)
        {
            headline.textID = "PANCAKE_DONE";
            yield return Wait.For(StartRoutine(pile.Complete()));
        }
        if (reached is not null)
        {
            ShowPrize();
            yield break;
        }
        yield return Wait.Seconds(0.9f);
        IsEnd = true;
    }

    void ShowPrize()
    {
        if (prize.IsActive)
            return;
        box.SetParameter(reached!, 0);
        prize.SetActive(true);
        StartRoutine(Jump(box.Transform, pile.TakeBox(reached!.MeterNum)));
    }

    /// <summary>In a bow to its place, where it opens. The table is cleared for it.</summary>
    IEnumerator<Wait> Jump(Transform box, Vector3 from)
    {
        var to = box.Position;
        for (var time = 0f; time < JumpTime; time += Global.DeltaTime)
        {
            var way = time / JumpTime;
            box.Position = Vector3.Lerp(from, to, way) + new Vector3(0, JumpHeight * MathF.Sin(way * MathF.PI), 0);
            table.Alpha = 1 - way;
            yield return Wait.Frame;
        }
        (box.Position, table.Alpha) = (to, 0);
        (mayGoOn, sight) = (true, Sight.Begin());
    }

    /// <summary>Whoever is in a hurry sees at least what was won.</summary>
    protected override void OnFrame()
    {
        if (mayGoOn)
            IsEnd |= sight.IsTouched;
        else if (InputManager.GetInputDown())
            ShowPrize();
    }
}
