using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>How the game goes: a stage brings an idea, ideas open a scene, and scenes fill the gauge that holds rewards.</summary>
[Template("Adventure/Prefabs/Popup/GameCycle/GameCycle")]
public sealed class UIGameCycleController : BasePopupUI
{
    bool isSkipped;

    /// <summary>A lesson wants it to be read: only its button closes it.</summary>
    public bool IsNotSkip { get; set; }

    /// <summary>The player has pressed its button.</summary>
    public bool IsDoClose => Animator?.Is("Close") == true;

    protected override bool IsMadeAnew => true;

    /// <summary>Once it rests, only its button and the back key close it.</summary>
    protected override bool IsBeside() => false;

    /// <summary>
    /// Whoever touches the screen while it opens knows it already. It stays under the finger, so that nothing behind it is tapped.
    /// </summary>
    protected override void OnFrame()
    {
        if (isSkipped && !InputManager.GetInput() && !InputManager.GetInputUp())
            Object.SetActive(false);
        isSkipped |= !IsNotSkip && InputManager.GetInputDown() && Animator!.Is("Open") && Animator.NormalizedTime < 1;
    }

    public override void OnClickCloseButton()
    {
        if (!IsNotSkip)
            base.OnClickCloseButton();
    }
}
