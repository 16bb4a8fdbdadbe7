/*
 * Switches on the one burst that belongs to a colour and ends itself when no particle is alive any
 * more.
 */
using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>A piece bursts, each fruit in a way of its own.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/EffectPieceBreak")]
public sealed class EffectPieceBreak : EffectBehaviour
{
    [Part("Burst_1..7")] readonly SceneObject[] bursts = [];

    public void Show(Vector2 position, MatchColor matchColor, float size)
    {
        Begin(position, size);
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE_EFFECT.Order());
        // Bursts count from 1 and the array from 0: colour 3 lights index 2, and a colour outside
        // 1 to 7 lights none.
        for (var i = 0; i < bursts.Length; i++)
            bursts[i].SetActive(i + 1 == (int)matchColor);
    }

    protected override void OnFrame() => EndWithParticles();
}
