using System.Security.Cryptography;
using Tavi.Download;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Drive;

/// <summary>The content that the services of a journey offer: what the build has packed, and what the journey has changed of it.</summary>
/// <param name="built">The game's own content.</param>
/// <param name="folder">A folder for changed packs.</param>
sealed class ServerContent(string built, string folder)
{
    /// <summary>The journey's own: whoever built the game may be somebody else.</summary>
    readonly ECDsa signer = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    string Packed => Path.Combine(built, "..", "packs");

    /// <summary>Where the packs lie.</summary>
    public string Folder => Directory.Exists(folder) ? folder : Packed;

    /// <summary>Lets the running game trust what the journey has changed.</summary>
    public void Publish()
    {
        if (Directory.Exists(folder))
            BuildKeys.Current.Publisher = signer.ExportSubjectPublicKeyInfo();
    }

    /// <summary>Corrects a text, in both languages.</summary>
    public void ChangeText(string id, string words)
    {
        var (name, packaged) = MasterTables.TextFile;
        var database = Path.Combine(folder, packaged);
        if (!Directory.Exists(folder))
        {
            Directory.CreateDirectory(folder);
            foreach (var pack in Directory.GetFiles(Packed))
                File.Copy(pack, Path.Combine(folder, Path.GetFileName(pack)));
            File.Copy(Path.Combine(built, packaged), database);
        }
        using (var file = SqliteFile.Open(database, BuildKeys.Current.Database, isWritable: true))
        {
            var (upper, lower) = Texts.StringToUperAndLower(id);
            if (file.Execute(
                $"UPDATE Texts SET EnUs = {words}, JaJp = {words} WHERE TextUpperID = {upper} AND TextDownerID = {lower}") == 0)
                throw new StepFailed($"there is no text \"{id}\"");
            file.Execute($"UPDATE DatabaseProperty SET Value = Value + 1 WHERE Key = {DatabaseProperty.Version}");
        }
        var listFile = Path.Combine(folder, AssetBundleFileList.FileName);
        var list = AssetBundleFileList.FromJson(File.ReadAllText(listFile));
        list.Pack(database, folder, name, AssetBundleFileList.AssetType.Other);
        File.WriteAllText(listFile, SignedJson.Sign(list.ToJson(), signer));
    }
}
