namespace Tavi.Adventure;

/// <summary>What must be there before the adventure begins, and names that several of its parts share.</summary>
public static class AdventureDefine
{
    /// <summary>Holds the back key while the adventure changes from one thing to another.</summary>
    public const string BACK_KEY_ENABLE_CHANGE_SEQUENCE_KEY = "AdventureSequence";

    public const float BGM_VOLUME = 0.5f;

    public static readonly string[] RESIDENT_SE =
    [
        "Sound/SE/SE_A_C001_N001_V001", "Sound/SE/SE_A_C004_N001_V001", "Sound/SE/SE_A_C006_N003_V001", "Sound/SE/SE_A_C006_N005_V001",
        "Sound/SE/SE_A_C007_N001_V001", "Sound/SE/SE_A_C008_N001_V001", "Sound/SE/SE_A_C014_N001_V001", "Sound/SE/SE_A_C018_N001_V001",
        "Sound/SE/SE_A_C020_N001_V001", "Sound/SE/SE_A_C021_N001_V001", "Sound/SE/SE_A_C021_N003_V001", "Sound/SE/SE_A_C021_N002_V001",
        "Sound/SE/SE_A_C022_N005_V001", "Sound/SE/SE_A_C022_N006_V001"
    ];
}
