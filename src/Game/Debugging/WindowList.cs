/*
 * Pairs the name of each window with the scene it belongs to and an action that brings it up with
 * something to show. Building the list opens nothing: the helpers below only wrap their work in
 * actions, which run when an entry is chosen. An action counts on its scene being there, so those
 * of the adventure use AdventureManager.Instance and those of the puzzle use Board without asking.
 * Many first change the player's own parameters, such as the stage number, the lives or the
 * events, and do not put them back.
 */
using System.Reflection;
using Tavi.Adventure;
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Debugging;

/// <summary>
/// Every window and screen of the game. The overlay's page "Open" has them, and <c>./drive gallery</c> takes their pictures. A new window
/// is one line here.
/// </summary>
public static class WindowList
{
    /// <summary>
    /// Short names for the table. Anywhere is UNKNOWN, which the page "Open" accepts in every
    /// scene.
    /// </summary>
    const GameSceneType Anywhere = GameSceneType.UNKNOWN, Title = GameSceneType.TITLE, Adventure = GameSceneType.ADVENTURE,
        Puzzle = GameSceneType.PUZZLE;

    /// <summary>
    /// Entries without an action are screens that stand there already, and the page "Open" leaves
    /// them out. The dialogs come by reflection: a new public static method of MessageDialogCreator
    /// gets its entry by itself. Its arguments are chosen by parameter name, so renaming a
    /// parameter there changes what the dialog shows, and an unknown name gets null.
    /// "Stage/Continue" and "Stage/OutOfTime" start the same sequence; what sets them apart is the
    /// stage, 12 by default and 7 for the latter.
    /// </summary>
    public static readonly IReadOnlyList<WindowEntry> All =
    [
        // Wherever the player is
        .. typeof(MessageDialogCreator).GetMethods(BindingFlags.Public | BindingFlags.Static).Select(Dialog),
        new("Account/Info", Anywhere, static () => UIFacebookDialog.Open(UIFacebookDialog.Type.Info, Nothing, Nothing)),
        new("Account/ConfirmLink", Anywhere, static () => UIFacebookDialog.Open(UIFacebookDialog.Type.ConfirmLink, Nothing, Nothing)),
        new("Account/Unlink", Anywhere, static () => UIFacebookDialog.Open(UIFacebookDialog.Type.Unlink, Nothing, Nothing)),
        new("TwoDevices", Anywhere, static () => ProgressDialog.Ask(
            new ProgressSummary(34, 1, 2, Coins: 1296, SavedAt: TimeManager.Instance.CurrentUTCTime().AddDays(-3)),
            new ProgressSummary(32, 1, 1, Coins: 981, SavedAt: TimeManager.Instance.CurrentUTCTime().AddHours(-2)))),
        new("Terms/Question", Anywhere, static () => UIStartUpInformationController.Open()),
        new("Terms/Terms", Anywhere, static () => Read("BT9401", "BT9402")),
        new("Terms/Privacy", Anywhere, static () => Read("BT9403", "BT9404")),
        Toast("UT9233"), Toast("UT9234"), Toast("BT9503"),
        new("Wait/Connecting", Anywhere, static () => LoadingGimmick.Instance.StartSmallConnecting("Gallery")),
        new("Wait/Loading", Anywhere, static () => LoadingGimmick.Instance.StartLoading(isHelp: false)),
        new("Wait/Help", Anywhere, static () => ResourceManager.Instance.DirectLoadResourceRequest<SceneObject>(
            SkillGaugeHelp.HelpResourcesName, LoadCategory.RESIDENT, LoadType.DEFAULT,
            static _ => LoadingGimmick.Instance.StartLoading(isHelp: true)))
            { After = 2 },
        new("Advert", Anywhere, static () => AdvertCard.Show(10, mayClose: true, static _ => { })) { After = 3 },
        .. Film("tavi_edit_A", 3, 7, 11, 15),
        .. Film("tavi_edit_B", 3, 5, 11, 18),
        .. Film("film_promise", 2, 6, 8, 11),

        new("Title", Title),
        new("Adventure", Adventure),

        Prize("Challenge", "CHALLENGE_PRIZE", (eScenarioRewardType.Coin, 200), (eScenarioRewardType.Life, 1),
            (eScenarioRewardType.RBInfinity, 30)),
        Prize("Welcome", "WELCOME_TITLE", (eScenarioRewardType.Coin, 1000)),

        // Great moments of a scene
        Moment<CharacterCutInController>("Riddle", ePopupUIType.CharacterCutIn,
            static cutIn => cutIn.SetParameter(CutIn(static row => row.ChallengeTextID), 0)),
        Moment<CharacterCutInController>("Answer", ePopupUIType.CharacterCutIn,
            static cutIn => cutIn.SetParameter(CutIn(static row => row.SolveTextID), 1)),
        Moment<KeyAddProduction>("Keyword", ePopupUIType.KeyAddProduction, static card => card.SetUIInfo("KEY_S001_F000_TULIPS")),
        Moment<SubMissionAddProduction>("SideMission", ePopupUIType.SubMissionAddProduction,
            static card => card.SetParameter("SSI_S001_F000_A")),
        new("Moment/Episode", Adventure, static () =>
        {
            // Null when the adventure has no UI; then the scene still begins and ends, with no
            // band to see.
            var band = Popup<UINextScenarioBand>(ePopupUIType.NextScenarioBand);
            // Begin and end enclose the band's performance, so that no scene is left marked as
            // playing afterwards.
            AdventureManager.Instance.Scenes.BeginPlaying("SI_S001_F000_E001_C010", AfterScene.Place);
            band?.DoPerform("SI_S001_F000_E001_C010_TITLE");
            AdventureManager.Instance.Scenes.EndPlaying();
        }) { After = 2.6f },

        // Between the stages
        new("Missions/Dialog", Adventure, static () => OfferMissions(1)),
        new("Missions/Three", Adventure, static () => OfferMissions(3)),
        new("Missions/Gauge", Adventure, static () =>
        {
            // Takes the first gauge mission, so there has to be one. The two numbers are where the
            // gauge starts and where it goes, from 20 to 40, and have to stand before it performs.
            var (hub, mission) = (AdventureManager.Instance, AdventureManager.Instance.GetGaugeMissions()[0]);
            (hub.AdvParameter.BeforeInvestigationNum, hub.AdvParameter.InvestigationNum) = (20, 40);
            // Gives the gauge its picture and title; the performance in the next line does not
            // take them.
            hub.UI!.SetRequestInvestigationGaugeData(AdventureTexturePathGetter.GetPath(mission.IconID), mission.TitleID);
            hub.UI.DoInvestigationGaugePerform(true);
        }) { After = 1.6f },
        new("Missions/NoIdeas", Adventure,
            static () => Popup<UINotEnoughIdeaWindow>(ePopupUIType.NotEnoughIdeaWindow)?.SetUseIdeaNumber(2)),
        new("Missions/AllStagesWon", Adventure, static () => Popup(ePopupUIType.IntroductionPuzzleCounterStop)),
        new("Missions/Challenge", Adventure, static () => Popup(ePopupUIType.PuzzleCounterStopMenu)),
        new("News", Adventure, static () =>
        {
            // Put in place before the window opens, as the window is given no list of its own.
            // Days 2 and 4 carry a text to open, days 1 and 3 an empty one. The date writes a 0
            // before the day, so there can be nine of them at most.
            AdventureManager.Instance.AdvParameter.InfomationDataList =
            [
                .. Enumerable.Range(1, 4).Select(static day => new Online.InformationController.InformationData(
                    $"{day}", "Welcome to the garden!", "The case of the midnight gardener is open. Gather the clues together with Lily.",
                    day % 2 == 0 ? UIWebViewController.OwnText + "BT9402" : "", "NEWS_0001", $"2026-01-0{day}T00:00:00Z"))
            ];
            Popup(ePopupUIType.UINews);
        }),
        new("Missions/HowItGoes", Adventure, static () => Popup(ePopupUIType.GameCycle)),

        // Events
        new("Event/Pancakes", Adventure, EventSamples.ShowPancakes),
        new("Event/Jar", Adventure, static () => EventSamples.ShowJar(0)),
        new("Event/JarGrows", Adventure, static () => EventSamples.ShowJar(1)),
        new("Event/JarOpens", Adventure, static () => EventSamples.ShowJar(3)) { After = 2 },
        new("Event/JarReady", Adventure, static () => EventSamples.ShowJar(3, isSeen: true)) { After = 1 },
        new("Event/JarHelp", Adventure, static () => World.Current.Make<UIBankInfoController>()),
        Pile("Pancake", 3, 2), Pile("Box", 5, 4), Pile("Butter", 9, 2.6f), Pile("Feast", 9, 6),

        .. new[] { "Key", "Profile", "File", "Album", "Option" }.Select(Notebook),
        new("Notebook/Achievements", Adventure, static () =>
        {
            // The order counts: log in, unlock, and then open, so that the window finds the first
            // three rows unlocked and the others as they were.
            SDKManager.Instance.Achievement.Login(isSilent: true);
            foreach (var row in AchievementManager.All.Take(3))
                SDKManager.Instance.Achievement.UnlockAchievement(row.AndroidAchievementID);
            UIAchievements.Open();
        }),
        new("Moment/Achievement", Adventure, static () => AchievementCard.Show(AchievementManager.All.First())) { After = 2 },
        new("Notebook/Summary", Adventure, static () => Popup(ePopupUIType.SummaryWindow)),

        // What scenes bring
        Result("Full", (eScenarioRewardType.Coin, 300), (eScenarioRewardType.DynamiteAndRB, 2), (eScenarioRewardType.InfinityLife, 60)),
        Result("Case", (eScenarioRewardType.Coin, 500), (eScenarioRewardType.DynamiteAndRB, 2), (eScenarioRewardType.InfinityLife, 60)),
        Result(
            "LastCase", (eScenarioRewardType.Coin, 1000), (eScenarioRewardType.DynamiteAndRB, 4), (eScenarioRewardType.InfinityLife, 120)),
        Result("Halfway", (eScenarioRewardType.Coin, 100)),
        Wheel("Turning", 1, 2),
        Wheel("Won", 3, 8),
        Wheel("Jackpot", 0, 8),
        new("Jigsaw", Adventure, static () => Popup(ePopupUIType.MainMenuAdventurePiece)),
        new("SideMissions/Missions", Adventure, static () => UISubMission.Open(1, 0, 0, 50)) { After = 2 },
        new("SideMissions/Casefiles", Adventure, static () => Popup(ePopupUIType.SubMissionDialog)) { After = 1 },

        // Before, in and after a stage
        Start("Normal", 3, UIPuzzleStart.Mode.Normal),
        Start("Hard", 10, UIPuzzleStart.Mode.Normal),
        Start("VeryHard", 50, UIPuzzleStart.Mode.Normal),
        new("Start/Again", Puzzle, static () =>
        {
            Board.Fader.BrightDown();
            Board.ChangeSequence<RestartSequence>();
        }),
        Start("Next", 20, UIPuzzleStart.Mode.Challenge),
        new("Shop/Coins", Adventure, static () => World.Current.Make<NormalShopController>()?.Show(ShopExamples.Goods)),
        new("Shop/Hammer", Adventure, static () => HelpItemShopWindow.OpenWindow(SellType.Hammer)),
        new("Shop/Dynamite", Adventure, static () => HelpItemShopWindow.OpenWindow(SellType.DynamiteAndRainbowStar)),
        new("Shop/Presents", Adventure, static () => World.Current.Make<PresentBox>()?.Show(ShopExamples.Presents)),
        new("Shop/NoPresents", Adventure, static () => World.Current.Make<PresentBox>()?.Show([])),
        new("Shop/Arrival", Adventure, static () => ItemArrival.Show(ShopExamples.Sale.Contents.Items)) { After = 0.4f },
        new("Shop/Sale", Adventure, static () => World.Current.Make<UICampaignShop>()?.SetCampaignShopData(ShopExamples.Sale)),
        Lives("Full", 5), Lives("Some", 3), Lives("None", 0),
        Friends("Send", UILifeSendOrRequestController.Type.Send), Friends("Ask", UILifeSendOrRequestController.Type.Request),
        new("Lives/Invite", Adventure,
            static () => Popup<UIInviteFriendsController>(ePopupUIType.InviteFriends)?.Show(ShopExamples.Friends)),
        new("Shop/CheckCoins", Adventure, static () => World.Current.Make<UICheckCoinController>()),
        new("Start/Advert", Adventure, static () => UIAdBooster.Open(BoosterType.Bomb, static _ => { })),
        new("Stage/Board", Puzzle),
        new("Stage/Lesson", Puzzle, static () => RoutineManager.Instance.StartIE(Teach())) { After = 1.5f },
        new("Stage/Prize", Puzzle, static () => StageTutorial.ShowPrize(
            World.Current.Make<UITutorialWindow>()!, UITutorialWindow.SpriteType.DynamiteAndRainbowStar,
            "TUTORIAL_017_TITLE", "TUTORIAL_017_BODY")),
        new("Stage/Goal", Puzzle, static () => UIStageStart.Instantiate(Board)) { After = 0.5f },
        new("Stage/Praise", Puzzle, static () => Board.EffectPraiseword!.Show(3)) { After = 0.25f },
        new("Stage/Shuffle", Puzzle, static () => UIShuffleLogo.Instantiate(Board).PlayAnimation()) { After = 1 },
        new("Stage/Pause", Puzzle, static () => UIBreak.Instantiate(Board)),
        new("Stage/Continue", Puzzle, static () => Board.ChangeSequence<GameOverSequence>()) { After = 3 },
        new("Stage/OutOfTime", Puzzle, static () => Board.ChangeSequence<GameOverSequence>()) { Stage = 7, After = 3 },
        new("Stage/BoosterHint", Puzzle, static () => UIBoosterHint.Instantiate(Board, BoosterType.Dynamite)),
        new("Stage/Won", Puzzle, static () => Board.ChangeSequence<ClearBonusSequence>()) { After = 0.8f },
        new("Stage/Result", Puzzle, static () => Board.ChangeSequence<ResultSequence>()) { After = 1.8f }
    ];

    /// <summary>
    /// Adds the missions to the hub's parameters before the dialog opens. Take stops early when the
    /// hub has fewer than count, so "Missions/Three" may show fewer than three.
    /// </summary>
    static void OfferMissions(int count)
    {
        var hub = AdventureManager.Instance;
        foreach (var mission in hub.GetGaugeMissions().Take(count))
            hub.AdvParameter.AddScenarioInfo(mission.ID, hub.Tables.ScenarioDatabase);
        hub.UI?.PopupUI.SetMissionDialog("");
    }

    /// <summary>
    /// Read anew at each use, so an entry gets the stage that runs when it is chosen and not the
    /// one that ran when the list was made. Needs the puzzle scene.
    /// </summary>
    static PuzzleController Board => PuzzleController.Instance!;

    /// <summary>
    /// Plays a lesson by hand, outside the stage's own course. It runs as a routine beside the game
    /// until its board is gone.
    /// </summary>
    static IEnumerator<Wait> Teach()
    {
        // Holds this board for the whole routine. If Board were read again in the loop, a later
        // stage would keep the old lesson alive.
        var (board, hammer) = (Board, Board.MainUI.HelpItemButton.Transform);
        var screen = new TutorialScreen(board, board.Transform);
        // Lets the stage settle first. The entry's After of 1.5 seconds leaves one second in which
        // the text is there.
        yield return Wait.Seconds(0.5f);
        // Points at the button for the helping item, whose place was taken from the board's main
        // UI above.
        screen.Say(default, TextManager.Instance.GetText("TUTORIAL_007_001"), Spot.Around(hammer));
        while (board.Exists())
        {
            // Nothing else drives this screen, so it has to be updated here in each frame.
            screen.Update();
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Gives an entry for a performance that hands over prizes, as pairs of kind and count. The
    /// picture waits 1.5 seconds for it to unfold.
    /// </summary>
    static WindowEntry Prize(string name, string title, params (eScenarioRewardType, int)[] prizes) => new($"Prize/{name}", Adventure, () =>
    {
        // Made directly below the popups instead of being opened by them, because there is no
        // popup type for it here. Needs the adventure's UI.
        var prize = World.Current.Make<PuzzleCounterStopPresentPerform>(AdventureManager.Instance.UI!.PopupUI.Transform)!;
        prize.TitleID = title;
        // Title and prizes have to be set before DoPerform, which starts showing them.
        prize.SetResultParameter(prizes);
        prize.DoPerform(true);
    })
    { After = 1.5f };

    /// <summary>
    /// The name does more than label the entry: "Halfway" asks for the middle result and the others
    /// for the full one, while "Case" and "LastCase" pick scenes of their own. "Full" and "Halfway"
    /// share the last ID, so a new name ends up there too. After 7 seconds the production has come
    /// to its end.
    /// </summary>
    static WindowEntry Result(string name, params (eScenarioRewardType, int)[] rewards) => new($"Result/{name}", Adventure, () =>
        AdventureManager.Instance.UI!.PopupUI.SetResultProduction(
            false, false, name == "Halfway" ? ScenarioResultDataBase.eResultType.MiddleReword
                : ScenarioResultDataBase.eResultType.MaxReword,
            name switch
            {
                "Case" => "SI_S001_F000_E001_C110",
                "LastCase" => "SI_S001_F002_E003_C030",
                _ => "SI_S001_F000_E001_C030"
            }, rewards))
    { After = 7 };

    /// <summary>As the server would send it. After two seconds nobody stops the wheel but this.</summary>
    static WindowEntry Wheel(string name, int place, float after) => new($"Wheel/{name}", Adventure, () =>
    {
        (long Item, long Number)[] prizes = [(0, 1), (5, 300), (1, 1), (3, 1), (2, 1), (5, 300), (4, 1), (3, 1)];
        var popups = AdventureManager.Instance.UI!.PopupUI;
        var wheel = popups.Open<UILoginBonusController>(ePopupUIType.LoginBonus)!;
        // The eight prizes are used twice, as gifts by place and as the table of the wheel. The
        // last part says where the wheel stops and what is won there: place 3 gives item 3 once,
        // place 1 gives 300 of item 5. Place 0 does not pay out its own entry, but the five gifts
        // listed here.
        wheel.Turn(new(
            true, prizes.Index().ToDictionary(
                static prize => $"{prize.Index}",
                static prize => new[] { new GiftController.LoginBonusItem(prize.Item.Item, prize.Item.Number) }),
            [.. prizes.Select(static (prize, index) => new GiftController.LoginBonusTable($"{index}", prize.Number, index))],
            new(place, place == 0 ? [new(1, 1), new(2, 1), new(3, 1), new(4, 1), new(5, 300)]
                : [new((int)prizes[place].Item, (int)prizes[place].Number)])));
        // "Wheel/Turning" is looked at after 2 seconds and must still be turning then, so nobody
        // stops it. With an After of 8 the button is pressed at 2 seconds, which leaves 6 for the
        // wheel to come to rest. By that time the window may have been closed, hence the questions
        // on the way to the button.
        if (after > 2)
            RoutineManager.Instance.DoAfterTime(
                2, () => wheel.OrNull()?.Object.Transform.Find("Stop_Button")?.Object.Get<Button>()?.Click());
    })
    { After = after };

    /// <summary>
    /// Stands in for the answers to a dialog when nothing should follow them.
    /// </summary>
    static void Nothing() { }

    /// <summary>With something for each of its parameters.</summary>
    static WindowEntry Dialog(MethodInfo dialog) => new($"Dialog/{dialog.Name}", Anywhere, () =>
        dialog.Invoke(null, [.. dialog.GetParameters().Select(static parameter => parameter.Name switch
        {
            "code" or "errorCode" => 1002,
            "size" => "12",
            "missing" => 250L,
            "name" => "Coins ×500",
            "price" => "$4.99",
            "from" => "WindowList",
            "isOver" => static () => false,
            _ => (object?)null
        })]));

    /// <summary>
    /// Changes the player's own lives, and they stay so after the window closes. The number must
    /// not be above the most a player can have.
    /// </summary>
    static WindowEntry Lives(string name, int number) => new($"Lives/{name}", Adventure, () =>
    {
        var lives = ParameterManager.Instance.GameParameter.HeartParameter;
        // Filled up first, because UseHeart takes away: for 3 out of 5 it then takes 2, whatever
        // the player had before.
        lives.SetMaxHeart();
        lives.UseHeart(lives.Value - number);
        // Made after the lives are set, so that it opens with the new number.
        World.Current.Make<UILifeWindow>();
    });

    /// <summary>Those of the services; without them the window says that no account is linked.</summary>
    static WindowEntry Friends(string name, UILifeSendOrRequestController.Type type) => new($"Lives/{name}", Adventure,
        () => Popup<UILifeSendOrRequestController>(ePopupUIType.LifeSendOrRequest)?.SetUIType(type));

    /// <summary>
    /// The text is looked up when the toast is shown, so it comes in the language of that moment.
    /// The class needs its namespace here, since this method has the same name.
    /// </summary>
    static WindowEntry Toast(string textID) =>
        new($"Toast/{textID}", Anywhere, () => Presentation.Toast.Show(TextManager.Instance.GetText(textID)));

    /// <summary>
    /// Both are IDs and not texts. The one for the body goes where an address would stand, behind
    /// the prefix OwnText.
    /// </summary>
    static void Read(string titleID, string textID) => UIWebViewPaperWindowController.Open(
        0, new UIWebViewPaperWindowController.ViewProperty { titleID = titleID, url = UIWebViewController.OwnText + textID });

    /// <summary>
    /// Does nothing when the adventure has no UI.
    /// </summary>
    static void Popup(ePopupUIType type) => AdventureManager.Instance.UI?.PopupUI.Open(type);

    /// <summary>
    /// Null when the adventure has no UI, so callers go on with a question mark. The constraint
    /// lets T be null here.
    /// </summary>
    static T? Popup<T>(ePopupUIType type) where T : class => AdventureManager.Instance.UI?.PopupUI.Open<T>(type);

    /// <summary>
    /// For popups that need content before they are seen. The type is named twice, as T and as the
    /// popup's type, and the two have to belong together.
    /// </summary>
    static WindowEntry Moment<T>(string name, ePopupUIType type, Action<T> fill) where T : class => new($"Moment/{name}", Adventure, () =>
    {
        // Loads the popup without opening it, so that fill comes first. If something other than a
        // T comes back, it is opened unfilled.
        if (AdventureManager.Instance.UI?.PopupUI.LoadPopupUI(type) is T made)
            fill(made);
        // Opens by type, and so relies on getting the popup that was loaded and filled just
        // before.
        Popup(type);
    })
    { After = 2 };

    /// <summary>The first one that has such a text.</summary>
    static string CutIn(Func<CutInPerformDataBase.PerformData, string> text) =>
        DataBaseManager.Parameters.Table<CutInPerformDataBase.PerformData>().First(row => text(row).Length > 0).ID;

    /// <summary>Halfway through the first case there is something on every page.</summary>
    static WindowEntry Notebook(string page) => new($"Notebook/{page}", Adventure,
        () => Popup<UIAdventureMainMenu>(ePopupUIType.MainMenu)?.ChangeTab(Enum.Parse<eMainMenuTabType>(page)));

    /// <summary>
    /// Gives one entry for each of the seconds, all with the same film from its start. The second
    /// is the wait before the picture and also part of the name, so film_promise at 2 becomes
    /// "Film/film_promise-02". The name has whole seconds; two times that round to the same one
    /// would share it.
    /// </summary>
    static IEnumerable<WindowEntry> Film(string name, params float[] seconds) => seconds.Select(second =>
        new WindowEntry($"Film/{name}-{second:00}", Anywhere, () =>
        {
            // May come back empty, and then the entry shows nothing.
            var player = VideoPlayer.Instantiate();
            // The film has to be set before Progress and Play.
            player?.Initialize("BuildIn/Video/Films/" + name, LoadCategory.BUILDIN);
            // With the button that comes once nobody waits for anything else.
            player?.Progress = 1;
            player?.Play();
        })
        { After = second });

    /// <summary>
    /// Starts the pancake event as if it had begun the given number of stages ago: with 3 at stage
    /// 12 it counts from stage 9. BeginPancakes runs before the window is made, since its result is
    /// what the window shows.
    /// </summary>
    static WindowEntry Pile(string name, int before, float seconds) => new($"Event/{name}", Puzzle, () =>
        UIPuzzleScenePancake.Instantiate(Board, EventSamples.BeginPancakes(before)))
    { After = seconds };

    /// <summary>
    /// Opens the window before a stage as the adventure would, for any stage number. The names
    /// "Hard" and "VeryHard" set nothing; what the window shows follows from the data of that
    /// stage.
    /// </summary>
    static WindowEntry Start(string name, int stageNo, UIPuzzleStart.Mode mode) => new($"Start/{name}", Adventure, () =>
    {
        // Has to come first: the file name below is asked for without a number and so goes by the
        // player's stage. The player stays at this stage afterwards.
        ParameterManager.Instance.SetPuzzleStageNo(stageNo);
        // Without data for the stage no window opens.
        if (AssetBundleLoader.Instance.LoadAssetSync<ScriptablePuzzleStage>(PuzzleResourceDefine.GetStageDataFileName()) is { } stage)
            RoutineManager.Instance.StartIE(EndWithAnswer(UIPuzzleStart.Instantiate(mode, stage)));
    });

    /// <summary>Whoever opens that window also has to take it away.</summary>
    static IEnumerator<Wait> EndWithAnswer(UIPuzzleStart? window)
    {
        // Waits while the window is there and has no answer. The pattern does not match null, so
        // the loop also ends when the window was never made or has gone in the meantime.
        while (window.OrNull() is { Answer: UIPuzzleStart.Result.None })
            yield return Wait.Frame;
        // Asked once more, because the loop ends for a missing window as well as for an answer.
        window.OrNull()?.Object.Destroy();
    }
}
