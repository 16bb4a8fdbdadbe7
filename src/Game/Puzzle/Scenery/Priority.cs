namespace Tavi.Puzzle;

/// <summary>The bands of the drawing order, back to front. Everything of the puzzle scene stands in one of them.</summary>
public enum Priority
{
    BACKGROUND = 0, FRAME = 1, BLOCK = 2, RIVERSIDE_BOTTOM = 3,
    RIVERSIDE_TOP = 4, WATER_SURFACE = 5, GNOME = 6, LAWN = 7, IVY_TYPE1_BACK = 8,
    IVY_TYPE2_BACK = 9, EFFECT_GROW_IVY = 10, FROG = 11, LILY = 12, LIGHT_BLOCK = 13, DISAPPEAR2_UNDER = 14,

    /// <summary>Pieces and what lies with them; the bands up to the next are theirs.</summary>
    PIECE_BASE = 15,

    DUMMY = 159, DISAPPEAR2_UPPER = 160, BOMB_PARTICLE = 161, WARP = 162, WALL = 163, HONEY = 164, HONEY_EFFECT = 165, HONEY_CHAIN = 166,
    IVY_FRONT = 167, GRASS = 168, SHEET = 169, BASKET = 170, CURSOR = 171, GOAL_MARK = 172, SHUFFLE = 173, DEBRIS = 174, EFFECT = 175,
    MAIN_UI = 176, GAUGE_CHAR = 177, GAUGE_EFFECT_TOP = 178, FLOAT_PIECE = 179, FLOAT_PIECE_PARTICLE = 180, FLOAT_GIMMICK = 181,
    BACKGROUND2 = 182, FADER = 183, RESULT_BACK = 184, RESULT_OBJECT = 185, RESULT_FRONT = 186, SUB_UI = 187, SUB_UI_EFFECT = 188,
    SUB_UI_OBJECT = 189, SUB_UI_OBJECT_EFFECT = 190, OVERLAY = 191
}

/// <summary>The layers within the band of pieces, back to front.</summary>
public enum RelativePriority
{
    LEAF_BAG = 0, STAGE_LIGHT = 1, FLOWER_BED = 2, SOIL = 3, BOX_BOTTOM = 4, PIECE = 5, PIECE_EFFECT = 6, ICE_TOP = 7,
    CHAIN = 8, BOX_TOP = 9, STONE = 10, MUSHROOM = 11, STATUE = 12, CARGO = 13, LAWNMOWER_DUST = 14, LAWNMOWER = 15
}

public static class PriorityExtension
{
    const int Back = short.MinValue, Space = 20;

    public static int Order(this Priority priority) => (int)priority * Space + Back;

    public static int Order(this RelativePriority priority) => Priority.PIECE_BASE.Order() + (int)priority * Space;
}
