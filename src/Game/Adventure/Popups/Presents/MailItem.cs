/*
 * Fills one row of the present box and keeps its button in step with the box. PresentBox copies
 * the row and calls Show before anything else here reads the present or the box. From then on
 * OnFrame decides whether the button works and what it says, and a tap hands the row back to the
 * box. Once the present is received, the box calls Leave and waits for HasGone before it destroys
 * the row.
 */
using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>A present in the box, or a friend who asks for a life.</summary>
public sealed class MailItem : Component
{
    const int AskedLife = -2, MostShown = 99;
    const float Raised = 18, Lowered = 11, Aside = 34;
    const string Receive = "UT0074", SendLife = "UT0075", DaysLeft = "UT0076", LivesFull = "UT0077", NoLimit = "UT0078";

    [Part("Icon")] readonly Image icon = null!;
    [Part("Count")] readonly Text count = null!;
    [Part("Title")] readonly Text title = null!;
    [Part("Message")] readonly Text message = null!;
    [Part("Days")] readonly Text days = null!;
    [Part("Button_Receive")] readonly Button button = null!;
    [Part("Button_Receive/Label")] readonly UITextControl label = null!;
    [Part] readonly Animator animator = null!;

    PresentBox box = null!;

    public GiftController.Item Present { get; private set; } = null!;

    public bool IsAskedLife => Present.ItemID == AskedLife;

    public bool IsLife => Present.ItemID == (int)MarketItem.Heart;

    /// <summary>
    /// Only lives depend on room. RoomForLives is 0 at full lives and also while lives are
    /// unlimited, so a life waits in both cases; a friend's request has another id and passes.
    /// </summary>
    public bool CanReceive => !IsLife || PresentBox.RoomForLives > 0;

    /// <summary>Its last movement has been played.</summary>
    public bool HasGone => animator.Is("Gone");

    public void Show(PresentBox box, GiftController.Item present)
    {
        (this.box, Present) = (box, present);
        var item = (MarketItem)present.ItemID;
        icon.Sprite = IsAskedLife ? World.Assets.Load<Sprite>("Common/Images/Icon/Mail") : ItemSlot.PictureOf(item);
        count.Object.SetActive(!IsAskedLife && !IsLife);
        // Coins are written in full with group separators. Of other countable items 99 stays "99"
        // and 100 becomes "99+".
        count.Words = item >= MarketItem.InfinityLife ? ItemSlot.TextOf(item, present.ItemCount)
            : item != MarketItem.FreeCoin && present.ItemCount > MostShown
            ? $"{MostShown}+" : present.ItemCount.ToString("#,0", CultureInfo.CurrentCulture);
        // These shifts add to the current position, so Show must run once per copy.
        if (item >= MarketItem.InfinityLife)
        {
            // The sign for "without limit" stands at the lower edge of these pictures, and their time below it.
            icon.Transform.LocalPosition += new Vector3(0, Raised, 0);
            count.Transform.LocalPosition -= new Vector3(Aside, Lowered, 0);
        }
        title.Words = present.Title;
        message.Words = CreateMessage();
        // Whole days left, plus one: 36 hours give 1 + 1 = 2, and an expired present still gives
        // 1. A date that does not parse counts as no limit.
        days.Words = DateTime.TryParseExact(present.ExpireAt, "yyyy-MM-dd'T'HH:mm:ss'Z'", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var end)
            ? TextManager.Instance.GetText(DaysLeft, Math.Max(0, (end - TimeManager.Instance.ServerUTCTime()).Days) + 1)
            : TextManager.Instance.GetText(NoLimit);
        Object.SetActive(true);
    }

    /// <summary>It is received: whatever lies below moves up.</summary>
    public void Leave() => animator.SetTrigger("Close");

    protected override void OnCreate() => button.Clicked.Add(() => box.Receive(this));

    protected override void OnFrame()
    {
        button.IsInteractable = !box.IsBusy && CanReceive;
        if ((IsAskedLife ? SendLife : CanReceive ? Receive : LivesFull) is var words && words != label.textID)
            label.textID = words;
        // The sender's name may still be on its way.
        if (message.Words.Length == 0)
            message.Words = CreateMessage();
    }

    /// <summary>
    /// Returns an empty text while the sender's name is unknown, which makes OnFrame ask again in
    /// the next frame.
    /// </summary>
    string CreateMessage()
    {
        if (Present.FromName.Length == 0 || !Present.Message.Contains("{0}", StringComparison.Ordinal))
            return Present.Message;
        var name = SDKManager.Instance.Facebook.GetName(Present.FromName);
        return name.Length > 0 ? TextManager.Fill(Present.Message, name) : "";
    }
}
