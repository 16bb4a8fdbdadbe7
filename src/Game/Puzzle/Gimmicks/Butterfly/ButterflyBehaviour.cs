using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A caught butterfly, which loops over the board once and settles on its goal.</summary>
[Template(ButterflyBehaviour.Template)]
public sealed class ButterflyBehaviour : EffectBehaviour
{
    public const string Template = "Puzzle/Prefabs/Objects/Butterfly/EffectButterfly";

    /// <summary>Seconds for one of the three legs, before chance makes it up to four times faster.</summary>
    const float LegTime = 1.2f;

    /// <summary>It has risen, and sets out.</summary>
    const int Flies = 1;

    /// <summary>The corners of its way, seen from where it sets out.</summary>
    static readonly Vector2[] Way = [new(-1.34f, 5.52f), new(-5.56f, 1.43f), new(2.01f, 1.44f), new(-2.01f, 5.15f), new(-9.01f, 3.47f)];

    readonly Vector2[] points = new Vector2[Way.Length + 2];
    ButterflyGimmick gimmick = null!;
    float legTime, time;
    int leg;

    public static void Instantiate(ButterflyGimmick gimmick, PieceType pieceType, Vector2 position, Vector2 goal)
    {
        var butterfly = PuzzleManager.Make<ButterflyBehaviour>(Template);
        butterfly.gimmick = gimmick;
        butterfly.Begin(position);
        butterfly.SwitchSprite(pieceType - PieceType.Butterfly_Red);
        butterfly.SortingOrderControl.SetSortingOrder(Priority.FLOAT_PIECE.Order());
        butterfly.points[0] = position;
        for (var i = 0; i < Way.Length; i++)
            butterfly.points[i + 1] = position + Way[i];
        butterfly.points[^1] = goal;
        butterfly.legTime = LegTime / StaticFunctions.RandomForPCG32(1, 5);
        butterfly.SetMoving(true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var events = Object.GetInChildren<AnimationEvent>(withInactive: true)!;
        events.AddActions(0, () => PlaySE(SeID.Move_Butterfly));
        events.AddActions(1, () => State = Flies);
    }

    protected override void OnFrame()
    {
        if (State != Flies)
            return;
        time += Global.DeltaTime;
        while (time >= legTime && leg < points.Length - 1)
            (time, leg) = (time - legTime, leg + 2);
        if (leg < points.Length - 1)
        {
            Fly(time / legTime);
            return;
        }
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(points[^1]);
        PuzzleController.NotifyCollectTarget(this, TargetType.Butterfly, 1, SeID.GimmickCollected);
        gimmick.NotifyArrived();
        DestroySelf();
    }

    /// <summary>Along the bow of the leg, head first.</summary>
    void Fly(float t)
    {
        var (start, bend, end) = (points[leg], points[leg + 1], points[leg + 2]);
        SetPosition((1 - t) * (1 - t) * start + 2 * (1 - t) * t * bend + t * t * end);
        var ahead = t < 0.5f ? bend - start : end - bend;
        Transform.LocalAngles = new Vector3(0, 0, MathF.Atan2(-ahead.X, ahead.Y) * 180 / MathF.PI);
    }
}
