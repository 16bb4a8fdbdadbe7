using System.Globalization;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>A mission costs more ideas than the player has: it leads to the stages, which bring them.</summary>
[Template("Adventure/Prefabs/Popup/NotEnoughIdeaWindow")]
public sealed class UINotEnoughIdeaWindow : BasePopupUI
{
    [Part("Idea_Text")] readonly Text count = null!;
    [Part("PuzzleStart_Button")] readonly Button stage = null!;
    [Part("Stage_Text")] readonly Text stageName = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        stage.Clicked.Add(() => Hub.UI!.MainPartUI.PuzzleButton.OnClick());
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        stageName.Words = UIPuzzleMoveController.StageName;
    }

    /// <summary>What the mission costs.</summary>
    public void SetUseIdeaNumber(int num) => count.Words = string.Create(
        CultureInfo.InvariantCulture, $"<color={ColorDefine.RedCode}>{ParameterManager.Instance.GetSparkleNum()}</color>/{num}");
}
