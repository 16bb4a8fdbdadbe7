using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Toolkit;

/// <summary>Puts its object into a layer of the UI root as soon as it is made.</summary>
public sealed class UILayer : Component
{
    [Setting] public UILayerSetting.eLayerID LayerID { get; set; }

    protected override void OnCreate()
    {
        if (UIManager.Instance.GetLayer(LayerID) is not { } layer)
            return;
        Transform.SetParent(layer.Transform, keepWorld: false);
        Object.Rect?.ResetStretchRect();
    }
}
