/*
 * Holds the pools from which a stage takes its short effects, and a grid with a light for each
 * existing cell. Initialize has to be stepped to its end first, since it makes the parent object
 * and the pools; Initialize2 then hangs the lights under the same parent. After that callers take
 * effects with Get from a pool and flash cells by position. Finish destroys the parent.
 */
namespace Tavi.Puzzle;

/// <summary>Keeps the short-lived effects of a stage ready, and one light for each cell.</summary>
public sealed class PuzzleEffectManager
{
    /// <summary>
    /// Made in the first step of Initialize; Pool and Initialize2 both need it.
    /// </summary>
    SceneObject parent = null!;
    /// <summary>
    /// Row first, then column: [Y, X]. Null where the cell does not exist, and without any entries
    /// until Initialize2 has run, when every index is out of range.
    /// </summary>
    EffectLightBlock?[,] lights = new EffectLightBlock?[0, 0];

    /// <summary>
    /// Like the other pools null until Initialize has come to it, though its type does not say so.
    /// </summary>
    public ObjectPool<DebrisBehaviour> DebrisPool { get; private set; } = null!;

    public ObjectPool<LawnDebrisBehaviour> LawnDebrisPool { get; private set; } = null!;

    public ObjectPool<EffectDisappear2> EffectDisappear2Pool { get; private set; } = null!;

    public ObjectPool<EffecBombCreate> EffecBombCreatePool { get; private set; } = null!;

    public ObjectPool<EffectBomb> EffectBombPool { get; private set; } = null!;

    public ObjectPool<EffectPieceBreak> EffectPieceBreakPool { get; private set; } = null!;

    public ObjectPool<TargetBehaviour> TargetPool { get; private set; } = null!;

    public ObjectPool<ChargeBehaviour> ChargePool { get; private set; } = null!;

    public ObjectPool<EffectPieceShine> EffectPieceShinePool { get; private set; } = null!;

    public ObjectPool<EffectSkillEnergy> EffectSkillEnergyPool { get; private set; } = null!;

    public ObjectPool<EffectSkillItem> EffectSkillItemPool { get; private set; } = null!;

    public ObjectPool<EffectSkillItemLanding> EffectSkillItemLandingPool { get; private set; } = null!;

    public ObjectPool<EffectRainbowLaser> EffectRainbowLaserPool { get; private set; } = null!;

    public ObjectPool<EffectRainbow> EffectRainbowPool { get; private set; } = null!;

    public ObjectPool<EffectRainbowRibbon> EffectRainbowRibbonPool { get; private set; } = null!;

    public ObjectPool<EffectPieceBreakRainbow> EffectPieceBreakRainbowPool { get; private set; } = null!;

    /// <summary>Fills the pools over some frames.</summary>
    public IEnumerator<Wait> Initialize()
    {
        // An iterator: nothing runs until the caller steps it. The first step makes the parent and
        // two pools, the next ones four, five and five, which spreads the creation over frames.
        parent = new SceneObject("PuzzleEffectManager");
        // Capacity first, then how many are created.
        DebrisPool = Pool<DebrisBehaviour>(864, 128);
        LawnDebrisPool = Pool<LawnDebrisBehaviour>(648, 128);
        yield return Wait.Frame;
        EffectDisappear2Pool = Pool<EffectDisappear2>(108, 108);
        EffecBombCreatePool = Pool<EffecBombCreate>(54, 16);
        EffectBombPool = Pool<EffectBomb>(54, 16);
        EffectPieceBreakPool = Pool<EffectPieceBreak>(108, 54);
        yield return Wait.Frame;
        TargetPool = Pool<TargetBehaviour>(64, 32);
        ChargePool = Pool<ChargeBehaviour>(64, 16);
        EffectPieceShinePool = Pool<EffectPieceShine>(64, 32);
        EffectSkillEnergyPool = Pool<EffectSkillEnergy>(128, 32);
        EffectSkillItemPool = Pool<EffectSkillItem>(16, 4);
        yield return Wait.Frame;
        EffectSkillItemLandingPool = Pool<EffectSkillItemLanding>(16, 4);
        EffectRainbowLaserPool = Pool<EffectRainbowLaser>(64, 32);
        EffectRainbowPool = Pool<EffectRainbow>(54, 16);
        EffectRainbowRibbonPool = Pool<EffectRainbowRibbon>(64, 16);
        EffectPieceBreakRainbowPool = Pool<EffectPieceBreakRainbow>(54, 16);
    }

    /// <summary>Puts a light under every cell.</summary>
    public void Initialize2(BlockInfo[,] blockInfoMap)
    {
        var home = new SceneObject("EffectLightBlock", parent.Transform).Transform;
        lights = new EffectLightBlock?[blockInfoMap.GetLength(0), blockInfoMap.GetLength(1)];
        // The place comes from the cell's own Position, not from its index in the map, so the two
        // have to agree.
        foreach (var cell in blockInfoMap)
            if (cell.BlockType.IsExist())
                lights[cell.Position.Y, cell.Position.X] = EffectLightBlock.Instantiate(cell.Position, home);
    }

    /// <summary>
    /// Does nothing for a cell without a light; a position outside the map throws.
    /// </summary>
    public void RequestFlashLightBlock(BlockPosition blockPosition) => lights[blockPosition.Y, blockPosition.X]?.RequestFlash();

    public void Finish() => parent.OrNull()?.Destroy();

    ObjectPool<T> Pool<T>(int capacity, int createNumber) where T : PuzzleBehaviour => new(parent.Transform, capacity, createNumber);
}
