using System.Buffers.Binary;
using System.Text;

namespace Tavi.Storage;

/// <summary>
/// Tells which of two saves holds the other, wherever they were written. Each carries a mark for every step of progress that was played on
/// the way to it: the latest one of the other is either among them, or has been played elsewhere.
/// </summary>
static class SaveHistory
{
    /// <summary>More steps than the whole story has.</summary>
    const int Longest = 500;

    /// <summary>Looks at a state that has just come from a file or from the cloud: what it has is no new step.</summary>
    public static void Begin(GameParameter state)
    {
        var header = state.SaveHeader;
        header.Stand = WorthOf(state);
        if (header.History is null && header.Stand != WorthOf(new GameParameter()))
            // It comes from an earlier version.
            header.History = [header.Stand.Value];
    }

    /// <summary>Adds a step when something that counts has changed since. Its mark also stands for the way that led there.</summary>
    public static void Note(GameParameter state)
    {
        var (header, worth) = (state.SaveHeader, WorthOf(state));
        if (worth == (header.Stand ?? WorthOf(new GameParameter())))
            return;
        header.Stand = worth;
        Add(header, [SumOf($"{header.LatestStep} {worth}")]);
    }

    /// <summary>Whether nothing that was played is lost when this state takes the place of the other.</summary>
    public static bool Holds(this GameParameter state, GameParameter other)
    {
        Note(state);
        Note(other);
        return state.SaveHeader.Knows(other.SaveHeader.LatestStep);
    }

    /// <summary>The player has decided for this state and against the other: nobody asks about that one again.</summary>
    public static void Join(GameParameter state, IEnumerable<uint>? other)
    {
        var own = state.SaveHeader.History ?? [];
        state.SaveHeader.History = [];
        Add(state.SaveHeader, [.. (other ?? []).Except(own), .. own]);
    }

    static void Add(SaveHeader header, uint[] steps) => header.History = [.. (header.History ?? []).Concat(steps).TakeLast(Longest)];

    /// <summary>
    /// All that a player would miss, as one number. To open the game changes none of it. Saves are compared by this for years, so it stays
    /// as it is.
    /// </summary>
    static uint WorthOf(GameParameter state)
    {
        var (story, has, coins) = (state.ScenarioParameter, state.StatusParameter, state.CoinParameter);
        return SumOf(
            $"{has.PuzzleStageNo} {state.EtcParameter.PuzzleClearCount} {story.ScenarioProgress} {story.CountReadSideScenes()} {has.SparkleNum} "
            + $"{coins.FreeCoins} {coins.PayCoins} {has.BombNum} {has.RainbowNum} {has.DynamiteAndRainbowNum} {has.SpoonNum}");
    }

    static uint SumOf(string text)
    {
        using var sum = new CRC();
        return BinaryPrimitives.ReadUInt32BigEndian(sum.ComputeHash(Encoding.ASCII.GetBytes(text)));
    }
}
