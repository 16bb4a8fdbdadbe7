/*
 * Plays and examines whole stages through a Journey, which runs the game without a window and
 * takes commands such as stage, play and scene. Some tests only look at stage data or at a board
 * as it begins, others let StageTrial or the play command finish a stage, and one sends touches to
 * the input itself. The game is reached through shared instances such as
 * PuzzleController.Instance, so a stage must be taken before its board is fetched. xUnit makes a
 * new object for each test case, which gives each its own journey, begun at the adventure scene
 * and disposed at the end.
 */
using System.Numerics;
using Tavi.Adventure;
using Tavi.Drive;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>Whole stages, played without a window.</summary>
public sealed class StageTests : IDisposable
{
    /// <summary>
    /// The first number limits the stages that are played to their end, the second those whose data
    /// or opening board is looked at.
    /// </summary>
    const int Stages = 15, AllStages = 120;

    readonly Journey journey = new(new JourneyOptions());

    public StageTests() => journey.Take("scene", "adventure");

    [Fact]
    public void Every_stage_ends_however_it_is_played()
    {
        var trial = new StageTrial(journey);
        for (var stage = 1; stage <= Stages; stage++)
        {
            // Each stage is played twice, by the usual player and by the careless one. Errors of
            // both gather in the journey and are checked once at the end.
            trial.Play(stage, 1);
            trial.Play(stage, 1, StageBot.Player.Careless);
        }
        Assert.Empty(journey.Errors);
    }

    [Fact]
    public void Boards_begin_without_matches_and_with_a_move_and_can_be_filled()
    {
        var analyzer = new PuzzleAnalyzer();
        for (var stage = 1; stage <= AllStages; stage++)
        {
            // The stage number is the seed, so a board that fails comes out the same in the next
            // run.
            StaticFunctions.SetInitializeSeedToPCG32((ulong)stage);
            journey.Take("stage", stage.ToString());
            var board = PuzzleController.Instance!;
            // Looks from each cell at the next two to the right and the next two below. From (3,
            // 2) these are (4, 2) and (5, 2), then (3, 3) and (3, 4). Looking left or up is not
            // needed, because a row of three is found from its first cell.
            foreach (var cell in board.BlockInfoMap)
                foreach (var (dx, dy) in ((int, int)[])[(1, 0), (0, 1)])
                    Assert.False(cell.CanMatch && Enumerable.Range(1, 2).All(i =>
                        board.GetBlockInfo(cell.Position.X + dx * i, cell.Position.Y + dy * i) is { CanMatch: true } other
                            && other.MatchColor == cell.MatchColor),
                        $"Stage {stage} begins with a match at {cell.Position}");
            // FindHoles starts at the points of entry and adds cells that a piece can fall, slide
            // or burrow into, until a pass adds none. Cells that can hold a piece and were not
            // reached are the holes.
            Assert.True(StageSupply.FindHoles(board.BlockInfoMap) is [],
                $"In stage {stage} no piece comes to {string.Join(", ", StageSupply.FindHoles(board.BlockInfoMap))}");
            // One analyzer serves all stages, so it must be given the new board before it runs.
            analyzer.Prepare(board.BlockInfoMap);
            Assert.True(analyzer.Run(default)!.IsExist);
        }
    }

    [Fact]
    public void Obstacles_come_back()
    {
        const int LongestAbsence = 50;
        var seen = new Dictionary<string, int>();
        for (var stage = 1; stage <= AllStages; stage++)
            foreach (var kind in KindsIn(journey.World.Assets.Load<ScriptablePuzzleStage>($"Puzzle/Stage/Normal/std_n{stage:D5}")!))
            {
                // A kind seen for the first time falls back to the present stage, which makes its
                // absence 0. One last seen in stage 12 may return in stage 62 but not in 63.
                Assert.True(stage - seen.GetValueOrDefault(kind, stage) <= LongestAbsence,
                    $"{kind} is away from stage {seen.GetValueOrDefault(kind)} to {stage}");
                seen[kind] = stage;
            }
        // The loop notices an absence only when the kind returns. This looks at the end of the
        // list: the last appearance must be in stage 70 or later.
        Assert.All(seen, static kind =>
            Assert.True(AllStages - kind.Value <= LongestAbsence, $"{kind.Key} does not come after stage {kind.Value}"));

        // The layers for ground, places and fixed pieces hold several kinds, told apart by the
        // value of a cell. Any other layer counts as one kind by being listed at all, whatever its
        // cells hold. The index joins a layer's type to its map, so both lists must keep the same
        // order.
        static IEnumerable<string> KindsIn(ScriptablePuzzleStage stage) =>
            stage.listMapType.SelectMany((layer, index) => (MapDataType)layer switch
        {
            MapDataType.BlockType => stage.arrMap[index]!.Select(static cell => (BlockType)cell)
                .Where(static ground => ground.IsShoal() || ground.IsMarsh()).Select(static ground => ground.ToString()),
            MapDataType.PlaceType => stage.arrMap[index]!.Select(static cell => ((PlaceType)cell).ToString()),
            MapDataType.FixPiece => stage.arrMap[index]!.Select(FixPieceType.GetPieceType)
                .Where(static piece => piece.IsMud() || piece.IsAcorn()).Select(static piece => piece.IsMud() ? "Mud" : "Acorn"),
            var obstacle => [obstacle.ToString()]
        });
    }

    [Fact]
    public void The_challenge_has_all_stages_and_knows_the_hard_ones()
    {
        Assert.True(DataBaseManager.Instance.PuzzleCounterStopData.TryGetData("CS_TULIPS", out var challenge));
        // Place counts draws from 0 on through several rounds, while the lottery wants a number
        // from 1 to StageNum, hence the remainder plus 1.
        var drawn = Enumerable.Range(0, 500)
            .Select(place => (Place: place, IsDrawn: PuzzleCounterStopData.TryLotteryStageData(place % challenge.StageNum + 1, challenge,
                out var stage), Stage: stage.PuzzleStageNum))
            .GroupBy(static draw => draw.Stage).ToArray();
        // The draws must bring the stages 11 to 120 and no others, so the first ten never come.
        Assert.Equal(Enumerable.Range(11, AllStages - 10), drawn.Select(static draws => draws.Key).Order());
        Assert.All(drawn, draws =>
        {
            // Pairs each draw of a stage with its next one and takes the smallest distance, which
            // must be more than three rounds. Min throws when there is no pair, so a stage drawn
            // just once fails as well.
            Assert.True(draws.Zip(draws.Skip(1), static (first, second) => second.Place - first.Place).Min() > 3 * challenge.StageNum,
                $"Stage {draws.Key} comes back too soon");
            var isHard = journey.World.Assets.Load<ScriptablePuzzleStage>(
                $"Puzzle/Stage/Normal/std_n{draws.Key:D5}")!.Difficulty != DifficultyType.Normal;
            // LotteryGroup counts from 0, so the remainder is used here without the 1 that the
            // lottery needs.
            Assert.Equal(isHard, draws.All(draw => challenge.LotteryGroup[draw.Place % challenge.StageNum].GroupID == "CS_HARD"));
        });
    }

    [Fact]
    public void The_next_round_of_the_challenge_has_other_boxes()
    {
        var state = ParameterManager.Instance.GameParameter.PuzzleCounterStopParameter;
        state.IsCounterStop = true;
        // ToList runs the four rounds at once. Without it the round number below would be read at
        // a time that depends on how often the sequence was gone through.
        var beds = Enumerable.Range(0, 4).Select(_ =>
        {
            Assert.True(DataBaseManager.Instance.PuzzleCounterStopData.TryGetData(AdventureScene.GetCounterStopID(), out var challenge));
            // Setting the count to the last reward makes the round complete, so that
            // SetCounterStopReward leads on to the next one.
            state.CollectedItemNum = challenge.LastCollectedNum;
            PuzzleManager.SetCounterStopReward();
            return challenge;
        }).ToList();
        // Three rounds have different first rewards, and the fourth has the challenge of the first
        // again.
        Assert.Equal((beds[0], 3, 4), (beds[3], beds.DistinctBy(static bed => bed.RewardData[0].RewardList[0]).Count(), state.GetRoundNum));
    }

    /// <summary>
    /// The first two cases differ only in the step of the story, the last two only in the stage, so
    /// each pair shows one cause of a change in music.
    /// </summary>
    [Theory]
    [InlineData(10001010, 8, "BGM_C001_N001_V001")]
    [InlineData(10201040, 8, "BGM_C001_N003_V001")]
    [InlineData(10201040, 7, "BGM_C001_N004_V001")]
    public void A_stage_has_the_music_of_its_place_and_a_quicker_piece_against_the_clock(int step, int stage, string music)
    {
        journey.Take("story", $"{step}");
        journey.Take("restart");
        journey.Take("scene", "adventure");
        journey.Take("stage", $"{stage}");
        Assert.Equal(music, BGMManager.Instance.BGMName);
    }

    [Fact]
    public void The_same_seed_plays_the_same()
    {
        // Stage 4 has colours that come more often than others.
        var trial = new StageTrial(journey);
        var first = trial.Play(4, 2);
        // Another stage comes between the two runs, so anything it leaves behind that sways the
        // next one would show.
        trial.Play(9, 1);
        Assert.Equal(first, trial.Play(4, 2));
    }

    [Fact]
    public void Whatever_interrupts_its_pieces_a_board_comes_to_rest_whole()
    {
        StaticFunctions.SetInitializeSeedToPCG32(1);
        journey.Take("stage", "9");
        var (board, input, random) = (PuzzleController.Instance!, journey.World.Input, new Random(1));
        // Goals out of reach and a move count renewed before each touch keep the stage from being
        // won or lost while the touches go on.
        foreach (var goal in board.PuzzleTargetManager.TargetInformations)
            goal.Max = int.MaxValue;
        for (var touches = 0; touches < 200; touches++)
        {
            board.MoveCount = 30;
            // Every twentieth touch asks for a help item. The |= keeps a request that is still
            // waiting.
            board.IsRequestUseHelpItem |= touches % 20 == 0;
            // No swipe does.
            journey.World.FindFirst<ClosingWindow>()?.Close();
            var (x, y) = (random.Next(board.BlockInfoMapWidth), random.Next(board.BlockInfoMapHeight));
            // A swipe without a place gives null and is skipped, though it still counts as one of
            // the 200 touches.
            if (StageBot.PlacesOf(x, y, touches % 2 == 0 ? "Right" : "Down") is not var (from, to))
                continue;
            input.Point(from, pressed: true);
            // The press lasts 1 to 7 frames and the pause after it 1 to 19, so touches also fall
            // while pieces are still moving.
            Step(random.Next(1, 8));
            input.Point(to, pressed: false);
            Step(random.Next(1, 20));
        }
        // Waits until the board is ready, but for 1800 frames at most, so that a board that never
        // rests fails the test instead of hanging it.
        for (var frames = 0; !StageBot.IsReady && frames < 1800; frames++)
            Step(1);
        Assert.True(StageBot.IsReady);
        // The last ones still swing.
        Step(25);
        foreach (var cell in board.BlockInfoMap)
        {
            if (cell.Gimmick is not { } content)
                continue;
            // At rest a piece must stand exactly on its cell, at full size and with as many
            // children as it counts objects. A broken-off movement would leave an offset or scale,
            // and a forgotten or lost picture a wrong count.
            Assert.Equal(board.CalcBlockWorldPosition(cell.Position), content.Position);
            Assert.Equal(Vector3.One, content.Transform.LocalScale);
            Assert.Equal(content.GimmickObjectCount, content.Transform.ChildCount);
            if (cell.PieceType.IsGummy() && content.Transform.At("Piece(Clone)/Root") is { } picture)
                Assert.Equal((Vector3.One, Vector3.Zero), (picture.LocalScale, picture.LocalAngles));
        }

        void Step(int frames)
        {
            for (var i = 0; i < frames; i++)
                journey.Step();
        }
    }

    /// <summary>Here flower beds bloom while pieces still fall.</summary>
    [Fact]
    public void No_two_pieces_are_seen_to_rest_in_one_cell()
    {
        StaticFunctions.SetInitializeSeedToPCG32(827);
        journey.Take("stage", "109");
        var (board, faults) = (new MovingBoard(PuzzleController.Instance!), new List<string>());
        // Wraps each step of the journey, so the board is searched after every frame of play and
        // not just at its end. It must be set before the play command.
        journey.Stepping = step =>
        {
            step();
            faults.AddRange(board.FindFaults());
        };
        journey.Take("play", "12");
        Assert.Empty(faults);
    }

    /// <summary>
    /// One case wins and moves on to stage 999, the other restarts a stage whose first layer has
    /// been emptied. Both must end in the adventure scene with a message.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stage_that_cannot_be_played_sends_the_player_back(bool isMissing)
    {
        journey.Take("stage", "1");
        var manager = PuzzleManager.GetInstance()!;
        if (isMissing)
        {
            ParameterManager.Instance.TempParameter.PuzzleStartParameter.Set(PuzzleType.Normal, StageType.Normal, 999, "999");
            manager.RequestExit(isStageClear: true, isChallengeNextStage: true);
        }
        else
        {
            manager.StageData.arrMap[0] = [];
            manager.RequestRestart();
        }
        journey.Take("scene", "adventure");
        journey.Take("text", "can't be played");
    }

    [Fact]
    public void The_first_of_two_ways_out_is_taken()
    {
        journey.Take("stage", "1");
        // Both requests come before the next step. The title scene below shows that the restart
        // did not replace the first request.
        PuzzleManager.Instance.RequestBackToTitle();
        PuzzleManager.Instance.RequestRestart();
        journey.Take("scene", "title");
    }

    public void Dispose() => journey.Dispose();
}
