using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Who stands beside the wheel today, greets the player and leaps for joy when it has stopped.</summary>
public sealed class WheelGuest : Component
{
    const string Folder = "Data/LoginBonusCharacterData/";

    /// <summary>What they call out: the ends of their voices' ids.</summary>
    const string Hello = "0001", Laugh = "0005";

    readonly List<Animator> turns = [];
    readonly LoadedAssets loads = new();
    readonly HashSet<string> here = [];
    string greeting = "", laugh = "";

    static AdventureManager Hub => AdventureManager.Instance;

    /// <summary>Draws them and brings them in. Whoever cannot come is not waited for.</summary>
    public IEnumerator<Wait> Come()
    {
        if (!Hub.Tables.LoginBonusCharacterParameterDataBase.TryGetLotteryData(
            Hub.Tables.ScenarioProgressDataBase, ParameterManager.Instance.GetScenarioProgress(), out var row))
            yield break;
        ScriptableLoginBonusCharaData? people = null;
        loads.Load<ScriptableLoginBonusCharaData>(Folder + row.DataID, data => people = data);
        while (!loads.IsDone)
            yield return Wait.Frame;
        foreach (var person in people?.list ?? [])
            if (Transform.Find($"{person.AnchorType}") is { } anchor && person.rotateAnimObject?.Copy(anchor) is { } place)
            {
                (place.Transform.LocalPosition, place.Transform.LocalAngles, place.Transform.LocalScale) =
                    (person.localPosition, person.localEulerAngle, person.localScale);
                turns.Add(place.Get<Animator>()!);
                here.Add(person.charaID.Split('_')[0]);
                Bring(person.charaID, place.Transform.Find("First"));
                Bring(person.changedCharaID, place.Transform.Find("Second"));
                (greeting, laugh) = (VoiceOf(person.charaID, Hello), VoiceOf(person.changedCharaID, Laugh));
            }
        while (!loads.IsDone)
            yield return Wait.Frame;
    }

    void Bring(string drawing, Transform? place) =>
        loads.Load<SceneObject>(LuaEventController.GetCharacterPath(drawing), template => template?.Copy(place));

    static string VoiceOf(string drawing, string what)
    {
        var person = drawing.Split('_')[0];
        var voice = $"VO_{person}_{what}";
        VoiceManager.Instance.LoadVoice(person, voice, LoadCategory.ADVENTURE);
        return voice;
    }

    public void Greet()
    {
        VoiceManager.Instance.PlayVoiceOneShot(greeting, SoundPriority.Normal);
        StartRoutine(LeavePlace());
    }

    /// <summary>Nobody stands beside the wheel and in the place as well; there they go once it is dark.</summary>
    IEnumerator<Wait> LeavePlace()
    {
        yield return Wait.Seconds(0.3f);
        ShowInPlace(false);
    }

    void ShowInPlace(bool isOn)
    {
        foreach (var person in here)
            MainPartInfoHolderManager.ShowPerson(person, this, isOn);
    }

    /// <summary>Is glad with the player.</summary>
    public void Rejoice()
    {
        foreach (var turn in turns)
            turn.Play("Turn");
        VoiceManager.Instance.PlayVoiceOneShot(laugh, SoundPriority.Normal);
    }

    protected override void OnDestroyed()
    {
        if (!World.IsQuitting)
            ShowInPlace(true);
        loads.Release();
    }
}
