using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using static Tavi.Presentation.UILayerSetting;

namespace Tavi.Title;

/// <summary>Builds the title and leads from its opening to the buttons, and from a button into the game or back.</summary>
public sealed class TitleManager : SingletonComponent<TitleManager>
{
    const string Music = "BGM_C003_N001_V001";

    const float OpeningTime = 2, LongestOpening = 6;

    /// <summary>More requests may run at once from here on: there is content to fetch.</summary>
    const int MaxConnectionCount = 8;

    readonly TitleCallController titleCall = new();

    public UITitle UITitle { get; private set; } = null!;

    public TitleBackground TitleBackground { get; private set; } = null!;

    /// <summary>The player has agreed to the terms during this title.</summary>
    public bool HasAcceptedTerms { get; set; }

    public void Initialize()
    {
        URIManager.Instance.MaxConnectionCount = MaxConnectionCount;
        UIManager.Instance.SetActiveLayer(eLayerID.LAYER_TITLE, true);
        SetTouchable(true);
        StartRoutine(Run());
    }

    /// <summary>Greets the player by voice, once.</summary>
    public void PlayVoice() => titleCall.DoTitleCall();

    public void DestroySelf()
    {
        UIManager.Instance.ClearLayer(eLayerID.LAYER_TITLE);
        SetTouchable(false);
        UIManager.Instance.SetActiveLayer(eLayerID.LAYER_TITLE, false);
        VoiceManager.Instance.UnloadVoice(LoadCategory.TITLE);
        ResourceManager.Instance.UnLoadResource(LoadCategory.TITLE);
        Object.DestroyNow();
    }

    static void SetTouchable(bool isTouchable) =>
        UIManager.Instance.GetLayer(eLayerID.LAYER_TITLE)?.Get<CanvasGroup>()?.TakesTouches = isTouchable;

    IEnumerator<Wait> Run()
    {
        titleCall.Load();
        var screen = World.Assets.LoadLater<SceneObject>(TemplateAttribute.PathOf<UITitle>());
        var background = World.Assets.LoadLater<SceneObject>(TemplateAttribute.PathOf<TitleBackground>());
        yield return Wait.For(screen);
        yield return Wait.For(background);
        while (!titleCall.IsLoaded)
            yield return Wait.Frame;
        // The cast comes up together, however long their pictures take.
        foreach (var seen in background.Asset!.GetAllInChildren<SpriteRenderer>(withInactive: true))
            if (seen.Sprite?.Texture.Prepare() is { } picture)
                yield return Wait.For(picture);
        TitleBackground = World.Make<TitleBackground>()!;
        UITitle = World.Make<UITitle>(UIManager.Instance.GetLayer(eLayerID.LAYER_TITLE)!.Transform)!;
        UITitle.Object.SetActive(false);
        yield return Wait.For(StartRoutine(Open()));

        while (true)
        {
            var choice = new NormalSequence(this);
            yield return Wait.For(StartRoutine(choice.Run()));
            if (choice.IsToFacebook)
                yield return Wait.For(StartRoutine(new FacebookSequence(this).Run()));
            else
            {
                var start = new GameStartSequence(this);
                yield return Wait.For(StartRoutine(start.Run()));
                if (start.HasStarted)
                    yield break;
            }
        }
    }

    /// <summary>Lets the picture come in with its music. A tap shortens it.</summary>
    IEnumerator<Wait> Open()
    {
        while (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Loading)
            yield return Wait.Frame;
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        BGMManager.Instance.Play(Music, 1);
        var begun = World.Clock.UnscaledTime;
        for (var rest = OpeningTime; rest > 0 && !InputManager.GetInputUp(); rest -= Global.DeltaTime)
            yield return Wait.Frame;
        if (InputManager.GetInputUp())
            TitleBackground.Skip();
        while (!TitleBackground.IsAnimDone && World.Clock.UnscaledTime - begun < LongestOpening)
            yield return Wait.Frame;
    }
}
