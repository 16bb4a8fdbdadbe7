using System.Globalization;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Shows the lives, when the next one comes, and the coins.</summary>
public sealed class PlayerStatus : Component
{
    const float Pause = 0.25f;

    float rest;

    [Setting] public Text? Lives { get; set; }

    [Setting] public Text? NextLife { get; set; }

    [Setting] public Text? Coins { get; set; }

    protected override void OnFrame()
    {
        if ((rest -= World.Clock.UnscaledDelta) > 0)
            return;
        rest = Pause;
        var hearts = ParameterManager.Instance.GameParameter.HeartParameter;
        Lives?.Words = hearts.IsInfinity ? "" : hearts.Value.ToString(CultureInfo.InvariantCulture);
        NextLife?.Words = hearts.ToString();
        Coins?.Words = ParameterManager.Instance.GetCoinNumText();
    }
}
