using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// A kind of obstacle that stands in its cell until hits have worn it down: a row of <see cref="Obstacles"/>. What else a new one needs
/// stands in docs/obstacles.md.
/// </summary>
/// <param name="Template">
/// Plays "Wait" at rest, "Hit" when a level goes and "Tap" under a finger; its second layer shows each level in a state "Level1" and so on.
/// What flies off lies beside it, with "Sprites" at the end of its name.
/// </param>
/// <param name="Levels">The most hits that one can take.</param>
public sealed record Obstacle(GimmickObjectType Type, MapDataType Layer, string Template, int Levels)
{
    /// <summary>Its place in the drawing order.</summary>
    public required int Order { get; init; }

    /// <summary>What can be done to its cell. Whatever reaches it there is a hit.</summary>
    public required JudgeFlag Judge { get; init; }

    /// <summary>What reaches it besides, once a single level is left.</summary>
    public JudgeFlag LastJudge { get; init; }

    /// <summary>How the cell's content moves with it on top.</summary>
    public ActionFlag Moves { get; init; }

    /// <summary>The piece beneath can be seen.</summary>
    public bool ShowsPiece { get; init; }

    /// <summary>The levels with which a special piece beneath shows in the template's place for it.</summary>
    public int ShowsHeldFrom { get; init; } = 1;

    /// <summary>Nothing lies beneath it.</summary>
    public bool StandsAlone { get; init; }

    /// <summary>
    /// Comes in colours, and only matches of its own hit it from the side. Its layer then holds the colour in the lower four bits and the
    /// level above them.
    /// </summary>
    public bool HasColor { get; init; }

    /// <summary>Its order and judge flags over honey, if they differ there.</summary>
    public (int Order, JudgeFlag Judge)? OverHoney { get; init; }

    /// <summary>What flies off with each level, the last one first; it may end there.</summary>
    public Fragments[] Debris { get; init; } = [];

    public required SeID HitSound { get; init; }

    public required SeID TapSound { get; init; }

    /// <summary>Opens before it goes instead of going at once.</summary>
    public Opening? Opening { get; init; }

    /// <summary>The goal that it counts for.</summary>
    public TargetType Target { get; init; }

    /// <summary>Places those of a stage.</summary>
    public GimmickInitializer Initializer => new(Layer, Place);

    public SpritePackObject? SpritePack => ResourceManager.Instance.GetResource<SpritePackObject>(Template + "Sprites");

    /// <summary>Whether a layer can hold that value.</summary>
    public bool Accepts(int value) => Read(value) is var (level, color)
        && level >= 1 && level <= Levels && (HasColor ? color is >= MatchColor.Red and <= MatchColor.Pink : color.IsNone());

    /// <summary>What the value of a layer says.</summary>
    public (int Level, MatchColor Color) Read(int value) => HasColor ? (value >> 4, (MatchColor)(value & 15)) : (value, MatchColor.None);

    /// <summary>What has to be loaded before one can be made.</summary>
    public IEnumerable<string> Resources => [Template, Template + "Sprites", Opening?.Template ?? EffectChainMatch.Template];

    IEnumerator<Wait> Place(PuzzleController board, byte[,] map)
    {
        yield return GimmickInitializer.Load(Resources);
        foreach (var cell in board.BlockInfoMap)
        {
            var value = map[cell.Position.Y, cell.Position.X];
            if (value == 0)
                continue;
            ObstacleObject.Instantiate(board.PuzzleGimmickObjectManager.GetContainer(cell), this, value);
            cell.IsDontArrange |= StandsAlone;
        }
    }
}

/// <summary>How an obstacle opens once the last level is gone.</summary>
/// <param name="State">What its cell is busy with meanwhile.</param>
public sealed record Opening(string Template, BlockState State, SeID Sound, Fragments Debris);
