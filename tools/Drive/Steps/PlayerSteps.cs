/*
 * Sets what the player owns and how far they have come, and waits for such amounts to be reached.
 * The setters write straight into the game's parameters and then save, either through Change here
 * or with a save of their own; coins, hammers and boosters go through Books.Change instead. The
 * waits read the same parameters again and again until the amount is exact, so having more than
 * was asked for does not satisfy them.
 */
using Tavi.Adventure;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>What the player has, and how far they are.</summary>
sealed class PlayerSteps(Journey journey)
{
    static ParameterManager Player => ParameterManager.Instance;

    static int Lives => Player.GameParameter.HeartParameter.Value;

    /// <summary>
    /// The order is bombs, stars, dynamites; WaitForBoosters builds its text in the same order, and
    /// the two must stay alike.
    /// </summary>
    static string Boosters => $"{Player.GetBoosterBombNum()} {Player.GetBoosterRainbowNum()} {Player.GetBoosterDynamiteNum()}";

    [Step("have NUMBER coins")]
    public void HaveCoins(int number) => Books.Change(() => Player.AddCoinNum(number));

    [Step("have NUMBER saved coins")]
    public void HaveSaved(int number) => Change(() => Player.GameParameter.EventDataSaveParameter.SetBankSavingsCoinNum(number));

    [Step("have NUMBER ideas")]
    public void HaveIdeas(int number)
    {
        Change(() => Player.SetSparkleNum(number));
        // The null checks let the step be used where no adventure runs; there only the number
        // changes and no display is refreshed.
        AdventureManager.GetInstance()?.UI?.RequestParameterUIActive(true, bIsNumUpdate: true, false);
        AdventureManager.GetInstance()?.UI?.MainPartUI.CheckAllUIParameter();
    }

    [Step("have NUMBER days")]
    public void HaveDays(int number)
    {
        Player.GameParameter.UserParameter.LoginCount = number;
        SaveDataManager.Instance.Save();
    }

    [Step("have NUMBER hammers")]
    public void HaveHammers(int number) => Books.Change(() => Player.GameParameter.StatusParameter.SpoonNum = number);

    [Step("have NUMBER boosters")]
    public void HaveBoosters(int number) => Books.Change(() => Player.SetItemNum(number, number, number, Player.GetBoosterSpoonNum()));

    /// <summary>
    /// Takes away exactly as many lives as there are at that moment.
    /// </summary>
    [Step("have no lives")]
    public void LoseLives() => Change(static () => Player.SubHeartNum(Lives));

    [Step("reach STAGE")]
    public void Reach(int stage) => Change(() => Player.SetPuzzleStageNo(stage));

    [Step("story STEP")]
    public void JumpTo(int step)
    {
        // The jump comes only after the tables have their driver, since a journey can get here
        // before they are open.
        journey.Until(static () => SqliteProvider.Instance.ParametersRepository.Driver is not null, "the story's tables are not there");
        AdventureParameter.JumpTo(step);
        SaveDataManager.Instance.Save();
    }

    /// <summary>It outlasts the end of the program, as all that is won does.</summary>
    static void Change(Action change)
    {
        change();
        SaveDataManager.Instance.SaveInPlay();
    }

    // ---- waits until the player has exactly so many

    [Step("coins NUMBER")]
    public void WaitForCoins(int number) =>
        journey.Until(() => Player.GetCoinNum() == number, () => $"there are {Player.GetCoinNum()} coins");

    /// <summary>
    /// The message is a function, so it can tell the number at the time of failure and not the one
    /// at the start of the wait.
    /// </summary>
    [Step("lives NUMBER")]
    public void WaitForLives(int number) => journey.Until(() => Lives == number, () => $"there are {Lives} lives");

    /// <summary>
    /// Compared as text: "3 0 1" matches three bombs, no star and one dynamite, while "03" would
    /// never match.
    /// </summary>
    [Step("boosters BOMBS STARS DYNAMITES")]
    public void WaitForBoosters(string bombs, string stars, string dynamites) =>
        journey.Until(() => Boosters == $"{bombs} {stars} {dynamites}", () => $"there are {Boosters} boosters");
}
