/*
 * Describes the rows of the overlay's pages. DebugManager calls a page's method when it shows that
 * page, so limits and lists are those of that moment. Values are not copied into the rows: each
 * has a getter, which is asked again while the page is open, and a setter that goes straight to
 * the player's saved parameters, the running stage or the story.
 */
using Tavi.Adventure;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Debugging;

/// <summary>What can be changed while the game runs. A new page, or a new row, is one line here.</summary>
static class DebugPages
{
    /// <summary>
    /// Holds the methods without calling them, so the list can be made before there is a player.
    /// The order is that of the tabs, and the first page is the one the overlay starts with.
    /// </summary>
    public static readonly IReadOnlyList<DebugPage> All =
        [new("Player", Player), new("Stage", Stage), new("Story", Story), new("Open", Open)];

    static ParameterManager Owner => ParameterManager.Instance;

    static StatusParameter Status => Owner.GameParameter.StatusParameter;

    static IEnumerable<DebugRow> Player()
    {
        var hearts = Owner.GameParameter.HeartParameter;
        // Coins are changed through AddCoinNum, which gets the difference: from 1200 down to 1100
        // it is given -100. The language ends one below Max, though Words has a name for Max as
        // well.
        return
        [
            new DebugValue("Coins", 1_000_000, static () => Owner.GetCoinNum(),
                static to => Owner.AddCoinNum((int)(to - Owner.GetCoinNum())))
                { Step = 100 },
            new DebugValue("Ideas", 99, static () => Owner.GetSparkleNum(), static to => Owner.SetSparkleNum((int)to)),
            new DebugValue("Lives", hearts.HeartMaxCount, () => hearts.Value, to =>
            {
                // Empties the hearts before adding, so the result does not depend on what was
                // there: from 3 to 5 it uses 3 and adds 5.
                hearts.UseHeart(hearts.Value);
                hearts.AddHeart((int)to);
            }),
            new DebugValue("Bombs", 99, static () => Status.BombNum, static to => Status.BombNum = (int)to),
            new DebugValue("Rainbow stars", 99, static () => Status.RainbowNum, static to => Status.RainbowNum = (int)to),
            new DebugValue("Dynamite and star", 99, static () => Status.DynamiteAndRainbowNum,
                static to => Status.DynamiteAndRainbowNum = (int)to),
            new DebugValue("Hammers", 99, static () => Status.SpoonNum, static to => Status.SpoonNum = (int)to),
            new DebugValue("Language", (int)LanguageType.Max - 1, static () => (int)Owner.GetLanguage(), SetLanguage)
                { Words = Enum.GetNames<LanguageType>() }
        ];
    }

    /// <summary>What can be read changes at once; what code has written follows when it is written next.</summary>
    static void SetLanguage(float language)
    {
        // The language has to be set before the texts are told to update, or they would be written
        // in the old one.
        Owner.SetLanguage((LanguageType)language);
        foreach (var text in World.Current.FindAll<UITextControl>())
            text.UpdateText();
    }

    /// <summary>
    /// Without a running stage the moves read 0, and setting them does nothing.
    /// </summary>
    static IEnumerable<DebugRow> Stage() =>
    [
        new DebugValue("Stage", 999, static () => Owner.GetPuzzleStageNo(), static to => Owner.SetPuzzleStageNo((int)to)),
        new DebugAction("Play it", static () => StageShortcut.Begin(Owner.GetPuzzleStageNo())),
        new DebugAction("Forget all lessons", static () => Owner.GameParameter.TutorialParameter.Forget()),
        new DebugValue("Moves left", 99, static () => PuzzleController.Instance?.MoveCount ?? 0, static to =>
        {
            // The count alone does not redraw the display, hence the call after it.
            PuzzleController.Instance?.MoveCount = (int)to;
            PuzzleController.Instance?.UpdateLimitDisplay();
        }),
        new DebugValue("Speed", 4, static () => Global.GameSpeed, static to => Global.GameSpeed = to)
    ];

    static IEnumerable<DebugRow> Story()
    {
        // The order matters: the present step is the last one whose value is not above the
        // progress. With steps at 10, 20 and 30 and a progress of 25 that is index 1; before the
        // first step the search gives -1, which becomes 0.
        var steps = new ScenarioProgressDataBase().GetDataArray().OrderBy(static step => step.Value).ToList();
        return
        [
            new DebugValue("Step", steps.Count - 1,
                () => Math.Max(0, steps.FindLastIndex(static step => step.Value <= Owner.GetScenarioProgress())),
                to => AdventureParameter.JumpTo(steps[(int)to].Value)) { Words = [.. steps.Select(static step => step.Key)] },
            new DebugAction("Back to the title", GameManager.ReturnToTitle)
        ];
    }

    /// <summary>
    /// Leaves out entries without an action, and those at home in another scene than the present
    /// one. Changing the scene needs the page to be opened again.
    /// </summary>
    static IEnumerable<DebugRow> Open() => WindowList.All
        .Where(static window => window.Open is not null
            && (window.Place == GameSceneType.UNKNOWN || window.Place == GameSceneManager.Instance.CurrentSceneType))
        .Select(static window => new DebugAction(window.Name, window.Open!));
}
