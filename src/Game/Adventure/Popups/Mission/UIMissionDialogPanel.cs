using System.Globalization;
using System.Numerics;
using Tavi.Common;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The card of a mission: who asks, what it is called, what it costs and how far it leads. Its button lets the ideas fly in from their
/// counter, and begins the scene.
/// </summary>
[Template("Adventure/Prefabs/MissionDialog/MissionDialog_Panel")]
public sealed class UIMissionDialogPanel : Component
{
    [Part("Mission_Sprite")] readonly Image picture = null!;
    [Part("Title_Text")] readonly Text title = null!;
    [Part("Gain_Text")] readonly Text gain = null!;
    [Part("Num_Text")] readonly Text cost = null!;
    [Part("Start_Button")] readonly Button start = null!;
    [Part("Start_Button")] readonly Animator startMotion = null!;
    [Part("Start_Button")] readonly SpriteVariationControl startLook = null!;
    [Part("Words")] readonly UITextControl startWords = null!;
    [Part("Idea_Icon")] readonly Image idea = null!;
    [Part("Shade")] readonly Image shade = null!;
    [Part] readonly SeComponent sounds = null!;

    Routine? tapAction;
    bool isHeld;

    /// <summary>Of one idea.</summary>
    [Setting] public float IconMoveTime { get; set; } = 0.5f;

    /// <summary>Between two ideas.</summary>
    [Setting] public float IntervalTime { get; set; } = 0.16f;

    /// <summary>Between the last idea and the scene.</summary>
    [Setting] public float IdeaDelayTime { get; set; } = 0.3f;

    /// <summary>How far their way bends, in world units.</summary>
    [Setting] public float Bulge { get; set; } = 1.4f;

    [Part] public Animator Animator { get; } = null!;

    /// <summary>A tap on it while it stands at the side.</summary>
    [Part("Shade")] public Button Beside { get; } = null!;

    public ScenarioDataBase.ScenarioItem Mission { get; private set; } = null!;

    public bool IsSpriteLoaded { get; private set; }

    /// <summary>Its mission is about to begin.</summary>
    public bool IsDoTapActionRoutine => tapAction is { IsRunning: true };

    public Vector3 ButtonWorldPos => start.Transform.Position;

    /// <summary>A lesson keeps the player from beginning it yet.</summary>
    public bool ForceNotTap { set => start.IsInteractable = !(isHeld = value); }

    static AdventureManager Hub => AdventureManager.Instance;

    protected override void OnCreate() => start.Clicked.Add(() => TapAction());

    public void Initialize(ScenarioDataBase.ScenarioItem mission)
    {
        Mission = mission;
        title.Words = TextManager.Instance.GetText(mission.TitleID);
        gain.Words = TextManager.Instance.GetText("MISSION_GAIN", 100 / Math.Max(1, Hub.GetGaugeMissions().Count));
        gain.Object.SetActive(mission.IsAddGauge);
        cost.Words = mission.IdeaPoint.ToString(CultureInfo.InvariantCulture);
        idea.Transform.Parent!.Object.SetActive(mission.IdeaPoint > 0);
        if (ParameterManager.Instance.GetSparkleNum() < mission.IdeaPoint)
        {
            startLook.Select(1);
            startWords.textID = "MISSION_SHORT";
        }
        ConvertToSprite.LoadSprite(AdventureTexturePathGetter.GetPath(mission.IconID), sprite =>
        {
            if (IsDestroyed)
                return;
            picture.Sprite = sprite;
            picture.Object.SetActive(sprite is not null);
            IsSpriteLoaded = true;
        });
    }

    /// <param name="amount">0 in the middle, 1 at the side.</param>
    public void SetDark(float amount)
    {
        shade.Object.SetActive(amount > 0.01f);
        shade.Color = shade.Color with { A = 0.45f * amount };
    }

    /// <summary>Begins the mission, or shows the way to more ideas. True when it begins.</summary>
    public bool TapAction()
    {
        if (isHeld || IsDoTapActionRoutine || Hub.UI?.PopupUI is not { } popups || popups.Get<UIMissionDialog>()?.CanBegin != true)
            return false;
        if (ParameterManager.Instance.GetSparkleNum() < Mission.IdeaPoint)
        {
            popups.Open<UINotEnoughIdeaWindow>(ePopupUIType.NotEnoughIdeaWindow)?.SetUseIdeaNumber(Mission.IdeaPoint);
            return false;
        }
        tapAction = StartRoutine(Begin());
        return true;
    }

    IEnumerator<Wait> Begin()
    {
        Hub.Gate.SetAllButtonActive(false);
        sounds.PlaySe(0);
        yield return Wait.For(StartRoutine(MoveIdeaRoutine()));
        yield return Wait.Seconds(IdeaDelayTime);
        yield return Wait.For(StartRoutine(LoadingGimmick.Instance.Cover()));
        var scene = Hub.Scenes.DoScenarioLuaScript(new(
            Mission.ID, IsMainScenario: true, HideMainUI: true, IsOneShot: false, IsCloseLoading: true, IsTutorial: false));
        Hub.Gate.SetAllButtonActive(true);
        if (scene is null)
        {
            // Offered no longer, or the ideas went elsewhere meanwhile.
            Log.Warning($"{Mission.ID} cannot begin");
            LoadingGimmick.Instance.EndLoading();
            Hub.UI!.UIIdea.NumUpdate();
        }
        Hub.UI!.PopupUI.SetPopupUIActive(false, false, ePopupUIType.MissionDialog, true);
    }

    /// <summary>The card is taken away while its mission begins: whoever does that goes on with buttons that work.</summary>
    protected override void OnDeactivate()
    {
        if (IsDoTapActionRoutine && !World.IsQuitting)
            AdventureManager.GetInstance()?.Gate.SetAllButtonActive(true);
    }

    /// <summary>One idea after the other flies in a bow from the counter to the button.</summary>
    IEnumerator<Wait> MoveIdeaRoutine()
    {
        var counter = Hub.UI!.UIIdea;
        var (begin, end) = (counter.IconTrans.Position, idea.Transform.Position);
        var (large, small) = (counter.IconTrans.WorldScale, idea.Transform.WorldScale);
        var way = end - begin;
        var aside = Vector3.Normalize(new Vector3(-way.Y, way.X, 0)) * Bulge;
        var flying = new List<SceneObject>();
        for (var passed = 0f; flying.Count < Mission.IdeaPoint || flying.Exists(static one => one.IsActive); passed += Global.DeltaTime)
        {
            if (flying.Count < Mission.IdeaPoint && passed >= flying.Count * IntervalTime)
                flying.Add(idea.Object.Copy(Transform));
            for (var i = 0; i < flying.Count; i++)
            {
                var share = (passed - i * IntervalTime) / IconMoveTime;
                if (!flying[i].IsActive)
                    continue;
                if (share >= 1)
                {
                    flying[i].SetActive(false);
                    counter.SubNum(1);
                    startMotion.Play("Arrive");
                    sounds.PlaySe(1);
                    continue;
                }
                var eased = Easing.InOutQuad(Math.Max(0, share), 1, 0, 1);
                flying[i].Transform.Position = begin + way * eased + aside * MathF.Sin(eased * MathF.PI);
                flying[i].Transform.WorldScale = Vector3.Lerp(large, small, eased);
            }
            yield return Wait.Frame;
        }
        foreach (var one in flying)
            one.Destroy();
        sounds.PlaySe(2);
    }
}
