using Tavi.Events;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The next pancake lands on the pile; a box that it has reached opens. A touch goes on, and after a while it does so by itself.</summary>
[Template("Puzzle/Prefabs/Event/Pancake/uiPuzzleScenePancake")]
public sealed class UIPuzzleScenePancake : PuzzleScreenBehaviour
{
    [Part] readonly PancakeObject pile = null!;
    [Part("Prize")] readonly SceneObject prize = null!;
    [Part("Prize/Box")] readonly PancakeEventSmallBoxObject box = null!;
    [Part("Prize/Headline")] readonly UITextControl headline = null!;

    PancakeEventRewardBoxDataBase.BoxData? reached;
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
        mayGoOn = reached is null;
        pile.Show(run, count - 1);
        yield return Wait.Seconds(0.6f);
        yield return Wait.For(StartRoutine(pile.Add(count)));
        if (count >= run.Details.GaugeMaxNum)
        {
            headline.textID = "PANCAKE_DONE";
            yield return Wait.For(StartRoutine(pile.Complete()));
        }
        if (reached is not null)
        {
            ShowPrize();
            yield return Wait.Seconds(1.2f);
        }
        mayGoOn = true;
        yield return Wait.Seconds(reached is null ? 0.9f : 5);
        IsEnd = true;
    }

    void ShowPrize()
    {
        if (prize.IsActive)
            return;
        box.SetParameter(reached!, 0);
        prize.SetActive(true);
    }

    /// <summary>Whoever is in a hurry sees at least what was won.</summary>
    protected override void OnFrame()
    {
        if (!InputManager.GetInputDown())
            return;
        if (mayGoOn || prize.IsActive)
            IsEnd = true;
        else
            ShowPrize();
    }
}
