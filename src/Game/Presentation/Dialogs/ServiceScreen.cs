using Tavi.Online;

namespace Tavi.Presentation;

/// <summary>The dialogs and cards of the services outside the game.</summary>
public sealed class ServiceScreen : IServiceScreen
{
    public void TellUpgrade() => MessageDialogCreator.ShowUpgrade(static () => World.Current.OpenPage(URLConfig.MarketURL()));

    public void TellMaintenance() => MessageDialogCreator.Maintenance();

    public bool ShowAdvert(float seconds, bool mayClose, Action<float> closed) => AdvertCard.Show(seconds, mayClose, closed);
}
