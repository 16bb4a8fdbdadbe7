using Tavi.Online;

namespace Tavi.Presentation;

/// <summary>Opens the terms of use in the system's browser.</summary>
public sealed class TermsOfServiceButton : Component
{
    public void OpenTermsOfService() => World.Current.OpenPage(URLConfig.PageURL("terms"));
}
