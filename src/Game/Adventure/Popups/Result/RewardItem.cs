using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Utilities;

namespace Tavi.Adventure;

/// <summary>
/// A reward, and how much there is of it. On wish it flies to the counter that it belongs to; coins come in a stream, and each is counted as
/// it lands.
/// </summary>
public sealed class RewardItem : Component
{
    const int MostCoins = 20, Throw = 0, Landing = 1;
    const float FlightTime = 0.6f, CoinPause = 0.05f;

    [Part("Icon")] readonly ImageSpriteChanger icon = null!;
    [Part("Amount")] readonly Text amount = null!;
    [Part] readonly ParticleSystem? light = null;
    [Part] readonly SeComponent? sounds = null;

    /// <summary>The coins of a stream are heard in pairs, and rise.</summary>
    static readonly float[] CoinPitches = [1, 4 / 3f, 3 / 2f, 2];

    int flying;

    public eScenarioRewardType Type { get; private set; }

    /// <summary>How many, or how many minutes.</summary>
    public int Number { get; private set; }

    static AdventureManager Hub => AdventureManager.Instance;

    /// <param name="countsLives">The number of lives counts; the story fills them all up, whatever it says.</param>
    public void Show(eScenarioRewardType type, int number, bool countsLives = false)
    {
        (Type, Number) = (type, number);
        icon.SetSprite((int)type - 1);
        amount.Words = countsLives && type == eScenarioRewardType.Life ? Count(number) : Describe(type, number);
    }

    static string Count(int number) => TextManager.Instance.GetText("UT0155", number);

    /// <summary>The amount as players read it.</summary>
    public static string Describe(eScenarioRewardType type, int number) => type switch
    {
        eScenarioRewardType.Jackpot => "",
        eScenarioRewardType.Life => TextManager.Instance.GetText("UT0150"),
        eScenarioRewardType.InfinityLife or eScenarioRewardType.BombInfinity or eScenarioRewardType.RBInfinity
            or eScenarioRewardType.DynamiteAndRBInfinity => TextManager.Instance.GetDuration(number),
        _ => Count(number)
    };

    /// <summary>Flies off. It ends when everything has landed.</summary>
    /// <param name="landed">Told once, with the first that lands.</param>
    public IEnumerator<Wait> Fly(Action<eScenarioRewardType>? landed)
    {
        if (Target is not { } target)
            yield break;
        var isCoin = Type == eScenarioRewardType.Coin;
        var count = isCoin ? Math.Min(MostCoins, Number) : 1;
        sounds?.PlaySe(Throw);
        amount.Object.SetActive(false);
        flying = count;
        for (var i = 0; i < count; i++)
        {
            StartRoutine(FlyOne(target, isCoin ? (int)((long)Number * (i + 1) / count - (long)Number * i / count) : 0, i == 0 ? landed : null, i));
            if (i == count - 1)
                icon.Object.SetActive(false);
            else
                yield return Wait.Seconds(CoinPause);
        }
        while (flying > 0)
            yield return Wait.Frame;
    }

    IEnumerator<Wait> FlyOne(BaseNormalUIAdventure target, int coins, Action<eScenarioRewardType>? landed, int number)
    {
        var thing = icon.Object.Copy(Transform).Transform;
        var counter = (target as BaseParameterCounter)?.IconTrans;
        var (from, to, large) = (thing.Position, (counter ?? target.Transform).Position, thing.WorldScale);
        // It comes to be as large as the picture on which it lands.
        var small = counter?.Object.Rect is { } end && thing.Object.Rect is { } own ? counter.WorldScale * (end.Size.X / own.Size.X) : large / 2;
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
            sounds?.PlayTuned(Landing, CoinPitches[Math.Min(number / 4, CoinPitches.Length - 1)]);
        light?.Transform.Position = to;
        light?.Play();
        if (coins > 0)
            Hub.UI?.UICoin.AddNum(coins);
        if (landed is not null)
            target.SetAnimationTrigger("Highlighting");
        landed?.Invoke(Type);
        flying--;

        static Easing.Type Curve() =>
            StaticFunctions.Random(0, 2) == 0 ? Easing.Type.QuadraticEasingIn : Easing.Type.QuadraticEasingOut;
    }

    BaseNormalUIAdventure? Target => Type switch
    {
        eScenarioRewardType.Life or eScenarioRewardType.InfinityLife => Hub.UI?.UIHeart,
        eScenarioRewardType.Coin => Hub.UI?.UICoin,
        _ => Hub.UI?.MainPartUI.PuzzleButton
    };
}
