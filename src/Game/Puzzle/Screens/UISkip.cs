using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>The pulsing word that a touch hurries things along.</summary>
[Template("Puzzle/Prefabs/UI/uiSkip")]
public sealed class UISkip : PuzzleScreenBehaviour
{
    [Part("Text_Main")] readonly Text mainText = null!;
    Sight sight;
    float angle;

    /// <summary>The player has done so, be it while the board waited.</summary>
    public bool IsTapped { get; private set; }

    /// <param name="sight">Of what is hurried along.</param>
    public static UISkip Instantiate(PuzzleController board, Sight sight)
    {
        var skip = board.PuzzleManager.Make<UISkip>();
        skip.sight = sight;
        return skip;
    }

    protected override void OnFrame()
    {
        IsTapped |= sight.IsTapped;
        angle += Global.DeltaTime * MathF.PI;
        mainText.Color = mainText.Color.WithAlpha(MathF.Sin(angle) / 2 + 0.5f);
    }
}
