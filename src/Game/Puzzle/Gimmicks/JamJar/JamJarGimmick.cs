/*
 * Puts jam jars on the board at the start and decides when a new one drops in. Initialize reads
 * them from the map layer; later the drop event asks DecideNewDropObject, which fills the given
 * container or leaves it to others by returning false. Both ways get the colour from ColorOf.
 */
namespace Tavi.Puzzle;

/// <summary>Jam jars lie on the board, and more drop in for as long as the stage wants some.</summary>
public sealed class JamJarGimmick(PuzzleController puzzleController) : GimmickBase(puzzleController)
{
    /// <summary>A colour of the stage, in the layer and in the record.</summary>
    const int Random = (int)JamJarType.Random, RandomNewcomer = Random - 1;

    public override AppearTimingDataType? AppearTiming => AppearTimingDataType.JamJar;

    public override string[] Templates => [JamJarObject.Template, EffectJamJar.Fill, EffectJamJar.Open];

    public override bool IsWanted(byte[,] map) => base.IsWanted(map) || StageData.arrJamJarData.Length > 0;

    public override void Initialize(byte[,] map)
    {
        foreach (var (cell, type) in CellsOf(map))
        {
            // The layer counts one higher than the record, since 0 there means no jar: 1 is an
            // empty jar and becomes 0.
            JamJarObject.Instantiate(PuzzleController.PuzzleGimmickObjectManager.GetContainer(cell), ColorOf(type - 1));
            cell.IsDontArrange = true;
        }
        IsInitialized = true;
    }

    /// <param name="number">0 for an empty jar.</param>
    MatchColor ColorOf(int number) =>
        number == RandomNewcomer ? PuzzleController.PuzzleAppearPiece.GetRandomNormalPieceType().GetMatchColor() : (MatchColor)number;

    public override void RegisterCallbacks() => PuzzleGimmickManager.DecideNewDropObject.Add(
        this, (PuzzleGimmickManager.DropNews news) => DecideNewDropObject(news.BlockInfo, news.Container));

    public override bool DecideNewDropObject(BlockInfo blockInfo, GimmickObjectBase container)
    {
        // Jars still on the board count toward the goal as well. With a goal of 10, 6 counted, 1
        // reserved and 3 lying there, no more come. Without a jar goal only the rate and the
        // maximum of the first record decide.
        if (StageData.arrJamJarData.ElementAtOrDefault(0) is not { } data
            || PuzzleController.PuzzleTargetManager.GetTargetInfo(TargetType.JamJar) is { } goal
            && goal.Count + goal.Reserved + CountOf(IsJar) >= goal.Max
            || !MayDropIn(data.appearRate, data.appearMax, IsJar))
            return false;
        JamJarObject.Instantiate(container, ColorOf(data.appearJamJarType));
        return true;

        static bool IsJar(GimmickObjectBase container) => container.PieceType.IsJamJar();
    }
}
