using Tavi.Framework;

namespace Tavi.Presentation;

/// <summary>Asks a new player to agree to the terms, which can be read here.</summary>
[Template("BuildIn/StartUpInformation/StartUpInformation")]
public sealed class UIStartUpInformationController : ClosingWindow
{
    readonly Answer<bool> isAgreed = new();
    bool hasAgreed;

    [Setting] public UIWebViewPaperWindowController.ViewProperty termsViewProperty { get; set; } = new();

    [Setting] public UIWebViewPaperWindowController.ViewProperty policyViewProperty { get; set; } = new();

    /// <summary>Opens the window. The answer comes when it has closed: whether the player agrees.</summary>
    public static Answer<bool> Open() =>
        World.Current.Make<UIStartUpInformationController>()?.isAgreed ?? new Answer<bool>(static take => take(true));

    public void OpenTerms() => UIWebViewPaperWindowController.Open(0, termsViewProperty, policyViewProperty);

    public void OpenPolicy() => UIWebViewPaperWindowController.Open(1, termsViewProperty, policyViewProperty);

    /// <summary>The player agrees.</summary>
    public void Agree()
    {
        hasAgreed = true;
        Close();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        BackKeyManager.Instance.AddListener(nameof(UIStartUpInformationController), BackKeyManager.Priority.Dialog, Close);
    }

    protected override void OnDestroyed()
    {
        BackKeyManager.Instance.RemoveListener(nameof(UIStartUpInformationController));
        isAgreed.Take(hasAgreed);
    }
}
