using System.Numerics;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Beside the question for another try: what it costs.</summary>
public sealed class HeartBalloon : EffectBehaviour
{
    [Setting] public Vector2 Place { get; set; }

    public static HeartBalloon? Instantiate(PuzzleController board) => board.PuzzleManager.GetTemplate(TemplateID.HEART_BALLOON)?.Copy().Get<HeartBalloon>();

    protected override void OnCreate()
    {
        base.OnCreate();
        Begin(Place);
        SortingOrderControl.SetSortingOrder(Priority.SUB_UI_OBJECT_EFFECT.Order());
        var isInfinite = ParameterManager.Instance.GameParameter.HeartParameter.IsInfinity;
        Child("Minus").Object.SetActive(!isInfinite);
        Child("Infinite").Object.SetActive(isInfinite);
    }
}
