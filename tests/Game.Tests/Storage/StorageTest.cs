using Tavi.Engine;
using Tavi.Storage;

namespace Tavi.Tests.Storage;

/// <summary>A test with keys, and with folders of its own that vanish afterwards.</summary>
public abstract class StorageTest : GameTest
{
    readonly Folder folder = new();

    protected StorageTest()
    {
        World.Folders = Folders.In(folder.Path) with { Content = folder["content"] };
        BuildKeys.ForContent(World.Folders.Content);
        // Newer than any release: the servers let it in.
        File.WriteAllText(Path.Combine(World.Folders.Content, "version.json"), """{"AppVersion": 98}""");
        World.Assets.Mount(new FolderSource(World.Folders.Content));
    }

    /// <summary>A place among the files that last.</summary>
    protected string At(string file) => Path.Combine(World.Folders.Data, file);

    /// <summary>Changes one byte of a file.</summary>
    protected static void Damage(string path, int at)
    {
        var bytes = File.ReadAllBytes(path);
        bytes[at] ^= 1;
        File.WriteAllBytes(path, bytes);
    }

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
    }
}
