/*
 * Plays the story through on paper: it wins stages in the order of their numbers, pays for each
 * mission in the order of the story, and tells where the ideas run out or the scenes lie too far
 * apart. What is left after a mission is carried on to the next. How much a stage brings depends
 * on its difficulty, which is read from its stage file.
 */
using Tavi.MasterData;
using Tavi.Puzzle;

namespace Tavi.Content.Tables;

sealed partial class GameRules
{
    /// <summary>Stages that players win between two scenes, at most: after more of them the thread is lost.</summary>
    const int MostBetweenScenes = 7;

    /// <summary>The ideas that stages bring must carry the story as far as there are stages, and no further.</summary>
    void Pace()
    {
        var numbers = set.Records<PuzzleStageNumberDataBase.Data>().OrderBy(static row => row.StageNumber).ToList();
        var (ideas, won, wonBefore) = (0, 0, 0);
        // A mission whose Progress names no step counts as 0 and comes first. Rows are used
        // instead of records because `Tell` needs the row.
        foreach (var row in set.Rows(TableLayout.Of(typeof(ScenarioDataBase.ScenarioItem)))
            .Where(static row => row.Record is ScenarioDataBase.ScenarioItem { SeasonNum: > 0 })
            .OrderBy(row => valueOf.GetValueOrDefault(((ScenarioDataBase.ScenarioItem)row.Record!).Progress)))
        {
            var mission = (ScenarioDataBase.ScenarioItem)row.Record!;
            // If a mission costs 5, 1 idea is in hand and each stage brings 2, two stages are won
            // and nothing is left over.
            while (ideas < mission.IdeaPoint && won < numbers.Count)
                ideas += PuzzleManager.GetClearSparkle(DifficultyOf(numbers[won++]));
            if (ideas < mission.IdeaPoint)
            {
                Tell<ScenarioDataBase.ScenarioItem>(
                    row, $"costs {mission.IdeaPoint - ideas} ideas more than all stages bring: nobody can ever play it");
                // With all stages used up, later missions and the check of the remaining stages
                // would only repeat this mistake.
                return;
            }
            if (won - wonBefore > MostBetweenScenes)
                Tell<ScenarioDataBase.ScenarioItem>(
                    row, $"comes {won - wonBefore} won stages after the scene before it; {MostBetweenScenes} are the most");
            (ideas, wonBefore) = (ideas - mission.IdeaPoint, won);
        }
        if (numbers.Count - won > MostBetweenScenes)
            Tell<ScenarioDataBase.ScenarioItem>(
                null, $"the last scene comes after stage {won} of {numbers.Count}: the others have no story");

        // A stage without a normal row gets number 0, and one without a file counts as Normal.
        // "veryhard" must be a whole line of the file.
        DifficultyType DifficultyOf(PuzzleStageNumberDataBase.Data stage)
        {
            var number = set.Records<PuzzleNormalStageDataBase.Data>()
                .FirstOrDefault(row => row.ID == stage.PuzzleStageID)?.StageNumber ?? 0;
            var file = Path.Combine(content, $"Puzzle/Stage/Normal/std_n{number:D5}.stage");
            return File.Exists(file) && File.ReadLines(file).Contains("veryhard") ? DifficultyType.VeryHard : DifficultyType.Normal;
        }
    }
}
