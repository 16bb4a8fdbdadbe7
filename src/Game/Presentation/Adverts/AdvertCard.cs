using System.Globalization;

namespace Tavi.Presentation;

/// <summary>A card over everything, which counts its seconds down and goes.</summary>
[Template("BuildIn/Advert/Advert")]
public sealed class AdvertCard : Component
{
    [Part("Seconds/Words")] readonly Text seconds = null!;

    /// <summary>Tells that a tap ends it early.</summary>
    [Part("Closer")] readonly SceneObject closer = null!;

    float length, shown;
    bool mayClose;
    Action<float> closed = static _ => { };

    /// <param name="mayClose">A tap ends it early.</param>
    /// <param name="closed">Told how long it was shown.</param>
    /// <returns>False when there is no card to show.</returns>
    public static bool Show(float length, bool mayClose, Action<float> closed)
    {
        if (World.Current.Make<AdvertCard>() is not { } card)
            return false;
        (card.length, card.mayClose, card.closed) = (length, mayClose, closed);
        card.closer.SetActive(mayClose);
        Sight.Show(card.Object);
        BackKeyManager.Instance.AddListener(nameof(AdvertCard), BackKeyManager.Priority.Dialog, card.Skip);
        return true;
    }

    /// <summary>What a tap does.</summary>
    public void Skip()
    {
        if (mayClose)
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        shown += World.Clock.UnscaledDelta;
        seconds.Words = ((int)Math.Ceiling(Math.Max(0, length - shown))).ToString(CultureInfo.InvariantCulture);
        if (shown >= length)
            Object.Destroy();
    }

    protected override void OnDestroyed()
    {
        BackKeyManager.Instance.RemoveListener(nameof(AdvertCard));
        closed(shown);
    }
}
