/*
 * Plays the hub between the stages through a Journey and checks missions, their cost in ideas,
 * dialogs, speech balloons and the locks on the player's input. The constructor leads to the
 * adventure scene, so the tests begin there. Most steps are words given to Take, as a player would
 * act; Hub and Player are asked directly for state that cannot be seen. Begin pays for and starts
 * the mission that Offered names, and Offered moves on once that mission is done.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Engine;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Tests.Adventure;

/// <summary>Between the stages: missions, what they cost, and that the player can always go on.</summary>
public sealed class MissionTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    public MissionTests() => journey.Take("scene", "adventure");

    /// <summary>
    /// Asked for anew at each use, so no test holds on to a manager that a restart or a change of
    /// scene has replaced.
    /// </summary>
    static AdventureManager Hub => AdventureManager.Instance;

    static ParameterManager Player => ParameterManager.Instance;

    public void Dispose() => journey.Dispose();

    /// <summary>
    /// The first in the list. Tests that play it keep the old value first, to see afterwards that
    /// another has taken its place.
    /// </summary>
    static ScenarioDataBase.ScenarioItem Offered => Hub.AdvParameter.CopyScenarioInfoList()[0];

    void Begin()
    {
        // One idea more than the mission costs, so that something is left over and a second
        // payment would show.
        journey.Take("have", $"{Offered.IdeaPoint + 1}", "ideas");
        journey.Take("tap", "Mission_Button");
        journey.Take("tap", "Start_Button");
    }

    [Fact]
    public void A_mission_takes_its_ideas_once_however_often_it_is_tapped()
    {
        var mission = Offered;
        Begin();
        // The start has been tapped already, so a second tap on the card must be refused.
        Assert.False(Hub.UI!.PopupUI.Get<UIMissionDialog>()!.Center!.TapAction());
        journey.Take("back");
        journey.Take("read", "1");
        // Whatever saves the game now, an end by force costs nothing.
        Assert.Equal((2, true), (Player.GetSparkleNum(), Hub.Gate.NowAllButtonActive));
        // Counters that have gone do not lie over the scene.
        Assert.False(journey.TryTap("UIAdventureCoin"));
        journey.Take("read");
        journey.Take("scene", "adventure");
        Assert.Equal(1, Player.GetSparkleNum());
        Assert.NotEqual(mission, Offered);
    }

    [Fact]
    public void The_first_gift_is_shown_once()
    {
        journey.Take("have", "0", "days");
        journey.Take("clock", "2027-05-14");
        journey.Take("restart");
        journey.Take("text", "A warm welcome!");
        journey.Take("scene", "adventure");
        Begin();
        journey.Take("read");
        // The text is expected not to come, so the time to wait for it is cut short.
        journey.Take("limit", "10");
        journey.Take("hurry");
        Assert.Throws<StepFailed>(() => journey.Take("text", "A warm welcome!"));
    }

    [Fact]
    public void Scenes_leave_no_sources_of_sound_behind()
    {
        // The first scene may create sources that are kept for later. Comparing the count after
        // one scene with that after two shows whether they keep piling up.
        Assert.Equal(Play(), Play());

        int Play()
        {
            journey.Take("scene", "S001_F000_E001_C010");
            journey.Take("read");
            journey.Take("scene", "adventure");
            return journey.World.FindAll<SoundChannel>(withInactive: true).Count;
        }
    }

    [Fact]
    public void A_button_is_heard_without_the_place_behind_it()
    {
        var heard = new List<string>();
        journey.World.Sounds.Started += voice => heard.Add(Path.GetFileName(voice.Sound.Name));
        journey.Take("tap", "710", "200");
        journey.Take("tap", "MainMenu_Button");
        // The first tap hits a place in the scene, the second a button that lies over it. If the
        // button let its tap through, the sound of the place would be heard twice.
        Assert.Equal(["SE_S_C001_N001_V001", "SE_S_C002_N001_V001"],
            heard.Where(static name => name.StartsWith("SE_S_C00", StringComparison.Ordinal)).Take(2));
        Assert.Single(heard, "SE_S_C001_N001_V001");
    }

    [Fact]
    public void Whoever_asks_for_a_scene_that_cannot_begin_hears_of_it()
    {
        var told = "";
        // The request goes past the dialog. It must answer with Cancel once and without
        // RequestDone, and must not leave the player locked.
        Hub.Scenes.RequestDoScanrioLuaScript(new(
            Offered.ID, IsMainScenario: true, HideMainUI: false, IsOneShot: false, IsCloseLoading: false, IsTutorial: false,
            RequestDone: () => told += "done", Cancel: () => told += "cancelled"));
        journey.Step(3);
        Assert.Equal(("cancelled", true), (told, Hub.Gate.CanUserAction()));
    }

    [Fact]
    public void Without_enough_ideas_the_way_leads_to_the_next_stage()
    {
        journey.Take("tap", "Mission_Button");
        journey.Take("tap", "Start_Button");
        // The dialog that opens names the cost, and its button leads to the puzzle without taking
        // or giving ideas.
        journey.Take("text", $"/{Offered.IdeaPoint}");
        journey.Take("tap", "PuzzleStart_Button");
        journey.Take("tap", "Text_Play");
        journey.Take("scene", "puzzle");
        Assert.Equal(0, Player.GetSparkleNum());
    }

    [Fact]
    public void A_dialog_without_missions_can_be_closed()
    {
        // The list is empty now, so the dialog opens without a card in the middle.
        Hub.AdvParameter.RemoveScenarioInfo(Offered.ID);
        Hub.UI!.PopupUI.SetMissionDialog("");
        journey.Take("wait", "1");
        journey.Take("back");
        journey.Take("scene", "adventure");
        journey.Take("gone", "MissionDialog_Window");
    }

    [Fact]
    public void A_dialog_that_follows_another_at_once_is_switched_off_with_all_buttons()
    {
        for (var i = 0; i < 2; i++)
        {
            // In the second round the dialog is closed and opened again with no frame between. The
            // closing of the old one must not take the new one's buttons off the list that the
            // gate switches.
            Hub.UI!.PopupUI.SetPopupUIActive(false, false, ePopupUIType.MissionDialog, true);
            Hub.UI.PopupUI.SetMissionDialog("");
            if (i == 0)
                journey.Take("wait", "1");
        }
        journey.Take("wait", "1");
        Assert.True(IsUsable());
        Hub.Gate.SetAllButtonActive(false);
        Assert.False(IsUsable());

        bool IsUsable() =>
            journey.World.FindAll<Button>().Exists(static button => button.Object.Name == "Start_Button" && button.CanBeUsed);
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(2, 1, 1)]
    [InlineData(2, 2, 1)]
    [InlineData(3, 1, 1)]
    [InlineData(3, 3, 0)]
    public void Cards_turn_as_far_as_there_are_some(int missions, int turns, int center)
    {
        // Offered is in the list already, so only the others that are missing are added.
        foreach (var mission in Hub.GetGaugeMissions().Where(static mission => mission != Offered).Take(missions - 1))
            Hub.AdvParameter.AddScenarioInfo(mission.ID, Hub.Tables.ScenarioDatabase);
        journey.Take("tap", "Mission_Button");
        journey.Take("wait", "1");
        // Each turn is a drag of 400 to the left. With two cards the second drag stops at the last
        // one; with three the row goes round, and the third drag is back at the first.
        for (; turns > 0; turns--)
        {
            journey.Take("drag", "1000", "500", "to", "600", "500");
            journey.Take("wait", "1");
        }
        var dialog = Hub.UI!.PopupUI.Get<UIMissionDialog>()!;
        Assert.Equal(Hub.AdvParameter.CopyScenarioInfoList()[center].ID, dialog.Center!.Mission.ID);
        Assert.True(dialog.CanBegin);
        journey.Take("back");
        journey.Take("scene", "adventure");
    }

    [Fact]
    public void Whoever_speaks_has_the_balloon_above_them()
    {
        // Somebody far from the middle is chosen, as a balloon that stayed in the middle would
        // otherwise pass too.
        var speaker = Hub.AdventureScene!.MainPartInfoHolderManager!.InfoHolders
            .First(static person => person.IsHaveOtherID && Math.Abs(person.Transform.Position.X) > 3);
        speaker.PlayMessage();
        journey.Take("wait", "0.5");
        Assert.Equal(speaker.Transform.Position.X, speaker.Transform.FindInChildren("Window")!.Position.X, 0.5f);
    }

    [Fact]
    public void A_sentence_is_as_large_behind_a_short_one_as_before_it()
    {
        var balloon = journey.World.FindAll<SpeechBalloon>()[0];
        // The first time the sentence comes before the short one, the second time behind it. The
        // size is read right after Open, without a frame between.
        Assert.Equal(Say(), Say());

        Vector2 Say()
        {
            balloon.Open("The fourth one's for you! The fifth one's for me!");
            var size = balloon.Transform.FindInChildren("Window")!.Object.Rect!.Size;
            balloon.Open("Yes.");
            return size;
        }
    }

    /// <summary>They take the place of the mark; once they have been seen, a tap is for them.</summary>
    [Theory]
    [InlineData("0.1", true)]
    [InlineData("1.5", false)]
    public void Words_that_have_just_come_leave_a_tap_to_the_mission(string later, bool opens)
    {
        journey.Take("wait", "1");
        var person = Hub.AdventureScene!.MainPartInfoHolderManager!.InfoHolders.First(static thing => thing.ScenarioInfoID.Length > 0);
        // The place of the mark is taken before the words come, as they cover it.
        var mark = Camera.Main!.WorldToScreen(person.IconWorldPos);
        person.PlayMessage();
        journey.Take("wait", later);
        // The camera counts from the bottom, a tap from the top, so the height is turned round.
        journey.Take("tap", $"{mark.X:0}", $"{1080 - mark.Y:0}");
        journey.Take("wait", "1");
        Assert.Equal(opens, Hub.UI!.PopupUI.Get<UIMissionDialog>() is { Object.IsActiveInScene: true });
    }

    [Fact]
    public void What_can_be_tapped_rises_under_the_mouse()
    {
        var person = Hub.AdventureScene!.MainPartInfoHolderManager!.InfoHolders
            .First(static thing => thing.Info.InfoType == MainPartInfoHolder.InfoType.Character).Transform.Find("Object")!;
        Point(person.Position + new Vector3(0, 2, 0));
        Assert.True(person.LocalScale.X > 1.03f);
        // Away from the person, the scale must return to exactly 1, or repeated hovering would let
        // them grow.
        Point(new Vector3(0, 5, 0));
        Assert.Equal(1, person.LocalScale.X);

        void Point(Vector3 place)
        {
            var pixel = Camera.Main!.WorldToScreen(place);
            journey.World.Input.Point(new Vector2(pixel.X, pixel.Y), pressed: false);
            journey.Take("wait", "0.5");
        }
    }

    [Fact]
    public void A_mission_whose_end_breaks_off_leads_on_all_the_same()
    {
        var mission = Offered;
        Begin();
        journey.Take("read", "1");
        // It is kept in a variable because the same delegate is needed to remove it again.
        Action<bool> broken = static _ => throw new InvalidOperationException("broken");
        // Added only once the scene is running, so it fails when the buttons are switched on at
        // the end. The failure is logged, yet the mission counts as done and the next one is
        // offered.
        Hub.Gate.EntryButtonActiveAction("Broken", broken);
        journey.Take("read");
        Hub.Gate.RemoveButtonActiveAction("Broken", broken);
        journey.Take("scene", "adventure");
        journey.Take("logged", "EndScenario has broken off");
        Assert.NotEqual(mission, Offered);
    }

    [Fact]
    public void Whoever_holds_the_player_up_for_ever_is_named_and_passed_over()
    {
        // The lock is taken and never given back, and the buttons are off as well, so there are
        // two reasons to name.
        Hub.Gate.LockRequestUI();
        Hub.Gate.SetAllButtonActive(false);
        journey.Take("wait", "15");
        // After 15 seconds the player is still held; after 21 the hub has let go and written both
        // reasons to the log.
        Assert.False(Hub.Gate.CanUserAction());
        journey.Take("wait", "6");
        journey.Take("logged", "LockRequestUI, all buttons are off");
        journey.Take("tap", "Mission_Button");
        // A window may stay open for as long as the player likes.
        journey.Take("wait", "60");
        journey.Take("shown", "MissionDialog_Panel");
        // Being passed over is logged but does not count as an error, and the open window has not
        // been taken for a hold.
        Assert.Empty(journey.Errors);
    }
}
