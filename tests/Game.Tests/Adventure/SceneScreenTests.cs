/*
 * Drives the scenario screen of the adventure and the overlays that lie on it, and checks what a
 * player would find there. The constructor builds a camera and a canvas and puts a copy of the
 * screen's prefab on it; the tests then act through `screen` and `Menu` and let frames pass with
 * `Run` or `Until`. Much of the state changes only as frames pass, so the number of frames between
 * an action and its assertion matters. Tests of overlays, such as the choice, the telephone and
 * the memo, hang a new one on the same screen.
 */
using Tavi.Adventure;
using Tavi.Engine;
using Tavi.Startup;
using static Tavi.Adventure.UIScenarioOptionMenu;

namespace Tavi.Tests.Adventure;

public sealed class SceneScreenTests : GameTest
{
    readonly UIAdventureScenarioPart screen;

    /// <summary>
    /// The assets have to be in place before the prefab is loaded, and the canvas before the copy
    /// is hung on it. The sentence text gets its font here, and one frame passes so that the parts
    /// have started before a test touches them.
    /// </summary>
    public SceneScreenTests()
    {
        World.Assets = GameAssets.Create(new FolderSource(Folder.Content));
        new SceneObject("Camera") { Tag = Camera.MainTag }.Add<Camera>();
        var canvas = new SceneObject("Canvas");
        canvas.Add<LayoutRect>();
        canvas.Add<Canvas>();
        screen = World.Assets.Load<SceneObject>("Adventure/Prefabs/uiScenarioPart")!.Copy(canvas.Transform).Get<UIAdventureScenarioPart>()!;
        screen.Transform.Find("SentenceText")!.Object.Get<Text>()!.Font = TinyFont.Make();
        Run();
    }

    UIScenarioOptionMenu Menu => screen.OptionMenu;

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>
    /// Joins the backlog as "name:sentence", so a line without a speaker begins with a colon. The
    /// window is searched among inactive objects too, because it is switched off while the backlog
    /// is closed.
    /// </summary>
    string Log => string.Join(" ", screen.Object.GetInChildren<UIScenarioLogWindow>(withInactive: true)!.ListLogData
        .Select(static said => $"{said.Name}:{said.Sentence}"));

    void Say(string sentence) => screen.SetMessage("Lily", sentence, isAppendMode: false);

    [Fact]
    public void The_backlog_has_what_was_said_and_each_answer_after_its_question()
    {
        Say("one");
        Say("two");
        // A buffered line waits until the sentence in the window has gone to the backlog. Here
        // "two" is still in the window, so the log ends at "one"; the next sentence pushes "two"
        // and then the answer.
        Menu.AddLogText("", "answer", isTextBuffer: true);
        Assert.Equal("Lily:one", Log);
        Say("three");
        Assert.Equal("Lily:one Lily:two :answer", Log);
        // The end of the scenario drops the buffered "late" and the lines logged so far. "next
        // scene" is then the first entry, pushed by "goes on".
        Menu.AddLogText("", "late", isTextBuffer: true);
        screen.OnScenarioEnd();
        Say("next scene");
        Say("goes on");
        Assert.Equal("Lily:next scene", Log);
        // Whoever bursts in says so after what stood in the window.
        screen.LogMessage();
        // Unbuffered, the line enters the backlog at once, behind "goes on", which `LogMessage`
        // has just put there. The centre message follows without a name, and "Me." is missing
        // because it still stands in the window.
        Menu.AddLogText("Lily", "Who?", isTextBuffer: false);
        screen.SetCenterMessage("Twelve.");
        screen.SetCenterMessageActive(false);
        Say("Me.");
        Assert.Equal("Lily:next scene Lily:goes on Lily:Who? :Twelve.", Log);
    }

    [Fact]
    public void A_scene_that_is_broken_off_leaves_nothing_to_the_next()
    {
        // Four things are left open on purpose: a centre message, a window moved up, a hidden
        // button and an item whose picture may still be loading. Ending the scenario has to undo
        // them together.
        screen.SetCenterMessage("Twelve.");
        screen.Messages.SetMessageWindowPos(AdventureMessageManager.eMessageWindowPos.Up);
        screen.SetFastForwardButtonActive(false);
        screen.SetItemSprite(AdventureItemManager.eItemSize.Big, "CF_S001_F000_TULIPS");
        screen.OnScenarioEnd();
        Run(2);
        Assert.Equal((false, true, false), (
            screen.Messages.HasCenterMessage, Menu.Object.IsActive, screen.ItemManager.Object.IsActive));
        Say("one");
        Say("two");
        Assert.Equal("Lily:one", Log);
        // The frame hangs under the object that marks its position, so the parent's name tells
        // where the window stands.
        Assert.Equal("MessagePosDown", screen.Transform.Find("MessageFrame")!.Parent!.Object.Name);
    }

    [Fact]
    public void The_backlog_opens_over_everything_and_gives_the_story_back_when_it_has_closed()
    {
        Say("one");
        Say("two");
        Menu.SwitchMode(Mode.Log, true);
        Run(30);
        var log = screen.Object.GetInChildren<UIScenarioLogWindow>()!;
        // One entry is expected for two sentences, since the second has not left the window yet.
        // While the backlog is open, taps must not move the story on.
        Assert.Equal((true, true, 1), (
            log.IsOpen, Hub.Taps.IsForceStopTapNextAction, log.Object.GetAllInChildren<UIScenarioLogContent>().Count));
        log.Close();
        Run(30);
        Assert.Equal((false, false), (log.Object.IsActive, Hub.Taps.IsForceStopTapNextAction));
    }

    [Fact]
    public void One_way_to_read_takes_the_place_of_the_other()
    {
        Menu.SwitchMode(Mode.Fast, true);
        Assert.True(Menu.IsFastMode);
        Say("typed ten times as fast");
        Run(20);
        Assert.True(screen.GetWritingComplete());
        Menu.SwitchMode(Mode.Auto, true);
        Assert.False(Menu.IsFastMode);
        // Stops are held by name: while "Choice" is registered a switch to fast reading has no
        // effect, and it works again once the same name is removed.
        Menu.AddStopFastModeSwitch("Choice");
        Menu.SwitchMode(Mode.Fast, true);
        Assert.False(Menu.IsFastMode);
        Menu.RemoveStopFastModeSwitch("Choice");
        Menu.SwitchMode(Mode.Fast, true);
        Assert.True(Menu.IsFastMode);
        // Switching the screen off must also end fast reading and release the taps, or the story
        // would stay stuck in a state whose buttons are gone.
        screen.Object.SetActive(false);
        Assert.False(Menu.IsFastMode || Hub.Taps.IsForceStopTapNextAction);
    }

    [Fact]
    public void Reading_by_itself_waits_a_while_after_everything_is_done()
    {
        Menu.SwitchMode(Mode.Auto, true);
        Run(2);
        Assert.Equal((2.5f, false), (MathF.Round(Menu.NowAutoWaitTime, 1), Hub.Taps.IsRequestNextAction));
        Run(60);
        // At sixty frames a second the wait of 2.5 seconds takes 150 frames. After the reset 120
        // frames fall short and 160 are enough; without it the 62 frames before would count too,
        // and 182 would already have asked for the next action.
        Menu.ResetAutoWaitTime();
        Run(120);
        Assert.False(Hub.Taps.IsRequestNextAction);
        Run(40);
        Assert.True(Hub.Taps.IsRequestNextAction);
    }

    [Fact]
    public void A_picture_that_is_missing_keeps_nobody_waiting()
    {
        Assert.True(screen.IsStillLoaded(""));
        screen.LoadStill("STILL_NOWHERE");
        Assert.False(screen.IsStillLoaded("STILL_NOWHERE"));
        // The story waits on this answer, so it has to turn true although the picture does not
        // exist. The missing item picture below is reported by name, and the item can still be put
        // away.
        Until(() => screen.IsStillLoaded(""));
        screen.SetItemSprite(AdventureItemManager.eItemSize.Big, "CF_NOWHERE");
        Until(() => Errors.Exists(static error => error.Contains("CF_NOWHERE")));
        screen.SetItemActive(false);
        Run(30);
        Assert.False(screen.ItemManager.Object.IsActive);
    }

    [Fact]
    public void A_question_takes_one_answer_and_goes()
    {
        var choice = World.Make<UIScenarioChoice>(screen.Transform)!;
        choice.SetChoiceMessage("", ["one", "two"]);
        choice.LoadCharacter("CHR0009_CD0001_0000");
        Until(() => choice.IsCharacterLoaded);
        var answers = choice.Object.GetAllInChildren<Button>();
        Assert.Equal((2, -1), (answers.Count, choice.ChoiceIndex));
        // Lets the question finish appearing before it is clicked. Until then the index is -1,
        // which stands for no answer.
        Run(60);
        answers[1].Click();
        answers[0].Click();
        // The first click counts: the second answer was clicked first, so the index stays 1
        // whatever follows. The question is still leaving at this point and has switched itself
        // off sixty frames later.
        Assert.Equal((1, false), (choice.ChoiceIndex, choice.IsAnimDone()));
        Run(60);
        Assert.Equal((1, false), (choice.ChoiceIndex, choice.Object.IsActive));
        // Showing the question again clears the old answer, so a reused question cannot answer
        // itself.
        choice.SetActive(true, true);
        Assert.Equal(-1, choice.ChoiceIndex);
    }

    [Fact]
    public void What_hangs_over_the_stage_stands_aside_for_people()
    {
        Assert.Equal(0, CharacterCommands.FreePlace([], 5, 0, 3, -3));
        // Place 0 is 3.7 from the person, less than the 5 asked for, while place 3 is 6.7 away and
        // is taken. In the next case no place keeps a distance of 4: the outer ones have 2.7 and
        // the middle one 3.7, so the middle wins.
        Assert.Equal(3, CharacterCommands.FreePlace([-3.7f], 5, 0, 3, -3));
        Assert.Equal(0, CharacterCommands.FreePlace([-3.7f, 3.7f], 4, 6.4f, 0, -6.4f));
    }

    [Theory]
    [InlineData(0)] // the next one rings at once
    [InlineData(5)] // while the telephone goes away
    public void A_call_can_be_followed_by_the_next(int frames)
    {
        var phone = World.Make<PhonePerformController>(screen.Transform)!;
        phone.LoadCharacter([("CHR0009_CD0001_0000", "CHR0009")]);
        Until(() => phone.IsLoaded);
        phone.SetActive(true, isAnim: true);
        Run(60);
        phone.SetActive(false, isAnim: true);
        // The hiding begun above may still be under way when the telephone is shown again. Its end
        // must not switch off the new call, which is why the telephone has to be active sixty
        // frames later.
        Run(frames);
        phone.SetActive(true, isAnim: true);
        Run(60);
        Assert.True(phone.Object.IsActive);
        phone.SetActive(false, isAnim: true);
        Run(60);
        Assert.False(phone.Object.IsActive);
    }

    [Fact]
    public void A_memo_writes_only_what_it_has_been_given()
    {
        var memo = World.Make<KeywordMemoController>(screen.Transform)!;
        Assert.True(memo.SetText("one", 0));
        Assert.False(memo.SetText("four", 3));
        // Slot 1 has no text and slot 7 does not exist, yet both count as written, so that a
        // script waiting for them goes on. Opening an empty slot is refused.
        Assert.Equal((false, true, true), (memo.OpenText(1), memo.IsWritingDone(1), memo.IsWritingDone(7)));
        memo.SetActive(true, isAnim: true);
        Assert.Equal((true, false), (memo.OpenText(0), memo.IsWritingDone(0)));
        Until(() => memo.IsWritingDone(0) && memo.IsAnimDone());
        memo.SetActive(false, isAnim: true);
        Until(() => memo.IsAnimDone());
        // Hidden with an animation, the memo lives on; hidden without one, it is gone after the
        // next frame.
        Assert.NotNull(memo.OrNull());
        memo.SetActive(false, isAnim: false);
        Run();
        Assert.Null(memo.OrNull());
    }
}
