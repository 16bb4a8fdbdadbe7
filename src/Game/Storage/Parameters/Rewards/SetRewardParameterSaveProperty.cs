using Tavi.MasterData;

namespace Tavi.Storage;

/// <summary>
/// Rewards that were granted and wait to be given: some when their performance shows them, the rest at once. They stand in the saved
/// document, so that none is lost when the game ends in between.
/// </summary>
public sealed class SetRewardParameterSaveProperty
{
    [Saved] Dictionary<string, RewardData> setRewardDatas = [];
    [Saved] Dictionary<string, RewardKeyData> rewardKeyDatas = [];
    [Saved] BoosterGetType getType;

    /// <summary>Keeps rewards as one group.</summary>
    public void SetRewardData(IReadOnlyList<StagedReward> rewards, BoosterGetType boosterGetType)
    {
        getType = boosterGetType;
        if (rewards.Count == 0)
            return;
        var group = new RewardKeyData();
        foreach (var reward in rewards)
        {
            var key = NewKey(setRewardDatas);
            setRewardDatas[key] = new RewardData
            {
                Key = key, RewardType = reward.Type, Value = reward.Amount,
                FluctuationType = reward.FluctuationType, AddComments = reward.Comments
            };
            group.AddKey(key);
        }
        rewardKeyDatas[NewKey(rewardKeyDatas)] = group;
    }

    /// <summary>Keeps what a reward group holds.</summary>
    public void SetRewardData(
        RewardDataBase rewardDataBase, string groupID, BoosterGetType boosterGetType,
        FluctuationType fluctuationType, string[]? addComment) =>
        SetRewardData(RewardDataBase.GetSetRewardDataList(fluctuationType, addComment, rewardDataBase.GetData(groupID)), boosterGetType);

    /// <summary>The amounts of all waiting rewards of a type.</summary>
    public List<int> GetRewardData(eScenarioRewardType type) =>
        [.. rewardKeyDatas.Values.SelectMany(RewardsOf).Where(reward => reward.RewardType == type).Select(reward => reward.Value)];

    /// <summary>Gives everything that waits, group by group.</summary>
    public void SaveParameter(Action<IReadOnlyList<StagedReward>, BoosterGetType> give)
    {
        foreach (var group in rewardKeyDatas.Values)
            Give(give, RewardsOf(group).ToList());
        Reset();
    }

    /// <summary>Gives everything that waits to the player.</summary>
    public void SaveParameter(ParameterManager parameterManager, RewardDataBase rewardDataBase) =>
        SaveParameter((rewards, source) => rewardDataBase.SaveParameter(parameterManager, source, rewards));

    /// <summary>Gives only the rewards of some types, one type after the other.</summary>
    public void SaveParameter(Action<IReadOnlyList<StagedReward>, BoosterGetType> give, params ReadOnlySpan<eScenarioRewardType> types)
    {
        foreach (var type in types)
            foreach (var (groupKey, group) in rewardKeyDatas.ToList())
            {
                var due = RewardsOf(group).Where(reward => reward.RewardType == type).ToList();
                Give(give, due);
                foreach (var reward in due)
                {
                    setRewardDatas.Remove(reward.Key);
                    group.RemoveKey(reward.Key);
                }
                if (group.GetKeys.Length == 0)
                    rewardKeyDatas.Remove(groupKey);
            }
    }

    /// <summary>Gives the rewards of some types to the player.</summary>
    public void SaveParameter(
        ParameterManager parameterManager, RewardDataBase rewardDataBase, params ReadOnlySpan<eScenarioRewardType> types) =>
        SaveParameter((rewards, source) => rewardDataBase.SaveParameter(parameterManager, source, rewards), types);

    public void Reset()
    {
        setRewardDatas.Clear();
        rewardKeyDatas.Clear();
    }

    void Give(Action<IReadOnlyList<StagedReward>, BoosterGetType> give, List<RewardData> rewards)
    {
        if (rewards.Count > 0)
            give([.. rewards.Select(r => new StagedReward(r.RewardType, r.Value, r.FluctuationType, r.AddComments))], getType);
    }

    IEnumerable<RewardData> RewardsOf(RewardKeyData group) =>
        group.GetKeys.Where(setRewardDatas.ContainsKey).Select(key => setRewardDatas[key]);

    static string NewKey<T>(Dictionary<string, T> taken)
    {
        string key;
        do
            key = Guid.NewGuid().ToString("N")[..8];
        while (taken.ContainsKey(key));
        return key;
    }
}
