/*
 * Copies the player's lives and coins into the counters at short intervals instead of every frame.
 */
using System.Globalization;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Shows the lives, when the next one comes, and the coins.</summary>
public sealed class PlayerStatus : Component
{
    const float Pause = 0.25f;

    [Part("Heart/Count")] readonly Text lives = null!;
    [Part("Next")] readonly Text nextLife = null!;
    [Part("Coins/Count")] readonly Text coins = null!;
    float rest;

    protected override void OnFrame()
    {
        // The countdown starts at 0, so the first frame writes at once; after that it is at most
        // four times a second, by a clock that ignores time scaling.
        if ((rest -= World.Clock.UnscaledDelta) > 0)
            return;
        rest = Pause;
        var hearts = ParameterManager.Instance.GameParameter.HeartParameter;
        lives.Words = hearts.IsInfinity ? "" : hearts.Value.ToString(CultureInfo.InvariantCulture);
        nextLife.Words = hearts.ToString();
        coins.Words = ParameterManager.Instance.GetCoinNumText();
    }
}
