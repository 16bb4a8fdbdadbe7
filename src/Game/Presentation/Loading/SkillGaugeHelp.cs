using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A page about one of the special pieces, for those who wait.</summary>
[Template(SkillGaugeHelp.HelpResourcesName)]
public sealed class SkillGaugeHelp : Component
{
    /// <summary>Lies in memory once the content has been downloaded.</summary>
    public const string HelpResourcesName = "Puzzle/Prefabs/UI/SkillGaugeHelp";

    [Part("Image_Help01..05")] readonly SceneObject[] pages = [];
    [Part("Text_Exp")] readonly UITextControl explanation = null!;

    /// <summary>
    /// Shows any of the pages, but in three of five cases the first, about what beginners make most; none before the content is there.
    /// </summary>
    public static SkillGaugeHelp? Instantiate(Transform parent)
    {
        if (ResourceManager.Instance.GetResource<SceneObject>(HelpResourcesName)?.Copy(parent).Get<SkillGaugeHelp>() is not { } help)
            return null;
        help.Initialize(Math.Max((int)StaticFunctions.RandomForPCG32() % help.pages.Length, 0));
        return help;
    }

    void Initialize(int nSkillIndex)
    {
        for (var page = 0; page < pages.Length; page++)
            pages[page].SetActive(page == nSkillIndex);
        explanation.textID = $"TIPS_ITEM_{nSkillIndex + 1:0000}";
    }
}
