using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>How the savings jar works, in three pictures. Any touch closes it.</summary>
[Template("Resident/Event/BankEvent/BankHowToPlay")]
public sealed class UIBankInfoController : ClosingWindow
{
    protected override void OnFrame()
    {
        if (IsTapped)
            Close();
        base.OnFrame();
    }
}
