using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Which voices praise the player. Every character says the same four things in a voice of its own: the first three count along with a
/// chain of explosions.
/// </summary>
public static class PuzzleVoiceDefine
{
    public enum VoiceType
    {
        None = 0, Cool = 1, Great = 2, Wonderful = 3, Deed = 4
    }

    public readonly record struct VoiceData(int fileNo, float volume, SoundPriority priority);

    const int FirstCharacter = 1, LastCharacter = 5;

    static readonly VoiceData[] Praise =
        [.. Enumerable.Range(84, 4).Select(static file => new VoiceData(file, 2, SoundPriority.Highest))];

    /// <summary>The voices by <see cref="VoiceType"/>, which counts from 1; none for a character who does not speak here.</summary>
    public static VoiceData[]? GetCharacterVoiceDataArray(int characterNo) =>
        characterNo is >= FirstCharacter and <= LastCharacter ? Praise : null;

    public static string GetCharacterID(int characterNo) => $"CHR{characterNo:D4}";

    public static string GetVoiceID(int characterNo, int fileNo) => $"VO_CHR{characterNo:D4}_{fileNo:D4}";

    /// <summary>Praise has no words, so it can be heard in languages without voices, too.</summary>
    public static string GetCallPath(string voiceID) => $"Sound/Voice/JaJp/{voiceID[3..10]}/{voiceID}_JaJp";
}
