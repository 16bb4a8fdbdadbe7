namespace Tavi.MasterData;

/// <summary>The forms of a jigsaw's pieces, row by row. Lies at "Data/AdventurePieceTemplate/" and the id that the picture names.</summary>
public sealed class ScriptableAdventurePieceDeployData(string name) : IAsset
{
    public string Name { get; } = name;

    [Setting] public int HorizontalNum { get; set; }

    [Setting] public int VerticalNum { get; set; }

    [Setting] public List<ConstAdventurePieceDeployData> list { get; set; } = [];

    /// <summary>Every mask that is used, once.</summary>
    public string[] NeedMaskID => [.. list.Select(static piece => piece.MaskID).Distinct()];

    /// <summary>Every frame that is used, once.</summary>
    public string[] NeedFrameID => [.. list.Select(static piece => piece.FrameID).Distinct()];

    public ConstAdventurePieceDeployData GetListData(int h, int v) => list[h + v * HorizontalNum];
}
