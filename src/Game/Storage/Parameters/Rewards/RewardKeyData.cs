/*
 * Packs a group's reward keys into one saved string, which GetKeys splits anew on each call.
 */
namespace Tavi.Storage;

/// <summary>The keys of rewards that were granted together.</summary>
public sealed class RewardKeyData
{
    /// <summary>
    /// A key must not contain this character, or GetKeys would return it as several.
    /// </summary>
    public const char KEY_SEPARATOR = '/';

    [Saved] string keyChunk = "";

    public string[] GetKeys => keyChunk.Split(KEY_SEPARATOR, StringSplitOptions.RemoveEmptyEntries);

    public void AddKey(string key) => keyChunk = keyChunk.Length == 0 ? key : keyChunk + KEY_SEPARATOR + key;

    public void RemoveKey(string key)
    {
        var keys = GetKeys.ToList();
        if (keys.Remove(key))
            keyChunk = string.Join(KEY_SEPARATOR, keys);
    }
}
