/*
 * Fills a dialog with the picture and the text of one booster, both chosen by its enum value.
 */
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>After a loss: recommends a booster for the next try.</summary>
[Template("Puzzle/Prefabs/UI/uiBoosterHint")]
public sealed class UIBoosterHint : UIDialog
{
    /// <summary>Text ids by booster.</summary>
    static readonly string[] Descriptions = ["UT9053", "UT9054", "UT9055"];

    [Part("Booster_Image")] readonly SpriteVariationControl picture = null!;
    [Part("Text_Description_02")] readonly Text description = null!;

    public static UIBoosterHint Instantiate(PuzzleController board, BoosterType booster)
    {
        var hint = board.PuzzleManager.Make<UIBoosterHint>();
        // Boosters count from 1, pictures and texts from 0: value 2 takes picture 1 and "UT9054".
        // Values outside 1 to 3 throw at Descriptions.
        hint.picture.Select((int)booster - 1);
        hint.description.Words = TextManager.Instance.GetText(Descriptions[(int)booster - 1]);
        return hint;
    }
}
