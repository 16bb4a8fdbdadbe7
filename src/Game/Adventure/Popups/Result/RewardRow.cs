using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Several rewards beside one another.</summary>
public sealed class RewardRow : Component
{
    [Part("Reward")] readonly SceneObject template = null!;

    readonly List<RewardItem> items = [];

    static UIAdventure? Screen => AdventureManager.Instance.UI;

    public void Show(IEnumerable<(eScenarioRewardType Type, int Number)> rewards, bool countsLives = false)
    {
        foreach (var item in items)
            item.Object.Destroy();
        items.Clear();
        foreach (var (type, number) in rewards)
        {
            if (number <= 0)
                continue;
            var item = template.Copy(template.Transform.Parent);
            item.SetActive(true);
            items.Add(item.Get<RewardItem>()!);
            items[^1].Show(type, number, countsLives);
        }
    }

    /// <summary>Shows the counters as they were before these rewards, and lets them fly there.</summary>
    /// <param name="landed">Told of each kind when it lands.</param>
    public IEnumerator<Wait> Fly(Action<eScenarioRewardType>? landed = null)
    {
        var waiting = ParameterManager.Instance.GameParameter.SetRewardParameterSaveProperty.GetRewardData(eScenarioRewardType.Coin).Sum();
        var coins = items.Where(static item => item.Type == eScenarioRewardType.Coin).Sum(static item => item.Number);
        Screen?.UICoin.SetNum(ParameterManager.Instance.GetCoinNum() + waiting - coins, isAtOnce: true);
        Screen?.RequestParameterUIActive(true, false, false);
        Screen?.RequestMainPartUIActive(true, overrideButtonEnable: false);
        // Whatever holds them up: the rewards are the player's already, and nobody waits for ever.
        for (var end = World.Clock.Time + 2; World.Clock.Time < end && !IsReady();)
            yield return Wait.Frame;
        foreach (var flight in items.Select(item => StartRoutine(item.Fly(landed))).ToArray())
            yield return Wait.For(flight);
    }

    /// <summary>Lives count from the moment at which they land, everything else from the end.</summary>
    public static void GiveLives(eScenarioRewardType landed)
    {
        var player = ParameterManager.Instance;
        if (landed is eScenarioRewardType.Life or eScenarioRewardType.InfinityLife)
            player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(player, DataBaseManager.Instance.RewardDataBase, landed);
    }

    static bool IsReady() =>
        Screen is { IsParameterUIRequestDone: true } screen && screen.IsParameterUIActiveAnimState("Wait");
}
