using Tavi.Presentation;

namespace Tavi.Download;

/// <summary>The bar of a download.</summary>
public sealed class DownloadUI : Component
{
    public const string TEMPLATE_PATH = "BuildIn/DownloadUI/DownloadUI";

    [Setting] public LayoutRect? Mask { get; set; }

    [Setting] public UITextControl? Numerator { get; set; }

    /// <param name="progress">From 0 to 1.</param>
    public void SetParameter(float progress)
    {
        Mask?.Transform.LocalScale = Mask.Transform.LocalScale with { X = progress };
        Numerator?.SetText(TextManager.Instance.GetText(Numerator.textID, (int)(progress * 100)));
    }
}
