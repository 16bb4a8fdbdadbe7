using System.Text;

namespace Tavi.Engine;

/// <summary>A file that is taken as it stands.</summary>
public sealed class TextAsset(string name, byte[] content) : IAsset
{
    public string Name { get; } = name;

    public byte[] Bytes { get; } = content;

    public string Text => field ??= Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');
}
