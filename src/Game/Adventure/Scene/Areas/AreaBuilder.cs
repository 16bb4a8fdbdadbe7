/*
 * Turns the record of a place into two trees of objects, one for the background and one for the
 * spots of people and things. AreaChange first loads all that Needs lists, since the builders only
 * fetch what is already there and do not wait. Both builders make their layers first and then hang
 * each entry into its layer by name, so a layer must exist before anything is placed.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>Builds a place from its record: layers with pictures and things behind the people, and named spots where they stand.</summary>
static class AreaBuilder
{
    /// <summary>What must be loaded before it can be built.</summary>
    public static IEnumerable<(string Path, LoadType Type)> Needs(ScriptableAreaInfo area) =>
        area.list.Where(static entry => entry.BGObjectPath.Length > 0)
            .Select(static entry => (entry.NotExtensionBGObjectPath, LoadType.DEFAULT))
            .Concat(new[] { area.NotExtensionLandscapeSpritePath, area.NotExtensionSkyboxSpritePath }
                .Where(static path => path.Length > 0).Select(static path => (path, LoadType.SPRITE)));

    public static SceneObject BuildBackground(ScriptableAreaInfo area, Transform parent)
    {
        // The two kinds together are one value that BuildLayers compares as a whole, so these are
        // the entries marked as both. Plain layers belong to BuildSpots, and plain background
        // entries are the things placed below.
        var layers = BuildLayers(area, parent, "Background", eAreaObjectType.Layer | eAreaObjectType.Background);
        AddPicture(layers, area.SkyboxParentName, "LandscapeSkybox", area.NotExtensionSkyboxSpritePath, area.Light);
        AddPicture(layers, area.LandscapeParentName, "LandscapeSprite", area.NotExtensionLandscapeSpritePath, area.Light);
        foreach (var entry in InOrder(area))
            if (entry is { Type: eAreaObjectType.Background, BGObjectPath.Length: > 0 }
                && ResourceManager.Instance.GetResource<SceneObject>(entry.NotExtensionBGObjectPath)?.Copy() is { } thing)
            {
                Place(thing, entry, layers);
                thing.Add<CoverView>();
            }
        return layers.Object;
    }

    /// <summary>The spots for people and things, with the layers that say who stands in front.</summary>
    public static SceneObject BuildSpots(ScriptableAreaInfo area, Transform parent)
    {
        var layers = BuildLayers(area, parent, "AreaObjects", eAreaObjectType.Layer);
        foreach (var entry in InOrder(area))
            if (entry.Type == eAreaObjectType.PosObject)
            {
                var spot = new SceneObject(entry.Name);
                Place(spot, entry, layers);
                FollowWindow(spot, entry);
            }
        return layers.Object;
    }

    /// <summary>
    /// Objects are created in this order, and so become siblings in it. Entries with the same index
    /// keep their order in the list.
    /// </summary>
    static IEnumerable<ConstAreaInfo> InOrder(ScriptableAreaInfo area) => area.list.OrderBy(static entry => entry.SiblingIndex);

    static void FollowWindow(SceneObject thing, ConstAreaInfo entry)
    {
        if (entry.InPicture)
            thing.Add<PictureView>();
        else
            thing.Add<GroundView>();
    }

    /// <summary>
    /// Layers all hang directly under the root, whatever parent their entry names. Place relies on
    /// this when it takes a layer's local position for its place in the whole area.
    /// </summary>
    static Transform BuildLayers(ScriptableAreaInfo area, Transform parent, string name, eAreaObjectType kind)
    {
        var root = new SceneObject($"{area.Name}_{name}", parent).Transform;
        foreach (var entry in InOrder(area))
            if (entry.Type == kind)
            {
                var layer = new SceneObject(entry.Name, root);
                layer.Transform.LocalPosition = entry.WorldPos;
                layer.Add<SortingGroup>().Order = entry.SortingOrder;
                // A layer with a place of its own is a spot, too.
                if (entry.WorldPos != default)
                    FollowWindow(layer, entry);
            }
        return root;
    }

    /// <summary>A picture fills the window, whatever its shape.</summary>
    static void AddPicture(Transform layers, string layer, string name, string path, Color light)
    {
        // A record may do without a landscape or a sky: an empty path, or a layer that is not
        // found, adds nothing and gives no warning.
        if (path.Length == 0 || layers.FindInChildren(layer) is not { } parent)
            return;
        var picture = new SceneObject(name, parent);
        var renderer = picture.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Color) = (ResourceManager.Instance.GetResource<Sprite>(path), light);
        picture.Add<CoverView>();
    }

    static void Place(SceneObject thing, ConstAreaInfo entry, Transform layers)
    {
        if (layers.FindInChildren(entry.ParentName) is not { } layer)
            Log.Warning($"{layers.Object.Name}: {entry.Name} hangs in a layer {entry.ParentName} that is not there");
        else
            thing.Transform.SetParent(layer, keepWorld: false);
        // WorldPos counts from the root, not from the layer, so the layer's own offset is taken
        // off. In a layer at X 2, a thing with WorldPos X 5 gets a local X of 3 and still stands
        // at 5. Without a parent WorldPos is used as it is.
        thing.Transform.LocalPosition = entry.WorldPos - (thing.Transform.Parent?.LocalPosition ?? default);
        thing.Transform.LocalScale = entry.LocalScale;
    }
}
