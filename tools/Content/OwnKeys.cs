using System.Security.Cryptography;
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
        if (File.Exists(file))
            signer.ImportFromPem(File.ReadAllText(file));
        return signer;
    }

    /// <summary>The keys of the built content, which trusts this signer.</summary>
    public BuildKeys Bring(string content, ECDsa signer)
    {
        var (file, kept) = (Path.Combine(content, BuildKeys.FileName), Path.Combine(folder, BuildKeys.FileName));
        if (!File.Exists(file) && File.Exists(kept))
            File.Copy(kept, file);
        var (keys, publisher) = (BuildKeys.ForContent(content), signer.ExportSubjectPublicKeyInfo());
        if (!keys.Publisher.SequenceEqual(publisher))
        {
            keys.Publisher = publisher;
            keys.Write(content);
        }
        Keep(kept, File.ReadAllText(file));
        return keys;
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
            using (var writer = new StreamWriter(complete, options))
                writer.Write(text);
            File.Move(complete, file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Another build was quicker, or there is no home folder, and so no save that would need the keys.
            File.Delete(complete);
        }
    }
}
