using Tavi.Framework;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.Presentation.UILayerSetting;

namespace Tavi.Title;

/// <summary>Builds the title and leads from its opening to the buttons, and from a button into the game or back.</summary>
public sealed class TitleManager : SingletonComponent<TitleManager>
{
    const string Music = "BGM_C003_N001_V001";

    const float OpeningTime = 2;

    /// <summary>The buttons need not wait until everybody has come up.</summary>
    const float TimeToButtons = 0.3f;

    /// <summary>More requests may run at once from here on: there is content to fetch.</summary>
    const int MaxConnectionCount = 8;

    readonly TitleCallController titleCall = new();

    public UITitle UITitle { get; private set; } = null!;

    public TitleBackground TitleBackground { get; private set; } = null!;

    /// <summary>For all that the way from a button into the game asks of the servers.</summary>
    internal ServerPatience Patience { get; } = new();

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

    /// <summary>Begins to fetch the title's picture, so that it is there when the game has found its save.</summary>
    public static AssetLoad<SceneObject> FetchBackground()
    {
        var load = World.Current.Assets.LoadLater<SceneObject>(TemplateAttribute.PathOf<TitleBackground>());
        RoutineManager.Instance.StartIE(FetchPictures());
        return load;

        IEnumerator<Wait> FetchPictures()
        {
            yield return Wait.For(load);
            foreach (var picture in Pictures(load))
                picture.Prepare();
        }
    }

    static IEnumerable<Texture> Pictures(AssetLoad<SceneObject> template) =>
        template.Asset?.FindPictures() ?? [];

    IEnumerator<Wait> Run()
    {
        titleCall.Load();
        var (screen, background) = (World.Assets.LoadLater<SceneObject>(TemplateAttribute.PathOf<UITitle>()), FetchBackground());
        yield return Wait.For(screen);
        yield return Wait.For(background);
        while (!titleCall.IsLoaded)
            yield return Wait.Frame;
        // All of it comes up together, however long its pictures take.
        foreach (var picture in Pictures(background).Concat(Pictures(screen)).Select(static picture => picture.Prepare())
            .OfType<ILoad>().ToList())
            yield return Wait.For(picture);
        TitleBackground = World.Make<TitleBackground>()!;
        UITitle = World.Make<UITitle>(UIManager.Instance.GetLayer(eLayerID.LAYER_TITLE)!.Transform)!;
        UITitle.Object.SetActive(false);
        while (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Loading)
            yield return Wait.Frame;
        if (LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.LoadingWait)
            LoadingGimmick.Instance.EndLoading();
        StartRoutine(Open());
        for (var rest = TimeToButtons; rest > 0 && !TitleBackground.IsAnimDone; rest -= Global.DeltaTime)
            yield return Wait.Frame;

        while (true)
        {
            var choice = new NormalSequence(this);
            yield return Wait.For(StartRoutine(choice.Run()));
            if (ParameterManager.Instance.GameParameter.UserParameter.UserID.Length == 0 && !HasAcceptedTerms)
            {
                var isAgreed = UIStartUpInformationController.Open();
                yield return Wait.For(isAgreed);
                HasAcceptedTerms = isAgreed.Value;
                if (!isAgreed.Value)
                    continue;
            }
            if (choice.IsToFacebook)
                yield return Wait.For(StartRoutine(new FacebookSequence(this).Offer()));
            else
            {
                var start = new GameStartSequence(this);
                yield return Wait.For(StartRoutine(start.Run()));
                if (start.HasStarted)
                    yield break;
            }
        }
    }

    /// <summary>Lets the picture come in with its music. A tap shortens it, also one on a button that is there already.</summary>
    IEnumerator<Wait> Open()
    {
        BGMManager.Instance.Play(Music, 1);
        for (var rest = OpeningTime; rest > 0 && !InputManager.GetInputUp(); rest -= Global.DeltaTime)
            yield return Wait.Frame;
        if (InputManager.GetInputUp())
            TitleBackground.Skip();
    }
}
