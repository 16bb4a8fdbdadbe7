namespace Tavi.Adventure;

/// <summary>Where the dark of a lesson opens around a part of the screen.</summary>
public interface ITutorialMaskSetting
{
    int MaskNum { get; }

    /// <summary>Makes an object for each hole, with the id of the sprite that gives it its shape.</summary>
    List<(SceneObject Place, string SpriteID)> CreateMaskObjects();
}
