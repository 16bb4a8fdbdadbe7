namespace Tavi.Online;

/// <summary>Answers players' questions.</summary>
public interface ISupportSDKService
{
    /// <summary>Opens the questions that are asked most.</summary>
    void FAQ();

    /// <summary>Opens one group of them.</summary>
    void FAQSection(string sectionPublishId);

    void FAQSingle(string questionPublishId);
}
