using System.Numerics;
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>A box along the investigation's gauge, and above it what is inside.</summary>
public sealed class MissionDialogPresentBoxController : Component
{
    /// <summary>Beyond the last box there is room to the side.</summary>
    const float RoomAtEnd = 74;

    [Part] readonly RewardRow rewards = null!;

    public void SetParameter(bool isLast, IEnumerable<RewardDataBase.RewardData> rewardList)
    {
        rewards.Show(rewardList.Select(static reward => (reward.Type, reward.Value)));
        if (isLast)
            rewards.Object.Rect!.AnchoredPosition += new Vector2(RoomAtEnd, 0);
    }
}
