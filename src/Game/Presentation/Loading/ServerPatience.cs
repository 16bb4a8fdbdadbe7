using Tavi.Online;

namespace Tavi.Presentation;

/// <summary>
/// How long a way through the game waits for the servers: all in all, or since they were heard last where it cannot go on without them. A
/// connection that swallows every question must not hold the player up: the game goes on without the answers, as if there were no network,
/// until the servers are heard again.
/// </summary>
public sealed class ServerPatience
{
    const float Most = 8, Least = 3;

    float left;
    bool isNeeded;
    int answers;

    /// <param name="isNeeded">
    /// The way ends here without the servers. Otherwise everything is on the device, and servers that are silent already are not waited for.
    /// </param>
    public void Renew(bool isNeeded = false) =>
        (this.isNeeded, left) = (isNeeded, isNeeded ? Most : SDKManager.Instance.Variables.IsSilent ? 0 : Least);

    public IEnumerator<Wait> For(ILoad answer) => While(() => !answer.IsDone);

    /// <summary>While a dialog is open, it is the player who is waited for.</summary>
    public IEnumerator<Wait> While(Func<bool> isMissing)
    {
        while (isMissing() && left > 0)
        {
            yield return Wait.Frame;
            if (isNeeded && answers != World.Current.Network.Answers)
                // Servers on a slow line are not silent.
                (answers, left) = (World.Current.Network.Answers, Most);
            if (!MessageDialogManager.Instance.IsOpen)
                left -= World.Current.Clock.UnscaledDelta;
        }
        if (isMissing())
            SDKManager.Instance.Variables.NoteSilence();
    }
}
