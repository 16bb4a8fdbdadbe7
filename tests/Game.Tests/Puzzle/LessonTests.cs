/*
 * Plays the lessons through a Journey, which takes commands as words: scenes, taps, waits and
 * texts to look for. The constructor enters the adventure scene; each test then opens a lesson or
 * stage with "taught" and checks the controller, the stored record of what has been learned or the
 * errors of the journey. xUnit builds a new object for each case, so each has its own journey and
 * disposes of it.
 */
using Tavi.Drive;
using Tavi.Puzzle;
using Tavi.Storage;

namespace Tavi.Tests;

/// <summary>Lessons in the hands of different pupils. <c>./drive lessons</c> lets each of them take every one.</summary>
public sealed class LessonTests : IDisposable
{
    readonly Journey journey = new(new JourneyOptions());

    public LessonTests() => journey.Take("scene", "adventure");

    /// <summary>
    /// Looked up at each use and not kept, because the stage is opened only after the test object
    /// is built.
    /// </summary>
    static PuzzleController Board => PuzzleController.Instance!;

    static TutorialParameter Learned => ParameterManager.Instance.GameParameter.TutorialParameter;

    [Fact]
    public void Every_lesson_ends_and_leaves_the_board_free()
    {
        var (trial, pupils) = (new LessonTrial(journey), Enum.GetValues<LessonTrial.Pupil>());
        // Lessons are dealt to the pupils in turn by index, so with three pupils the fourth lesson
        // would go to the first again. What a trial returns is a list of complaints.
        Assert.Empty(LessonTrial.All.SelectMany((lesson, i) => trial.Take(lesson, pupils[i % pupils.Length])));
    }

    [Fact]
    public void What_is_said_stays_in_the_picture_when_the_window_gets_narrower()
    {
        // The text must already be showing in the wide window when the size changes; that way the
        // test covers moving it, not just placing it.
        journey.Take("size", "2560", "1080");
        journey.Take("taught", "1");
        journey.Take("text", "Slide this piece");
        journey.Take("size", "1920", "1080");
        journey.Take("wait", "1");
        Assert.Empty(LessonEye.FindCovered(journey.World, Board));
    }

    [Fact]
    public void The_first_loss_can_be_continued_for_nothing_and_is_explained_once()
    {
        journey.Take("taught", "10");
        // Taken before the loss, to show that going on costs nothing.
        var coins = ParameterManager.Instance.GetCoinNum();
        RunOut();
        journey.Take("text", "you can go on");
        journey.Take("wait", "1");
        journey.Take("tap", "900", "300");
        journey.Take("text", "Press the button");
        // Nobody gives up by mistake.
        journey.Take("tap", "Button_Exit");
        // Works only if the tap on the exit just before had no effect, since the offer must still
        // be open.
        journey.Take("tap", "Button_Continue");
        journey.Take("wait", "3");
        Assert.Equal((5, coins, true), (Board.MoveCount, ParameterManager.Instance.GetCoinNum(), Learned.IsGameOver));
        RunOut();
        // At the second loss the exit is tapped at once, without waiting for a text or tapping one
        // away: an explanation shown again would be in the way.
        journey.Take("tap", "Button_Exit");
        Assert.Empty(journey.Errors);

        void RunOut()
        {
            // Cuts the moves to one and plays it, which loses the stage.
            journey.Take("moves", "1");
            journey.Take("play", "1");
        }
    }

    [Fact]
    public void Time_stands_still_until_the_first_hammer_has_struck()
    {
        journey.Take("have", "1", "hammers");
        journey.Take("taught", "7");
        var seconds = Board.LimitTimer;
        journey.Take("text", "Beat the clock");
        journey.Take("wait", "1");
        journey.Take("tap", "960", "540");
        journey.Take("text", "Press the hammer");
        journey.Take("tap", "Image_Spoon");
        journey.Take("wait", "5");
        // By now more than six seconds have been waited through, and the limit must be exactly
        // what it was at the start.
        Assert.Equal(seconds, Board.LimitTimer);
        journey.Take("tap", "960", "540");
        journey.Take("wait", "3");
        // The clock starts only when the blow has struck, so of the three seconds waited between
        // one and three may be missing.
        Assert.InRange(Board.LimitTimer, seconds - 3, seconds - 1);
    }

    /// <summary>Each at its first time only, and never after it has gone with its own match.</summary>
    [Theory]
    [InlineData(PieceType.Dynamite, "six at once", true)]
    [InlineData(PieceType.Barrel, "seven at once", true)]
    [InlineData(PieceType.RainbowBlast, "made a rainbow star", true)]
    [InlineData(PieceType.Dynamite, "six at once", false)]
    public void Special_pieces_are_explained_when_they_are_first_made(PieceType piece, string words, bool isThere)
    {
        journey.Take("taught", "10");
        // The first round expects the explanation, the second only its absence. Without a piece on
        // the board one round is enough.
        for (var time = 0; time < 2; time++)
        {
            if (isThere)
            {
                Board.BlockInfoMap[4, 4].ChangePieceType(piece);
                // The piece is placed by hand, so it must be given the origin that a match would
                // give it.
                Board.BlockInfoMap[4, 4].PieceOrigin = PieceOrigin.Match;
            }
            PuzzleManager.MarkCreatedBomb(piece);
            // One word at a time.
            Board.EffectPraiseword!.Tell("Double bang!");
            journey.Take("wait", "0.5");
            // After half a second the praise still has the floor, and the explanation must hold
            // back.
            journey.Take("notext", words);
            journey.Take("wait", "1");
            if (time > 0 || !isThere)
                break;
            journey.Take("text", words);
            // While the text stands the lesson has control of the touches. The rainbow star isn't
            // yet recorded as learned, even when it is the one being explained.
            Assert.Equal((true, false), (Board.TouchChecker.TransferControl, Learned.IsCreateMatchRainbow));
            while (Board.TouchChecker.TransferControl)
                journey.Take("tap", "1000", "900");
        }
        // Any of the three records counts, as the cases differ in the piece. If the piece had
        // gone, nothing may be recorded, so that it can still be explained next time.
        Assert.Equal((false, true, isThere), (Board.TouchChecker.TransferControl, StageBot.IsReady,
            Learned.IsCreateDynamite | Learned.IsCreateBarrel | Learned.IsCreateMatchRainbow));
        Assert.Empty(journey.Errors);
    }

    /// <summary>Told to tap a piece twice, or to swap it, somebody just does so.</summary>
    [Theory]
    [InlineData(PieceType.Dynamite, PieceType.Red)]
    [InlineData(PieceType.RainbowBlast, PieceType.RainbowBlast)]
    public void What_is_said_of_a_special_piece_can_be_done_at_once(PieceType piece, PieceType beside)
    {
        journey.Take("taught", "10");
        (Learned.IsCreateMatchRainbow, var moves) = (true, Board.PuzzleLogger.MoveNum);
        Board.BlockInfoMap[4, 4].ChangePieceType(piece);
        Board.BlockInfoMap[5, 4].ChangePieceType(beside);
        PuzzleManager.MarkCreatedBomb(piece);
        journey.Take("text", piece == PieceType.Dynamite ? "Double-click it" : "side by side");
        journey.Take("wait", "1.5");
        if (piece == PieceType.Dynamite)
        {
            // Only the start of the swipe is used, so both taps land on the same place.
            var place = StageBot.PlacesOf(4, 4, "Up")!.Value.From;
            for (var taps = 0; taps < 2; taps++)
                journey.Take("tap", $"{place.X}", $"{place.Y}");
        }
        else
            journey.Take("swap", "4", "4", "right");
        // The action has to count as a move although the text was still up and nobody tapped it
        // away.
        Assert.Equal(moves + 1, Board.PuzzleLogger.MoveNum);
    }

    public void Dispose() => journey.Dispose();
}
