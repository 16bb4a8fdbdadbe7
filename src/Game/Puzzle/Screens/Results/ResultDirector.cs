using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Stages what a win has brought: paper falls, a character snaps her fingers, and purse and ideas fly into the status bar. It only shows;
/// everything was paid before, so a touch ends it.
/// </summary>
public sealed class ResultDirector : Component
{
    /// <summary>What it waits for.</summary>
    enum Step
    {
        Begin, Wallet, FirstSnap, SecondSnap, Startle, Ideas, Status, CandyTaker, CandyFlight, Collection, Pause, Over
    }

    const float AfterCollecting = 0.5f;

    readonly List<ResultReward> ideas = [];
    PuzzleController board = null!;
    EffectPaperWall paperWall = null!;
    ResultWallet wallet = null!;
    ResultCandy? candy;
    UIStatus status = null!;
    float timer;
    Step state;

    /// <summary>The character who makes the ideas appear.</summary>
    public PuzzleResultChar003 ResultChar { get; private set; } = null!;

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
        director.board = board;
        return director;
    }

    protected override void OnFrame()
    {
        if (state != Step.Over && PuzzleTouchChecker.CheckTouchScreen())
        {
            var player = ParameterManager.Instance;
            (board.ResultInfo.CurrentCoin, board.ResultInfo.CurrentSparkle) = (player.GetCoinNum(), player.GetSparkleNum());
            (IsCollecting, IsFinished) = (true, true);
            state = Step.Over;
        }
        switch (state)
        {
            case Step.Begin:
                paperWall = EffectPaperWall.Instantiate(board);
                ResultChar = PuzzleResultChar003.Instantiate(board, IsCounterStopMode ? 0 : HasTwoIdeas ? 2 : 1);
                state = Step.Wallet;
                break;
            case Step.Wallet when IsRequestAppearWallet:
                wallet = ResultWallet.Instantiate(board);
                state = Step.FirstSnap;
                break;
            case Step.FirstSnap when ResultChar.IsPacchin:
                if (IsCounterStopMode)
                    candy = ResultCandy.Instantiate(board);
                else
                    ideas.Add(ResultReward.Instantiate(
                        board, HasTwoIdeas ? TemplateID.RESULT_INSPIRATION2A : TemplateID.RESULT_INSPIRATION));
                state = HasTwoIdeas ? Step.SecondSnap : Step.Ideas;
                break;
            case Step.SecondSnap when ResultChar.IsPacchin2:
                ideas.Add(ResultReward.Instantiate(board, TemplateID.RESULT_INSPIRATION2B));
                state = Step.Startle;
                break;
            case Step.Startle when ResultChar.IsBikun:
                ideas[0].RequestBikun();
                state = Step.Ideas;
                break;
            case Step.Ideas when candy?.IsAppeared ?? ideas[^1].IsAppeared:
                status = UIStatus.Instantiate(board);
                state = Step.Status;
                break;
            case Step.Status when status.IsFinished:
                wallet.RequestCollect(status.CoinPosition);
                foreach (var idea in ideas)
                    idea.RequestCollect(status.SparklePosition);
                if (candy is not null)
                {
                    ResultChar.RequestClose();
                    ResultChar004 = PuzzleResultChar004.Instantiate(board);
                }
                IsCollecting = candy is null;
                state = candy is null ? Step.Collection : Step.CandyTaker;
                break;
            case Step.CandyTaker when ResultChar004!.IsAppeared:
                candy!.RequestCollect();
                IsCollecting = true;
                state = Step.CandyFlight;
                break;
            case Step.CandyFlight when candy!.IsArrived:
                ResultChar004!.RequestGet();
                state = Step.Collection;
                break;
            case Step.Collection
                when wallet.IsCollected && candy?.IsCollected != false && ideas.TrueForAll(static idea => idea.IsCollected):
                candy?.DestroySelf();
                timer = AfterCollecting;
                state = Step.Pause;
                break;
            case Step.Pause when (timer -= Global.DeltaTime) <= 0:
                status.RequestExit();
                IsFinished = true;
                state = Step.Over;
                break;
        }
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
