using System.Collections;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Stages what a win has brought: paper falls, a character snaps her fingers, and purse and ideas fly into the status bar. It only shows;
/// everything was paid before, so a touch ends it.
/// </summary>
public sealed class ResultDirector : Component
{
    const float AfterCollecting = 0.5f;

    Sight sight;
    PuzzleController board = null!;
    EffectPaperWall paperWall = null!;
    ResultWallet wallet = null!;
    IEnumerator? steps;

    /// <summary>The character who makes the ideas appear. She does not come to somebody who touches the screen at once.</summary>
    public PuzzleResultChar003? ResultChar { get; private set; }

    /// <summary>The character who takes the candy of the endless stages.</summary>
    public PuzzleResultChar004? ResultChar004 { get; private set; }

    /// <summary>Things fly to the status bar.</summary>
    public bool IsCollecting { get; private set; }

    /// <summary>The purse has emptied itself into the counter.</summary>
    public bool HasPaid => wallet.OrNull()?.IsCollected != false;

    /// <summary>The savings jar, which came to the same stage.</summary>
    public UIPuzzleSceneBank? Jar { get; set; }

    /// <summary>All of it is over.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>The board has gone: the purse may come.</summary>
    public bool IsRequestAppearWallet { get; set; }

    static bool IsCounterStopMode => ParameterManager.Instance.TempParameter.CounterStopStageData.IsPuzzleCounterStop;

    bool HasTwoIdeas => !IsCounterStopMode && board.DifficultyType == DifficultyType.VeryHard;

    public static ResultDirector Instantiate(PuzzleController board)
    {
        var director = new SceneObject("ResultDirector", board.PuzzleObjectParents.EffectParent).Add<ResultDirector>();
        (director.board, director.sight) = (board, Sight.Begin());
        return director;
    }

    protected override void OnFrame()
    {
        if (IsFinished)
            return;
        if (!sight.IsTapped)
        {
            (steps ??= Play()).MoveNext();
            return;
        }
        var player = ParameterManager.Instance;
        (board.ResultInfo.CurrentCoin, board.ResultInfo.CurrentSparkle) = (player.GetCoinNum(), player.GetSparkleNum());
        (IsCollecting, IsFinished) = (true, true);
    }

    /// <summary>All that happens, from top to bottom; "yield return null" ends a frame.</summary>
    IEnumerator Play()
    {
        paperWall = EffectPaperWall.Instantiate(board);
        var character = ResultChar = PuzzleResultChar003.Instantiate(board, IsCounterStopMode ? 0 : HasTwoIdeas ? 2 : 1);
        do
            yield return null;
        while (!IsRequestAppearWallet);
        wallet = ResultWallet.Instantiate(board);
        do
            yield return null;
        while (!character.IsPacchin);

        var candy = IsCounterStopMode ? ResultCandy.Instantiate(board) : null;
        var ideas = new List<ResultReward>();
        if (HasTwoIdeas)
        {
            ideas.Add(ResultReward.Instantiate(board, TemplateID.RESULT_INSPIRATION2A));
            do
                yield return null;
            while (!character.IsPacchin2);
            ideas.Add(ResultReward.Instantiate(board, TemplateID.RESULT_INSPIRATION2B));
            do
                yield return null;
            while (!character.IsBikun);
            ideas[0].RequestBikun();
        }
        else if (candy is null)
            ideas.Add(ResultReward.Instantiate(board, TemplateID.RESULT_INSPIRATION));
        do
            yield return null;
        while (!(candy?.IsAppeared ?? ideas[^1].IsAppeared));
        var status = UIStatus.Instantiate(board);
        do
            yield return null;
        while (!status.IsFinished);

        wallet.RequestCollect(status.CoinPosition);
        foreach (var idea in ideas)
            idea.RequestCollect(status.SparklePosition);
        if (candy is null)
            IsCollecting = true;
        else
        {
            character.RequestClose();
            ResultChar004 = PuzzleResultChar004.Instantiate(board);
            do
                yield return null;
            while (!ResultChar004.IsAppeared);
            candy.RequestCollect();
            IsCollecting = true;
            do
                yield return null;
            while (!candy.IsArrived);
            ResultChar004.RequestGet();
        }
        do
            yield return null;
        while (!wallet.IsCollected || candy is { IsCollected: false } || !ideas.TrueForAll(static idea => idea.IsCollected));
        candy?.DestroySelf();
        for (var rest = AfterCollecting; rest > 0; rest -= Global.DeltaTime)
            yield return null;
        status.RequestExit();
        IsFinished = true;
    }

    /// <summary>Clears the stage for whoever performs next.</summary>
    public void Close()
    {
        paperWall.OrNull()?.RequestClose();
        ResultChar.OrNull()?.RequestClose();
        ResultChar004.OrNull()?.DestroySelf();
        Jar.OrNull()?.DestroySelf();
    }
}
