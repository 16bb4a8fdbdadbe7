using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Plays music by its name, one piece and one change at a time.</summary>
public sealed class BGMManager : Singleton<BGMManager>
{
    /// <summary>Comes with the program; all others are downloaded.</summary>
    const string BuiltIn = "BGM_C003_N001_V001";

    const float ReleaseAfter = 1;

    /// <summary>
    /// Pieces that are heard again and again, and how many equal sections they have: each time the next one begins. From the second number
    /// on they are in minor.
    /// </summary>
    static readonly Dictionary<string, (int Count, int Minor)> Sections = new()
    {
        ["BGM_C001_N001_V001"] = (14, 11), ["BGM_C001_N003_V001"] = (8, 6), ["BGM_C001_N004_V001"] = (8, 6),
        ["BGM_C001_N005_V001"] = (8, 6), ["BGM_C002_N001_V001"] = (4, 4),
        ["BGM_C002_N002_V001"] = (5, 5), ["BGM_C006_N001_V001"] = (3, 3), ["BGM_C007_N001_V001"] = (5, 5)
    };

    /// <summary>The section with which each of them goes on.</summary>
    readonly Dictionary<string, int> next = [];

    /// <summary>What was asked for and not given back, a piece as often as it was.</summary>
    readonly List<string> loaded = [];

    Driver driver = null!;
    SoundChannel? soundSource;
    Routine? change, fade;
    string playing = "";
    float? fadeTarget;

    /// <summary>The piece that plays or is about to; empty for none.</summary>
    public string BGMName { get; private set; } = "";

    /// <summary>The volume that a piece asked for which began during a fade.</summary>
    public float? RequestedVolume { get; private set; }

    protected override void OnMade() => driver = MakeDriver<Driver>("BGMManagerObject");

    /// <summary>Lets a piece take over. The one that plays already goes on.</summary>
    public void Play(string name, float volume)
    {
        if (name.Length == 0 || name == BGMName)
            return;
        BGMName = name;
        change = driver.StartRoutine(Run(change));

        IEnumerator<Wait> Run(Routine? before)
        {
            if (before is { IsRunning: true })
                yield return Wait.For(before);
            // A newer request has come, or an older one was for this piece.
            if (name != BGMName || name == playing)
                yield break;
            var (path, category) = Locate(name);
            loaded.Add(name);
            if (name == BuiltIn)
                ResourceManager.Instance.DirectLoadResourceRequest(path, category);
            else
                ResourceManager.Instance.LoadResourceRequest(path, category);
            while (ResourceManager.Instance.IsResourceLoading(path))
                yield return Wait.Frame;
            if (name != BGMName)
                yield break;
            if (ResourceManager.Instance.GetResource<Sound>(path) is not { } clip)
            {
                // What plays goes on.
                BGMName = playing;
                yield break;
            }
            Remember();
            playing = name;
            var start = Sections.TryGetValue(name, out var parts) ? clip.Seconds / parts.Count * next.GetValueOrDefault(name) : 0;
            soundSource = SoundResourcesController.Instance.PlaySoundBGM(clip, enableLoop: true, start);
            if (fadeTarget is null)
                (soundSource.Volume, RequestedVolume) = (volume, null);
            else
                RequestedVolume = volume;
            yield return Wait.Seconds(ReleaseAfter);
            ReleaseOthers();
        }
    }

    public void Stop(float time)
    {
        if (BGMName.Length == 0)
            return;
        Remember();
        BGMName = playing = "";
        SoundResourcesController.Instance.StopSoundBGM(time);
        RoutineManager.Instance.DoAfterTime(Math.Max(time, ReleaseAfter), ReleaseOthers);
    }

    /// <summary>When a piece begins the next time, it does so in minor, or not.</summary>
    public void Tune(string name, bool isMinor)
    {
        if (Sections.TryGetValue(name, out var parts) && next.GetValueOrDefault(name) >= parts.Minor != isMinor)
            next[name] = isMinor ? parts.Minor : 0;
    }

    void Remember()
    {
        if (Sections.TryGetValue(playing, out var parts) && soundSource?.Clip is { } clip)
            next[playing] = (int)Math.Ceiling(soundSource.Time * parts.Count / clip.Seconds) % parts.Count;
    }

    public void Pause() => soundSource?.Pause();

    public void RePause() => soundSource?.RePause();

    public float GetVolume() => soundSource?.Volume ?? 0;

    public bool IsChangeVolumeDone => fadeTarget is null;

    /// <summary>Brings the music to another volume. A piece that begins meanwhile goes along.</summary>
    public void ChangeVolume(float volume, float fadeTime)
    {
        if (soundSource is null)
            return;
        driver.StopRoutine(fade);
        fade = driver.StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            fadeTarget = volume;
            var (from, time) = (soundSource.Volume, 0f);
            for (; time < fadeTime; time += Global.DeltaTime)
            {
                soundSource.Volume = from + (volume - from) * time / fadeTime;
                yield return Wait.Frame;
            }
            soundSource.Volume = volume;
            fadeTarget = null;
        }
    }

    static (string Path, LoadCategory Category) Locate(string name) =>
        name == BuiltIn ? ("BuildIn/Sound/BGM/" + name, LoadCategory.BUILDIN) : ("Sound/BGM/" + name, LoadCategory.RESIDENT);

    /// <summary>Gives back every piece that neither plays nor is about to.</summary>
    void ReleaseOthers()
    {
        foreach (var name in loaded.FindAll(IsOver))
            ResourceManager.Instance.UnLoadResource(Locate(name).Path, Locate(name).Category);
        loaded.RemoveAll(IsOver);

        bool IsOver(string name) => name != BGMName && name != playing;
    }

    sealed class Driver : Component;
}
