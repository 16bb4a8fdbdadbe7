using System.Buffers.Binary;
using System.Text;

namespace Tavi.Storage;

/// <summary>
/// Tells which of two saves holds the other, wherever they were written. Each carries a mark for every step of progress that was played on
/// the way to it: the latest one of the other is either among them, or has been played elsewhere.
/// </summary>
static class SaveHistory
{
    /// <summary>So many marks are kept. Whoever plays on has fewer and fewer of the steps that lie far back.</summary>
    const int Longest = 500;

    /// <summary>Stands before the step with which an earlier version, which leaves no marks, has handed the progress over.</summary>
    const uint Unmarked = 1;

    /// <summary>Looks at a state that has just come from a file or from the cloud: what it has is no new step.</summary>
    public static void Begin(GameParameter state)
    {
        var header = state.SaveHeader;
        header.Stand = WorthOf(state);
        if (header.History is null && header.Stand != WorthOf(new GameParameter()))
            header.History = [Unmarked, header.Stand.Value];
    }

    /// <summary>Adds a step when something that counts has changed since. Its mark also stands for the way that led there.</summary>
    public static void Note(GameParameter state)
    {
        var (header, worth) = (state.SaveHeader, WorthOf(state));
        if (worth == (header.Stand ?? WorthOf(new GameParameter())))
            return;
        header.Stand = worth;
        List<uint> steps = [.. header.History ?? [], MarkOf(header.LatestStep, worth)];
        var confirmed = ParameterManager.Instance.LocalParameter.ServerStep;
        header.History = steps.Count <= Longest ? steps
            : [.. steps.Where((step, place) => place > Longest / 2 || place % 2 == 0 || step == confirmed)];
    }

    /// <summary>Whether nothing that was played is lost when this state takes the place of the other.</summary>
    public static bool Holds(this GameParameter state, GameParameter other)
    {
        Note(state);
        Note(other);
        return state.SaveHeader.Knows(other.SaveHeader.LatestStep)
            || other.SaveHeader.History is [.., Unmarked, var stand] && state.SaveHeader.HasPassed(stand);
    }

    /// <summary>
    /// Whether this state has gone on from an earlier step of the other's than its latest. Only steps that are not long ago can tell: of
    /// those no mark is missing.
    /// </summary>
    public static bool HasPartedFrom(this GameParameter state, GameParameter other) =>
        state.SaveHeader.History?.TakeLast(Longest / 2).Any(step => step != Unmarked && other.SaveHeader.Knows(step)) == true;

    /// <summary>A progress that the player has decided against is none that anybody knows, should it ever come back.</summary>
    public static List<uint> Forgotten() => [SumOf($"{Guid.NewGuid()}")];

    static bool HasPassed(this SaveHeader header, uint stand)
    {
        var before = 0u;
        foreach (var step in header.History ?? [])
        {
            if (step == stand || step == MarkOf(before, stand))
                return true;
            before = step;
        }
        return false;
    }

    /// <summary>
    /// The player has decided for this state and against the other: nobody asks about that one again. The latest steps of both have room.
    /// </summary>
    public static void Join(GameParameter state, IEnumerable<uint>? other)
    {
        var own = state.SaveHeader.History ?? [];
        state.SaveHeader.History = [.. (other ?? []).Except(own).TakeLast(Longest / 2), .. own.TakeLast(Longest / 2)];
    }

    static uint MarkOf(uint before, uint worth) => SumOf($"{before} {worth}");

    /// <summary>
    /// All that a player would miss, as one number. To open the game changes none of it. Saves are compared by this for years, so it stays
    /// as it is.
    /// </summary>
    static uint WorthOf(GameParameter state)
    {
        var (story, has, coins) = (state.ScenarioParameter, state.StatusParameter, state.CoinParameter);
        return SumOf(
            $"{has.PuzzleStageNo} {state.EtcParameter.PuzzleClearCount} {story.ScenarioProgress} "
                + $"{story.CountReadSideScenes()} {has.SparkleNum} "
            + $"{coins.FreeCoins} {coins.PayCoins} {has.BombNum} {has.RainbowNum} {has.DynamiteAndRainbowNum} {has.SpoonNum}");
    }

    static uint SumOf(string text)
    {
        using var sum = new CRC();
        return BinaryPrimitives.ReadUInt32BigEndian(sum.ComputeHash(Encoding.ASCII.GetBytes(text)));
    }
}
