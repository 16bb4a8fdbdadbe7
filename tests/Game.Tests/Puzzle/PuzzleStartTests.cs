using Tavi.Drive;
using Tavi.Puzzle;
using static Tavi.Puzzle.UIPuzzleStart;

namespace Tavi.Tests;

/// <summary>The window before a stage.</summary>
public sealed class PuzzleStartTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    [Theory]
    [InlineData(Mode.Normal, "Base_Play/Button_Play", Result.Failure)]
    [InlineData(Mode.Challenge, "Button_Next", Result.Play)]
    [InlineData(Mode.Challenge, "Button_Home", Result.Cancel)]
    public void Without_a_life_only_a_win_leads_on(Mode mode, string button, Result answer)
    {
        journey.Take("scene", "adventure");
        journey.Take("have", "no", "lives");
        var dialog = Instantiate(mode, journey.World.Assets.Load<ScriptablePuzzleStage>("Puzzle/Stage/Normal/std_n00001")!)!;
        journey.Take("wait", "1");
        journey.Take("tap", button);
        journey.Take("wait", "1");
        Assert.Equal(answer, dialog.Answer);
    }

    public void Dispose() => journey.Dispose();
}
