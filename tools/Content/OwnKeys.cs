using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tavi.Storage;

namespace Tavi.Content;

/// <summary>
/// What whoever builds the game keeps in their own folder, beside their save. A build elsewhere, or anew, has the same keys by it and reads
/// that save. The private key that signs downloads lies nowhere else: what is published holds only the public one.
/// </summary>
sealed class OwnKeys(string folder)
{
    public OwnKeys() : this(Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tavi"))
    {
    }

    /// <summary>Signs downloads. Where nothing can be kept, each build has another one.</summary>
    public ECDsa FindSigner()
    {
        var (file, signer) = (Path.Combine(folder, "signing.pem"), ECDsa.Create(ECCurve.NamedCurves.nistP256));
        Keep(file, signer.ExportPkcs8PrivateKeyPem());
        return !File.Exists(file) ? signer : Read(file, () =>
        {
            signer.ImportFromPem(File.ReadAllText(file));
            return signer;
        });
    }

    /// <summary>The keys of the built content, which trusts this signer.</summary>
    public BuildKeys Bring(string content, ECDsa signer, Action<string> log)
    {
        var (file, kept) = (Path.Combine(content, BuildKeys.FileName), Path.Combine(folder, BuildKeys.FileName));
        var (from, source) = File.Exists(file) || !File.Exists(kept) ? (content, file) : (folder, kept);
        var keys = Read(source, () => BuildKeys.ForContent(from));
        keys.Publisher = signer.ExportSubjectPublicKeyInfo();
        // Never as a copy of the kept file, which nobody else may read: whoever plays what is published needs them.
        keys.Write(content);
        Keep(kept, File.ReadAllText(file));
        if (File.Exists(kept) && !Read(kept, () => BuildKeys.ForContent(folder)).Save.SequenceEqual(keys.Save))
            log($"{file}(1): warning : {kept} holds other keys. Saves are read only with those that wrote them: delete the wrong file");
        return keys;
    }

    static T Read<T>(string file, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception damage) when (damage is ArgumentException or CryptographicException or JsonException)
        {
            throw new IOException($"{file} is damaged. Put a copy in its place, or delete it for a new one", damage);
        }
    }

    /// <summary>Writes a file for nobody else's eyes. The first one stays, also when several builds begin at once.</summary>
    void Keep(string file, string text)
    {
        if (File.Exists(file))
            return;
        var complete = $"{file}.{Environment.ProcessId}";
        try
        {
            Directory.CreateDirectory(folder);
            var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var stream = new FileStream(complete, options))
            {
                stream.Write(Encoding.ASCII.GetBytes(text));
                stream.Flush(flushToDisk: true);
            }
            File.Move(complete, file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Another build was quicker, or there is no home folder, and so no save that would need the keys.
            SafeFile.TryDelete(complete);
        }
    }
}
