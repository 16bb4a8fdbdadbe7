using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>After a loss: recommends a booster for the next try.</summary>
public sealed class UIBoosterHint : UIDialog
{
    /// <summary>Text ids by booster.</summary>
    static readonly string[] Descriptions = ["UT9053", "UT9054", "UT9055"];

    public static UIBoosterHint Instantiate(PuzzleController board, BoosterType booster)
    {
        var hint = board.PuzzleManager.Make<UIBoosterHint>(TemplateID.UI_BOOSTER_HINT);
        hint.Part<SpriteVariationControl>("Booster_Image").Select((int)booster - 1);
        hint.Part<Text>("Text_Description_02").Words = TextManager.Instance.GetText(Descriptions[(int)booster - 1]);
        return hint;
    }
}
