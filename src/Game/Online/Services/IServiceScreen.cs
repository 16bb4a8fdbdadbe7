namespace Tavi.Online;

/// <summary>Where the services outside the game show something to the player.</summary>
public interface IServiceScreen
{
    /// <summary>This version of the game is too old for its server.</summary>
    void TellUpgrade();

    void TellMaintenance();

    /// <param name="mayClose">A tap ends it early.</param>
    /// <param name="closed">Told how long it was shown.</param>
    /// <returns>False when there is no advert to show.</returns>
    bool ShowAdvert(float seconds, bool mayClose, Action<float> closed);
}
