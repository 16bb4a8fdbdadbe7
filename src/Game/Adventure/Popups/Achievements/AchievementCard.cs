using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>
/// Tells of an achievement that has been earned, one after the other, as soon as the player is in the place and nothing else shows itself.
/// </summary>
[Template("Adventure/Prefabs/Popup/Achievements/AchievementCard")]
public sealed class AchievementCard : Component
{
    /// <summary>The part of its time at which it leaves.</summary>
    const float Leaves = 0.9f;

    static readonly WorldLocal<AchievementCard?> Shown = new();

    [Part] readonly Animator animator = null!;
    [Part("Base")] readonly SceneObject card = null!;
    [Part("Medal")] readonly Image medal = null!;
    [Part("Name")] readonly Text title = null!;

    readonly Queue<AchievementData> waiting = [];

    public static void Show(AchievementData row)
    {
        if (Shown.Value.OrNull() is null && World.Current.Make<AchievementCard>() is { } made)
        {
            made.Object.SurviveSceneChanges();
            Shown.Value = made;
        }
        Shown.Value?.waiting.Enqueue(row);
    }

    protected override void OnCreate() => card.SetActive(false);

    protected override void OnFrame()
    {
        if (card.IsActive && animator.NormalizedTime < 1)
        {
            // It covers no window that is opened meanwhile.
            if (animator.NormalizedTime < Leaves && AdventureManager.GetInstance()?.UI?.PopupUI.IsActiveObjects() == true)
                animator.Play("Show", 0, Leaves);
            return;
        }
        card.SetActive(false);
        if (waiting.Count == 0)
            Object.Destroy();
        else if (AdventureManager.Running is { IsRequestInvestigationGauge: false, UI.InvestigationGauge.IsPerformDone: true } hub
            && hub.Gate.CanUserAction())
        {
            var row = waiting.Dequeue();
            (medal.Sprite, title.Words) = (AchievementMedal.PictureOf(row), AchievementMedal.NameOf(row));
            card.SetActive(true);
        }
    }
}
