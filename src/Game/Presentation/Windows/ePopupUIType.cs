/*
 * Numbers the windows so that code outside the adventure can name one to IWindowHost, to open it
 * or ask whether it is open.
 */
namespace Tavi.Presentation;

/// <summary>The windows of the adventure.</summary>
public enum ePopupUIType
{
    MainMenu = 0, PuzzleStartWindow = 1, NextScenarioBand = 2, Result = 3, NotEnoughIdeaWindow = 4, LifeWindow = 5, MissionDialog = 6,
    SubMissionDialog = 7, SubMissionAddProduction = 8, KeyAddProduction = 9, MainMenuAdventurePiece = 10, SummaryWindow = 11, Choice = 12,
    ChoiceWithSprite = 13, LoginBonus = 14, KeywordMemo = 15, CharacterCutIn = 16, NormalShop = 17, GameCycle = 18, PresentBox = 19,
    CampaignShop = 20, PuzzleCounterStopMenu = 21, IntroductionPuzzleCounterStop = 22, PhonePerform = 23, LifeSendOrRequest = 24,
    InviteFriends = 25, CheckCoin = 26, WebViewPaperWindow = 27, FacebookLink = 28, FacebookUnlink = 29, FacebookInfo = 30,
    /// <summary>
    /// The values run from 0 without gaps, so Max equals the number of windows; a new one takes 35
    /// and moves Max to 36.
    /// </summary>
    FacebookInfoFromLifeWindow = 31, UINews = 32, PancakeEvent = 33, BankEvent = 34, Max = 35
}
