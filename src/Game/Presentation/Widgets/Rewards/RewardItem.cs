using Tavi.MasterData;

namespace Tavi.Presentation;

/// <summary>A reward, and how much there is of it.</summary>
public sealed class RewardItem : Component
{
    [Part("Icon")] public ImageSpriteChanger Icon { get; } = null!;

    [Part("Amount")] public Text Amount { get; } = null!;

    /// <summary>Shines where it lands.</summary>
    [Part] public ParticleSystem? Light { get; }

    [Part] public SeComponent? Sounds { get; }

    public eScenarioRewardType Type { get; private set; }

    /// <summary>How many, or how many minutes.</summary>
    public int Number { get; private set; }

    /// <param name="countsLives">The number of lives counts; the story fills them all up, whatever it says.</param>
    public void Show(eScenarioRewardType type, int number, bool countsLives = false)
    {
        (Type, Number) = (type, number);
        Icon.SetSprite((int)type - 1);
        Amount.Words = countsLives && type == eScenarioRewardType.Life ? Count(number) : Describe(type, number);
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
}
