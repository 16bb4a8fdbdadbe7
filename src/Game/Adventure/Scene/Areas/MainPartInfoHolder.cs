using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Online;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Somebody or something in the place that the player can tap: to hear a word, to open a mission, or to find a coin.</summary>
[Template("Item/MainPartObject")]
public sealed class MainPartInfoHolder : Component
{
    const string CoinSound = "Sound/SE/SE_A_C008_N001_V001", Touched = "Touched";
    const float CoinVolume = 0.7f, LargestMark = 1.35f, MarkRoom = 1.2f, FadeTime = 0.25f;

    static readonly WorldLocal<HashSet<string>> Heard = new();

    /// <summary>How much everybody has said of what they have to say.</summary>
    static readonly WorldLocal<Dictionary<string, int>> Said = new();

    [Part("Object")] readonly Animator place = null!;
    [Part("Shadow")] readonly Transform shadow = null!;
    [Part("Touch")] readonly BoxCollider touch = null!;
    [Part("Mark")] readonly CircleCollider markTouch = null!;
    [Part("Balloon")] readonly Animator mark = null!;
    [Part("IdeaBalloon")] readonly SceneObject openMark = null!;
    [Part("NotEnoughIdeaBalloon")] readonly SceneObject dearMark = null!;
    [Part("Sparkle")] readonly ParticleSystem sparkle = null!;
    [Part("CoinBurst")] readonly SceneObject coinBurst = null!;
    [Part("CoinBurst/Count/Words")] readonly Text count = null!;
    [Part("Coins")] readonly ThrowSpriteManager coins = null!;
    [Part("Speech")] readonly SpeechBalloon speech = null!;

    public enum InfoType
    {
        Character = 0, Item = 1, BackgroundTap = 2
    }

    readonly List<BoxCollider> touches = [];
    Animator? ownAnimator;
    CharacterPatternController? person;
    Vector2 markPlace;
    bool hasGone;

    public MainPartObjectInfo Info { get; private set; } = null!;

    /// <summary>Who lies in front is touched first.</summary>
    public int Layer { get; private set; }

    public bool CanTap { get; set; } = true;

    /// <summary>People step out of the picture while something else needs it.</summary>
    public bool IsHere
    {
        get;
        set
        {
            field = value;
            if (value && hasGone)
                Object.SetActive(true);
        }
    } = true;

    public string ScenarioInfoID { get; private set; } = "";

    public Vector3 IconWorldPos => mark.Transform.Position;

    /// <summary>What nobody's words should cover: all of somebody but the legs.</summary>
    public Spot Bust => new(ToWorld(touch.Offset - touch.Size * new Vector2(0.5f, 0.15f)), ToWorld(touch.Offset + touch.Size / 2));

    /// <summary>There is a coin here that the player has not found yet.</summary>
    public bool HasCoin => Info.CoinFlag.Length > 0 && !ParameterManager.Instance.GetScenarioFlag(Info.CoinFlag);

    /// <summary>There is something here that the player has not found yet: a coin, or what is to be heard of a thing.</summary>
    public bool HasSecret => HasCoin || Info.InfoType == InfoType.Item && IsHaveOtherID && ScenarioInfoID.Length == 0
        && Heard.Value?.Contains(Info.InfoID) != true;

    /// <summary>There is something that it can say now.</summary>
    public bool IsHaveOtherID => Line.Length > 0;

    /// <summary>Whoever offers a mission speaks of that while it is open.</summary>
    string Line => ScenarioInfoID.Length > 0 && Info.HaveMissionOtherID.Length > 0 && Hub.Tables.IsOpen(ScenarioInfoID)
        ? Info.HaveMissionOtherID
        : Info.OtherID;

    static AdventureManager Hub => AdventureManager.Instance;

    string ButtonActionName => $"{nameof(MainPartInfoHolder)}_ButtonAction_{Info.InfoID}";

    /// <param name="template">The person or thing itself.</param>
    public void SetParameter(MainPartObjectInfo info, SceneObject template, int layer)
    {
        (Info, Layer) = (info, layer);
        var thing = template.Copy(place.Transform);
        if (info.InfoType == InfoType.Item)
            ownAnimator = thing.Get<Animator>();
        var light = Hub.AdventureScene?.AdventureBackground?.PeopleLight ?? Color.White;
        person = thing.Get<CharacterPatternController>();
        person?.Tint = light;
        // What shines by itself has an animation of its colour.
        thing.Transform.Find("Picture")?.Object.Get<SpriteRenderer>()?.Color = light;
        touches.Add(touch);
        if (thing.Get<AreaDeployInfo>() is { } form)
        {
            thing.Transform.LocalPosition += form.Middle;
            thing.Transform.LocalScale *= form.Scale;
            foreach (var (index, (center, size)) in form.TapCenters.Zip(form.TapSizes).Index())
            {
                if (index > 0)
                    touches.Add(touch.Object.Add<BoxCollider>());
                (touches[index].Offset, touches[index].Size) = (center, size);
            }
            sparkle.Transform.LocalPosition = new Vector3(touch.Offset, 0);
            markPlace = form.MarkPlace;
            markTouch.Transform.LocalPosition = speech.Transform.LocalPosition = new Vector3(markPlace, 0);
            shadow.Object.SetActive(form.HasShadow);
            shadow.LocalScale = form.ShadowScale;
        }
        if (Hub.AdvParameter.GetScenarioInfo(info.ScenarioInfoID) is { } mission)
        {
            ScenarioInfoID = info.ScenarioInfoID;
            var isAffordable = ParameterManager.Instance.GetSparkleNum() >= mission.IdeaPoint;
            openMark.SetActive(isAffordable);
            dearMark.SetActive(!isAffordable);
        }
        Hub.Gate.EntryButtonActiveAction(ButtonActionName, SwitchTaps);
    }

    /// <summary>
    /// The mark is there to be tapped, and makes way for words and for whatever the player has to look at. Over a thing that has grown with
    /// the picture it stays in sight, and as large as all others.
    /// </summary>
    protected override void OnLateFrame()
    {
        Fade();
        mark.Object.SetActive(ScenarioInfoID.Length > 0 && !speech.IsOpen && IsHere && Hub.Gate.IsPlaceFree);
        if (!mark.Object.IsActive || Camera.Main is not { } camera)
            return;
        var scale = Transform.WorldScale.Y;
        var highest = (camera.Transform.Position.Y + camera.ViewSize.Y / 2 - MarkRoom - Transform.Position.Y) / scale;
        markTouch.Transform.LocalPosition = new Vector3(markPlace.X, MathF.Min(markPlace.Y, highest), 0);
        markTouch.Transform.LocalScale = new Vector3(new Vector2(MathF.Min(1, LargestMark / scale)), 1);
    }

    void Fade()
    {
        if (person is null || person.Presence == (IsHere ? 1 : 0))
            return;
        person.Presence = Math.Clamp(person.Presence + (IsHere ? 1 : -1) * Global.DeltaTime / FadeTime, 0, 1);
        shadow.Object.Get<SpriteRenderer>()!.Color = Color.White.WithAlpha(person.Presence);
        hasGone = person.Presence == 0;
        Object.SetActive(!hasGone);
    }

    Vector2 ToWorld(Vector2 point) => Vector3.Transform(new Vector3(point, 0), touch.Transform.ToWorld).AsVector2();

    void SwitchTaps(bool isOn) => CanTap = isOn;

    protected override void OnDestroyed() => AdventureManager.GetInstance()?.Gate.RemoveButtonActiveAction(ButtonActionName, SwitchTaps);

    /// <summary>The touch lies on it, or on the mark of its mission, for which words may just have taken the place.</summary>
    public bool IsUnder(Vector3 point) => CanTap && IsHere && Object.IsActiveInScene
        && (Touches(point) || (mark.Object.IsActive || ScenarioInfoID.Length > 0 && speech.IsUnseen) && markTouch.Contains(point));

    bool Touches(Vector3 point)
    {
        foreach (var touch in touches)
            if (touch.Contains(point))
                return true;
        return false;
    }

    public void SetPointedAt(bool isPointedAt) => place.SetBool("PointedAt", isPointedAt);

    /// <summary>The touch lies on what it says.</summary>
    public bool SaysAt(Vector3 point) => speech.IsUnder(point);

    /// <summary>The mark of its mission hops. False when it has none, or it is hopping already.</summary>
    public bool DoHighlightIcon()
    {
        if (!mark.IsRunning || !openMark.IsActive || !mark.Is("Wait"))
            return false;
        mark.Play("Highlight");
        return true;
    }

    public void Sparkle(bool isOn)
    {
        if (isOn)
            sparkle.Play();
        else
            sparkle.Stop();
    }

    public void TapAction()
    {
        if (ownAnimator?.HasState(Touched) == true)
            ownAnimator.Play(Touched);
        else
            place.Play(Touched);
        (Heard.Value ??= []).Add(Info.InfoID);
        if (HasCoin)
            TakeCoin();
        else if (ScenarioInfoID.Length > 0)
        {
            Hub.UI?.PopupUI.SetMissionDialog(ScenarioInfoID);
            return;
        }
        if (IsHaveOtherID)
            PlayMessage();
    }

    void TakeCoin()
    {
        var player = ParameterManager.Instance;
        if (Hub.Tables.ScenarioFlagDataBase.GetData(Info.CoinFlag) is not { } flag
            || !int.TryParse(flag.OtherData, CultureInfo.InvariantCulture, out var amount) || amount < 0)
            return;
        player.SetScenarioFlag(Info.CoinFlag, true);
        var alike = Hub.Tables.ScenarioFlagDataBase.GetDataArray().Where(other => other.GroupName == flag.GroupName).ToList();
        count.Words = $"{alike.Count(other => player.GetScenarioFlag(other.Key))}/{alike.Count}";
        player.AddCoinNum(amount);
        InventoryLogManager.Instance.AddItemLog(
            ItemType.FreeCoin, amount, player.GameParameter.CoinParameter.FreeCoins, FluctuationType.BackgroundTap, Info.InfoID,
            Hub.Tables.ScenarioProgressDataBase.TryGetData(player.GetScenarioProgress(), out var step) ? step.Key : "");
        LogEventManager.Instance.GetCoinLogEvent(amount, GetCoinType.Adventure);
        Hub.DoSaveGameParameter();
        Hub.UI?.SetParameterUINumUpdate(UIAdventure.eParameterUIType.Coin, true);
        Sparkle(false);
        coinBurst.SetActive(true);
        FlyToCounter();
        if (ResourceManager.Instance.GetResource<Sound>(CoinSound) is { } sound)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal, CoinVolume);
    }

    /// <summary>In front of the screen, and so no longer a part of the place.</summary>
    void FlyToCounter()
    {
        if (Hub.UI?.UICoin.Transform.Find("Icon") is not { } purse || coins.Object.Copy().Get<ThrowSpriteManager>() is not { } flight)
            return;
        flight.Transform.Position = sparkle.Transform.Position;
        flight.targetPos = new Vector2(purse.Position.X, purse.Position.Y);
        flight.ThrowStart();
    }

    /// <summary>Says its line: people in a balloon of their own, things through whom they belong to.</summary>
    public void PlayMessage()
    {
        var text = NextLine();
        if (!PlayMessageBalloon(text, text))
            Hub.UI?.MainPartUI?.PlayPopUpMessageCheckCharaID(text, Info.CharaID, Info.IconID, text);
    }

    /// <param name="stCanSpeakCheckID">Nobody says the same twice in a row.</param>
    public bool PlayMessageBalloon(string stTextID, string stCanSpeakCheckID)
    {
        if (Info.InfoType != InfoType.Character || !IsHere || Hub.UI?.MainPartUI?.PopUpWindow is not { } words
            || !words.CanSpeak(stCanSpeakCheckID))
            return false;
        words.EntrySpeak(stCanSpeakCheckID, () => speech.Open(TextManager.Instance.GetText(stTextID)), speech.Close);
        return true;
    }

    /// <summary>
    /// Whoever has more to say goes on with it: after the text X comes X_2, then X_3, then X again. On the next day they begin with X_2.
    /// </summary>
    string NextLine()
    {
        var (line, said) = (Line, Said.Value ??= []);
        var count = 1;
        while (TextManager.Instance.TryGetText($"{line}_{count + 1}", out _))
            count++;
        var turn = said.TryGetValue(line, out var last) ? last + 1 : VillageDays.CountMeetings(Hub.Tables.ScenarioProgressDataBase);
        said[line] = turn %= count;
        return turn > 0 ? $"{line}_{turn + 1}" : line;
    }
}
