/*
 * Checks what the player can use up: lives, booster periods, coins and sparkles. Lives come back
 * with time, so those tests move the clock and compare the count with the time still missing; the
 * others compare amounts before and after a call. The constructor sets a highest number of five
 * lives and 30 minutes for each, on which the times below rest.
 */
using Tavi.Storage;

namespace Tavi.Tests.Storage.Parameters;

public class ConsumablesTests : GameTest
{
    readonly HeartParameter hearts;

    public ConsumablesTests()
    {
        hearts = Player.GameParameter.HeartParameter;
        // The limits are set after two frames, so that nothing done at the start can replace them.
        Run(2);
        (hearts.HeartMaxCount, hearts.HeartHeelTime) = (5, 1800);
    }

    [Fact]
    public void Lives_come_back_one_by_one()
    {
        Assert.Equal(5, hearts.Value);
        Assert.True(hearts.UseHeart(2));
        Assert.Equal((3, TimeSpan.FromHours(1)), (hearts.Value, hearts.TimeToRecovery));
        Time.Advance(TimeSpan.FromMinutes(29));
        // ToString counts down to the next life, while TimeToRecovery runs until the last one:
        // here one minute against 31.
        Assert.Equal((3, "1:00"), (hearts.Value, hearts.ToString()));
        Time.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(4, hearts.Value);
        Time.Advance(TimeSpan.FromMinutes(20));
        Assert.True(hearts.UseHeart(1));
        // Ten minutes were missing for the fifth life, and the one just used adds 30.
        Assert.Equal((3, TimeSpan.FromMinutes(40)), (hearts.Value, hearts.TimeToRecovery));
        Assert.False(hearts.UseHeart(4));
        // More than fits is accepted and cut off at five; with nothing missing, the next call is
        // refused.
        Assert.True(hearts.AddHeart(10));
        Assert.Equal(5, hearts.Value);
        Assert.False(hearts.AddHeart(1));
    }

    [Fact]
    public void Unlimited_lives_end_by_themselves_and_only_then()
    {
        hearts.SetInfinityTime(TimeSpan.FromMinutes(60));
        // The tuning values may come late; until then there is no highest number.
        hearts.HeartMaxCount = 0;
        Assert.True(hearts.IsInfinity);
        hearts.HeartMaxCount = 5;
        hearts.AddInfinityTime(TimeSpan.FromMinutes(30));
        // Costs nothing while lives are unlimited, which is why all five are there at the end.
        Assert.True(hearts.UseHeart(3));
        Assert.Equal("1:30:00", hearts.ToString());
        Time.Advance(TimeSpan.FromMinutes(90));
        Assert.False(hearts.IsInfinity);
        Assert.Equal(5, hearts.Value);
        hearts.SetInfinityTime(TimeSpan.FromHours(30));
        // Hours go on past 24 instead of turning into days.
        Assert.Equal("30:00:00", hearts.ToString());
    }

    [Fact]
    public void A_changed_clock_costs_no_lives()
    {
        Assert.True(hearts.UseHeart(5));
        Time.Set(Time.GetUtcNow().AddDays(-1));
        // All five lives are missing, at 30 minutes each. The day by which the clock went back is
        // not added.
        Assert.Equal((0, TimeSpan.FromMinutes(150)), (hearts.Value, hearts.TimeToRecovery));
        Assert.True(Player.SetMaxHeart());
        Assert.Equal(5, hearts.Value);

        hearts.SetInfinityTime(TimeSpan.FromHours(1));
        Time.Advance(TimeSpan.FromHours(2));
        Assert.False(hearts.IsInfinity);
        Time.Set(Time.GetUtcNow().AddHours(-2));
        Assert.Equal((5, false), (hearts.Value, hearts.IsInfinity));
    }

    /// <summary>
    /// Hours appear only when there are any, with two digits, unlike those of the lives. A negative
    /// rest reads as zero.
    /// </summary>
    [Theory]
    [InlineData(3723, "01:02:03")]
    [InlineData(90, "01:30")]
    [InlineData(-5, "00:00")]
    [InlineData(108000, "30:00:00")]
    public void The_rest_of_a_booster_period_reads(int seconds, string expected)
    {
        var period = Player.GameParameter.BombInfinityParametar;
        period.SetInfinityTime(TimeSpan.FromSeconds(seconds));
        Assert.Equal(expected, period.RemainingToInfinityTimeToString());
    }

    /// <summary>
    /// There are 3 paid and 10 free coins. Spending 5 takes the 3 paid ones and 2 of the free,
    /// which leaves 8; 14 is more than the 13 there are, so nothing is taken at all.
    /// </summary>
    [Theory]
    [InlineData(5, CoinParameter.Result.SuccessRequest, 0, 8)]
    [InlineData(2, CoinParameter.Result.SuccessRequest, 1, 10)]
    [InlineData(13, CoinParameter.Result.SuccessRequest, 0, 0)]
    [InlineData(14, CoinParameter.Result.NotHaveCoinsError, 3, 10)]
    [InlineData(-1, CoinParameter.Result.ArgumentError, 3, 10)]
    public void Bought_coins_are_spent_first(int count, CoinParameter.Result expected, long paid, long free)
    {
        var coins = Player.GameParameter.CoinParameter;
        (coins.PayCoins, coins.FreeCoins) = (3, 10);
        var heard = new List<CoinParameter.Result>();
        Assert.Equal(expected, coins.UseCoinAsync(count, UseCoinType.Hammer, heard.Add));
        Assert.Equal((paid, free), (coins.PayCoins, coins.FreeCoins));
        // The callback has been called once by the time the method returns, and is not called for
        // a refusal.
        Assert.Equal(expected == CoinParameter.Result.SuccessRequest ? 1 : 0, heard.Count);
    }

    [Fact]
    public void Earned_coins_stop_at_their_limit()
    {
        Player.GameParameter.CoinParameter.FreeCoins = 99999994;
        Player.AddCoinNum(10);
        Player.AddCoinNum(-10);
        // 99,999,994 and 10 would go past the limit, so the sum stops there, and a negative amount
        // takes nothing away.
        Assert.Equal(99999999, Player.GetCoinNum());
        Assert.Equal("999,999+", Player.GetCoinNumText());
        Assert.Equal("12,345", ParameterManager.GetCoinNumTextForNum(12345));
    }

    [Fact]
    public void Sparkles_remember_their_highest_number()
    {
        Player.SetSparkleNum(10);
        Player.SetSparkleNum(5);
        Player.AddSparkleNum(7);
        Player.SubSparkleNum(4);
        // From 5 the number rises to 12 and falls to 8. The highest stays 12, because spending
        // does not lower it.
        Assert.Equal((8, 12), (Player.GetSparkleNum(), Player.GameParameter.EtcParameter.SparkleMaxNum));
        Player.SetSparkleNum(10000);
        Assert.Equal("9999+", Player.GetSparkleNumString());
    }
}
