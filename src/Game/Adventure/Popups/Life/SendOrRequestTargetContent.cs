/*
 * Fills one row with a friend's name, tick and portrait, and passes changes of the tick to the
 * callback given to Show. Portraits are kept by friend id in a dictionary that the rows share, so
 * a friend seen before needs no second fetch.
 */
using Tavi.Online;

namespace Tavi.Adventure;

/// <summary>A friend in the list. The portrait comes when it has been fetched.</summary>
public sealed class SendOrRequestTargetContent : Component
{
    static readonly WorldLocal<Dictionary<string, Sprite>> Portraits = new();

    [Part("Name")] readonly Text name = null!;
    [Part("Portrait")] readonly Image portrait = null!;
    [Part] readonly Toggle toggle = null!;

    Action<bool>? changed;
    Routine? fetch;

    protected override void OnCreate() => toggle.Changed.Add(isOn => changed?.Invoke(isOn));

    public void Show(FacebookFriend friend, bool isChosen, Action<bool> changed)
    {
        this.changed = changed;
        name.Words = friend.Name;
        toggle.Set(isChosen, tells: false);
        // Ends the fetch for the friend shown before, whose picture could otherwise land on this
        // one.
        TextureGetterForURL.StopRoutine(fetch);
        var known = Portraits.Value ??= [];
        SetSprite(known.GetValueOrDefault(friend.Id));
        if (!known.ContainsKey(friend.Id))
            fetch = TextureGetterForURL.GetCreateSprite(SDKManager.Instance.Facebook.GetUserIconURL(friend.Id), (_, sprite) =>
            {
                // A failed fetch is not remembered, so the next Show tries again.
                if (sprite is null)
                    return;
                known[friend.Id] = sprite;
                SetSprite(sprite);
            });
    }

    void SetSprite(Sprite? sprite)
    {
        portrait.Sprite = sprite;
        portrait.Object.SetActive(sprite is not null);
    }

    protected override void OnDestroyed() => TextureGetterForURL.StopRoutine(fetch);
}
