namespace Tavi.Puzzle;

/// <summary>What a step of a lesson does. Files write it in small letters.</summary>
public enum LessonAct
{
    /// <summary>Lights places and says something, until a tap.</summary>
    Show,

    /// <summary>The same, and a finger points at the place.</summary>
    Point,

    /// <summary>The player makes this swap; without a direction any one, or two taps, of the special piece here.</summary>
    Swap,

    /// <summary>The player sets off the special piece here, with two taps.</summary>
    Fire,

    /// <summary>The gauge fills by itself.</summary>
    Fill,

    /// <summary>What a full gauge gives comes to the board, to a cell if one is named.</summary>
    Gift,

    /// <summary>Lays out all special pieces.</summary>
    Pieces,

    /// <summary>The player takes the hammer and strikes.</summary>
    Hammer,

    /// <summary>After the stage is won, a window presents something.</summary>
    Prize
}
