using System.Numerics;
using Tavi.Framework;
using Tavi.Utilities;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>
/// A cell's part of a picnic cloth. Nothing reaches what lies beneath but a lawn mower. Lifted off the board it folds over its neighbour.
/// </summary>
public sealed class SheetObject : GimmickObject
{
    public const string Template = "Puzzle/Prefabs/Objects/Sheet/Newspaper";

    const float FOLD_TIME = 0.25f;

    readonly EasingVector move = new();
    readonly EasingFloat turn = new();
    SpriteRenderer[] pictures = [];
    bool isUpright;
    float foldedTime;
    int nextOrder;

    public override GimmickObjectType Type => GimmickObjectType.Sheet;

    public bool IsFolding { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        pictures = [.. Object.GetAllInChildren<SpriteRenderer>(withInactive: true)];
    }

    /// <param name="part">Of the cloth, from its upper left corner to the lower right.</param>
    public void Initialize(int part)
    {
        SwitchSprite(part);
        SetVisualFlag(VisualFlag.EnableVisibleLowObject | VisualFlag.EnableAnimationLowObject, isEnable: false, isUpdate: false);
        SetJudgeFlag(JudgeFlag.SealdPiece | JudgeFlag.CannotErodeHoney | JudgeFlag.InvalidHelpItem, true);
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SHEET.Order());
    }

    public override SeID Tap() => SeID.Tap_Sheet;

    /// <summary>Uncovers its cell and goes on as a part of another object.</summary>
    public void Lift(Transform owner)
    {
        Parent?.RemoveGimmickObject(this, isCheckMatch: true, isCheckDisappear: true);
        Transform.SetParent(owner);
    }

    /// <param name="order">The height that it has once it has turned over; 0 for the one that it has.</param>
    public void Fold(FlickDir way, int order)
    {
        var step = way.Step();
        var from = Transform.Position.AsVector2();
        isUpright = step.X == 0;
        var scale = isUpright ? Transform.LocalScale.Y : Transform.LocalScale.X;
        var to = from + new Vector2(step.X, -step.Y) * PuzzleController.CellPitch;
        move.Initialize(from, to, FOLD_TIME, QuadraticEasingInOut, QuadraticEasingInOut);
        turn.Initialize(scale, -scale, FOLD_TIME, QuadraticEasingInOut);
        (foldedTime, nextOrder, IsFolding) = (0, order, true);
        PlaySE(SeID.Fold_Sheet);
    }

    protected override void OnFrame()
    {
        if (!IsFolding)
            return;
        IsFolding = !(turn.Run() & move.Run());
        SetPosition(move.NowPos);
        var scale = Transform.LocalScale;
        Transform.LocalScale = isUpright ? scale with { Y = turn.NowValue } : scale with { X = turn.NowValue };
        // Darkest while it stands on its edge.
        foldedTime = Math.Min(FOLD_TIME, foldedTime + Global.DeltaTime);
        var light = 1 - 0.2f * MathF.Sin(foldedTime / FOLD_TIME * MathF.PI);
        foreach (var picture in pictures)
            picture.Color = new Color(light, light, light, 1);
        if (nextOrder == 0 || foldedTime < FOLD_TIME / 2)
            return;
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SHEET.Order() + nextOrder);
        nextOrder = 0;
    }
}
