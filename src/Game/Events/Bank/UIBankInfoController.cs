using Tavi.Presentation;

namespace Tavi.Events;

/// <summary>How the savings jar works, in three pictures.</summary>
[Template("Resident/Event/BankEvent/BankHowToPlay")]
public sealed class UIBankInfoController : ClosingWindow
{
    [Part("Button_OK")] readonly Button ok = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        ok.Clicked.Add(Close);
    }
}
