namespace Tavi.Engine;

/// <summary>A texture that a camera draws into.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height);
