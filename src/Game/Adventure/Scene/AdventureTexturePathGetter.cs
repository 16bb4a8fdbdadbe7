namespace Tavi.Adventure;

/// <summary>Finds the pictures of the story: each has an id that tells by its beginning what it is, and so where it lies.</summary>
public static class AdventureTexturePathGetter
{
    const string Textures = "Adventure/Textures/";

    /// <summary>Those with folders lie in one for each part of the id: CF_S001_F000_TULIPS in S001/F000.</summary>
    static readonly (string Mark, string Folder, bool HasFolders)[] Kinds =
    [
        ("BG_", "BackGround/", false), ("CF_", Textures + "CasefileItem/", true), ("BUSTUP_", Textures + "BustupIcon/", false),
        ("STAND_", Textures + "StandIcon/", false), ("FI_", Textures + "FaceIcon/", false),
        ("SCI_", Textures + "ScenarioCharaIcon/", false),
        ("MCI_", Textures + "MissionIcon/", false),
        ("APS_", Textures + "AdventurePieceSprite/", false), ("STILL_", Textures + "AdventureStillSprite/", false),
        ("SMI_", Textures + "SubMissionIcon/", true), ("CCSI_", Textures + "CharacterCutInSprite/", false),
        ("EXII_", Textures + "EXItemIcon/", false), ("CFTI_", Textures + "CaseFileTitleIcon/", false)
    ];

    /// <summary>Empty for an id of no known kind.</summary>
    public static string GetPath(string id)
    {
        foreach (var (mark, folder, hasFolders) in Kinds)
            if (id.Contains(mark, StringComparison.Ordinal))
                return folder + (hasFolders ? FoldersOf(id.Replace(mark, "")) : "") + id;
        return "";
    }

    static string FoldersOf(string rest) => rest.LastIndexOf('_') is > 0 and var end ? rest[..end].Replace('_', '/') + "/" : "";
}
