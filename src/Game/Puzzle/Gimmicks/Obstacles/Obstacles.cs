/*
 * Builds the fixed descriptions that ObstacleObject reads to learn how each kind looks, is hit and
 * goes. The private flag sets and fragment lists are shared by several kinds, so a change to one
 * reaches each kind built from it. Static fields are initialised from top to bottom, so shared
 * pieces must stand above the kinds that use them, and the array of kinds below them all. A kind
 * with an Opening goes through an opening effect at its last hit, while one without flies to its
 * goal or breaks into Debris.
 */
namespace Tavi.Puzzle;

/// <summary>All obstacles that hits wear down.</summary>
public static class Obstacles
{
    const string Folder = PuzzleResourceDefine.TEMPLATE_FOLDER_NAME + "Objects/";

    /// <summary>Locks its piece and gives way to explosions.</summary>
    const JudgeFlag Solid = JudgeFlag.SealdPiece | JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.TargetFireworks
        | JudgeFlag.CannotErodeHoney;

    /// <summary>
    /// Lets matches and single blasts in neighbouring cells wear the obstacle, through
    /// AdjacentMatch and AdjacentBlastSingle. Kinds without these flags have to be hit in another
    /// way.
    /// </summary>
    const JudgeFlag Beside = JudgeFlag.AffectAdjacentMatch | JudgeFlag.AffectAdjacentBlastSingle;

    /// <summary>Lies over a piece that still matches.</summary>
    const JudgeFlag Cover = Solid | JudgeFlag.CanMatch | JudgeFlag.AffectBlastSingle;

    static readonly float[] Upwards = [90, 90];

    /// <summary>
    /// One object serves the three levels of the statue, so a change here alters what is thrown at
    /// each of its hits. Both lists have twelve entries.
    /// </summary>
    static readonly Fragments StatueFragments =
        new([0, 1, 2, 0, 1, 2, 0, 1, 2, 0, 1, 2], [180, 235, 20, 45, 35, 115, 280, 150, 225, 200, 300, 320]) { Speed = 3 };

    static readonly Fragments Drops = new([0, 1, 0, 1, 0, 1], [90, 60, 120, 30, 150, 270]) { Speed = 4, Offset = 0.2f };

    /// <summary>
    /// It has no Debris, so a hit that leaves levels only plays HitSound. The last hit sets the
    /// cell to BoxOpen, and the box keeps its place until NotifyEffectEnd.
    /// </summary>
    public static readonly Obstacle Box = new(GimmickObjectType.Box, MapDataType.Box, Folder + "Box/Box", 4)
    {
        Order = RelativePriority.BOX_TOP.Order(), Judge = Solid | Beside, HitSound = SeID.Match_Trunk2, TapSound = SeID.Tap_Trunk,
        Opening = new(Folder + "Box/EffectBoxOpen", BlockState.BoxOpen, SeID.Match_Trunk, new([0, 1], Upwards) { Speed = 5 })
    };

    /// <summary>
    /// HasColor makes the obstacle choose its sprite by colour, counted from red as 0. A match
    /// beside it then counts only in that colour, unless its colour is none.
    /// </summary>
    public static readonly Obstacle ColorBox = new(GimmickObjectType.ColorBox, MapDataType.ColorBox, Folder + "ColorBox/ColorBox", 4)
    {
        Order = RelativePriority.BOX_TOP.Order(), Judge = Solid | Beside, HitSound = SeID.Match_Trunk2, TapSound = SeID.Tap_Trunk,
        Opening = new(Folder + "ColorBox/EffectColorBoxOpen", BlockState.ColorBoxOpen, SeID.Match_Trunk,
            new([3, 3, 3, 3], [90, 50, 130, 90]) { Speed = 5, Time = 1.2f, Offset = 0.3f }),
        HasColor = true, Target = TargetType.ColorBox
    };

    /// <summary>
    /// Debris is indexed by the level left after the hit. Going from 2 to 1 throws the second
    /// entry, and going from 1 to 0 throws the first, unless the goal still collects the kind.
    /// </summary>
    public static readonly Obstacle Ice = new(GimmickObjectType.Ice, MapDataType.Ice, Folder + "Ice/Ice", 2)
    {
        Order = RelativePriority.ICE_TOP.Order(), Judge = Cover | JudgeFlag.AffectGnomeAppeared | JudgeFlag.CanReplaceButterfly,
        HitSound = SeID.Match_Ice, TapSound = SeID.Tap_Ice, ShowsPiece = true, Moves = ActionFlag.CanDrop | ActionFlag.CanWarp,
        Debris =
        [
            new([7, 8, 9, 10, 11], [120, 80, 135, 20, 140]) { Range = 30, Speed = 12 },
            new([1, 2, 3, 4, 5], [120, 105, 90, 75, 60]) { Range = 30, Speed = 12 }
        ]
    };

    /// <summary>
    /// OverHoney replaces both Order and Judge when the cell already has honey as the chain is
    /// initialised. Honey therefore has to be laid before the chain, and the array of kinds below
    /// keeps that order.
    /// </summary>
    public static readonly Obstacle Chain = new(GimmickObjectType.Chain, MapDataType.Chain, Folder + "Chain/Chain", 2)
    {
        Order = RelativePriority.CHAIN.Order(), Judge = Cover, HitSound = SeID.Match_Chain, TapSound = SeID.Tap_Chain, ShowsPiece = true,
        Debris = [new([0, 1, 2], [90, 135, 45]) { Speed = 3 }, new([3, 4, 5], [90, 135, 45]) { Speed = 3 }],
        // There is nothing to match: it is broken from the side.
        OverHoney = (Priority.HONEY_CHAIN.Order(), Solid | JudgeFlag.AffectAdjacentMatch)
    };

    /// <summary>
    /// LastJudge is added once the level is 1. A stone of level 2 thus ignores matches beside it
    /// until something else has worn it once, while one laid at level 1 takes them from the start.
    /// </summary>
    public static readonly Obstacle Stone = new(GimmickObjectType.Stone, MapDataType.Stone, Folder + "Stone/Stone", 2)
    {
        Order = RelativePriority.STONE.Order(), Judge = Solid, LastJudge = JudgeFlag.AffectAdjacentMatch,
        HitSound = SeID.Match_Stone, TapSound = SeID.Tap_Stone,
        Debris =
        [
            new([1, 2, 3, 4, 5], [180, 270, 0, 45, 135]) { Distance = 0.25f, Time = 1 },
            new([7, 8, 9, 10, 11, 12], [120, 60, 90, 180, 210, 315]) { Speed = 3 }
        ]
    };

    /// <summary>
    /// Solid alone leaves out matches and single blasts beside it. At its last hit it flies off if
    /// the goal still collects statues, otherwise it throws the first Debris entry.
    /// </summary>
    public static readonly Obstacle Statue = new(GimmickObjectType.Statue, MapDataType.Statue, Folder + "Statue/Statue", 3)
    {
        Order = RelativePriority.STATUE.Order(), Judge = Solid, HitSound = SeID.Match_Statue, TapSound = SeID.Tap_Statue,
        StandsAlone = true, Target = TargetType.Statue, Debris = [StatueFragments, StatueFragments, StatueFragments]
    };

    /// <summary>
    /// ShowsHeldFrom is compared with the level left, so a special piece inside is visible at level
    /// 2 as well as at level 1.
    /// </summary>
    public static readonly Obstacle Honey = new(GimmickObjectType.Honey, MapDataType.Honey, Folder + "Honey/Honey", 2)
    {
        Order = Priority.HONEY.Order(), Judge = Solid | Beside | JudgeFlag.AffectGnomeAppeared,
        HitSound = SeID.Match_Honey, TapSound = SeID.Tap_Honey, ShowsHeldFrom = 2, Debris = [Drops, Drops]
    };

    /// <summary>Where ivy has grown thick it holds its piece. The ivy itself is on the ground.</summary>
    public static readonly Obstacle Ivy = new(GimmickObjectType.Ivy, MapDataType.Ivy, Folder + "Ivy/IvyTangle", 1)
    {
        Order = Priority.IVY_FRONT.Order(), Judge = Cover, HitSound = SeID.Ivy_Liquid, TapSound = SeID.None, ShowsPiece = true,
        Debris = [new([0, 1, 0, 1, 0], [90, 20, 160, 240, 300]) { Distance = 0.5f, Time = 0.7f, Offset = 0.2f }]
    };

    /// <summary>Those whose layer has their levels, in the order in which they are laid.</summary>
    public static readonly Obstacle[] All = [Ice, Box, ColorBox, Honey, Stone, Statue, Chain];
}
