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

    /// <summary>Seconds: in all, and since the last answer. The longer ones count.</summary>
    float left, leftForNext;

    bool isNeeded, isWanted;
    int answers;

    /// <param name="isNeeded">
    /// The way ends here without the servers. Otherwise everything is on the device, and servers that are silent already are not waited
    /// for.
    /// </param>
    /// <param name="isWanted">They may have better than what is on the device: as long as they answer, they are waited for.</param>
    public void Renew(bool isNeeded = false, bool isWanted = false)
    {
        (this.isNeeded, this.isWanted, answers) = (isNeeded, isWanted, World.Current.Network.Answers);
        (left, leftForNext) = (isNeeded ? Most : SDKManager.Instance.Variables.IsSilent ? 0 : Least, 0);
    }

    /// <summary>What was wanted has been told.</summary>
    public void EndWish() => (isWanted, leftForNext) = (false, isNeeded ? leftForNext : 0);

    public IEnumerator<Wait> For(ILoad answer) => While(() => !answer.IsDone);

    /// <summary>While a dialog is open, it is the player who is waited for.</summary>
    public IEnumerator<Wait> While(Func<bool> isMissing)
    {
        while (isMissing() && Math.Max(left, leftForNext) > 0)
        {
            yield return Wait.Frame;
            if (answers != World.Current.Network.Answers)
                // Servers on a slow line are not silent.
                (answers, leftForNext) = (World.Current.Network.Answers, isNeeded ? Most : isWanted ? Least : 0);
            if (!MessageDialogManager.Instance.IsOpen)
                (left, leftForNext) = (left - World.Current.Clock.UnscaledDelta, leftForNext - World.Current.Clock.UnscaledDelta);
        }
        if (isMissing())
            SDKManager.Instance.Variables.NoteSilence();
    }
}
