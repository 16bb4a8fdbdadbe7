using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// Life goes on when the story has been told. On the day on which it ends, the village stays as it is; on each later day on which the
/// player comes by, the next of those days shows itself, and after the last of them the end again.
/// </summary>
static class VillageDays
{
    const string Step = "STEP", StepDate = "STEP_DATE", StepDays = "STEP_DAYS";

    static ScenarioParameter Story => ParameterManager.Instance.GameParameter.ScenarioParameter;

    /// <summary>Counts today, if the player was not here yet: for the step of the story, and for its end.</summary>
    public static void Follow(ScenarioProgressDataBase steps)
    {
        if (Story.GetScenarioVariable(Step) != Story.ScenarioProgress)
        {
            Story.SetScenarioVariable(Step, Story.ScenarioProgress);
            Story.SetScenarioVariable(StepDate, 0);
            Story.SetScenarioVariable(StepDays, 0);
        }
        Count(StepDate, StepDays);
        if (steps.TryGetData(Story.ScenarioProgress, out var step) && step.IsEnd)
            Count(Name(step, "DATE"), Name(step, "DAYS"));
    }

    static void Count(string date, string days)
    {
        var today = DateOnly.FromDateTime(TimeManager.Instance.CurrentLocalTime()).DayNumber;
        if (Story.GetScenarioVariable(date) is not 0 and var last && last != today)
            Story.SetScenarioVariable(days, Story.GetScenarioVariable(days) + 1);
        Story.SetScenarioVariable(date, today);
    }

    /// <summary>On how many more days the player has come by. Whoever has gone on to another case has seen them all.</summary>
    public static int CountSinceEnd(ScenarioProgressDataBase steps) =>
        steps.TryGetData(Story.ScenarioProgress, out var step) && step.IsEnd ? Story.GetScenarioVariable(Name(step, "DAYS")) : int.MaxValue;

    /// <summary>The step whose place, people and things are met. Everything else goes by the story's own.</summary>
    public static ScenarioProgressDataBase.ProgressData? Find(ScenarioProgressDataBase steps)
    {
        if (!steps.TryGetData(Story.ScenarioProgress, out var step) || !step.IsEnd)
            return step;
        var days = steps.GetDataArray().Where(static day => day.IsDay).Prepend(step).ToList();
        return days[Story.GetScenarioVariable(Name(step, "DAYS")) % days.Count];
    }

    /// <summary>How often the player has met the same people at the same place on earlier days.</summary>
    public static int CountMeetings(ScenarioProgressDataBase steps) =>
        steps.TryGetData(Story.ScenarioProgress, out var step) && step.IsEnd
            ? Story.GetScenarioVariable(Name(step, "DAYS")) / (1 + steps.GetDataArray().Count(static day => day.IsDay))
            : Story.GetScenarioVariable(StepDays);

    /// <summary>The end moves on with each casefile, and its days begin anew.</summary>
    static string Name(ScenarioProgressDataBase.ProgressData end, string what) => $"{end.Key}_{end.Value}_{what}";
}
