namespace Tavi.Presentation;

/// <summary>What is heard with a film, from its first picture on, as loud as the player likes music.</summary>
public sealed class FilmSound : Component
{
    [Setting] public Sound? Sound { get; set; }

    public SoundChannel? Play()
    {
        if (Sound is null)
            return null;
        var channel = SoundChannel.Make(Transform, SoundCategory.BGM, SoundPriority.Highest);
        channel.Play(Sound, enableLoop: false);
        return channel;
    }
}
