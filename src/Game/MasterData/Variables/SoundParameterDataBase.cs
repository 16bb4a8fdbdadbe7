using System.Diagnostics.CodeAnalysis;

namespace Tavi.MasterData;

/// <summary>
/// How loud single sounds are. Those without a row, and all of them while the file is closed, are as loud as they were made.
/// </summary>
public sealed class SoundParameterDataBase
{
    readonly Dictionary<string, SoundParameter> overridden = [];

    /// <param name="MasterVolume">A factor.</param>
    [Table("SoundParameterData")]
    public sealed record SoundParameter(string SoundName, float MasterVolume);

    public bool TryGetData(string soundName, [NotNullWhen(true)] out SoundParameter? soundParameter)
    {
        if (overridden.TryGetValue(soundName, out soundParameter))
            return true;
        return SqliteProvider.Instance.BuildInParametersRepository.Driver?.Table<SoundParameter>()
            .TryFind(soundName, out soundParameter) == true;
    }

    /// <summary>For trying out: the sound is that loud until the game ends.</summary>
    public void OverrideCacheData(string key, SoundParameter soundParameter) => overridden[key] = soundParameter;
}
