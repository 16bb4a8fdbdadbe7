/*
 * Compares the coins owned with the number last aimed for, frame by frame, and lets the text count
 * to a new one within CountTime; only a gain plays particles and sound.
 */
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Market;

/// <summary>The player's coins in a window. What comes or goes is counted, and new ones tumble in.</summary>
public sealed class CoinBalance : Component
{
    const float CountTime = 0.8f;

    [Part("Count")] readonly Text count = null!;
    [Part] readonly ParticleSystem tumbling = null!;
    [Part] readonly SeComponent sound = null!;

    long from, to;
    float time;

    static long Owned => ParameterManager.Instance.GetCoinNum();

    long Shown => from + (long)((to - from) * Math.Min(1, time / CountTime));

    protected override void OnActivate()
    {
        (from, to, time) = (Owned, Owned, CountTime);
        Write();
    }

    protected override void OnFrame()
    {
        // A new count starts from the number now shown: if 100 is on its way to 200 and stands at
        // 150 when 300 are owned, it goes on from 150.
        if (Owned != to)
        {
            if (Owned > to)
            {
                tumbling.Play();
                sound.PlaySe(0);
            }
            (from, to, time) = (Shown, Owned, 0);
        }
        if (time >= CountTime)
            return;
        time += Global.DeltaTime;
        Write();
    }

    void Write() => count.Words = ParameterManager.GetCoinNumTextForNum(Shown);
}
