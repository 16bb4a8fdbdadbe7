using System.Diagnostics.CodeAnalysis;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>
/// The letters of the player's language, by what they are for. One font comes with the program; all others are downloaded, and follow a
/// change of the language the next time the content is loaded.
/// </summary>
public sealed class FontsAssetCollector : SingletonComponent<FontsAssetCollector>
{
    const string BuiltIn = "BuildIn/Font/BuildIn-SourceHanSans-Bold_en_us";

    static readonly (FontType Type, string FilePath, bool IsLanguageFont)[] ResidentFonts =
    [
        (FontType.Default, "Resident/Font/SourceHanSans-Bold", true),
        (FontType.Num, "Resident/Font/SourceHanSans-Bold", true),
        (FontType.PancakeFlag, "Resident/Font/SourceHanSans-Bold_Number_Flag", false),
        (FontType.PancakePresent, "Resident/Font/SourceHanSans-Bold_Number_Present", false)
    ];

    static readonly (MaterialType Type, string FilePath)[] ResidentMaterials =
        [(MaterialType.OutlineBrown, "Resident/Font/SourceHanSans-Bold_Text_OutlineBrown")];

    readonly Dictionary<FontType, Font> fonts = [];
    readonly Dictionary<MaterialType, TextStyle> materials = [];
    bool isRequested;
    int loading;

    /// <summary>The language whose letters were asked for last.</summary>
    public LanguageType LoadedLanguage { get; private set; }

    /// <summary>Every load has ended. What could not be loaded is missing.</summary>
    public bool IsResidentInitialized => isRequested && loading == 0;

    public void BuildInInitialize()
    {
        if (ResourceManager.Instance.DirectLoadResource<Font>(BuiltIn, out var font, LoadCategory.BUILDIN))
            fonts[FontType.BuildIn] = font!;
    }

    /// <summary>Begins to load the letters of the player's language.</summary>
    public void ResidentInitialize()
    {
        (isRequested, LoadedLanguage) = (true, ParameterManager.Instance.GetLanguage());
        foreach (var (type, path, isLanguageFont) in ResidentFonts)
            Load<Font>(isLanguageFont ? InLanguage(path) : path, font => fonts[type] = font);
        foreach (var (type, path) in ResidentMaterials)
            Load<TextStyle>(InLanguage(path), material => materials[type] = material);
    }

    /// <summary>Gives back all that was downloaded.</summary>
    public void UnloadResidentFontAsset()
    {
        if (!isRequested)
            return;
        isRequested = false;
        foreach (var (type, path, isLanguageFont) in ResidentFonts)
        {
            ResourceManager.Instance.UnLoadResource(isLanguageFont ? InLanguage(path) : path, LoadCategory.RESIDENT);
            fonts.Remove(type);
        }
        foreach (var (type, path) in ResidentMaterials)
        {
            ResourceManager.Instance.UnLoadResource(InLanguage(path), LoadCategory.RESIDENT);
            materials.Remove(type);
        }
    }

    public bool GetFontAssets(FontType type, [NotNullWhen(true)] out Font? font) => fonts.TryGetValue(type, out font);

    public bool GetMaterial(MaterialType type, [NotNullWhen(true)] out TextStyle? material) => materials.TryGetValue(type, out material);

    string InLanguage(string path) => $"{path}_{LoadedLanguage}";

    void Load<T>(string path, Action<T> take) where T : class
    {
        loading++;
        if (!ResourceManager.Instance.LoadResourceRequest<T>(path, LoadCategory.RESIDENT, LoadType.DEFAULT, End))
            loading--;

        void End(T? asset)
        {
            loading--;
            if (asset is not null)
                take(asset);
        }
    }
}
