/*
 * Gives each input name a constant, and lists the same names in an array for code that goes
 * through them.
 */
namespace Tavi.Toolkit;

/// <summary>What the sticks and buttons of a gamepad are called.</summary>
public static class InputName
{
    /// <summary>
    /// The four D-Pad texts hold a hyphen that their constants lack: DPadUp is "D-PadUp".
    /// </summary>
    public const string Horizontal = "Horizontal", Vertical = "Vertical", Circle = "Circle", Cross = "Cross", Square = "Square",
        Triangle = "Triangle", LeftShoulder = "LeftShoulder", RightShoulder = "RightShoulder", Select = "Select", Start = "Start",
        DPadUp = "D-PadUp", DPadRight = "D-PadRight", DPadDown = "D-PadDown", DPadLeft = "D-PadLeft", LeftShoulder2 = "LeftShoulder2",
        RightShoulder2 = "RightShoulder2", Horizontal2 = "Horizontal2", Vertical2 = "Vertical2", PadHorizontal = "PadHorizontal",
        PadVertical = "PadVertical", L3 = "L3", R3 = "R3", RightStickR = "RightStickR", RightStickL = "RightStickL";

    /// <summary>
    /// Repeats the constants by hand, in their order of declaration, so a new constant is missing
    /// here until it is added.
    /// </summary>
    public static readonly string[] names =
    [
        Horizontal, Vertical, Circle, Cross, Square, Triangle, LeftShoulder, RightShoulder, Select, Start, DPadUp, DPadRight, DPadDown,
        DPadLeft, LeftShoulder2, RightShoulder2, Horizontal2, Vertical2, PadHorizontal, PadVertical, L3, R3, RightStickR, RightStickL
    ];
}
