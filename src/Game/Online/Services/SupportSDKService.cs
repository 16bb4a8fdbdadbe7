namespace Tavi.Online;

/// <summary>The questions that are asked most, as a page of the services.</summary>
public sealed class SupportSDKService : ISupportSDKService
{
    public void FAQ() => Open("");

    public void FAQSection(string sectionPublishId) => Open(sectionPublishId);

    public void FAQSingle(string questionPublishId) => Open(questionPublishId);

    /// <param name="place">A group or a question on the page.</param>
    static void Open(string place) => World.Current.OpenPage(URLConfig.PageURL("help", place));
}
