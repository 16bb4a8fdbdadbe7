using System.Numerics;
using Tavi.Framework;

namespace Tavi.Puzzle;

/// <summary>Lemonade that has arrived below is carried once around the board to its goal.</summary>
[Template("Puzzle/Prefabs/Objects/Piece/FloatPiece")]
public sealed class LemonadeBehaviour : FlyingEffect
{
    /// <summary>From below the board along its right and its upper side, in a picture of the usual size.</summary>
    static readonly Vector2[] Way =
    [
        new(6.16f, -5.19f), new(6.8f, -4.6f), new(7.44f, -3.71f), new(7.44f, 3.58f), new(6.8f, 4.6f), new(6.16f, 5.06f),
        new(-4.77f, 5.06f), new(-5.56f, 5.06f)
    ];

    readonly LineMover mover = new();

    /// <summary>Follows it at a distance of 1, and its upper side looks there: so it turns softly with its way.</summary>
    Vector2 trail;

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
        trail = Position + Vector2.UnitY;
        var (middle, scale) = Camera.Main is { } camera
            ? (camera.Transform.Position.AsVector2(), camera.ViewSize / new Vector2(Camera.UsualWidth, Camera.UsualHeight))
            : (default, Vector2.One);
        mover.AddPoint(new Vector3(Position, 0));
        mover.AddPoint(new Vector3(Position.X, middle.Y + Way[0].Y * scale.Y, 0));
        foreach (var corner in Way)
            mover.AddPoint(new Vector3(middle + corner * scale, 0));
        mover.AddPoint(new Vector3(Destination, 0));
        mover.Start(StaticFunctions.Random(1.75f, 2.75f));
    }

    protected override bool Fly()
    {
        mover.Update();
        SetPosition(mover.Position.AsVector2());
        if (trail - Position is var back && back.Length() >= 1)
        {
            trail = Position + Vector2.Normalize(back);
            Transform.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-back.X, back.Y)));
        }
        return !mover.IsEnable;
    }

    protected override void Arrive()
    {
        PuzzleController.PuzzleEffectManager.EffectPieceShinePool.Get().Show(Destination);
        PuzzleController.NotifyCollectTarget(this, TargetType.Lemonade, 1, SeID.GimmickCollected);
    }
}
