/*
 * Makes an object for each entry of maskProperties, with that entry's local position and scale,
 * and returns it with its sprite id.
 */
namespace Tavi.Adventure;

/// <summary>Holes that the template lays out one by one.</summary>
public sealed class TutorialMaskSettingComponent : Component, ITutorialMaskSetting
{
    [Setting] public MaskProperty[] maskProperties { get; set; } = [];

    public int MaskNum => maskProperties.Length;

    /// <summary>
    /// Keeps the order of maskProperties, by which LoadTutorialMaskForComponent numbers the holes.
    /// </summary>
    public List<(SceneObject Place, string SpriteID)> CreateMaskObjects() => [.. maskProperties.Select((hole, index) =>
    {
        var place = new SceneObject($"MaskObject_{index}_{hole.maskSpriteID}", Transform);
        (place.Transform.LocalPosition, place.Transform.LocalScale) = (hole.localPosition, hole.localScale);
        return (place, hole.maskSpriteID);
    })];
}
