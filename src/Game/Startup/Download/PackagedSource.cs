/*
 * Wraps a folder, lists only the files that belong to no content pack, and rebuilds the sprite
 * index through ContentPacks.
 */
using System.Text;

namespace Tavi.Download;

/// <summary>The content beside the program without what is downloaded.</summary>
public sealed class PackagedSource(string folder) : IAssetSource
{
    readonly FolderSource all = new(folder);

    public string Name => all.Name;

    public IEnumerable<string> Files => all.Files.Where(static file => ContentPacks.PackOf(file) is null);

    /// <summary>
    /// Only the index is rewritten; a pack's file, though unlisted, is still asked of the folder.
    /// </summary>
    public byte[] Read(string file) => file == SpriteIndex.File
        ? Encoding.UTF8.GetBytes(ContentPacks.IndexOf(Encoding.UTF8.GetString(all.Read(file)), null))
        : all.Read(file);

    public void Dispose() => all.Dispose();
}
