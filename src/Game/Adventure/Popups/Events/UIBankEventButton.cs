/*
 * Follows the current bank event run: without one the button is hidden, otherwise the jar and the
 * number beside it are filled from the run's state. A tap opens the bank event window.
 */
using Tavi.Events;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>The savings jar beside the place, with what is in it.</summary>
public sealed class UIBankEventButton : BaseNormalUIAdventure
{
    [Part] readonly SavingsJar jar = null!;
    [Part("Savings")] readonly Text savings = null!;

    public override void CheckParameter()
    {
        var run = BankEventController.Run;
        Object.SetActive(run is not null);
        if (run is null)
            return;
        jar.Show(run.State.SavingsCoinNum, run.Most, run.State.IsUnlock);
        savings.Words = $"{run.State.SavingsCoinNum}";
    }

    protected override void OnTap() => Open(ePopupUIType.BankEvent);
}
