namespace Tavi.Presentation;

/// <summary>The sounds that every screen shares.</summary>
public static class SystemSound
{
    const string Folder = "BuildIn/Sound/SE/";

    public static void PlayTap() => Play("SE_S_C001_N001_V001");

    public static void PlayOpen() => Play("SE_S_C005_N001_V001");

    public static void PlayClose() => Play("SE_S_C006_N001_V001");

    static void Play(string file)
    {
        if (World.Current.Assets.Load<Sound>(Folder + file) is { } sound)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal);
    }
}
