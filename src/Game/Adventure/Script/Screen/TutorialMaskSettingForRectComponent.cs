using System.Numerics;

namespace Tavi.Adventure;

/// <summary>A hole as large as the part itself, with round corners: four corner pieces and three planes, which follow its size.</summary>
public sealed class TutorialMaskSettingForRectComponent : Component, ITutorialMaskSetting
{
    const string Corner = "TMS_0003", Plane = "TMS_0002";

    /// <summary>The side of both sprites, and the scale at which they show it on a canvas.</summary>
    const float Side = 128, Scale = 100;

    readonly List<SceneObject> places = [];

    public int MaskNum => 7;

    public List<(SceneObject Place, string SpriteID)> CreateMaskObjects()
    {
        places.ForEach(static place => place.Destroy());
        places.Clear();
        for (var i = 0; i < MaskNum; i++)
            places.Add(new SceneObject($"MaskObject_{i}", Transform));
        LayOut();
        return [.. places.Select(static (place, index) => (place, index < 4 ? Corner : Plane))];
    }

    protected override void OnFrame() => LayOut();

    void LayOut()
    {
        if (places.Count == 0 || Object.Rect is not { Size: var size })
            return;
        var (x, y) = (size.X / 2 - Side / 2, size.Y / 2 - Side / 2);
        var (width, height) = (size.X * Scale / Side, size.Y * Scale / Side);
        Put(0, x, y, Scale, Scale);
        Put(1, x, -y, Scale, Scale);
        Put(2, -x, y, Scale, Scale);
        Put(3, -x, -y, Scale, Scale);
        Put(4, 0, 0, width, height - Side);
        Put(5, 0, y, width - Side, Scale);
        Put(6, 0, -y, width - Side, Scale);

        void Put(int index, float atX, float atY, float scaleX, float scaleY) =>
            (places[index].Transform.LocalPosition, places[index].Transform.LocalScale) =
                (new Vector3(atX, atY, 0), new Vector3(scaleX, scaleY, 1));
    }
}
