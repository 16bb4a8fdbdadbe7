using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>The pulsing word that a touch hurries things along.</summary>
[Template("Puzzle/Prefabs/UI/uiSkip")]
public sealed class UISkip : PuzzleScreenBehaviour
{
    [Part("Text_Main")] readonly Text mainText = null!;
    float angle;

    public static UISkip Instantiate(PuzzleController board) => board.PuzzleManager.Make<UISkip>();

    protected override void OnFrame()
    {
        angle += Global.DeltaTime * MathF.PI;
        mainText.Color = mainText.Color.WithAlpha(MathF.Sin(angle) / 2 + 0.5f);
    }
}
