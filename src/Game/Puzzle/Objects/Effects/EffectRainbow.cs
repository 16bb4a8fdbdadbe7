/*
 * Shows a piece's rainbow sprite while an animation and particles play. Show sets the picture and
 * restarts the states through Begin, which sets State to 0, so Begins must keep that value.
 */
namespace Tavi.Puzzle;

/// <summary>Marks a piece that a rainbow star will take.</summary>
[Template("Puzzle/Prefabs/Effect/EffectRainbow")]
public sealed class EffectRainbow : EffectBehaviour
{
    const int Begins = 0, Plays = 1, Fades = 2;

    [Part("Sprite_Rainbow")] readonly SpriteRenderer mark = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
    }

    public void Show(BlockInfo blockInfo)
    {
        mark.Sprite = PuzzleManager.GetPieceRainbowSprite(blockInfo.PieceType);
        Begin(PuzzleController.CalcBlockWorldPosition(blockInfo.Position));
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            // Takes a frame of its own, so the animation is first asked for its end in the next
            // one.
            case Begins:
                SortingOrderControl.PlayParticle();
                State = Plays;
                break;
            case Plays when HasAnimationEnded:
                // Stopped first and destroyed only in Fades, so that particles already in the air
                // can run out.
                SortingOrderControl.StopParticle();
                State = Fades;
                break;
            case Fades:
                EndWithParticles();
                break;
        }
    }
}
