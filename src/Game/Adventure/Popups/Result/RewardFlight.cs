using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;
using Tavi.Utilities;

namespace Tavi.Adventure;

/// <summary>Rewards fly to the counters that they belong to. Coins come in a stream, and each is counted as it lands.</summary>
static class RewardFlight
{
    const int MostCoins = 20, Throw = 0, Landing = 1;
    const float FlightTime = 0.6f, CoinPause = 0.05f, KindPause = 0.12f;

    /// <summary>The coins of a stream are heard in pairs, and rise.</summary>
    static readonly float[] CoinPitches = [1, 4 / 3f, 3 / 2f, 2];

    static UIAdventure? Screen => AdventureManager.Instance.UI;

    static bool IsReady => Screen is { IsParameterUIRequestDone: true } screen && screen.IsParameterUIActiveAnimState("Wait");

    /// <summary>Shows the counters as they were before these rewards, and lets them fly there.</summary>
    /// <param name="landed">Told of each kind when it lands.</param>
    public static IEnumerator<Wait> Fly(this RewardRow row, Action<eScenarioRewardType>? landed = null)
    {
        var waiting = ParameterManager.Instance.GameParameter.SetRewardParameterSaveProperty.GetRewardData(eScenarioRewardType.Coin).Sum();
        var coins = row.Items.Where(static item => item.Type == eScenarioRewardType.Coin).Sum(static item => item.Number);
        Screen?.UICoin.SetNum(ParameterManager.Instance.GetCoinNum() + waiting - coins, isAtOnce: true);
        Screen?.RequestParameterUIActive(true, false, false);
        Screen?.RequestMainPartUIActive(true, overrideButtonEnable: false);
        // Whatever holds them up: the rewards are the player's already, and nobody waits for ever.
        for (var end = row.World.Clock.Time + 2; row.World.Clock.Time < end && !IsReady;)
            yield return Wait.Frame;
        var flights = new List<Routine?>();
        foreach (var item in row.Items)
        {
            flights.Add(row.StartRoutine(Fly(item, landed)));
            // Each kind is heard for itself.
            yield return Wait.Seconds(KindPause);
        }
        foreach (var flight in flights)
            yield return Wait.For(flight);
    }

    /// <summary>Lives count from the moment at which they land, everything else from the end.</summary>
    public static void GiveLives(eScenarioRewardType landed)
    {
        var player = ParameterManager.Instance;
        if (landed is eScenarioRewardType.Life or eScenarioRewardType.InfinityLife)
            player.GameParameter.SetRewardParameterSaveProperty.SaveParameter(player, DataBaseManager.Instance.RewardDataBase, landed);
    }

    static BaseNormalUIAdventure? TargetOf(eScenarioRewardType type) => type switch
    {
        eScenarioRewardType.Life or eScenarioRewardType.InfinityLife => Screen?.UIHeart,
        eScenarioRewardType.Coin => Screen?.UICoin,
        _ => Screen?.MainPartUI.PuzzleButton
    };

    /// <summary>It ends when everything has landed.</summary>
    static IEnumerator<Wait> Fly(RewardItem item, Action<eScenarioRewardType>? landed)
    {
        if (TargetOf(item.Type) is not { } target)
            yield break;
        var isCoin = item.Type == eScenarioRewardType.Coin;
        var count = isCoin ? Math.Min(MostCoins, item.Number) : 1;
        item.Sounds?.PlaySe(Throw);
        item.Amount.Object.SetActive(false);
        var flights = new List<Routine?>();
        for (var i = 0; i < count; i++)
        {
            var coins = isCoin ? (int)((long)item.Number * (i + 1) / count - (long)item.Number * i / count) : 0;
            flights.Add(item.StartRoutine(FlyOne(item, target, coins, i == 0 ? landed : null, i)));
            if (i == count - 1)
                item.Icon.Object.SetActive(false);
            else
                yield return Wait.Seconds(CoinPause);
        }
        while (flights.Exists(static flight => flight is { IsRunning: true }))
            yield return Wait.Frame;
    }

    static IEnumerator<Wait> FlyOne(
        RewardItem item, BaseNormalUIAdventure target, int coins, Action<eScenarioRewardType>? landed, int number)
    {
        var thing = item.Icon.Object.Copy(item.Transform).Transform;
        var counter = (target as BaseParameterCounter)?.IconTrans;
        var (from, to, large) = (thing.Position, (counter ?? target.Transform).Position, thing.WorldScale);
        // It comes to be as large as the picture on which it lands.
        var small = counter?.Object.Rect is { } end && thing.Object.Rect is { } own
            ? counter.WorldScale * (end.Size.X / own.Size.X) : large / 2;
        var way = new EasingVector();
        way.Initialize(new Vector2(from.X, from.Y), new Vector2(to.X, to.Y), FlightTime, Curve(), Curve());
        var passed = 0f;
        while (!way.Run())
        {
            thing.Position = new Vector3(way.NowPos, from.Z);
            thing.WorldScale = Vector3.Lerp(large, small, Math.Clamp((passed += Global.DeltaTime) / FlightTime, 0, 1));
            yield return Wait.Frame;
        }
        thing.Object.Destroy();
        if (number % 2 == 0)
            item.Sounds?.PlayTuned(Landing, CoinPitches[Math.Min(number / 4, CoinPitches.Length - 1)]);
        item.Light?.Transform.Position = to;
        item.Light?.Play();
        if (coins > 0)
            Screen?.UICoin.AddNum(coins);
        if (landed is not null)
            target.SetAnimationTrigger("Highlighting");
        landed?.Invoke(item.Type);

        static Easing.Type Curve() =>
            StaticFunctions.Random(0, 2) == 0 ? Easing.Type.QuadraticEasingIn : Easing.Type.QuadraticEasingOut;
    }
}
