using System.Globalization;
using Tavi.MasterData;
using static Tavi.MasterData.EventDataBase;
using static Tavi.MasterData.EventScheduleTriggerDataBase;

namespace Tavi.Drive;

/// <summary>Pancake days and savings jars, as somebody meets them who plays every day.</summary>
sealed class WeeksEvents
{
    /// <param name="Login">The day of play on which it begins.</param>
    /// <param name="Stage">Nobody meets it before this stage.</param>
    sealed record Plan(int Login, int Stage, PancakeDetailsData? Pancakes, FreeBankDetailsData? Jar);

    sealed class Run(Plan plan, int firstDay)
    {
        public readonly Plan Plan = plan;
        public readonly int FirstDay = firstDay;
        public int Count, Wins;
        public int? Days, FullAfter;
    }

    static readonly Lazy<Plan[]> Plans = new(static () => [.. ReadPlans()]);

    readonly List<Run> runs = [];

    static EventDataBase Tables => DataBaseManager.Instance.EventDataBase;

    /// <summary>Days after which each pancake gauge was full; none for those that never were.</summary>
    public IEnumerable<int?> PancakeDays => runs.Where(static run => run.Plan.Pancakes is not null).Select(static run => run.Days);

    /// <summary>Coins in each jar when it was opened; how many wins filled it, if they did, and how many there were.</summary>
    public IEnumerable<(int Coins, int? FullAfter, int Wins)> Jars =>
        runs.Where(static run => run.Plan.Jar is not null && run.Days is not null)
            .Select(static run => (run.Count, run.FullAfter, run.Wins));

    static IEnumerable<Plan> ReadPlans()
    {
        // What belongs to a date is not for everybody.
        foreach (var schedule in Tables.GetScheduleDataList().Where(static schedule => schedule.StartDateTime == DateTime.MinValue))
        {
            var triggers =
                DataBaseManager.Instance.EventScheduleTriggerDataBase.GetGroupDataList([schedule.StartTriggerGroupID]).Values.SelectMany(
                    static rows => rows).ToArray();
            Tables.TryGetPancakeDetailsData(schedule.DetailsID, out var pancakes);
            Tables.TryGetFreeBankDetailsData(schedule.DetailsID, out var jar);
            yield return new Plan(Value(TriggerFlags.LogInTotalNum), Value(TriggerFlags.PuzzleStageNum), pancakes, jar);

            int Value(TriggerFlags type) => triggers.FirstOrDefault(trigger => trigger.TriggerType == type) is { } found
                ? int.Parse(found.Value, CultureInfo.InvariantCulture)
                : 0;
        }
    }

    /// <summary>A day begins. The answer is what a jar holds that is opened on it.</summary>
    public int Begin(int day, int stage)
    {
        var coins = 0;
        foreach (var run in runs.Where(run => run.Plan.Jar is { } jar && run.Days is null && day - run.FirstDay > jar.DaysToOverLimit))
            (coins, run.Days) = (coins + run.Count, day - run.FirstDay);
        foreach (var plan in Plans.Value)
            // One thing at a time.
            if (plan.Login <= day + 1 && plan.Stage <= stage && !runs.Exists(run => run.Plan == plan || IsOpen(run, day)))
                runs.Add(new Run(plan, day));
        return coins;
    }

    /// <summary>A stage is won. The answer is how many coins that brings from pancakes.</summary>
    public int Win(int day, int won)
    {
        var coins = 0;
        foreach (var run in runs.Where(run => IsOpen(run, day)))
            if (run.Plan.Jar is { } jar)
            {
                var limits = Tables.GetFreeBankSavingsData(jar.SavingsDataID);
                run.Count = Math.Min(run.Count + won * jar.CoinRate, limits[day - run.FirstDay].LimitValue);
                run.Wins++;
                run.FullAfter ??= run.Count == limits[^1].LimitValue ? run.Wins : null;
            }
            else if (run.Plan.Pancakes is { } pancakes)
            {
                run.Count++;
                coins += DataBaseManager.Instance.PancakeEventRewardBoxDataBase.GetGroupData(pancakes.RewardBoxGroupID)
                    .Where(box => box.MeterNum == run.Count)
                    .SelectMany(static box => DataBaseManager.Instance.RewardDataBase.GetData(box.RewardDataGroupID))
                    .Where(static reward => reward.Type == eScenarioRewardType.Coin).Sum(static reward => reward.Value);
                run.Days = run.Count == pancakes.GaugeMaxNum ? day - run.FirstDay + 1 : null;
            }
        return coins;
    }

    static bool IsOpen(Run run, int day) => run.Days is null
        && day - run.FirstDay < (run.Plan.Pancakes is { } pancakes ? pancakes.OpenTimeMinute / 1440 : run.Plan.Jar!.DaysToOverLimit + 1);
}
