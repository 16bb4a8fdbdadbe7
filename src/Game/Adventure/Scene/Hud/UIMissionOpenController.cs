using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The next mission: who waits, what it is about, and how many of the ideas that it costs are there.</summary>
public sealed class UIMissionOpenController : BaseNormalUIAdventure
{
    [Part("Face")] readonly Image face = null!;
    [Part("Call")] readonly UITextControl? call = null;
    [Part("Title")] readonly Text title = null!;
    [Part("Ideas")] readonly Text ideas = null!;
    [Part] readonly SpriteVariationControl? look = null;
    ScenarioDataBase.ScenarioItem? mission;

    /// <summary>It can begin at once: then this is the button that matters most.</summary>
    public static bool IsReady => Offered.Exists(static one => Hub.Scenes.CanMissionPlay(one.ID));

    /// <summary>A lesson that is about to begin is none of them.</summary>
    static List<ScenarioDataBase.ScenarioItem> Offered => Hub.AdvParameter.CopyScenarioInfoList().FindAll(static one => one.SeasonNum > 0);

    public override void CheckParameter()
    {
        var offered = Offered;
        mission = offered.Find(static one => Hub.Scenes.CanMissionPlay(one.ID)) ?? offered.FirstOrDefault();
        Object.SetActive(mission is not null);
        if (mission is null)
            return;
        look?.Select(IsReady ? 1 : 0);
        call?.textID = IsReady ? "HUD_MISSION_READY" : "HUD_MISSION_NEXT";
        title.Words = TextManager.Instance.GetText(mission.TitleID);
        ideas.Words = mission.IdeaPoint == 0
            ? TextManager.Instance.GetText("MISSION_FREE")
            : $"{Math.Min(ParameterManager.Instance.GetSparkleNum(), mission.IdeaPoint)}/{mission.IdeaPoint}";
        ConvertToSprite.LoadSprite(AdventureTexturePathGetter.GetPath(mission.MissionIconID), sprite =>
        {
            if (IsDestroyed)
                return;
            face.Sprite = sprite;
            face.Object.SetActive(sprite is not null);
        });
    }

    protected override void OnTap()
    {
        if (mission is not null)
            Hub.UI?.PopupUI.SetMissionDialog(mission.ID);
    }
}
