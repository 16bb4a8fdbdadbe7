using Tavi.Framework;

namespace Tavi.Toolkit;

/// <summary>Sounds from the downloaded packs, loaded once each, however their paths are written.</summary>
public sealed class SoundLibrary : Singleton<SoundLibrary>
{
    readonly Dictionary<string, Sound?> clips = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>None when there is no such sound.</summary>
    public Sound? GetAudioClip(string path)
    {
        if (!clips.TryGetValue(path, out var clip))
            clips[path] = clip = AssetBundleLoader.Instance.LoadAssetSync<Sound>(path);
        return clip;
    }

    public void Clear() => clips.Clear();
}
