using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>Counts what happens in an attempt at a stage.</summary>
public sealed partial class PuzzleLogger
{
    /// <summary>Special pieces made and used, from the cracker to the rainbow star.</summary>
    public int[] BombGenerateCount { get; } = new int[5];

    public int[] BombUseCount { get; } = new int[5];

    /// <summary>Moves that the player has made.</summary>
    public int MoveNum { get; private set; }

    public int ClearPieceCount { get; private set; }

    public int SkillUseCount { get; private set; }

    /// <summary>Pieces that the player's own swaps have matched, all together and at most at once.</summary>
    public int TotalComboNum { get; private set; }

    public int MaxComboNum { get; private set; }

    /// <summary>Pairs of rainbow stars.</summary>
    public int UseWrb { get; private set; }

    public int UseHummerNum { get; private set; }

    /// <summary>Words of praise, by their strength.</summary>
    public int[] PraiseCount { get; } = new int[3];

    /// <summary>Coins and ideas that were won.</summary>
    public int CoinNum { get; private set; }

    public int StarNum { get; private set; }

    int lawnAtStart, lawnLeft;

    /// <summary>Cells whose lawn hides gnomes, as the stage begins.</summary>
    public void SetBrickRight(int nCount) => lawnAtStart = nCount;

    /// <summary>The same as it ends.</summary>
    public void SetBrickLeft(int nCount) => lawnLeft = nCount;

    public void ResetStage()
    {
        lawnAtStart = lawnLeft = 0;
        Array.Clear(BombGenerateCount);
        Array.Clear(BombUseCount);
        Array.Clear(PraiseCount);
        MoveNum = ClearPieceCount = SkillUseCount = TotalComboNum = MaxComboNum = UseWrb = UseHummerNum = CoinNum = StarNum = 0;
    }

    public void AddMatchCount(int nCount)
    {
        TotalComboNum += nCount;
        MaxComboNum = Math.Max(MaxComboNum, nCount);
    }

    public void AddBombGenerateCount(BombType bombType) => BombGenerateCount[(int)bombType - 1]++;

    public void AddBombUseCount(BombType bombType) => BombUseCount[(int)bombType - 1]++;

    public void AddMoveCount() => MoveNum++;

    public void AddClearPieceCount() => ClearPieceCount++;

    public void AddSkillUseCount() => SkillUseCount++;

    public void AddWrbUseCount() => UseWrb++;

    public void AddHummerUseCount() => UseHummerNum++;

    public void GetCoins(int nCoin) => CoinNum += nCoin;

    public void GetStars(int nNumber) => StarNum += nNumber;

    /// <param name="level">Explosions of the chain.</param>
    public void CreatePraisWord(int level)
    {
        if (level >= 3)
            PraiseCount[Math.Min(level, 5) - 3]++;
        var counters = ParameterManager.Instance.GameParameter.EtcParameter;
        switch (level)
        {
            case 3:
                counters.IncrementCoolNum();
                break;
            case 4:
                counters.IncrementGreatNum();
                break;
            case >= 5:
                counters.IncrementWonderfulNum();
                break;
        }
    }
}
