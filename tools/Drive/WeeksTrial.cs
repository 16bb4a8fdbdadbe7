/*
 * Simulates many players day by day, drawing each try at random from the plays that StagePlays
 * gives for a stage, and holds the resulting figures against fixed aims. Run first judges the
 * plays themselves, by difficulty and by what help brings after two defeats. Then Live builds one
 * Life per seed for each kind of player, and TellLives condenses these into averages, medians and
 * limits. Figures that have an aim pass through Judge, whose count of misses decides the answer of
 * Run. Parameters, missions and stage assets come from global master data, which has to be
 * available before a trial is constructed.
 */
using Tavi.MasterData;
using Tavi.Puzzle;
using Tavi.Storage;
using static Tavi.Drive.StagePlays;

namespace Tavi.Drive;

/// <summary>
/// Four weeks of many players, put together from how the stages really go: three visits a day, nothing bought for money. What the daily
/// wheel brings comes on top.
/// </summary>
sealed class WeeksTrial(StagePlays plays, Action<string> tell)
{
    /// <summary>
    /// Has to stay a multiple of ten, because TellStages walks in steps of ten and asks for the
    /// plays of all ten stages in a step.
    /// </summary>
    public const int LastStage = 120;

    /// <summary>
    /// The last table of TellLives reads the coins of day 28, so Days can't be lowered without
    /// changing that table too.
    /// </summary>
    const int Days = 28, Players = 100, VisitSeconds = 480, SceneSeconds = 50, BetweenStages = 12;
    /// <summary>
    /// The first two are upper limits, counted in tries and in won stages. LeastHelp is a lower
    /// limit, in percent of the rate without help.
    /// </summary>
    const int LongestStay = 8, LongestGap = 7, LeastHelp = 33;
    /// <summary>
    /// Seconds after midnight, in rising order, since the clock in Live only moves forward.
    /// </summary>
    static readonly int[] Visits = [8 * 3600, 13 * 3600, 20 * 3600];

    /// <summary>The missions of the story, in their order: which one, and how many ideas it takes.</summary>
    readonly (string Id, int Casefile, int Ideas)[] missions =
        [.. new ScenarioDataBase().GetScenarioTable().Where(static mission => mission.SeasonNum > 0)
            .OrderBy(static mission => mission.OrderNum)
            .Select(static mission => (mission.ScriptID, mission.CasefileNum, mission.IdeaPoint))];

    static int Value(string name) => ParameterManager.Instance.VariableDataBase.GetNumber(name);

    /// <summary>
    /// The life time is in seconds for one life, because Live divides elapsed seconds by it.
    /// </summary>
    readonly int mostLives = Value("VARIABLE_HEART_MAX"), lifeTime = Value("VARIABLE_HEART_HEAL_TIME"),
        boosterPrice = Value("BOOSTER_DYNAMITE_AND_RAINBOWSTAR"), boosterCount = Value("BOOSTER_DYNAMITE_AND_RAINBOWSTAR_COUNT"),
        boosterStage = PuzzleVariableData.GetUnlockStage(BoosterType.Dynamite),
        firstCoins = Value("VARIABLE_INITIAL_ACTIVATION_COIN"), firstBoosters = Value("VARIABLE_INITIAL_ACTIVATION_DYNAMITE_RB");

    /// <summary>What somebody has lived through.</summary>
    sealed class Life
    {
        /// <summary>
        /// Mission is the index of the next mission to be played, and so also the number of those
        /// already played.
        /// </summary>
        public int Tries, Wins, Challenges, Stage = 1, Mission, Coins, Boosters, Ideas, VisitsWithoutLives;
        /// <summary>
        /// Stays counts tries by stage number; index 0 gathers the tries in the challenge and has
        /// to be left out when stages are compared.
        /// </summary>
        public readonly int[] Stays = new int[LastStage + 1], CoinsOn = new int[Days];
        public readonly Dictionary<int, int> CaseEndsOn = [];
        public int? LastStageOn;
        public readonly List<int> Gaps = [];
        public readonly WeeksEvents Events = new();
    }

    /// <summary>Prints the tables. False when a figure is not what it should be.</summary>
    public bool Run()
    {
        var misses = TellStages() + TellHelp();
        // Seeds 1 to 100 are used for both kinds of player, so the same plays give the same tables
        // again.
        foreach (var player in (StageBot.Player[])[StageBot.Player.Ordinary, StageBot.Player.Good])
            misses += TellLives(player, [.. Enumerable.Range(1, Players).Select(seed => Live(player, new Random(seed)))]);
        tell(misses == 0 ? "All is as it should be." : $"{misses} figures are not what they should be.");
        return misses == 0;
    }

    /// <summary>
    /// The clock runs in seconds from the start of the first day. Lives are a fraction, so that a
    /// partly regained life isn't lost between two tries.
    /// </summary>
    Life Live(StageBot.Player player, Random chance)
    {
        var life = new Life { Coins = firstCoins, Boosters = firstBoosters };
        var (now, lives, since, sinceScene) = (0f, (float)mostLives, 0f, 0);
        for (var day = 0; day < Days; day++)
        {
            // Called once a day, before the first visit: it opens jars that are due and starts new
            // events, which the wins of this day then feed.
            life.Coins += life.Events.Begin(day, life.Stage);
            foreach (var visit in Visits)
            {
                now = Math.Max(now, day * 86400 + visit);
                // The end is only checked before a scene or a try begins, so the last one may run
                // past it.
                for (var end = now + VisitSeconds; now < end;)
                {
                    // Time spent playing regains lives as well. Half a life time after 2.0 lives
                    // gives 2.5, never more than the maximum.
                    lives = Math.Min(mostLives, lives + (now - since) / lifeTime);
                    since = now;
                    // Scenes come before the check for lives: they cost none, and somebody without
                    // lives can still watch one.
                    if (life.Mission < missions.Length && life.Ideas >= missions[life.Mission].Ideas)
                    {
                        life.Ideas -= missions[life.Mission].Ideas;
                        life.Gaps.Add(sinceScene);
                        // Each mission of a case overwrites the day, so it is the true end only
                        // once the last mission of the case is played.
                        life.CaseEndsOn[missions[life.Mission++].Casefile] = day + 1;
                        (sinceScene, now) = (0, now + SceneSeconds);
                        continue;
                    }
                    if (lives < 1)
                    {
                        life.VisitsWithoutLives++;
                        break;
                    }
                    var isChallenge = life.Stage > LastStage;
                    // The upper bound of Next is exclusive, so this draws from stages 11 to 120.
                    var stage = isChallenge ? chance.Next(11, LastStage + 1) : life.Stage;
                    // Help starts with the third try on a stage. TakeBooster spends coins and
                    // boosters, so it must be asked only when a try really follows.
                    var help = isChallenge || life.Stays[stage] < 2 ? Help.None : TakeBooster(life) ? Help.Booster : Help.Board;
                    var outcomes = plays.Of(stage, player, help);
                    var play = outcomes[chance.Next(outcomes.Length)];
                    now += play.Seconds + BetweenStages;
                    life.Tries++;
                    life.Stays[isChallenge ? 0 : stage]++;
                    if (!play.IsWon)
                    {
                        // Only a defeat costs a life.
                        lives--;
                        continue;
                    }
                    life.Wins++;
                    life.Coins += play.Coins + life.Events.Win(day, play.Coins);
                    if (isChallenge)
                    {
                        life.Challenges++;
                        continue;
                    }
                    // Wins in the challenge don't get here: they bring neither ideas nor a new
                    // stage.
                    sinceScene++;
                    life.Ideas += IdeasOf(stage);
                    if (life.Stage++ == LastStage)
                        life.LastStageOn = day + 1;
                }
            }
            life.CoinsOn[day] = life.Coins;
        }
        return life;
    }

    static int IdeasOf(int stage) => PuzzleManager.GetClearSparkle(DifficultyOf(stage));

    static DifficultyType DifficultyOf(int stage) =>
        World.Current.Assets.Load<ScriptablePuzzleStage>($"Puzzle/Stage/Normal/std_n{stage:D5}")!.Difficulty;

    /// <summary>Whoever has lost twice takes what is offered, and buys it for won coins.</summary>
    bool TakeBooster(Life life)
    {
        if (life.Stage < boosterStage)
            return false;
        // Buys only when none are left, and one purchase brings boosterCount of them.
        if (life.Boosters == 0 && life.Coins >= boosterPrice)
            (life.Coins, life.Boosters) = (life.Coins - boosterPrice, boosterCount);
        return life.Boosters > 0 && life.Boosters-- > 0;
    }

    // ---- what is told

    static float Percent(IEnumerable<StagePlay> of) => 100 * (float)of.Average(static play => play.IsWon ? 1.0 : 0);

    int TellStages()
    {
        tell("stages      good   ordinary   tries of an ordinary player   left of moves");
        for (var first = 1; first <= LastStage; first += 10)
        {
            var ten = Enumerable.Range(first, 10).ToArray();
            // A rate of 50 % counts as 2 tries. The floor of 5 % caps a stage at 20 tries and
            // avoids a division by zero.
            var tries = ten.Sum(stage => 100 / Math.Max(5, Percent(plays.Of(stage, StageBot.Player.Ordinary, Help.None))));
            var left = ten.SelectMany(stage => plays.Of(stage, StageBot.Player.Good, Help.None))
                .Where(static play => play is { IsWon: true, Limit: LimitType.Move }).Average(static play => play.Left);
            tell($"{first,3} to {first + 9,3}  {WonBy(StageBot.Player.Good),3:0} %    {WonBy(StageBot.Player.Ordinary),3:0} %     "
                + $"{tries,10:0}   {left,20:0.0}");

            float WonBy(StageBot.Player player) => Percent(ten.SelectMany(stage => plays.Of(stage, player, Help.None)));
        }
        tell("\nstages     good   ordinary   defeats of ordinary players that were near");
        var misses = 0;
        foreach (var kind in Enumerable.Range(1, LastStage).GroupBy(DifficultyOf).OrderBy(static kind => kind.Key))
        {
            var lost = kind.SelectMany(stage => plays.Of(stage, StageBot.Player.Ordinary, Help.None))
                .Where(static play => !play.IsWon).ToArray();
            // Whole-number division rounds down: 2 near defeats of 3 give 66.
            var near = 100 * lost.Count(static play => play.IsNear) / lost.Length;
            tell($"{kind.Key,-9} {WonBy(StageBot.Player.Good)}    {WonBy(StageBot.Player.Ordinary)}     {near,3} %"
                + Judge(near >= StageAim.Near(kind.Key), $"at least {StageAim.Near(kind.Key)} %", ref misses));

            // Unlike its namesake above, this one also counts a miss, so call it once for each
            // figure told.
            string WonBy(StageBot.Player player)
            {
                var (won, aim) = (Percent(kind.SelectMany(stage => plays.Of(stage, player, Help.None))), StageAim.Of(kind.Key, player));
                return $"{won,3:0} %{Judge(aim.Holds(won), aim.ToString(), ref misses)}";
            }
        }
        return misses;
    }

    /// <summary>A stage weighs as much as somebody loses it twice: of three plays two are lost, and the third one counts.</summary>
    int TellHelp()
    {
        tell("\nwon after two defeats, without help, with the board’s help, with a booster");
        var misses = 0;
        foreach (var player in (StageBot.Player[])[StageBot.Player.Ordinary, StageBot.Player.Good])
        {
            float all = 0, none = 0, board = 0, booster = 0;
            for (var stage = 1; stage <= LastStage; stage++)
            {
                var plain = plays.Of(stage, player, Help.None);
                var lost = plain.Count(static play => !play.IsWon);
                // Counts the ordered pairs of defeats; with fewer than two it is zero and the
                // stage drops out.
                var weight = lost * (lost - 1);
                if (weight == 0)
                    continue;
                all += weight;
                // The two defeats are taken out of the plays. With 4 of 10 lost, the weight is 12
                // and 6 of the remaining 8 are won, 75 %.
                none += weight * 100f * (plain.Length - lost) / (plain.Length - 2);
                board += weight * Percent(plays.Of(stage, player, Help.Board));
                booster += weight * Percent(plays.Of(stage, player, Help.Booster));
            }
            // The gain is relative, not in points: 40 % without help asks for at least 53.2 % with
            // the board’s help.
            tell($"{player,-10} {none / all,3:0} %  {board / all,3:0} %  {booster / all,3:0} %"
                + Judge(100 * (board - none) / none >= LeastHelp, $"at least {LeastHelp} % more with the board’s help", ref misses));
        }
        return misses;
    }

    int TellLives(StageBot.Player player, Life[] lives)
    {
        var misses = 0;
        tell($"\n{player.ToString().ToLowerInvariant()} players, four weeks");
        Tell("tries and wins a day",
            $"{lives.Average(static life => life.Tries) / Days:0.0}, {lives.Average(static life => life.Wins) / Days:0.0}");
        foreach (var casefile in missions.Select(static mission => mission.Casefile).Distinct())
        {
            var last = Array.FindLastIndex(missions, mission => mission.Casefile == casefile);
            Tell($"case {casefile + 1} ends", DayOf(life => life.Mission > last ? life.CaseEndsOn[casefile] : null));
        }
        Tell("last stage won", $"{DayOf(static life => life.LastStageOn)}, "
            + $"then {lives.Average(static life => life.Challenges):0} wins in the challenge");
        // The limit applies to the longest gap of all players, while the row shows only the gaps
        // of whoever saw the most scenes.
        var gap = lives.SelectMany(static life => life.Gaps).DefaultIfEmpty().Max();
        Tell("won stages before a scene", string.Join(' ', lives.MaxBy(static life => life.Gaps.Count)!.Gaps)
            + Judge(gap <= LongestGap, $"at most {LongestGap}", ref misses));
        var (stage, stay) = Enumerable.Range(1, LastStage)
            .Select(stage => (Stage: stage, Stay: lives.Average(life => life.Stays[stage]))).MaxBy(static place => place.Stay);
        var longest = lives.Select(static life => life.Stays.Skip(1).Max()).Order().ToArray();
        // With 100 players sorted by their longest stay, these are entries 50 and 94, so 95 of
        // them stay no longer than the second figure.
        var (half, most) = (longest[longest.Length / 2], longest[longest.Length * 95 / 100 - 1]);
        Tell("longest stay, in tries", $"{half} for every second player, {most} for 95 of 100"
            + Judge(most <= LongestStay, $"at most {LongestStay}", ref misses) + $"; on average longest at stage {stage}: {stay:0.0}");
        Tell("visits ending without a life", $"{lives.Average(static life => life.VisitsWithoutLives):0.0} of {Days * Visits.Length}");
        // A gauge still running when the four weeks end counts as not full. The average passes
        // over those without a day.
        var gauges = lives.SelectMany(static life => life.Events.PancakeDays).ToArray();
        Tell("pancake days", $"{100 * gauges.Count(static days => days is not null) / gauges.Length} % reach the last box, "
            + $"on day {gauges.Average():0.0}");
        // Only jars already opened are in here; the average of FullAfter leaves out those that
        // never filled.
        var jars = lives.SelectMany(static life => life.Events.Jars).ToArray();
        Tell("savings jars", $"{jars.Average(static jar => jar.Coins):0} coins; "
            + $"{100 * jars.Count(static jar => jar.FullAfter is not null) / jars.Length} % are full, "
            + $"after {jars.Average(static jar => jar.FullAfter):0} of {jars.Average(static jar => jar.Wins):0} wins");
        Tell("coins after 7, 14, 28 days",
            string.Join(", ", ((int[])[7, 14, 28]).Select(day => $"{lives.Average(life => life.CoinsOn[day - 1]):0}")));
        return misses;

        void Tell(string what, string figures) => tell($"{what,-29}{figures}");

        string DayOf(Func<Life, int?> day)
        {
            // The median of those who got there, not of all: if 60 of 100 did, it is entry 30 of
            // their sorted days. With 49 it says "later".
            var days = lives.Select(day).OfType<int>().Order().ToArray();
            return days.Length < lives.Length / 2 ? "later" : $"day {days[days.Length / 2]}";
        }
    }

    /// <summary>
    /// Adds to the caller’s count as well as giving the text, which is empty when the aim holds.
    /// </summary>
    static string Judge(bool holds, string aim, ref int misses)
    {
        misses += holds ? 0 : 1;
        return holds ? "" : $"  should be {aim}";
    }
}
