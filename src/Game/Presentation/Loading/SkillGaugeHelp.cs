using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>A page about one of the special pieces, for those who wait.</summary>
public sealed class SkillGaugeHelp : Component
{
    /// <summary>Lies in memory once the content has been downloaded.</summary>
    public const string HelpResourcesName = "Puzzle/Prefabs/UI/SkillGaugeHelp";

    const int Pages = 5;

    /// <summary>Shows any of the pages; none before the content is there.</summary>
    public static SkillGaugeHelp? Instantiate(Transform parent)
    {
        if (ResourceManager.Instance.GetResource<SceneObject>(HelpResourcesName)?.Copy(parent).Get<SkillGaugeHelp>() is not { } help)
            return null;
        help.Initialize((int)(StaticFunctions.RandomForPCG32() % Pages));
        return help;
    }

    void Initialize(int nSkillIndex)
    {
        var paper = Transform.Child("Base");
        for (var page = 0; page < Pages; page++)
            paper.Find($"Image_Help{page + 1:00}")?.Object.SetActive(page == nSkillIndex);
        paper.Find("Text_Exp")?.Object.Get<UITextControl>()?.textID = $"TIPS_ITEM_{nSkillIndex + 1:0000}";
    }
}
