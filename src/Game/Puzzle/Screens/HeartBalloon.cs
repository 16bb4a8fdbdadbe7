/*
 * Shows on a button whether another try costs a heart, decided once when the balloon is created.
 */
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>On the button for another try: what it costs.</summary>
[Template("Puzzle/Prefabs/ContinueChar/HeartBalloon")]
public sealed class HeartBalloon : Component
{
    [Part("Minus")] readonly SceneObject minus = null!;
    [Part("Infinite")] readonly SceneObject infinite = null!;

    public static void Instantiate(PuzzleController board, Transform button) => board.PuzzleManager.Make<HeartBalloon>(button);

    protected override void OnCreate()
    {
        var isInfinite = ParameterManager.Instance.GameParameter.HeartParameter.IsInfinity;
        // On the first stage the minus stays hidden, so without infinite hearts neither sign is
        // shown there.
        minus.SetActive(!isInfinite && !PuzzleManager.IsFirstStage);
        infinite.SetActive(isInfinite);
    }
}
