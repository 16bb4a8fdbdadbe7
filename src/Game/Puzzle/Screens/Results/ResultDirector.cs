using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Puzzle;

/// <summary>
/// Stages what a win has brought: paper falls, a character snaps her fingers, and purse and ideas fly into the status bar. It only shows;
/// everything was paid before.
/// </summary>
public sealed class ResultDirector : Component
{
    const float AfterCollecting = 0.5f;

    readonly List<ResultReward> ideas = [];
    PuzzleController board = null!;
    EffectPaperWall paperWall = null!;
    ResultWallet wallet = null!;
    ResultCandy? candy;
    UIStatus status = null!;
    float timer;
    int state;

    /// <summary>The character who makes the ideas appear.</summary>
    public PuzzleResultChar003 ResultChar { get; private set; } = null!;

    /// <summary>The character who takes the candy of the endless stages.</summary>
    public PuzzleResultChar004? ResultChar004 { get; private set; }

    /// <summary>Things fly to the status bar.</summary>
    public bool IsCollecting { get; private set; }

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
        switch (state)
        {
            case 0:
                paperWall = EffectPaperWall.Instantiate(board);
                ResultChar = PuzzleResultChar003.Instantiate(board, HasTwoIdeas);
                state = 1;
                break;
            case 1 when IsRequestAppearWallet:
                wallet = ResultWallet.Instantiate(board);
                state = 2;
                break;
            case 2 when ResultChar.IsPacchin:
                if (IsCounterStopMode)
                    candy = ResultCandy.Instantiate(board);
                else
                    ideas.Add(ResultReward.Instantiate(board, HasTwoIdeas ? TemplateID.RESULT_INSPIRATION2A : TemplateID.RESULT_INSPIRATION));
                state = HasTwoIdeas ? 3 : 5;
                break;
            case 3 when ResultChar.IsPacchin2:
                ideas.Add(ResultReward.Instantiate(board, TemplateID.RESULT_INSPIRATION2B));
                state = 4;
                break;
            case 4 when ResultChar.IsBikun:
                ideas[0].RequestBikun();
                state = 5;
                break;
            case 5 when candy?.IsAppeared ?? ideas[^1].IsAppeared:
                status = UIStatus.Instantiate(board);
                state = 6;
                break;
            case 6 when status.IsFinished:
                wallet.RequestCollect(status.CoinPosition);
                foreach (var idea in ideas)
                    idea.RequestCollect(status.SparklePosition);
                if (candy is not null)
                {
                    ResultChar.RequestClose();
                    ResultChar004 = PuzzleResultChar004.Instantiate(board);
                }
                IsCollecting = candy is null;
                state = candy is null ? 9 : 7;
                break;
            case 7 when ResultChar004!.IsAppeared:
                candy!.RequestCollect();
                IsCollecting = true;
                state = 8;
                break;
            case 8 when candy!.IsArrived:
                ResultChar004!.RequestGet();
                state = 9;
                break;
            case 9 when wallet.IsCollected && candy?.IsCollected != false && ideas.TrueForAll(static idea => idea.IsCollected):
                ideas.ForEach(static idea => idea.DestroySelf());
                candy?.DestroySelf();
                wallet.DestroySelf();
                timer = AfterCollecting;
                state = 10;
                break;
            case 10 when (timer -= Global.DeltaTime) <= 0:
                status.RequestExit();
                IsFinished = true;
                state = 11;
                break;
        }
    }

    /// <summary>Clears the stage for whoever performs next.</summary>
    public void Close()
    {
        paperWall.OrNull()?.RequestClose();
        ResultChar.OrNull()?.RequestClose();
    }
}
