/*
 * Fills a row with copies of a template, one for each reward above zero, after destroying the
 * copies of the call before.
 */
namespace Tavi.Presentation;

/// <summary>Several rewards beside one another.</summary>
public sealed class RewardRow : Component
{
    [Part("Reward")] readonly SceneObject template = null!;

    readonly List<RewardItem> items = [];

    public IReadOnlyList<RewardItem> Items => items;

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
            // Copies are switched on here, so the template itself can stay inactive and unseen
            // beside them.
            item.SetActive(true);
            items.Add(item.Get<RewardItem>()!);
            items[^1].Show(type, number, countsLives);
        }
    }
}
