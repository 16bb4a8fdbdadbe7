namespace Tavi.MasterData;

/// <summary>The form of one piece.</summary>
public sealed class ConstAdventurePieceDeployData
{
    [Setting] public string MaskID { get; set; } = "";

    [Setting] public string FrameID { get; set; } = "";

    /// <summary>Degrees, in quarter turns.</summary>
    [Setting] public float RotateZ { get; set; }
}
