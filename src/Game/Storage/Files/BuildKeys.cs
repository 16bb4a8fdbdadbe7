using System.Security.Cryptography;
using System.Text.Json;

namespace Tavi.Storage;

/// <summary>
/// The keys that a build of the game shares with its content, its server and the files it writes. They are drawn once, when the content is
/// built for the first time, and lie beside it; none stands in the source.
/// </summary>
public sealed class BuildKeys
{
    public const string FileName = "keys.json";

    static readonly WorldLocal<BuildKeys> Loaded = new();

    /// <summary>Under this one every other key is turned into a cipher's key.</summary>
    public byte[] Provider { get; init; } = Draw(32);

    /// <summary>The password of the save files.</summary>
    public byte[] Save { get; init; } = Draw(32);

    /// <summary>Encrypts the packs that the content server hands out.</summary>
    public byte[] Master { get; init; } = Draw(32);

    /// <summary>Opens the files that hold the installation's own key.</summary>
    public byte[] KeyFile { get; init; } = Draw(31);

    /// <summary>Encrypts the parameters that stay on the device.</summary>
    public byte[] LocalFile { get; init; } = Draw(31);

    /// <summary>The password of the encrypted databases.</summary>
    public string Database { get; init; } = Convert.ToHexStringLower(Draw(32));

    /// <summary>The name of the file that holds the installation's own key, among others of the same form.</summary>
    public string KeyFileName { get; init; } = Guid.NewGuid().ToString();

    /// <summary>
    /// By this public key the game knows which downloads to trust. The private one that belongs to it stays with whoever builds the game.
    /// </summary>
    public byte[] Publisher { get; set; } = [];

    /// <summary>The keys that came with the running game's content. Without content they are fresh ones, good for one run.</summary>
    public static BuildKeys Current => Loaded.Value ??= Find(World.Current.Folders.Content) ?? new BuildKeys();

    /// <summary>The keys of a content folder, drawn and written if it has none.</summary>
    public static BuildKeys ForContent(string folder)
    {
        if (Find(folder) is { } known)
            return known;
        var keys = new BuildKeys();
        keys.Write(folder);
        return keys;
    }

    public void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        SafeFile.Write(Path.Combine(folder, FileName), file => JsonSerializer.Serialize(file, this));
    }

    /// <summary>Lets this run read and write with other keys than its content's, as the builder does.</summary>
    public static void Use(BuildKeys keys) => Loaded.Value = keys;

    static BuildKeys? Find(string folder) =>
        folder.Length > 0 && Path.Combine(folder, FileName) is var file && File.Exists(file)
            ? JsonSerializer.Deserialize<BuildKeys>(File.ReadAllText(file))
            : null;

    static byte[] Draw(int length) => RandomNumberGenerator.GetBytes(length);
}
