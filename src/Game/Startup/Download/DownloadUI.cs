/*
 * Shows a download's progress by stretching a mask sideways and putting the whole percentage into
 * a text.
 */
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Download;

/// <summary>The bar of a download.</summary>
[Template("BuildIn/DownloadUI/DownloadUI")]
public sealed class DownloadUI : Component
{
    [Part("Mask_Pivot")] readonly Transform mask = null!;
    [Part("Numerator_Text")] readonly UITextControl numerator = null!;

    /// <param name="progress">From 0 to 1.</param>
    public void SetParameter(float progress)
    {
        mask.SetLocalScaleX(progress);
        // The cast drops the fraction, so 0.999 still reads 99.
        numerator.SetText(TextManager.Instance.GetText(numerator.textID, (int)(progress * 100)));
    }
}
