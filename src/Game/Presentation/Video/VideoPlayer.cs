using System.Globalization;
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// Shows a film: a template whose animator plays it once, drawn live and so as sharp as the screen. A tap shows how far the download behind it
/// is; once there is nothing to wait for, the film can be skipped.
/// </summary>
public sealed class VideoPlayer : Component
{
    public const string TEMPLATE_PATH = "BuildIn/Video/Prefabs/VideoPlayer";

    /// <summary>Seconds for which a tap shows the bar.</summary>
    const float FadeOutTime = 3;

    /// <summary>The size of the picture for which films are made, in the world.</summary>
    static readonly Vector2 Picture = new(19.2f, 10.8f);

    SceneObject? film;
    Animator? animator;
    SoundChannel? sound;
    bool isRequested, isOver, isAsking;
    float barTime;

    /// <summary>Here the film stands.</summary>
    [Setting] public SceneObject? Stage { get; set; }

    [Setting] public CanvasGroup? ProgressBar { get; set; }

    [Setting] public Image? Bar { get; set; }

    [Setting] public Text? Percent { get; set; }

    [Setting] public SceneObject? SkipButton { get; set; }

    /// <summary>The film is there.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>A tap shows how far <see cref="Progress"/> is.</summary>
    public bool ShowTapProgressBar { get; set; }

    /// <summary>What is waited for meanwhile, from 0 to 1.</summary>
    public float Progress
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
                return;
            field = value;
            Bar?.FillAmount = value;
            Percent?.Words = string.Create(CultureInfo.InvariantCulture, $"{value * 100:F2}%");
        }
    }

    public float CurrentTime => (animator?.NormalizedTime ?? 0) * Length;

    public float Length { get; private set; }

    /// <summary>It was shown to its end or skipped, or there is none.</summary>
    public bool IsEnd => isOver && !isAsking;

    public static VideoPlayer? Instantiate() => World.Current.Assets.Load<SceneObject>(TEMPLATE_PATH)?.Copy().Get<VideoPlayer>();

    /// <summary>Fetches a film. One that cannot be had is over at once.</summary>
    public void Initialize(string path, LoadCategory category)
    {
        (IsInitialized, isOver) = (false, false);
        if (!ResourceManager.Instance.DirectLoadResourceRequest<SceneObject>(path, category, LoadType.DEFAULT, Take))
            Take(null);

        void Take(SceneObject? template)
        {
            film?.Destroy();
            film = template?.Copy(Stage?.Transform ?? Transform);
            animator = film?.Get<Animator>();
            if (animator is null)
                Log.Error($"There is no film at {path}");
            isOver = animator is null;
            animator?.Speed = 0;
            sound = film?.Get<FilmSound>()?.Begin();
            IsInitialized = true;
            if (isRequested)
                Play();
        }
    }

    public void Play()
    {
        isRequested = true;
        if (!IsInitialized)
            return;
        animator?.Speed = 1;
        sound?.RePause();
    }

    public void Pause()
    {
        animator?.Speed = 0;
        sound?.Pause();
    }

    public void Stop()
    {
        Pause();
        isOver = true;
    }

    /// <summary>The button: asks, and stands still meanwhile.</summary>
    public void OnSkip()
    {
        if (isOver || isAsking)
            return;
        isAsking = true;
        Pause();
        MessageDialogCreator.SkipVideo(() =>
        {
            isAsking = false;
            Stop();
        }, () =>
        {
            isAsking = false;
            Play();
        });
    }

    public void OnScreenTap()
    {
        if (!isOver && ShowTapProgressBar)
            barTime = FadeOutTime;
    }

    protected override void OnFrame()
    {
        if (animator is { NormalizedTime: >= 1 })
            isOver = true;
        barTime = Math.Max(0, barTime - World.Clock.UnscaledDelta);
        ProgressBar?.Alpha = barTime / FadeOutTime;
        SkipButton?.SetActive(Progress >= 1 && !isOver);
        if (Camera.Main is { } camera)
            Stage?.Transform.LocalScale = new Vector3(Math.Max(camera.ViewSize.X / Picture.X, camera.ViewSize.Y / Picture.Y));
    }
}
