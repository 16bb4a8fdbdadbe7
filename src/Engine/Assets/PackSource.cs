using System.IO.Compression;
using System.Text;

namespace Tavi.Engine;

/// <summary>Content in one file: a zip archive.</summary>
public sealed class PackSource : IAssetSource
{
    readonly ZipArchive archive;
    readonly Lock gate = new();

    /// <exception cref="InvalidDataException">The file is no pack, or a damaged one.</exception>
    public PackSource(string name, Stream file)
    {
        Name = name;
        archive = new ZipArchive(file, ZipArchiveMode.Read);
        // Whoever opens a pack learns here that it is damaged, not later when it is mounted between two frames.
        if (archive.GetEntry(SpriteIndex.File) is not null)
            _ = SpriteIndex.Read(Encoding.UTF8.GetString(Read(SpriteIndex.File))).Count();
    }

    public string Name { get; }

    public IEnumerable<string> Files
    {
        get
        {
            lock (gate)
                return [.. archive.Entries.Where(static entry => !entry.FullName.EndsWith('/')).Select(static entry => entry.FullName)];
        }
    }

    public byte[] Read(string file)
    {
        // An archive has one place at which it is read.
        lock (gate)
        {
            var entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"The pack {Name} has no file {file}.");
            using var packed = entry.Open();
            var content = new byte[entry.Length];
            packed.ReadExactly(content);
            return content;
        }
    }

    public void Dispose()
    {
        lock (gate)
            archive.Dispose();
    }
}
