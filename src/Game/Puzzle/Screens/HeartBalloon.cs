using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>On the button for another try: what it costs.</summary>
public sealed class HeartBalloon : Component
{
    public static void Instantiate(PuzzleController board, Transform button) => board.PuzzleManager.Make(TemplateID.HEART_BALLOON, button);

    protected override void OnCreate()
    {
        var isInfinite = ParameterManager.Instance.GameParameter.HeartParameter.IsInfinity;
        Transform.Find("Minus")?.Object.SetActive(!isInfinite && !PuzzleManager.IsFirstStage);
        Transform.Find("Infinite")?.Object.SetActive(isInfinite);
    }
}
