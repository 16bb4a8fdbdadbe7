using System.Numerics;
using Tavi.MasterData;

namespace Tavi.Adventure;

/// <summary>
/// The people of a scene: who is there and where, with which face, and how they are lit. Whoever is not there is left alone.
/// </summary>
public sealed class CharacterCommands(LuaEventController bridge)
{
    const float LightTime = 0.15f;

    /// <summary>
    /// Whoever listens stands back in a light, cool shade: faces keep their colours, and one sees at a glance who speaks.
    /// </summary>
    static readonly Color Grey = LuaEventController.GetColorToString("grey"), Listening = new(0.95f, 0.955f, 0.985f);

    AdventureManager Hub => bridge.Hub;

    public ScenarioCharacterManager? Stage => Hub.AdventureScene?.AdventureScenarioPart?.CharaManager;

    // ---- coming and going

    /// <summary>Begins to load somebody with one drawing. They come as listeners, unseen until their drawing is asked for.</summary>
    [Command]
    public bool LoadCharacter(string stCharacterID, int nPatternNum)
    {
        if (Stage is not { } stage || FindPattern(stCharacterID, nPatternNum) is not { } pattern)
            return true;
        var isNew = !stage.DicCharacter.ContainsKey(stCharacterID);
        stage.RequestLoad(LuaEventController.GetCharacterPath(pattern), pattern, stCharacterID);
        stage.LoadStart();
        bridge.AddLoad(IsThere);
        bridge.LoadedCharacters.TryAdd(stCharacterID, Find(stCharacterID)!);
        return true;

        bool IsThere()
        {
            if (!stage.IsLoaded())
                return false;
            if (isNew)
                Listen(stCharacterID, 0);
            return true;
        }
    }

    [Command]
    public void ChangeCharacterPattern(string stCharaID, int nPatternNum)
    {
        if (FindPattern(stCharaID, nPatternNum) is { } pattern)
            Stage?.ChangePattern(pattern, stCharaID);
    }

    [Command]
    public void ScenarioCharacterSetActive(string stCharaName, bool bIsSetActive)
    {
        if (!bIsSetActive)
            StopScenarioCharacterAnimation(stCharaName);
        Stage?.CharacterSetActive(stCharaName, bIsSetActive);
    }

    // ---- where they stand

    [Command]
    public bool SetFixedPosition(string stCharaName, int nPosIndex, float fMoveTime) =>
        Stage?.RequestMoveCharacter(stCharaName, nPosIndex, fMoveTime) == true;

    [Command]
    public bool CharacterMoveOrder(string stCharaName, float fSetXPos, float fSetYPos, float fMoveTime) =>
        Stage?.MoveOnStage(stCharaName, new Vector2(fSetXPos, fSetYPos), fMoveTime) == true;

    [Command] public bool SetCharacterFrontDrawing(string stCharaName, bool bIsDo) => Stage?.SetFrontDrawing(stCharaName, bIsDo) == true;

    [Command] public void SetScenarioCharacterReverse(string stCharaName, bool bIsReverse) => Stage?.SetReverse(stCharaName, bIsReverse);

    // ---- how they look

    [Command]
    public void SetScenarioCharacterAlpha(string stCharaName, float fSetAlpha, float fTime) =>
        Stage?.SetAlpha(stCharaName, fSetAlpha, fTime);

    [Command]
    public void SetScenarioCharacterColor(string stCharaName, string fSetColor, float fTime) =>
        Colour(stCharaName, LuaEventController.GetColorToString(fSetColor), fTime);

    [Command]
    public void SetScenarioCharacterColorRGB(string stCharaName, float fSetR, float fSetG, float fSetB, float fTime) =>
        Colour(stCharaName, new Color(fSetR, fSetG, fSetB), fTime);

    [Command] public void PlayScenarioCharacterAnimation(string stCharaName) => Live(stCharaName)?.PlayAnimation();

    [Command] public void StopScenarioCharacterAnimation(string stCharaName) => Live(stCharaName)?.StopAnimation();

    [Command] public void DoLipSync(string stCharaName) => Live(stCharaName)?.DoLipSync();

    /// <summary>Somebody speaks for as long as it is written, and everybody else listens to them.</summary>
    /// <param name="isCalling">They are at the other end of the telephone.</param>
    public void Speak(string speaker, bool movesLips, bool isCalling)
    {
        var phone = bridge.Get<PhoneCommands>();
        // Words and looks go to where people will stand.
        Stage?.Arrange();
        var place = isCalling ? phone.PlaceX : Live(speaker)?.Destination.X;
        Stage?.SetSpeaker(isCalling ? "" : speaker);
        foreach (var (name, character) in Stage?.DicCharacter ?? new Dictionary<string, CharacterController>())
        {
            var isSpeaker = name == speaker && !isCalling;
            if (isSpeaker)
                Light(name, Color.White, LightTime);
            else
                Listen(name, LightTime);
            character.LookAt(isSpeaker ? null : place);
        }
        if (!movesLips || (isCalling ? phone.Live(speaker) : Live(speaker)) is not { } person)
            return;
        person.DoLipSync(() => !Hub.Taps.CheckWritingDone());
        if (Hub.UI?.ScenarioPartUI.IsFastMode != true)
            person.BeginToSpeak();
    }

    /// <summary>Brighter than white is a light of one's own.</summary>
    void Colour(string name, Color color, float time)
    {
        var shines = color.R > 1 && color.G > 1 && color.B > 1;
        Stage?.SetShining(name, shines);
        Light(name, shines ? Color.White : color, time);
    }

    /// <summary>Who is lit white comes to life, who is lit grey rests; other colours only colour.</summary>
    void Light(string name, Color color, float time)
    {
        if (Live(name) is not { } character)
            return;
        character.SetColor(color, time);
        if (color == Grey)
            character.StopAnimation();
        else if (color == Color.White)
            character.PlayAnimation();
    }

    void Listen(string name, float time)
    {
        Live(name)?.SetColor(Listening, time);
        Live(name)?.StopAnimation();
    }

    // ---- what is still under way

    [Command] public bool IsActionDone(string stCharaName) => Hub.Taps.CheckActionDone(stCharaName);

    [Command] public bool IsActionDoneAllCharacter() => Hub.Taps.CheckCharacterActionDone();

    [Command] public bool IsScenarioCharaFadeDone(string stCharaName) => Hub.Taps.CheckScenarioCharaFadeDone(stCharaName);

    // ---- finding them

    /// <summary>Where somebody stands who can be seen.</summary>
    public float? PlaceX(string name) => Live(name) is { IsSeen: true } person ? person.Destination.X : null;

    /// <summary>Where everybody stands who can be seen.</summary>
    public IEnumerable<float> Places =>
        Stage?.DicCharacter.Values.Where(static person => person.IsSeen).Select(static person => person.Destination.X) ?? [];

    /// <summary>The first of some places that is so far away from all people, or the one that is farthest.</summary>
    public static float FreePlace(IEnumerable<float> people, float room, params float[] places) =>
        places.MaxBy(place => people.Select(person => MathF.Abs(person - place)).Append(room).Min());

    public CharacterController? Live(string name) => Stage?.DicCharacter.GetValueOrDefault(name).OrNull();

    /// <summary>Somebody's row, also when they are not on stage.</summary>
    public CharacterDataBase.CharacterItem? Find(string id)
    {
        if (bridge.LoadedCharacters.TryGetValue(id, out var known) || Hub.Tables.CharacterDataBase.SearchDataTable(id, out known) >= 0)
            return known;
        Log.Error($"A script asks for \"{id}\", whom nobody knows");
        return null;
    }

    /// <summary>The id of one of somebody's drawings.</summary>
    public string? FindPattern(string id, int number)
    {
        if (Find(id) is not { } person)
            return null;
        if (Hub.Tables.CharacterPatternDataBase.GetData(person.PatternID, CharacterPatternDataBase.eDataType.Chara, number) is { } pattern)
            return pattern.ID;
        Log.Error($"A script asks for drawing {number} of {id}, which there is not");
        return null;
    }
}
