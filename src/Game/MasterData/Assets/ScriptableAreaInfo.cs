namespace Tavi.MasterData;

/// <summary>
/// How an area of the story looks, and which places it has for characters and things. Lies at "Data/AreaData/AreaInfo/" and the area's id.
/// </summary>
public sealed class ScriptableAreaInfo(string name) : IAsset
{
    public string Name { get; } = name;

    [Setting] public string LocationID { get; set; } = "";

    /// <summary>What the puzzle shows behind the board while the story is here.</summary>
    [Setting] public string PuzzleBackgroundID { get; set; } = "";

    /// <summary>What stages play meanwhile; empty for their usual piece.</summary>
    [Setting] public string PuzzleMusic { get; set; } = "";

    /// <summary>The light over its pictures: the same place can be seen by day and by night.</summary>
    [Setting] public Color Light { get; set; } = Color.White;

    /// <summary>The light that falls on people and things there.</summary>
    [Setting] public Color PeopleLight { get; set; } = Color.White;

    [Setting] public string LandscapeSpritePath { get; set; } = "";

    /// <summary>The layer that the landscape hangs in.</summary>
    [Setting] public string LandscapeParentName { get; set; } = "BackgroundLayer_2";

    [Setting] public string SkyboxSpritePath { get; set; } = "";

    [Setting] public string SkyboxParentName { get; set; } = "BackgroundLayer_0";

    [Setting] public List<ConstAreaInfo> list { get; set; } = [];

    public string NotExtensionLandscapeSpritePath => WithoutExtension(LandscapeSpritePath);

    public string NotExtensionSkyboxSpritePath => WithoutExtension(SkyboxSpritePath);

    internal static string WithoutExtension(string path) => path[..^Path.GetExtension(path).Length];
}
