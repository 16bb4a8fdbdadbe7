using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>The pulsing word that a touch hurries things along.</summary>
public sealed class UISkip : PuzzleScreenBehaviour
{
    Text mainText = null!;
    float angle;

    public static UISkip Instantiate(PuzzleController board) => board.PuzzleManager.Make<UISkip>(TemplateID.UI_SKIP);

    protected override void OnCreate()
    {
        base.OnCreate();
        mainText = Part<Text>("Text_Main");
    }

    protected override void OnFrame()
    {
        angle += Global.DeltaTime * MathF.PI;
        mainText.Color = mainText.Color.WithAlpha(MathF.Sin(angle) / 2 + 0.5f);
    }
}
