using Tavi.Framework;
using Tavi.Market;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>
/// The presents that the server holds for the player: its own, those of friends and of events. It puts what is received into its copy of
/// the save, which then comes back; the game itself adds nothing.
/// </summary>
[Template("Adventure/Prefabs/Popup/Present/PresentBox")]
public sealed class PresentBox : MarketWindow
{
    /// <summary>With presents, and without any.</summary>
    const float Height = 930, LowHeight = 660;

    const string ReceiveAll = "PRESENT_ALL", NothingToReceive = "PRESENT_NONE";

    /// <summary>Copied for each present.</summary>
    [Part("MailItem")] readonly MailItem row = null!;
    [Part("Base")] readonly LayoutRect window = null!;
    [Part("Empty")] readonly SceneObject empty = null!;
    [Part("Bar")] readonly Slider bar = null!;
    [Part("Button_All")] readonly Button all = null!;
    [Part("Button_All/Label")] readonly UITextControl allWords = null!;

    readonly List<MailItem> rows = [];

    /// <summary>Something is being received.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>So many lives can be taken now.</summary>
    public static int RoomForLives => ParameterManager.Instance.GameParameter.HeartParameter is { IsInfinity: false } lives
        ? Math.Max(0, lives.HeartMaxCount - lives.Value) : 0;

    /// <summary>Asks how many presents there are.</summary>
    /// <param name="doneAction">Told whether the server has answered, and the number.</param>
    public static void RequestForItemCount(Action<bool, int> doneAction) => WebAccessor.Instance.Gift.GetItemCount(doneAction);

    protected override void OnCreate()
    {
        base.OnCreate();
        all.Clicked.Add(ReceiveAllItems);
        all.Object.SetActive(false);
        empty.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        if (rows.Count == 0 && !empty.IsActive)
            StartRoutine(RequestItem());
    }

    protected override void OnFrame()
    {
        bar.Object.SetActive(bar.Share < 1);
        var canReceive = rows.Exists(static row => row.CanReceive);
        all.IsInteractable = canReceive && !IsBusy;
        if ((canReceive || IsBusy || rows.Count == 0 ? ReceiveAll : NothingToReceive) is var words && words != allWords.textID)
            allWords.textID = words;
        base.OnFrame();
    }

    // ---- the list

    IEnumerator<Wait> RequestItem()
    {
        var isInStep = new Answer<bool>();
        StartRoutine(CheckSync(isInStep));
        yield return Wait.For(isInStep);
        if (!isInStep.Value)
            yield break;
        var list = Question.Insist(
            this, static () => new Answer<GiftController.GiftData?>(
                static take => WebAccessor.Instance.Gift.GetItems((_, data) => take(data))),
            static data => data is null);
        yield return Wait.For(list);
        if (list.Value is { } data)
            Show(data.Items);
        else
            Close();
    }

    public void Show(IReadOnlyList<GiftController.Item> presents)
    {
        foreach (var present in presents)
        {
            var added = row.Object.Copy(row.Transform.Parent).Get<MailItem>()!;
            added.Show(this, present);
            rows.Add(added);
        }
        empty.SetActive(rows.Count == 0);
        window.Resize(window.Size with { Y = rows.Count == 0 ? LowHeight : Height });
        all.Object.SetActive(rows.Count > 0);
    }

    // ---- receiving

    public void Receive(MailItem chosen) => Begin([chosen]);

    /// <summary>Everything, but only as many lives as there is room for.</summary>
    public void ReceiveAllItems()
    {
        var room = RoomForLives;
        Begin(rows.FindAll(row => !row.IsLife || room-- > 0));
    }

    void Begin(List<MailItem> chosen)
    {
        if (IsBusy || IsClosing || chosen.Count == 0 || AdventureManager.Running is not { } hub)
            return;
        IsBusy = true;
        // What has begun goes on without the window.
        hub.StartRoutine(Receive(hub, chosen));
    }

    IEnumerator<Wait> Receive(AdventureManager hub, List<MailItem> chosen)
    {
        var isReceived = new Answer<bool>();
        GiftController.Item[] presents = [.. chosen.Select(static row => row.Present)];
        hub.StartRoutine(chosen is [{ IsAskedLife: true }] ? Reply(hub, presents, isReceived) : Fetch(hub, presents, isReceived));
        yield return Wait.For(isReceived);
        EndWait();
        if (IsDestroyed)
            yield break;
        ItemArrival? arrival = null;
        if (isReceived.Value)
        {
            // Of a single one its row says enough, and the next one is tapped already.
            if (presents.Length > 1)
                arrival = ItemArrival.Show(presents.SelectMany(ContentsOf));
            foreach (var row in chosen)
            {
                row.Leave();
                yield return Wait.Seconds(0.06f);
            }
            while (!IsDestroyed && chosen.Exists(static row => !row.HasGone))
                yield return Wait.Frame;
            foreach (var row in chosen)
                row.OrNull()?.Object.Destroy();
            rows.RemoveAll(chosen.Contains);
        }
        // Nothing is said about an empty box while everybody looks at what was in it.
        while (!IsDestroyed && rows.Count == 0 && arrival.Exists())
            yield return Wait.Frame;
        IsBusy = false;
        // There may be more than one list holds.
        if (!IsDestroyed && rows.Count == 0)
            StartRoutine(RequestItem());
    }

    static IEnumerable<(MarketItem, int)> ContentsOf(GiftController.Item present) => present.ItemID == (int)MarketItem.Heart
        ? [(MarketItem.Heart, present.ItemCount)]
        : new ProductItem([new(present.ItemID, present.ItemCount)]).Items;

    /// <summary>Sends a friend the life that was asked for, and puts the request away.</summary>
    IEnumerator<Wait> Reply(AdventureManager hub, GiftController.Item[] request, Answer<bool> answer)
    {
        var texts = TextManager.Instance;
        var sent = Question.Insist(
            hub, () => new Answer<FacebookAppRequestResult>(take => SDKManager.Instance.Facebook.AppRequest(
                texts.GetText("UT0139"), texts.GetText("UT0140"), FacebookAppRequestType.AllUsers, [request[0].FromName], take)),
            static result => result == FacebookAppRequestResult.Error);
        yield return Wait.For(sent);
        if (sent.Value == FacebookAppRequestResult.Success)
            hub.StartRoutine(Fetch(hub, request, answer));
        else
            answer.Take(false);
    }

    /// <summary>Sends the save, lets the server put the presents into it, and fetches it.</summary>
    IEnumerator<Wait> Fetch(AdventureManager hub, GiftController.Item[] presents, Answer<bool> answer)
    {
        BeginWait();
        var isSent = new Answer<bool>();
        hub.StartRoutine(hub.UploadSaveData(isSent));
        yield return Wait.For(isSent);
        if (isSent.Value)
        {
            var isGiven = Question.Insist(hub, () => new Answer<bool>(take => Ask(presents, take)), static isGiven => !isGiven);
            yield return Wait.For(isGiven);
            if (isGiven.Value)
            {
                hub.StartRoutine(hub.DownloadSaveData(answer));
                yield return Wait.For(answer);
                hub.UI?.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, true);
            }
        }
        answer.Take(false);
    }

    static void Ask(GiftController.Item[] presents, Action<bool> answered)
    {
        var server = WebAccessor.Instance.Gift;
        if (presents is [var one])
            // One that the server refuses is not there any more, and leaves the list as well.
            server.ReceiveItem(one, (isDone, why) => answered(isDone || why.Length > 0));
        else
            server.ReceiveItems(presents.Select(static item => item.ConvertItem()), (isDone, _) => answered(isDone));
    }
}
