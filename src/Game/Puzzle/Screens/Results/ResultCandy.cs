/*
 * Shows the reward of an endless stage and reports its way through three flags. Marks 0 and 2 of
 * the animation set IsAppeared and IsArrived; IsCollected follows when the animation started by
 * RequestCollect has ended. The owner polls them to time the character who takes it.
 */
using System.Collections;
using System.Numerics;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>What the endless stages let players collect. Its own animation carries it to the character who takes it.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/Candy")]
public sealed class ResultCandy : EffectBehaviour
{
    [Part] readonly AnimationEvent marks = null!;
    [Part("Picture")] readonly SpriteRenderer picture = null!;

    [Setting] public Vector2 Place { get; set; }

    public bool IsAppeared { get; private set; }

    public bool IsArrived { get; private set; }

    public bool IsCollected { get; private set; }

    public static ResultCandy Instantiate(PuzzleController board) => board.PuzzleManager.Make<ResultCandy>();

    protected override void OnCreate()
    {
        base.OnCreate();
        var item = ParameterManager.Instance.TempParameter.CounterStopStageData.PuzzleClearRewardSpritePath;
        // If there is no such asset, the picture of the template stays.
        if (World.Assets.Has(item))
            picture.Sprite = World.Assets.Load<Sprite>(item);
        SortingOrderControl.SetSortingOrder(Priority.SUB_UI_OBJECT_EFFECT.Order());
        Begin(OnLowerEdge(Place));
        marks.AddActions(0, () => IsAppeared = true);
        marks.AddActions(1, () => PlaySE(SeID.Clear_InspirationAppear));
        marks.AddActions(2, () => IsArrived = true);
    }

    /// <summary>
    /// Starts the animation and the routine that waits for its end; IsCollected turns true some
    /// frames later, not on return.
    /// </summary>
    public void RequestCollect()
    {
        FirstAnimator?.SetTrigger("Move");
        Do(Collect());
    }

    IEnumerator Collect()
    {
        // The animation answers from the next frame on.
        do
            yield return null;
        while (!HasAnimationEnded);
        PlaySE(SeID.Clear_InspirationCollect);
        IsCollected = true;
    }
}
