using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Plays music by its name, one piece and one change at a time.</summary>
public sealed class BGMManager : Singleton<BGMManager>
{
    /// <summary>Comes with the program; all others are downloaded.</summary>
    const string BuiltIn = "BGM_C003_N001_V001";

    const float ReleaseAfter = 1;

    Driver driver = null!;
    SoundChannel? soundSource;
    Routine? change, fade;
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
        var old = BGMName;
        BGMName = name;
        change = driver.StartRoutine(Run(change));

        IEnumerator<Wait> Run(Routine? before)
        {
            if (before is { IsRunning: true })
                yield return Wait.For(before);
            var (path, category) = Locate(name);
            var isDone = false;
            Sound? clip = null;
            if (name == BuiltIn)
                ResourceManager.Instance.DirectLoadResourceRequest<Sound>(path, category, LoadType.DEFAULT, Take);
            else
                isDone = !ResourceManager.Instance.LoadResourceRequest<Sound>(path, category, LoadType.DEFAULT, Take);
            while (!isDone)
                yield return Wait.Frame;
            // A newer request has come, or the piece is missing: what plays goes on.
            if (clip is null || BGMName != name)
            {
                if (BGMName == name)
                    BGMName = old;
                yield break;
            }
            soundSource = SoundResourcesController.Instance.PlaySoundBGM(clip, enableLoop: true);
            if (fadeTarget is null)
                (soundSource.Volume, RequestedVolume) = (volume, null);
            else
                RequestedVolume = volume;
            yield return Wait.Seconds(ReleaseAfter);
            Release(old);

            void Take(Sound? loaded) => (clip, isDone) = (loaded, true);
        }
    }

    public void Stop(float time)
    {
        if (BGMName.Length == 0)
            return;
        var old = BGMName;
        BGMName = "";
        SoundResourcesController.Instance.StopSoundBGM(time);
        RoutineManager.Instance.DoAfterTime(Math.Max(time, ReleaseAfter), () =>
        {
            if (BGMName != old)
                Release(old);
        });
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

    static void Release(string name)
    {
        if (name.Length > 0)
            ResourceManager.Instance.UnLoadResource(Locate(name).Path, Locate(name).Category);
    }

    sealed class Driver : Component;
}
