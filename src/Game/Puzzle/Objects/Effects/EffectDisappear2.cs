namespace Tavi.Puzzle;

/// <summary>The flash of a cell whose piece goes.</summary>
[Template("Puzzle/Prefabs/Effect/EffectDisappear2")]
public sealed class EffectDisappear2 : EffectBehaviour
{
    bool isPlaying;

    /// <param name="isUpper">Above the pieces instead of below.</param>
    public void Show(BlockPosition blockPosition, bool isUpper)
    {
        Begin(PuzzleController.CalcBlockWorldPosition(blockPosition));
        SortingOrderControl.SetSortingOrder((isUpper ? Priority.DISAPPEAR2_UPPER : Priority.DISAPPEAR2_UNDER).Order());
        FirstAnimator?.SetTrigger("Play");
        isPlaying = false;
    }

    protected override void OnFrame()
    {
        // The animation answers from the next frame on.
        if (isPlaying && HasAnimationEnded)
            DestroySelf();
        isPlaying = true;
    }
}
