/*
 * Holds fixed UI numbers, compiled as constants into whatever uses them.
 */
namespace Tavi.Framework;

public static class ProjectDefine
{
    public const int UI_LAYER_NUM = 6, UI_SCREEN_X = 1920, UI_SCREEN_Y = 1080, UI_CANVAS_PLANE_DISTANCE = 10;
}
