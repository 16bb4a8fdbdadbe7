using System.IO.Compression;
using System.Text;
using Tavi.Download;
using Tavi.Engine;
using Tavi.Storage;

namespace Tavi.Content;

/// <summary>Packs the content that the game downloads, with the list that the content server hands out.</summary>
static class PackBuilder
{
    const string List = "1c0aa101-5bdd-45ae-999e-deafc77d1d28";

    /// <summary>The same content always makes the same pack.</summary>
    static readonly DateTimeOffset NoTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    static readonly string[] PackedAlready = [".png", ".jpg", ".ogg"];

    /// <param name="built">The built content.</param>
    /// <param name="output">The server's folder.</param>
    public static void Build(string built, string output, Action<string> log)
    {
        Directory.CreateDirectory(output);
        var list = AssetBundleFileList.FromJson(
            File.Exists(Path.Combine(output, List)) ? File.ReadAllText(Path.Combine(output, List)) : "");
        var files = Files.In(built).Where(static file => ContentPacks.PackOf(file) is not null)
            .ToLookup(static file => ContentPacks.PackOf(file)!);
        foreach (var (name, folders) in ContentPacks.All)
        {
            var (target, mark) = (Path.Combine(output, name), Path.Combine(output, name + ".from"));
            var members = files[name].Order(StringComparer.Ordinal).ToList();
            var from = string.Join('\n', members.Select(file => new FileInfo(Path.Combine(built, file)))
                .Select(static file => $"{file.FullName} {file.Length} {file.LastWriteTimeUtc.Ticks}"));
            if (File.Exists(target) && File.Exists(mark) && File.ReadAllText(mark) == from && list.GetData(name) is not null)
                continue;
            var plain = target + ".zip";
            Zip(built, members, name, plain);
            FilePacker.Pack(plain, target);
            list.AddData(
                new AssetBundleFileList.FileData(name, AssetBundleFileList.CreateHash(plain), (int)new FileInfo(target).Length, true,
                    AssetBundleFileList.AssetType.AssetBundle, AssetBundleFileList.CreateHash(target), ""));
            File.Delete(plain);
            File.WriteAllText(mark, from);
            log($"Packed {string.Join(", ", folders)}");
        }
        File.WriteAllText(Path.Combine(output, List), list.ToJson());
    }

    static void Zip(string built, List<string> members, string pack, string target)
    {
        File.Delete(target);
        using var archive = ZipFile.Open(target, ZipArchiveMode.Create);
        foreach (var file in members)
            Add(file, File.ReadAllBytes(Path.Combine(built, file)));
        Add(SpriteIndex.File, Encoding.UTF8.GetBytes(ContentPacks.IndexOf(File.ReadAllText(Path.Combine(built, SpriteIndex.File)), pack)));

        void Add(string file, byte[] content)
        {
            var entry = archive.CreateEntry(
                file, PackedAlready.Contains(Path.GetExtension(file)) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
            entry.LastWriteTime = NoTime;
            using var stream = entry.Open();
            stream.Write(content);
        }
    }
}
