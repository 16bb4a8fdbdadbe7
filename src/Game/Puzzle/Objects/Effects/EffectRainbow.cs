namespace Tavi.Puzzle;

/// <summary>Marks a piece that a rainbow star will take.</summary>
[Template("Puzzle/Prefabs/Effect/EffectRainbow")]
public sealed class EffectRainbow : EffectBehaviour
{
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
            case 0:
                SortingOrderControl.PlayParticle();
                State = 1;
                break;
            case 1 when HasAnimationEnded:
                SortingOrderControl.StopParticle();
                State = 2;
                break;
            case 2:
                EndWithParticles();
                break;
        }
    }
}
