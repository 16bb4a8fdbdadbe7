using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>What a tap does: it completes what is being said and done, and the next one turns the page.</summary>
public sealed class Taps(AdventureManager hub)
{
    /// <summary>For one frame: the player, or the automatic reading, wants the next line.</summary>
    public bool IsNextAction { get; private set; }

    /// <summary>Asks for the next line as a tap would.</summary>
    public bool IsRequestNextAction { get; set; }

    /// <summary>Taps do not turn the page.</summary>
    public bool IsForceStopTapNextAction { get; set; }

    /// <summary>A lesson says something: only who has seen it turns the page.</summary>
    public Sight Lesson { get; set; }

    /// <summary>What a tap sounds like, unless it is for a button that has a sound of its own.</summary>
    public Sound? TapSe { get; set; }

    /// <summary>Silent for this frame.</summary>
    public bool IsForceStopTapSe { get; set; }

    public bool CheckCharacterActionDone() => hub.AdventureScene?.IsActionScenarioCharacter() != true;

    public bool CheckActionDone(string stCharaName) => hub.AdventureScene?.IsActionScenarioCharacter(stCharaName) != true;

    public bool CheckScenarioCharaFadeDone(string stCharaName) =>
        hub.AdventureScene?.IsScenarioCharacterFadeAlphaDone(stCharaName) != false;

    public bool CheckWritingDone() => hub.UI?.CheckScenarioWritingDone() != false;

    public bool CheckCenterWritingDone() => hub.UI?.CheckCenterWritingDone() != false;

    public bool CheckScreenFadeDone() => hub.UI is null || hub.UI.CheckScreenFadeDone() && CheckLoadingGimmickDone();

    public bool CheckLoadingGimmickDone() => LoadingGimmick.Instance.Status == LoadingGimmick.LoadIngStatus.Waiting;

    public bool CheckScreenColorChangeDone() => hub.UI?.CheckScreenColorChangeDone() != false;

    public bool CheckMapNotificationDone() => hub.UI?.IsMapNotificationDone() != false;

    public bool CheckAllActionDone() =>
        CheckWritingDone() && CheckCenterWritingDone() && CheckCharacterActionDone() && CheckScreenFadeDone()
            && CheckScreenColorChangeDone();

    /// <summary>Brings everything under way to its end and asks for the next line.</summary>
    public void ForceNextAction()
    {
        ForceActionDone();
        IsNextAction = true;
    }

    internal void BeginFrame() => IsNextAction = false;

    internal void EndFrame()
    {
        PlaySound();
        CheckNextAction();
    }

    void CheckNextAction()
    {
        if (!IsForceStopTapNextAction && Lesson.IsTouched)
        {
            if (InputManager.GetCursorOnObject().Exists(static thing => thing.Tag == TagName.AdventureNotNextAction))
            {
                IsRequestNextAction = false;
                return;
            }
        }
        else if (!IsRequestNextAction)
            return;
        IsRequestNextAction = false;
        if (CheckAllActionDone())
            IsNextAction = true;
        else
            ForceActionDone();
    }

    void ForceActionDone()
    {
        if (!CheckWritingDone())
            hub.UI!.ForceWritingDone();
        if (!CheckCenterWritingDone())
            hub.UI!.ForceCenterWritingDone();
        if (!CheckCharacterActionDone())
            hub.AdventureScene!.ForceActionDoneScenarioCharacter();
        if (!CheckScreenColorChangeDone())
            hub.UI!.ForceScreenColorChangeDone();
    }

    void PlaySound()
    {
        var part = hub.Parts.GetPartState();
        if (TapSe is { } sound && part != ePartState.ScenarioPart && InputManager.GetInputDown() && !IsForceStopTapSe
            && !ButtonTapSeComponent.IsPressed && hub.World.Pointer.Find(hub.World.Input.Position)?.GetInParents<Button>() is null)
            SoundResourcesController.Instance.PlayOneShotSE(sound, SoundPriority.Normal, part.GetTapSeVolume());
        IsForceStopTapSe = false;
    }
}
