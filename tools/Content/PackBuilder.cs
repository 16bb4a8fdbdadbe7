/*
 * Brings the server's folder up to date with the built content and signs the list of it. Build
 * starts from the list of the last run, makes anew only the packs whose sources have changed, then
 * does the same for the two table files, and writes the list last, once its entries are settled.
 * Zip makes the plain archive that goes into list.Pack. Beside each pack lies a ".from" file,
 * which tells the next run what the pack was made from.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tavi.Download;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Content;

/// <summary>
/// Packs the content that the game downloads, tables and texts included, with the list that the content server hands out.
/// </summary>
static class PackBuilder
{
    /// <summary>The same content always makes the same pack.</summary>
    static readonly DateTimeOffset NoTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    static readonly string[] PackedAlready = [".png", ".jpg", ".ogg"];

    /// <param name="built">The built content.</param>
    /// <param name="output">The server's folder.</param>
    /// <param name="signer">Signs the list.</param>
    public static void Build(string built, string output, ECDsa signer, Action<string> log)
    {
        Directory.CreateDirectory(output);
        var listFile = Path.Combine(output, AssetBundleFileList.FileName);
        var before = File.Exists(listFile) ? File.ReadAllText(listFile) : "";
        var list = AssetBundleFileList.FromJson(before);
        list.Release =
            JsonSerializer.Deserialize<ParameterManager.VersionJSON>(File.ReadAllText(Path.Combine(built, "version.json")))!.AppVersion;
        // They were packed before there were such sums.
        list.FileList.RemoveAll(static file => file.Sha256.Length == 0);
        // Other keys make another pack of the same files.
        var key = Convert.ToHexString(SHA256.HashData(BuildKeys.Current.Master));
        // A lookup gives an empty sequence for a pack without files, where a dictionary would
        // throw.
        var files = Files.In(built).Where(static file => ContentPacks.PackOf(file) is not null)
            .ToLookup(static file => ContentPacks.PackOf(file)!);
        foreach (var (name, folders, casefile) in ContentPacks.All)
        {
            var (target, mark) = (Path.Combine(output, name), Path.Combine(output, name + ".from"));
            var members = files[name].Order(StringComparer.Ordinal).ToList();
            // The key's hash comes first, then path, length and time of each member in ordinal
            // order, so a file that is added, removed or touched makes another text.
            var from = string.Join('\n', members.Select(file => new FileInfo(Path.Combine(built, file)))
                .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}").Prepend(key));
            // The entry is asked for as well, since those without a sum were dropped above and
            // their packs must be made again.
            if (File.Exists(target) && File.Exists(mark) && File.ReadAllText(mark) == from && list.GetData(name) is not null)
                continue;
            var plain = target + ".zip";
            Zip(built, members, name, plain);
            list.Pack(plain, output, name, AssetBundleFileList.AssetType.AssetBundle, casefile);
            File.Delete(plain);
            // Written only after packing: if that throws, the old mark stays and the next run
            // tries again.
            File.WriteAllText(mark, from);
            // Casefiles count from zero here, so 2 is logged as casefile 3; 0 logs the folders
            // instead.
            log($"Packed {(casefile > 0 ? $"pictures of casefile {casefile + 1}" : string.Join(", ", folders))}");
        }
        foreach (var (name, file) in (ReadOnlySpan<(string, string)>)[MasterTables.TextFile, MasterTables.ParameterFile])
        {
            var (source, target) = (Path.Combine(built, file), Path.Combine(output, name));
            // A missing entry gives null, which differs from the hash, so the file is packed then
            // too.
            if (!File.Exists(target) || list.GetData(name)?.Hash != AssetBundleFileList.CreateHash(source))
                list.Pack(source, output, name, AssetBundleFileList.AssetType.Other);
        }
        // No two signatures are the same, and devices look for news whenever the list is another one.
        if (SignedJson.Open(before, signer.ExportSubjectPublicKeyInfo()) != list.ToJson())
            File.WriteAllText(listFile, SignedJson.Sign(list.ToJson(), signer));
    }

    static void Zip(string built, List<string> members, string pack, string target)
    {
        // Create mode fails on a file that exists, such as one left by a run that broke off.
        File.Delete(target);
        using var archive = ZipFile.Open(target, ZipArchiveMode.Create);
        foreach (var file in members)
            Add(file, File.ReadAllBytes(Path.Combine(built, file)));
        Add(SpriteIndex.File, Encoding.UTF8.GetBytes(ContentPacks.IndexOf(File.ReadAllText(Path.Combine(built, SpriteIndex.File)), pack)));

        void Add(string file, byte[] content)
        {
            var entry = archive.CreateEntry(
                file, PackedAlready.Contains(Path.GetExtension(file)) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
            // The time must be set before the entry is opened; afterwards the archive refuses it.
            entry.LastWriteTime = NoTime;
            using var stream = entry.Open();
            stream.Write(content);
        }
    }
}
