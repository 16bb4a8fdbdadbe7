using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Lemonade that has arrived below is carried once around the board to its goal.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class LemonadeBehaviour : FlyingEffect
{
    /// <summary>How far it leans against its way, in degrees.</summary>
    const float Lean = 22;

    /// <summary>From below the board along its right and its upper side.</summary>
    static readonly Vector2[] Way =
    [
        new(6.16f, -5.19f), new(6.8f, -4.6f), new(7.44f, -3.71f), new(7.44f, 3.58f), new(6.8f, 4.6f), new(6.16f, 5.06f),
        new(-4.77f, 5.06f), new(-5.56f, 5.06f)
    ];

    readonly LineMover mover = new();

    public static void Instantiate(Vector2 position)
    {
        var lemonade = PuzzleManager.Instance.Make<LemonadeBehaviour>();
        lemonade.Begin(position);
        lemonade.FirstSpriteRenderer?.Sprite = lemonade.PuzzleManager.GetPieceFlyingSprite(PieceType.Lemonade);
        lemonade.Destination = lemonade.PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.Lemonade)!.SamplePosition;
        lemonade.SetMoving(true);
    }

    protected override void SetOut()
    {
        PlaySE(SeID.Tap_Taxi);
        foreach (var corner in (ReadOnlySpan<Vector2>)[Position, new(Position.X, Way[0].Y), .. Way, Destination])
            mover.AddPoint(new Vector3(corner, 0));
        mover.Start(StaticFunctions.Random(1.75f, 2.75f));
    }

    protected override bool Fly()
    {
        var before = Position;
        mover.Update();
        SetPosition(mover.Position.AsVector2());
        var way = Position - before;
        Transform.LocalAngles = new Vector3(0, 0, way == Vector2.Zero ? 0 : Lean * way.X / way.Length());
        return !mover.IsEnable;
    }

    protected override void Arrive()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Destination);
        PuzzleController.NotifyCollectTarget(this, TargetType.Lemonade, 1, SeID.GimmickCollected);
    }
}
