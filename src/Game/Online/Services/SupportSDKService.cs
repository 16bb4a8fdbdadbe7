using Tavi.Storage;

namespace Tavi.Online;

/// <summary>The questions that are asked most, as a page of the services.</summary>
public sealed class SupportSDKService : ISupportSDKService
{
    public void FAQ() => World.Current.OpenPage($"{URLConfig.Host}/help?language={ParameterManager.Instance.GetLanguage()}");
}
