/*
 * Checks the tables behind timed events: schedules, triggers, unlock conditions, and the savings
 * steps and reward boxes that details rows refer to. `Events` goes through them table by table
 * with `Each`, which hands over a row and a `tell` already bound to it. A broken rule is only
 * told, and the next one is looked at all the same. Names of story steps are looked up in
 * `valueOf`, which the rules of the story share.
 */
using System.Globalization;
using Tavi.MasterData;

namespace Tavi.Content.Tables;

sealed partial class GameRules
{
    /// <summary>Boxes, and steps of a jar, for which the events' windows have places.</summary>
    const int Places = 3;

    /// <summary>An event with a condition that cannot be read begins at once, or never.</summary>
    void Events()
    {
        Each<EventScheduleData>((row, tell) =>
        {
            // The text of DetailsID picks the table it must be found in: FreeBankDetailsData with
            // "FBED_" anywhere in it, otherwise PancakeDetailsData.
            var details = TableLayout.Of(row.DetailsID.Contains("FBED_", StringComparison.Ordinal)
                ? typeof(EventDataBase.FreeBankDetailsData)
                : typeof(EventDataBase.PancakeDetailsData));
            // The type is known only at run time, so the words are compared as written; a row
            // without a Record still counts as found.
            if (set.Rows(details).All(one => one.Words.GetValueOrDefault(details.Key.Name) != row.DetailsID))
                tell($"DetailsID: {details.Name} has no {details.Key.Name} \"{row.DetailsID}\"");
            foreach (var time in (string[])[row.StartSchedule, row.EndSchedule])
                if (time.Length > 0 && !DateTime.TryParseExact(
                    time, EventDataBase.ScheduleData.DATE_FORMAT, CultureInfo.InvariantCulture, DateTimeStyles.None, out _))
                    tell($"\"{time}\" is no time such as 2030/01/31_10:00");
        });
        Each<EventScheduleTriggerDataBase.TriggerData>((row, tell) =>
        {
            if (row.TriggerType is not (EventScheduleTriggerDataBase.TriggerFlags.StartProgress
                or EventScheduleTriggerDataBase.TriggerFlags.EndProgress))
                IsNumber(row.Value, tell);
            else if (!valueOf.ContainsKey(row.Value))
                tell($"ScenarioProgressData has no Key \"{row.Value}\"");
        });
        Each<BankEventUnlockConditionDataBase.UnlockData>(static (row, tell) => IsNumber(row.Value, tell));
        Each<EventDataBase.FreeBankSavingsDetailsData>(static (row, tell) =>
        {
            if (row.OverLimitConditions == EventDataBase.OverLimitConditionType.OverDays)
                IsNumber(row.ConditionsValue, tell);
        });
        Each<EventDataBase.FreeBankDetailsData>((row, tell) =>
        {
            // ConditionsValue is compared as text: "0" counts, "00" does not.
            if (!set.Records<EventDataBase.FreeBankSavingsDetailsData>().Any(
                step => step.GroupID == row.SavingsDataID
                    && step is { OverLimitConditions: EventDataBase.OverLimitConditionType.OverDays, ConditionsValue: "0" }))
                tell($"{row.SavingsDataID} needs a step with OverDays 0, or nothing is put aside on the first days");
            if (set.Records<EventDataBase.FreeBankSavingsDetailsData>().Count(step => step.GroupID == row.SavingsDataID) > Places)
                tell($"{row.SavingsDataID} has more than {Places} steps, and the window no place for them");
        });
        // Without this row `left` is null, parsing it fails, and the comparison with the gauge is
        // left out; `Values` tells of the missing number.
        var left = set.Records<VariableData>().FirstOrDefault(static row => row.ID == "VARIABLE_REMAINING_PUZZLE_NUM_START_PANCKAE")?.Value;
        Each<EventDataBase.PancakeDetailsData>((row, tell) =>
        {
            var boxes = set.Records<PancakeEventRewardBoxDataBase.BoxData>()
                .Where(box => box.GroupID == row.RewardBoxGroupID).Select(static box => box.MeterNum).ToList();
            // Max fails on an empty list, so the count is tested first. With a GaugeMaxNum of 30,
            // boxes at 10, 20 and 30 pass; 10, 10 and 30 share a place, and 10 and 20 end too
            // early.
            if (boxes.Count == 0 || boxes.Max() != row.GaugeMaxNum || boxes.Distinct().Count() < boxes.Count)
                tell($"the boxes of {row.RewardBoxGroupID} stand at places of their own, and the last one at {row.GaugeMaxNum}");
            if (boxes.Count > Places)
                tell($"{row.RewardBoxGroupID} has more than {Places} boxes, and the window no place for them");
            if (int.TryParse(left, out var stages) && stages < row.GaugeMaxNum)
                tell($"the event may begin with {stages} stages left, which do not fill a gauge of {row.GaugeMaxNum}");
        });

        static void IsNumber(string text, Action<string> tell)
        {
            // Empty text, "1.5" and numbers beyond the range of int all fail here.
            if (!int.TryParse(text, CultureInfo.InvariantCulture, out _))
                tell($"\"{text}\" must be a whole number");
        }
    }
}
