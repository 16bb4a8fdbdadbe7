using Tavi.Online;

namespace Tavi.Presentation;

/// <summary>Lets its button open the answers to players' questions: all, a group of them, or one.</summary>
public sealed class ButtonOpenSupportService : Component
{
    public enum SupportType
    {
        Top = 0, FAQSection = 1, FAQSingle = 2
    }

    [Setting] public SupportType Type { get; set; }

    /// <summary>Which group or question.</summary>
    [Setting] public string PublishId { get; set; } = "";

    protected override void OnCreate() => Object.Get<Button>()?.Clicked.Add(Open);

    void Open()
    {
        var support = SDKManager.Instance.Support;
        switch (Type)
        {
            case SupportType.Top:
                support.FAQ();
                break;
            case SupportType.FAQSection:
                support.FAQSection(PublishId);
                break;
            case SupportType.FAQSingle:
                support.FAQSingle(PublishId);
                break;
        }
    }
}
