namespace Tavi.Puzzle;

/// <summary>Ivy on the ground of a cell. Where it has grown thick, a tangle holds the piece above it as well.</summary>
[Template(IvyBehaviour.Template)]
public sealed class IvyBehaviour : PuzzleBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Ivy/Ivy";

    [Part] readonly Animator animator = null!;
    bool isWithering;

    [Part] public JoiningCorners Picture { get; } = null!;

    public static IvyBehaviour Instantiate(BlockPosition position)
    {
        var ivy = PuzzleManager.Make<IvyBehaviour>(Template);
        ivy.Transform.SetParent(ivy.PuzzleController.PuzzleObjectParents.OtherParent);
        ivy.SetPosition(ivy.PuzzleController.CalcBlockWorldPosition(position));
        ivy.SortingOrderControl.SetSortingOrder(Priority.IVY_TYPE1_BACK.Order());
        return ivy;
    }

    /// <summary>Curls up and is gone.</summary>
    public void Wither()
    {
        isWithering = true;
        animator.Play("Wither");
        PlaySE(SeID.Ivy_Disappear);
    }

    protected override void OnFrame()
    {
        if (isWithering && animator.Is("Wither") && animator.NormalizedTime >= 1)
            DestroySelf();
    }
}
