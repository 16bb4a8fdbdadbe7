using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A piece bursts in its colour.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/EffectPieceBreak")]
public sealed class EffectPieceBreak : EffectBehaviour
{
    public void Show(Vector2 position, MatchColor matchColor, float size)
    {
        Begin(position, size);
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE_EFFECT.Order());
        FirstAnimator?.SetInteger("Color", (int)matchColor);
        FirstAnimator?.SetTrigger("Break");
    }

    protected override void OnFrame()
    {
        if (State++ > 0 && HasAnimationEnded && !SortingOrderControl.IsAliveParticle())
            DestroySelf();
    }
}
