using System.Security.Cryptography;
using Tavi.Framework;

namespace Tavi.Storage;

/// <summary>
/// Turns downloads, which are encrypted for everybody, into files that only this installation can read. The key for that is drawn at the
/// first start and lies in a file among others that look the same.
/// </summary>
public sealed class FilePacker : Singleton<FilePacker>
{
    const int SplitSize = 128 * 1024;
    const int KeySize = 32, KeyFileSize = 6000, Decoys = 32;

    BuildKeys keys = null!;
    Task initialize = null!;

    /// <summary>The folder of the key.</summary>
    public string OutputPath { get; } = Path.Combine(World.Current.Folders.Data, "Resources");

    /// <summary>The installation's own key; there once <see cref="Initialized"/> says so.</summary>
    public byte[] UserMasterKey { get; private set; } = [];

    /// <summary>The key of the downloads.</summary>
    public byte[] MasterKey => keys.Master;

    /// <summary>The password of the databases.</summary>
    public string MasterKeyText => keys.Database;

    /// <summary>The keys are ready, unless <see cref="HasFailed"/> says otherwise.</summary>
    public bool Initialized => initialize.IsCompleted;

    /// <summary>There is no key, because its folder can be neither read nor written. The log tells why.</summary>
    public bool HasFailed => initialize.IsFaulted;

    /// <summary>Fetches the keys, or makes them.</summary>
    public void Initialize() => initialize = FileWorkers.Start(() =>
    {
        try
        {
            PackCache.Clear();
            ReloadKey();
        }
        catch (Exception failure)
        {
            Log.Error($"The keys in {OutputPath} cannot be prepared", failure);
            throw;
        }
    });

    protected override void OnMade()
    {
        keys = BuildKeys.Current;
        Initialize();
        MakeDriver<Ending>("FilePackerObject");
        AssetBundleLoader.Instance.Open = Open;
    }

    /// <summary>
    /// Makes a downloaded file readable for this installation: encrypted under its own key, or plain for <see cref="CryptoType.None"/>.
    /// The listener is told in a later frame whether that worked; if not, the file that was there before stays.
    /// </summary>
    /// <param name="makeRoom">See <see cref="SafeFile.Write"/>.</param>
    public void Unpack(string packFilePath, string outPutPath, CryptoType cryptType, Action<bool> onFinished, Action? makeRoom = null)
    {
        var world = World.Current;
        FileWorkers.Start(() =>
        {
            var isUnpacked = false;
            try
            {
                initialize.Wait();
                var times = new PerformanceMonitor();
                times.PushSample($"Unpack : {Path.GetFileName(outPutPath)}");
                using var file = File.OpenRead(packFilePath);
                using var pack = new CryptoFileStreamReader(file, MasterKey);
                Write(pack, outPutPath, cryptType, UserMasterKey, makeRoom);
                times.PopSample();
                Log.Info($"{times}".TrimEnd());
                isUnpacked = true;
            }
            catch (Exception failure)
            {
                Log.Error($"{packFilePath} cannot be unpacked", failure);
            }
            world.Post(() => onFinished(isUnpacked));
        });
    }

    /// <summary>Opens an unpacked file, encrypted or plain, for quick reading. Call it beside the frames.</summary>
    public Stream Open(string path)
    {
        // Whoever repairs the game may change or take away the file meanwhile.
        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        if (!CryptoFileStreamReader.IsEncrypted(file))
            return file;
        using (file)
        {
            initialize.Wait();
            using var pack = new CryptoFileStreamReader(file, UserMasterKey);
            return PackCache.Expand(pack);
        }
    }

    /// <summary>Makes a file into a download, as the content server offers it.</summary>
    public static void Pack(string sourceFilePath, string packFilePath)
    {
        using var source = File.OpenRead(sourceFilePath);
        Write(source, packFilePath, CryptoType.Aes, BuildKeys.Current.Master);
    }

    static void Write(Stream content, string path, CryptoType type, byte[] key, Action? makeRoom = null) => SafeFile.Write(path, file =>
    {
        if (type == CryptoType.None)
        {
            content.CopyTo(file, SplitSize);
            return;
        }
        using var encrypted = new CryptoFileStreamWriter(file, SplitSize, type, key);
        content.CopyTo(encrypted, SplitSize);
    }, makeRoom);

    void ReloadKey()
    {
        Directory.CreateDirectory(OutputPath);
        var path = Path.Combine(OutputPath, keys.KeyFileName);
        try
        {
            if (CryptoFileReadWriter.SyncFileRead(path, keys.KeyFile) is { Length: >= KeySize } known)
            {
                UserMasterKey = known[..KeySize];
                return;
            }
        }
        catch (InvalidDataException damage)
        {
            Log.Error("The key of this installation is damaged. It gets a new one, and what was downloaded must be fetched again.", damage);
        }
        for (var i = 0; i < Decoys; i++)
            WriteKey(Path.Combine(OutputPath, Guid.NewGuid().ToString()));
        WriteKey(Path.Combine(OutputPath, "backup_key"));
        UserMasterKey = WriteKey(path);
    }

    byte[] WriteKey(string path)
    {
        var content = RandomNumberGenerator.GetBytes(KeyFileSize);
        CryptoFileReadWriter.SyncFileWrite(path, content, CryptoType.Aes, keys.KeyFile);
        return content[..KeySize];
    }

    /// <summary>A program that is closed during its very first moments still finishes its keys.</summary>
    sealed class Ending : Component
    {
        protected override void OnAppQuit() => Task.WaitAny(Instance.initialize);
    }
}
