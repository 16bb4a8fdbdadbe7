
namespace Tavi.Adventure;

/// <summary>How the game goes: a stage brings an idea, ideas open a scene, and scenes fill the gauge that holds rewards.</summary>
[Template("Adventure/Prefabs/Popup/GameCycle/GameCycle")]
public sealed class UIGameCycleController : BasePopupUI
{
    /// <summary>A lesson wants it to be read: only its button closes it.</summary>
    public bool IsNotSkip { get; set; }

    /// <summary>The player has pressed its button.</summary>
    public bool IsDoClose => Animator?.Is("Close") == true;

    protected override bool IsMadeAnew => true;

    public override void OnClickCloseButton()
    {
        if (!IsNotSkip)
            base.OnClickCloseButton();
    }
}
