using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>The sounds that every screen shares.</summary>
public static class SystemSound
{
    const string Folder = "BuildIn/Sound/SE/";

    /// <summary>A touch of the place, loaded with the program.</summary>
    public static Sound? Touch => ResourceManager.Instance.GetResource<Sound>(Folder + "SE_S_C001_N001_V001");

    /// <summary>A button is pressed.</summary>
    public static void PlayTap() => Play("SE_S_C002_N001_V001");

    /// <summary>A button does not answer at the moment.</summary>
    public static void PlayRefusal() => Play("SE_S_C003_N001_V001");

    public static void PlayOpen() => Play("SE_S_C005_N001_V001");

    public static void PlayClose() => Play("SE_S_C006_N001_V001");

    static void Play(string file) => SoundResourcesController.Instance.PlayOneShotSE(Folder + file);
}
