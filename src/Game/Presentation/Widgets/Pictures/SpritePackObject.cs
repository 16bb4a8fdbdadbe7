namespace Tavi.Presentation;

/// <summary>A row of sprites that code asks for by number.</summary>
public sealed class SpritePackObject(string name) : IAsset
{
    public string Name { get; } = name;

    [Setting] public Sprite?[] sprites { get; set; } = [];

    public Sprite? Get(int index) => sprites.ElementAtOrDefault(index);
}
