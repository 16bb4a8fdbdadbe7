using System.Globalization;
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>
/// Shows a film: a template whose animator plays it once, drawn live and so as sharp as the screen. A tap shows how far the download behind
/// it is; once there is nothing to wait for, the film can be skipped.
/// </summary>
[Template("BuildIn/Video/Prefabs/VideoPlayer")]
public sealed class VideoPlayer : Component
{
    /// <summary>Seconds for which a tap shows the bar.</summary>
    const float FadeOutTime = 3;

    /// <summary>
    /// How many times as wide as a narrow window the film may be; more of it would be lost than seen. It is dark above and below then.
    /// </summary>
    const float MostCut = 1.55f;

    /// <summary>The size of the picture for which films are made, in the world.</summary>
    static readonly Vector2 Picture = new(Camera.UsualWidth, Camera.UsualHeight);

    /// <summary>Here the film stands.</summary>
    [Part("Film")] readonly Transform stage = null!;

    [Part("Progress")] readonly CanvasGroup progressBar = null!;

    /// <summary>Grows to its full width.</summary>
    [Part("Bar")] readonly Transform bar = null!;

    [Part("Percent")] readonly Text percent = null!;
    [Part("Button_Skip")] readonly SceneObject skipButton = null!;
    SceneObject? template, film;
    Animator? animator;
    SoundChannel? sound;
    bool isRequested, isPlaying, isAsking, isShown;
    float barTime;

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
            bar.LocalScale = new Vector3(value, 1, 1);
            percent.Words = string.Create(CultureInfo.InvariantCulture, $"{value * 100:F2}%");
        }
    }

    /// <summary>Runs when a film has been shown to its end or skipped.</summary>
    public Action? Ended { get; set; }

    /// <summary>Nothing runs: it was shown to its end or skipped, was not begun, or cannot be had.</summary>
    public bool IsEnd => IsInitialized && !isPlaying && !isAsking;

    public static VideoPlayer? Instantiate() => World.Current.Make<VideoPlayer>();

    /// <summary>Fetches a film. The one before stands until then.</summary>
    public void Initialize(string path, LoadCategory category)
    {
        Stop();
        IsInitialized = false;
        if (!ResourceManager.Instance.DirectLoadResourceRequest<SceneObject>(path, category, LoadType.DEFAULT, Take))
            Take(null);

        void Take(SceneObject? loaded)
        {
            film?.Destroy();
            (template, film, animator, sound) = (loaded, null, null, null);
            IsInitialized = true;
            if (isRequested)
                Play();
        }
    }

    /// <summary>Begins or goes on, as soon as the film is there.</summary>
    public void Play()
    {
        isRequested = !IsInitialized;
        if (isRequested || template is null)
            return;
        if (film is null)
        {
            film = template.Copy(stage);
            (animator, sound) = (film.Get<Animator>(), film.Get<FilmSound>()?.Play());
        }
        isShown = isPlaying = animator is not null;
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
        isPlaying = false;
    }

    /// <summary>The button: asks, and stands still meanwhile.</summary>
    public void OnSkip()
    {
        if (!isPlaying || isAsking)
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
        if (isPlaying && ShowTapProgressBar)
            barTime = FadeOutTime;
    }

    protected override void OnFrame()
    {
        if (animator is { NormalizedTime: >= 1 })
            isPlaying = false;
        if (isShown && IsEnd)
        {
            isShown = false;
            Ended?.Invoke();
        }
        barTime = Math.Max(0, barTime - World.Clock.UnscaledDelta);
        progressBar.Alpha = barTime / FadeOutTime;
        skipButton.SetActive(Progress >= 1 && isPlaying);
        if (Camera.Main is { } camera)
        {
            var (wide, high) = (camera.ViewSize.X / Picture.X, camera.ViewSize.Y / Picture.Y);
            stage.LocalScale = new Vector3(Math.Max(wide, Math.Min(high, wide * MostCut)));
        }
    }
}
