/*
 * Opens the window before a stage and checks which answer it gives and what it offers. Each case
 * has its own Journey, driven by commands in words; two tests create the window directly to read
 * its Answer, the third goes through the buttons of the adventure scene.
 */
using System.Numerics;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Puzzle;
using Tavi.Storage;
using static Tavi.Puzzle.UIPuzzleStart;

namespace Tavi.Tests;

/// <summary>The window before a stage.</summary>
public sealed class PuzzleStartTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    /// <summary>
    /// With no lives left a normal start fails, while the window in challenge mode still lets the
    /// player go on or go home.
    /// </summary>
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

    [Theory]
    [InlineData(0, "shown")]
    [InlineData(1, "gone")]
    public void A_booster_for_an_advert_is_kept_until_the_first_move(int moves, string isThere)
    {
        journey.Take("scene", "adventure");
        journey.Take("reach", "12");
        // Index 0 stands for the booster whose button is looked for at the end, Button_Booster_0.
        ParameterManager.Instance.TempParameter.AdRewardBoosterGetIndex = 0;
        journey.Take("tap", "PuzzleMove_Button");
        journey.Take("tap", "Text_Play");
        journey.Take("play", $"{moves}");
        journey.Take("back");
        // After a move, going back asks before the stage is left, and the extra taps answer that;
        // without a move there is nothing to tap.
        if (moves > 0)
        {
            journey.Take("tap", "Quit stage");
            journey.Take("tap", "Not now");
        }
        journey.Take("scene", "adventure");
        journey.Take("tap", "PuzzleMove_Button");
        journey.Take("wait", "1");
        // The expectation is itself the command, "shown" or "gone".
        journey.Take(isThere, "Button_Booster_0/Image_AdCheck");
    }

    [Theory]
    [InlineData(0.05f)]
    [InlineData(0.95f)]
    public void A_tap_that_is_quicker_than_the_window_counts_where_it_will_stand(float across)
    {
        journey.Take("scene", "adventure");
        var stage = journey.World.Assets.Load<ScriptablePuzzleStage>("Puzzle/Stage/Normal/std_n00001")!;
        // This first window serves only to measure where the button stands once it has settled.
        // The point lies near its left or right end, where a window still on the move would miss
        // it.
        var button = Instantiate(Mode.Normal, stage)!.PlayButton;
        journey.Take("wait", "1");
        var area = button.Object.Rect!;
        var place = Camera.Main!.WorldToScreen(Vector3.Transform(
            new Vector3(float.Lerp(area.Min.X, area.Max.X, across), 0, 0), button.ToWorld));
        journey.World.Gesture.HasAsked = true;
        var dialog = Instantiate(Mode.Normal, stage)!;
        // One frame for the new window, one for the press, and the release follows at once, long
        // before the second that the first window was given to settle.
        journey.Step();
        journey.World.Input.Point(place, pressed: true);
        journey.Step();
        journey.World.Input.Point(place, pressed: false);
        journey.Take("wait", "1");
        Assert.Equal(Result.Play, dialog.Answer);
    }

    public void Dispose() => journey.Dispose();
}
