/*
 * Shows a coin number and can count towards a new one over CountTime. SetNum stores start, target
 * and elapsed time; Now works out the figure between them, and OnFrame writes it until the time is
 * up. Only NumUpdate reads the player's coins, while SetNum and AddNum show what the caller gives.
 */
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>The coins; a tap leads to the shop.</summary>
public sealed class UIAdventureCoin : BaseParameterCounter
{
    const float CountTime = 1;

    [Part("Count")] readonly Text text = null!;

    long from, to;
    float time = CountTime;

    protected override void OnCreate()
    {
        base.OnCreate();
        NumUpdate(isAtOnce: true);
    }

    protected override void OnTap()
    {
        ParameterManager.Instance.TempParameter.OpenNormalShopFromChargeGods = ChargeGods.None;
        Open(ePopupUIType.NormalShop);
    }

    /// <summary>Shows what the player has.</summary>
    public void NumUpdate(bool isAtOnce) => SetNum(ParameterManager.Instance.GetCoinNum(), isAtOnce);

    /// <summary>Counts to a number.</summary>
    public void SetNum(long number, bool isAtOnce)
    {
        (from, to, time) = (Now, number, isAtOnce ? CountTime : 0);
        Write();
    }

    /// <summary>Another coin has arrived.</summary>
    public void AddNum(int number) => SetNum(to + number, isAtOnce: true);

    /// <summary>
    /// From 100 to 200 at 0.25 seconds this gives 125. Min holds it at the target when the last
    /// frame overshoots.
    /// </summary>
    long Now => from + (long)((to - from) * Math.Min(1, time / CountTime));

    protected override void OnFrame()
    {
        if (time >= CountTime)
            return;
        time += Global.DeltaTime;
        Write();
    }

    void Write() => text.Words = ParameterManager.GetCoinNumTextForNum(Now);
}
