namespace Tavi.Presentation;

/// <summary>The render layers; a layer's number is its place here.</summary>
public static class LayerName
{
    public static readonly string[] names =
    [
        "Default", "TransparentEffects", "IgnoreTouch", "Water", "UI", "Height", "Character", "EventCollision", "AttackCollision",
        "PreyCharacter", "OptimizeTexture", "FallDownCharacter", "Wall", "Background", "LoginBonusUI", "DebugUI"
    ];

    public static int NumberOf(string name) => Array.IndexOf(names, name);
}

/// <summary>The tags of objects that code asks for.</summary>
public static class TagName
{
    /// <summary>A tap that begins here does not turn the page of a scene.</summary>
    public const string AdventureNotNextAction = "AdventureNotNextAction";
}
