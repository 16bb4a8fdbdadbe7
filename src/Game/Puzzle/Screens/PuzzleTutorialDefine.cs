namespace Tavi.Puzzle;

/// <summary>Who explains things in the lessons of the puzzle.</summary>
public static class PuzzleTutorialDefine
{
    public enum FaceIconType
    {
        Lily_0000 = 0, Carlos_0000 = 1, Ormand_0000 = 2, Sasuke_0000 = 3, Jack_0000 = 4
    }

    /// <summary>Where their faces lie.</summary>
    public static readonly IReadOnlyDictionary<FaceIconType, string> FaceIconPath =
        Enum.GetValues<FaceIconType>()
            .ToDictionary(static face => face, static face => $"Adventure/Textures/FaceIcon/FI_{(int)face + 1:D4}_0000");
}
