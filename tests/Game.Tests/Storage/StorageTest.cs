using System.Text;
using Tavi.Engine;

namespace Tavi.Tests.Storage;

/// <summary>A test with keys, and with folders of its own that vanish afterwards.</summary>
public abstract class StorageTest : GameTest
{
    const string Keys =
        """
        {"ProviderKey": "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8=", "SavePassword": "c2F2ZQ==", "DeviceKey": "ZGV2aWNl", "KeyFileKey": "ZmlsZQ==",
        "KeyFileName": "key", "MasterKey": "bWFzdGVy", "DatabasePassword": "open sesame"}
        """;

    readonly string folder = Directory.CreateTempSubdirectory("tavi-").FullName;

    protected StorageTest()
    {
        World.Folders = Folders.In(folder);
        World.Assets = GameAssets.Create(new Texts(("Settings/Keys.json", Keys), ("version.json", """{"AppVersion": 3}""")));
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
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    sealed class Texts(params (string File, string Text)[] texts) : IAssetSource
    {
        public string Name => "Texts";

        public IEnumerable<string> Files => texts.Select(static text => text.File);

        public byte[] Read(string file) => Encoding.UTF8.GetBytes(texts.First(text => text.File == file).Text);

        public void Dispose() { }
    }
}
