using System.Globalization;

namespace Tavi.Adventure;

/// <summary>A mark on the jar's gauge: how much it holds from one day of play on, with a padlock until then.</summary>
public sealed class BankLevelMark : Component
{
    [Part("Number")] readonly Text number = null!;
    [Part("Lock")] readonly Animator padlock = null!;

    /// <param name="isNew">The padlock springs off now.</param>
    public void Show(int limit, bool isLocked, bool isNew)
    {
        number.Words = limit.ToString(CultureInfo.InvariantCulture);
        padlock.Object.SetActive(isLocked || isNew);
        if (isNew)
            StartRoutine(Unlock());
    }

    /// <summary>Once the window stands still.</summary>
    IEnumerator<Wait> Unlock()
    {
        yield return Wait.Seconds(0.6f);
        padlock.Play("Unlock");
    }
}
