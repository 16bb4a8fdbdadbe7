/*
 * Shows the coins of the current run whenever CheckParameter is called, hides itself when there is
 * none, and opens the jar's window on a tap.
 */
using Tavi.Adventure;
using Tavi.Presentation;

namespace Tavi.Events;

/// <summary>The savings jar beside the place, with what is in it.</summary>
public sealed class UIBankEventButton : BaseNormalUIAdventure
{
    [Part("Jar")] readonly SpriteVariationControl jar = null!;
    [Part("Savings")] readonly Text savings = null!;

    public override void CheckParameter()
    {
        var run = BankEventController.Run;
        Object.SetActive(run is not null);
        if (run is null)
            return;
        // Picture 1 stands for an unlocked jar, 0 for a locked one.
        jar.Select(run.State.IsUnlock ? 1 : 0);
        savings.Words = $"{run.State.SavingsCoinNum}";
    }

    protected override void OnTap() => Open(ePopupUIType.BankEvent);
}
