using System.Text.Json;

namespace Tavi.Storage;

/// <summary>
/// The keys of a build, from the content file "Settings/Keys.json". What was written with one set can be read only with the same one: saves,
/// downloads and databases alike.
/// </summary>
public sealed class StorageKeys : IAsset
{
    const string File = "Settings/Keys";

    public string Name => File;

    /// <summary>Goes into the key of every cipher.</summary>
    public required byte[] ProviderKey { get; init; }

    public required byte[] SavePassword { get; init; }

    /// <summary>For what belongs to the device and not to the player.</summary>
    public required byte[] DeviceKey { get; init; }

    /// <summary>For the files in which an installation keeps the key of its own.</summary>
    public required byte[] KeyFileKey { get; init; }

    public required string KeyFileName { get; init; }

    /// <summary>The content server encrypts its packs with it.</summary>
    public required byte[] MasterKey { get; init; }

    public required string DatabasePassword { get; init; }

    /// <summary>The keys of the program that runs. Any thread may ask.</summary>
    public static StorageKeys Current => World.Current.Assets.Load<StorageKeys>(File) ?? throw new InvalidOperationException($"Without {File}.json no saved file can be read or written.");

    internal static StorageKeys? Read(byte[] content) => JsonSerializer.Deserialize<StorageKeys>(content);
}
