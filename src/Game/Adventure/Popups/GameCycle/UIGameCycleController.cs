namespace Tavi.Adventure;

/// <summary>How the game goes: a stage brings an idea, ideas open a scene, and scenes fill the gauge that holds rewards.</summary>
[Template("Adventure/Prefabs/Popup/GameCycle/GameCycle")]
public sealed class UIGameCycleController : BasePopupUI
{
    /// <summary>A lesson wants it to be read: only its button closes it.</summary>
    public bool IsNotSkip { get; set; }

    /// <summary>The player has pressed its button.</summary>
    public bool IsDoClose => Animator.Is("Close");

    protected override bool IsMadeAnew => true;

    /// <summary>Once it rests, only its button and the back key close it.</summary>
    protected override bool IsBeside() => false;

    /// <summary>Whoever touches the screen while it opens knows it already.</summary>
    protected override void OnFrame()
    {
        if (!IsNotSkip && !Motion.IsOpen && !IsDoClose && Motion.Sight.IsTouched)
            Object.SetActive(false);
    }

    public override void OnClickCloseButton()
    {
        if (!IsNotSkip)
            base.OnClickCloseButton();
    }
}
