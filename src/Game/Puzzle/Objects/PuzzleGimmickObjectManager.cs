namespace Tavi.Puzzle;

/// <summary>Makes the objects of the board and keeps those that rest.</summary>
public sealed class PuzzleGimmickObjectManager
{
    SceneObject? parent;
    ObjectPool<GimmickObjectBase> containers = null!;
    ObjectPool<PieceObject> pieces = null!;
    ObjectPool<FireworksObject> fireworks = null!;
    ObjectPool<BombObject> bombs = null!;
    ObjectPool<RainbowStarObject> stars = null!;

    /// <summary>Fills the pools, one a frame.</summary>
    public IEnumerator<Wait> Initialize()
    {
        parent = new SceneObject("PuzzleGimmickObjectManager");
        containers = new ObjectPool<GimmickObjectBase>(parent.Transform, 108, 32, hasTemplate: false);
        yield return Wait.Frame;
        pieces = new ObjectPool<PieceObject>(parent.Transform, 108, 32);
        fireworks = new ObjectPool<FireworksObject>(parent.Transform, 24, 0);
        yield return Wait.Frame;
        bombs = new ObjectPool<BombObject>(parent.Transform, 48, 16);
        yield return Wait.Frame;
        stars = new ObjectPool<RainbowStarObject>(parent.Transform, 48, 8);
    }

    /// <summary>The container of a cell while the stage is built. One that it does not have yet is made.</summary>
    public GimmickObjectBase GetContainer(BlockInfo blockInfo) => blockInfo.Gimmick ??= GetContainer(blockInfo, PieceOrigin.Initial);

    /// <summary>An empty container for a cell; the caller puts it there.</summary>
    public GimmickObjectBase GetContainer(BlockInfo blockInfo, PieceOrigin pieceOrigin)
    {
        var container = containers.Get();
        container.Initialize(blockInfo, pieceOrigin);
        return container;
    }

    /// <summary>Puts a piece into a container. A kind that others make themselves comes out red.</summary>
    public void Create(GimmickObjectBase container, PieceType pieceType)
    {
        switch (pieceType)
        {
            case >= PieceType.Cracker and <= PieceType.Barrel:
                var bomb = bombs.Get();
                container.AddGimmickObject(bomb);
                bomb.Initialize(pieceType);
                break;
            case PieceType.RainbowBlast:
                // Ready before it is covered: its glow cannot be made in the dark.
                var star = stars.Get();
                star.Initialize();
                container.AddGimmickObject(star);
                break;
            case PieceType.Acorn:
                AcornObject.Instantiate(container);
                break;
            case PieceType.Lemonade:
                LemonadeObject.Instantiate(container);
                break;
            case >= PieceType.Mud_Red and <= PieceType.Mud_Flower:
                MudObject.Instantiate(container, pieceType);
                break;
            default:
                var piece = pieceType.IsFireworks() ? fireworks.Get() : pieces.Get();
                container.AddGimmickObject(piece);
                piece.Initialize(pieceType.IsGummy() || pieceType.IsFlower() || pieceType.IsFireworks() ? pieceType : PieceType.Red);
                break;
        }
    }

    public void Finish() => parent.OrNull()?.Destroy();
}
