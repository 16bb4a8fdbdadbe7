using System.Text;
using Tavi.Engine;

namespace Tavi.Tests;

/// <summary>Content written in a test: pairs of a file's name and its text.</summary>
public sealed class WrittenContent(params (string File, string Text)[] files) : IAssetSource
{
    readonly Dictionary<string, byte[]> contents = files.ToDictionary(static f => f.File, static f => Encoding.UTF8.GetBytes(f.Text));

    public string Name => "Test";

    public IEnumerable<string> Files => contents.Keys;

    public byte[] Read(string file) => contents[file];

    public void Dispose() { }

    /// <summary>A store with this content that notes what is wrong in it.</summary>
    public static AssetStore Store(List<string> mistakes, params (string File, string Text)[] files)
    {
        var store = new AssetStore(typeof(WrittenContent).Assembly);
        store.Complained += mistake => mistakes.Add(mistake.ToString());
        store.Mount(new WrittenContent(files));
        return store;
    }
}
