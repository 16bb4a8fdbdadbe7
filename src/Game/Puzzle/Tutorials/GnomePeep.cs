/*
 * Shows a gnome at one cell of the board: Instantiate places it and finds the picture of the piece
 * there, and OnFrame fades that picture until Duck has played out, then destroys the gnome.
 */
using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>A gnome looks out from under the lawn, and whatever lies above it gets see-through meanwhile.</summary>
[Template("Puzzle/Prefabs/Objects/Gnome/GnomePeep")]
public sealed class GnomePeep : Component
{
    const float SeeThrough = 0.3f, FadeSpeed = 6;

    [Part] readonly Animator animator = null!;
    SpriteRenderer? piece;

    public BlockPosition Cell { get; private set; }

    /// <summary>It can be seen whole.</summary>
    public bool IsOut => animator.Is("Look");

    bool HasDucked => animator.Is("Duck") && animator.NormalizedTime >= 1;

    public static GnomePeep? Instantiate(PuzzleController board, BlockPosition cell)
    {
        var gnome = World.Current.Make<GnomePeep>();
        if (gnome is null)
            return null;
        gnome.Transform.SetParent(board.PuzzleObjectParents.EffectParent);
        gnome.Transform.Position = new Vector3(board.CalcBlockWorldPosition(cell), 0);
        gnome.Cell = cell;
        gnome.piece = (board.GetBlockInfo(cell)?.Gimmick?.GetGimmickObject(GimmickObjectType.Piece) as PieceObject)?.Picture;
        return gnome;
    }

    public void Duck() => animator.SetTrigger("Duck");

    protected override void OnFrame()
    {
        if (piece.Exists())
        {
            // The clamp allows one step of change a frame: with a delta of 0.05 the step is 0.3,
            // so the opacity goes 1, 0.7, 0.4, 0.3. Once the duck is over it is set to exactly 1,
            // because the gnome is destroyed below and could not finish the fade.
            var (wanted, step) = (animator.Is("Duck") ? 1 : SeeThrough, FadeSpeed * Global.DeltaTime);
            piece.Color = piece.Color.WithAlpha(HasDucked ? 1 : Math.Clamp(wanted, piece.Color.A - step, piece.Color.A + step));
        }
        if (HasDucked)
            Object.Destroy();
    }
}
