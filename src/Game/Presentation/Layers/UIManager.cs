/*
 * Initialize copies the root, ties its canvas to the main camera and adds the layers, all inactive
 * and refusing touches. Other code then finds a layer by id or name, switches it with
 * SetActiveLayer and empties it with ClearLayer. Until Initialize has run, these lookups give null
 * and the two actions do nothing. OnFrame fits the layers to the uncovered part of the screen
 * again whenever the screen's version changes.
 */
using System.Numerics;
using Tavi.Framework;
using static Tavi.Presentation.UILayerSetting;

namespace Tavi.Presentation;

/// <summary>The root of the main screens' UI, with six layers that a screen switches on and off.</summary>
public sealed class UIManager : SingletonComponent<UIManager>
{
    const string Root = "BuildIn/UI/Prefabs/uiRoot", Layer = "BuildIn/UI/Prefabs/uiLayer";

    /// <summary>A layer with its rectangle.</summary>
    public sealed record UILayerProperty(SceneObject SceneObject, LayoutRect RectTransform);

    /// <summary>
    /// The index is the eLayerID. A layer that could not be made stays as null, so that those after
    /// it keep their numbers.
    /// </summary>
    readonly List<UILayerProperty?> layers = new(LAYER_MAX);
    SceneObject? root;
    int screenVersion;

    public LayoutRect? RootRectTransform => root?.Rect;

    /// <summary>The camera that shows the root.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>The part of the screen that nothing covers, in pixels.</summary>
    public Rect SafeArea { get; private set; }

    public bool Initialized { get; private set; }

    public void Initialize()
    {
        root = Load(Root)?.Copy(Transform);
        // Initialized stays false and no layer is made.
        if (root is null)
            return;
        root.Name = "uiRoot";
        Camera = Camera.Main;
        if (root.Get<Canvas>() is { } canvas)
            (canvas.Camera, canvas.PlaneDistance, canvas.SortingLayer) = (Camera, ProjectDefine.UI_CANVAS_PLANE_DISTANCE, "UI_0");
        for (var i = 0; i < ProjectDefine.UI_LAYER_NUM; i++)
            layers.Add(CreateLayer($"uiLayer{i:00}", rayCast: false));
        screenVersion = World.Screen.Version;
        Initialized = true;
    }

    static SceneObject? Load(string path) =>
        ResourceManager.Instance.DirectLoadResource<SceneObject>(path, out var template, LoadCategory.BUILDIN) ? template : null;

    UILayerProperty? CreateLayer(string layerName, bool rayCast)
    {
        if (Load(Layer)?.Copy(root!.Transform) is not { Rect: { } rect } layer)
            return null;
        layer.Name = layerName;
        rect.ResetStretchRect();
        FitToSafeArea(rect);
        layer.Get<CanvasGroup>()?.TakesTouches = rayCast;
        layer.SetActive(false);
        return new UILayerProperty(layer, rect);
    }

    void FitToSafeArea(LayoutRect layer)
    {
        var (screen, safe) = (World.Screen.Size, World.Screen.SafeArea);
        SafeArea = safe with { Width = MathF.Min(safe.Width, screen.X), Height = MathF.Min(safe.Height, screen.Y) };
        // Anchors are fractions of the screen, not pixels: on a screen of 1000 x 2000 with a safe
        // area from (0, 100) and 1000 x 1800 in size, they become (0, 0.05) and (1, 0.95).
        layer.AnchorMin = new Vector2(SafeArea.X, SafeArea.Y) / screen;
        layer.AnchorMax = new Vector2(SafeArea.X + SafeArea.Width, SafeArea.Y + SafeArea.Height) / screen;
    }

    /// <summary>The window may have changed its size.</summary>
    protected override void OnFrame()
    {
        if (screenVersion == World.Screen.Version)
            return;
        screenVersion = World.Screen.Version;
        foreach (var layer in layers)
            if (layer is not null)
                FitToSafeArea(layer.RectTransform);
    }

    /// <summary>
    /// An id below zero or past the end gives null, as does a layer that could not be made.
    /// </summary>
    public UILayerProperty? GetLayerProperty(eLayerID id) => layers.ElementAtOrDefault((int)id);

    public UILayerProperty? GetLayerProperty(string name) => layers.Find(layer => layer?.SceneObject.Name == name);

    public SceneObject? GetLayer(eLayerID id) => GetLayerProperty(id)?.SceneObject;

    public SceneObject? GetLayer(string name) => GetLayerProperty(name)?.SceneObject;

    /// <summary>Takes everything out of a layer at once.</summary>
    public void ClearLayer(eLayerID id)
    {
        if (GetLayer(id) is not { } layer)
            return;
        // Goes over a copy, because SetParent takes children out of the layer during the loop.
        foreach (var child in layer.Transform.Children.ToArray())
        {
            child.Object.Destroy();
            // Detached as well as destroyed, so the layer is already empty when this returns.
            child.SetParent(null);
        }
    }

    public void SetActiveLayer(eLayerID id, bool isActive) => GetLayer(id)?.SetActive(isActive);
}
