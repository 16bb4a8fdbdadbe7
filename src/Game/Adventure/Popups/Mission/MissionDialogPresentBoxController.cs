using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A box along a gauge, or the chest at its end, and above it what is inside.</summary>
public sealed class MissionDialogPresentBoxController : Component
{
    [Part] readonly SpriteVariationControl picture = null!;
    [Part] readonly RewardRow rewards = null!;
    [Part("Rewards")] readonly Row row = null!;

    /// <summary>So far what stands above the last one may reach beyond the gauge's end.</summary>
    [Setting] public float RoomAtEnd { get; set; } = 100;

    /// <summary>Where what stands above it begins, from the gauge's left end.</summary>
    public float Left => Transform.LocalPosition.X + row.Object.Rect!.AnchoredPosition.X - row.Object.Rect.Size.X / 2;

    public void SetParameter(bool isLast, IEnumerable<RewardDataBase.RewardData> rewardList)
    {
        picture.Select(isLast ? 0 : 1);
        rewards.Show(rewardList.Select(static reward => (reward.Type, reward.Value)));
        row.Arrange();
        if (isLast)
            row.Object.Rect!.AnchoredPosition += new Vector2(Math.Min(0, RoomAtEnd - row.Object.Rect.Size.X / 2), 0);
    }
}
