using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>Paper that falls behind the result until it is told to stop.</summary>
[Template("Puzzle/Prefabs/Effect/EffectPaperWall")]
public sealed class EffectPaperWall : EffectBehaviour
{
    const float Above = 0.6f;

    /// <summary>The light comes from behind the ideas.</summary>
    static readonly Vector2 Ideas = new(0, 1.5f);

    [Part("Lights")] readonly Transform lights = null!;
    bool isClosing;

    public static EffectPaperWall Instantiate(PuzzleController board) =>
        board.PuzzleManager.Make<EffectPaperWall>();

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingOrder(Priority.RESULT_BACK.Order());
        Stand();
    }

    /// <summary>The paper comes from above the upper edge, the light from behind the ideas, wherever the window has them now.</summary>
    void Stand()
    {
        SetPosition(new Vector2(0, (Camera.Main?.ViewSize.Y ?? Camera.UsualHeight) / 2 + Above));
        lights.Position = new Vector3(OnLowerEdge(Ideas), 0);
    }

    public void RequestClose()
    {
        isClosing = true;
        SortingOrderControl.StopParticle();
    }

    protected override void OnFrame()
    {
        Stand();
        if (isClosing)
            EndWithParticles();
    }
}
