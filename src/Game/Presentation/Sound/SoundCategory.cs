namespace Tavi.Presentation;

/// <summary>Kinds of sound, each with a volume of its own in the options.</summary>
[Flags]
public enum SoundCategory
{
    SE = 1, BGM = 2, VOICE = 4, ALL = 255
}
