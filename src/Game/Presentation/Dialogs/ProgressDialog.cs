using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Presentation;

/// <summary>This device and another have each gone on from the same progress: the player says which of the two to keep.</summary>
[Template("BuildIn/ProgressDialog/ProgressDialog")]
public sealed class ProgressDialog : ClosingWindow
{
    [Part("Device")] readonly ProgressCard deviceCard = null!;
    [Part("Other")] readonly ProgressCard otherCard = null!;
    [Part("Device")] readonly Button device = null!;
    [Part("Other")] readonly Button other = null!;
    [Part("CloseButton")] readonly Button close = null!;

    public enum Choice
    {
        /// <summary>The player would rather not say now.</summary>
        None = 0, Device = 1, Other = 2
    }

    public static Answer<Choice> Ask(ProgressSummary own, ProgressSummary others) => new(take =>
    {
        if (World.Current.Make<ProgressDialog>() is not { } dialog)
        {
            take(Choice.None);
            return;
        }
        dialog.deviceCard.Show(own, others);
        dialog.otherCard.Show(others, own);
        foreach (var (button, choice) in new[] { (dialog.device, Choice.Device), (dialog.other, Choice.Other),
            (dialog.close, Choice.None) })
            button.Clicked.Add(() =>
            {
                if (dialog.IsClosing)
                    return;
                dialog.Close();
                take(choice);
            });
    });
}
