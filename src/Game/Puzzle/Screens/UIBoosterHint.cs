using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>After a loss: recommends a booster for the next try.</summary>
public sealed class UIBoosterHint : UIDialog
{
    static readonly string[] Descriptions =
    [
        "Start with two bombs on the board.",
        "Start with a rainbow star on the board.",
        "Start with dynamite and a rainbow star on the board."
    ];

    public static UIBoosterHint Instantiate(PuzzleController board, BoosterType booster)
    {
        var hint = Make<UIBoosterHint>(board, TemplateID.UI_BOOSTER_HINT);
        hint.Part<SpriteVariationControl>("Booster_Image").Select((int)booster - 1);
        hint.Part<Text>("Text_Description_02").Words = Descriptions[(int)booster - 1];
        return hint;
    }
}
