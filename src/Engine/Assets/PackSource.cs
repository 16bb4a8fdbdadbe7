using System.IO.Compression;
using System.Text;

namespace Tavi.Engine;

/// <summary>Content in one file: a zip archive.</summary>
public sealed class PackSource : IAssetSource
{
    /// <summary>A damaged file must not ask for all memory.</summary>
    const int LargestFile = 64 * 1024 * 1024;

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

    /// <summary>Fonts come with the program alone: whoever draws letters believes whatever their file says.</summary>
    public IEnumerable<string> Files
    {
        get
        {
            lock (gate)
                return [.. archive.Entries.Select(static entry => entry.FullName)
                    .Where(static name => !name.EndsWith('/') && !name.EndsWith(".ttf", StringComparison.OrdinalIgnoreCase))];
        }
    }

    public byte[] Read(string file)
    {
        // An archive has one place at which it is read.
        lock (gate)
        {
            var entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"The pack {Name} has no file {file}.");
            if (entry.Length > LargestFile)
                throw new InvalidDataException($"In the pack {Name}, {file} is too large.");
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
