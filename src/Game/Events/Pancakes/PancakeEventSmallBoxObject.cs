using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>A box of the pancake days: how many pancakes it takes, and what it holds.</summary>
public sealed class PancakeEventSmallBoxObject : Component
{
    [Part("Picture")] readonly Image picture = null!;
    [Part("Open")] readonly Image? open = null;
    [Part("Lid")] readonly Image? lid = null;
    [Part("Words")] readonly Text? number = null;
    [Part("Check")] readonly SceneObject? check = null;
    [Part("Balloon")] readonly SceneObject balloon = null!;
    [Part("Balloon/Sentence")] readonly Text? sentence = null;
    [Part] readonly RewardRow rewards = null!;

    /// <summary>The stage that brings so many. After the last one it is the challenge.</summary>
    public int Stage
    {
        set => sentence?.Words = value < ParameterManager.Instance.TempParameter.LimitContentsValueData.LimitPuzzleStageNum
            ? TextManager.Instance.GetText("PANCAKE_STAGE", value)
            : TextManager.Instance.GetText("PANCAKE_CHALLENGE");
    }

    protected override void OnCreate() => Object.Get<Button>()?.Clicked.Add(Toggle);

    /// <summary>Balloons would cover each other: there is one at a time.</summary>
    void Toggle()
    {
        var opens = !balloon.IsActive;
        foreach (var beside in Transform.Parent!.Children)
            beside.Object.Get<PancakeEventSmallBoxObject>()?.balloon.SetActive(false);
        balloon.SetActive(opens);
    }

    /// <param name="count">How many pancakes there are.</param>
    public void SetParameter(PancakeEventRewardBoxDataBase.BoxData box, int count)
    {
        check?.SetActive(count >= box.MeterNum);
        picture.Sprite = Load("Box");
        open?.Sprite = Load("Open");
        lid?.Sprite = Load("Lid");
        number?.Words = $"{box.MeterNum}";
        rewards.Show(DataBaseManager.Instance.RewardDataBase.GetData(box.RewardDataGroupID).Select(static held => (held.Type, held.Value)));

        Sprite? Load(string part) => World.Assets.Load<Sprite>($"Resident/Event/PancakeEvent/Images/{part}{box.KeyWord}");
    }
}
