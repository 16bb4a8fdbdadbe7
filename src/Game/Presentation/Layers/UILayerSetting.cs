/*
 * Numbers the UI's layers; UIManager uses an id as an index, so the negative ones find no layer
 * there.
 */
namespace Tavi.Presentation;

/// <summary>The layers of the UI root.</summary>
public static class UILayerSetting
{
    public const int LAYER_MAX = 7;

    public enum eLayerID
    {
        LAYER_DEBUGLOG = -3, LAYER_PERFORMANCE = -2, LAYER_DEBUG = -1,
        LAYER_0 = 0, LAYER_SCREEN = 1, LAYER_FIELD = 2, LAYER_CAMP = 3, LAYER_SYSTEM = 4, LAYER_TITLE = 5, LAYER_5 = 6
    }
}
