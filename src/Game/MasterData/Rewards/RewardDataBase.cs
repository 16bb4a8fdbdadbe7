using Tavi.Storage;

namespace Tavi.MasterData;

/// <summary>What reward groups hold, and how the player receives it.</summary>
public sealed class RewardDataBase
{
    /// <param name="Value">How many, or how many minutes.</param>
    [Table("RewardData")]
    public sealed record RewardData(
        string ID, string RewardGroupID, [Column("ContainsID")] eScenarioRewardType Type, [Column("ContainsNum")] int Value);

    /// <summary>Told of each reward that the player has received, with how many there are now; lives and periods are not counted.</summary>
    public event Action<StagedReward, long>? Received;

    /// <summary>Told once for each grant, with its coins, if there are any.</summary>
    public event Action<int>? CoinsReceived;

    public bool TryGetData(string groupID, out IReadOnlyList<RewardData> data)
    {
        data = GetData(groupID);
        return data.Count > 0;
    }

    /// <summary>The rewards of a group; none for an unknown one.</summary>
    public IReadOnlyList<RewardData> GetData(string stGroupKey) =>
        DataBaseManager.Parameters.Table<RewardData>().Where(nameof(RewardData.RewardGroupID), stGroupKey);

    /// <summary>Makes rewards ready to be kept or given.</summary>
    /// <param name="addComment">What the inventory log says of them.</param>
    public static List<StagedReward> GetSetRewardDataList(
        FluctuationType fluctuationType, string[]? addComment, IEnumerable<RewardData> getData) =>
        [.. getData.Select(reward => new StagedReward(reward.Type, reward.Value, fluctuationType, addComment))];

    /// <summary>Gives rewards to the player. Saving is up to the caller.</summary>
    public void SaveParameter(ParameterManager parameterManager, BoosterGetType boosterGetType, IEnumerable<StagedReward> arraySetData)
    {
        var coins = 0;
        foreach (var reward in arraySetData)
        {
            if (Give(parameterManager, boosterGetType, reward) is { } total)
                Received?.Invoke(reward, total);
            if (reward.Type == eScenarioRewardType.Coin)
                coins += reward.Amount;
        }
        if (coins > 0)
            CoinsReceived?.Invoke(coins);
    }

    /// <returns>How many the player has now; none for what is not counted.</returns>
    static long? Give(ParameterManager player, BoosterGetType source, StagedReward reward)
    {
        var (state, amount) = (player.GameParameter, reward.Amount);
        switch (reward.Type)
        {
            case eScenarioRewardType.Life:
                player.SetMaxHeart();
                return null;
            case eScenarioRewardType.InfinityLife:
                state.HeartParameter.AddInfinityTime(TimeSpan.FromMinutes(amount));
                return null;
            case eScenarioRewardType.Coin:
                player.AddCoinNum(amount);
                return state.CoinParameter.FreeCoins;
            case eScenarioRewardType.Bomb:
                player.AddItemNum(amount, 0, 0, 0, source);
                return player.GetBoosterBombNum();
            case eScenarioRewardType.RB:
                player.AddItemNum(0, amount, 0, 0, source);
                return player.GetBoosterRainbowNum();
            case eScenarioRewardType.DynamiteAndRB:
                player.AddItemNum(0, 0, amount, 0, source);
                return player.GetBoosterDynamiteNum();
            case eScenarioRewardType.Spoon:
                player.AddItemNum(0, 0, 0, amount, source);
                return player.GetBoosterSpoonNum();
            case eScenarioRewardType.BombInfinity:
                state.BombInfinityParametar.AddInfinityTime(TimeSpan.FromMinutes(amount));
                return null;
            case eScenarioRewardType.RBInfinity:
                state.RBInfinityParametar.AddInfinityTime(TimeSpan.FromMinutes(amount));
                return null;
            case eScenarioRewardType.DynamiteAndRBInfinity:
                state.DynamiteAndRBInfinityParametar.AddInfinityTime(TimeSpan.FromMinutes(amount));
                return null;
            default:
                return null;
        }
    }
}
