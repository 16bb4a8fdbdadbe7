using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Events;

/// <summary>
/// An event of limited time. All that it knows of a run stands in the save, so it can be asked anywhere; a run ends only on the way into a
/// stage or when the player comes home, never while its window is open or a stage is played.
/// </summary>
public abstract class EventBase(ePopupUIType window, AdventureStartPopupPriority priority) : IAdventureStartPopup
{
    protected static EventDataSaveParameter Events => ParameterManager.Instance.GameParameter.EventDataSaveParameter;

    /// <summary>The schedule that its saved run belongs to.</summary>
    public abstract string? ScheduleID { get; }

    /// <summary>A run is under way.</summary>
    public abstract bool IsEventStart { get; }

    /// <summary>Another event waits until this one is over.</summary>
    public virtual bool KeepsOthersWaiting => IsEventStart;

    /// <summary>Something has changed that the player should see on arrival.</summary>
    protected bool HasNews { get; set; }

    /// <summary>Brings the run up to date, and ends one whose time is over.</summary>
    public abstract void RecoveryEvent();

    /// <summary>Offers a schedule whose time has come. The event decides whether it begins.</summary>
    public abstract bool StartEvent(EventDataBase.ScheduleData schedule);

    /// <summary>The player has come on another day.</summary>
    public virtual void SetIsLogin() { }

    public AdventureStartPopupPriority GetPriority() => priority;

    /// <summary>True once for each piece of news.</summary>
    public bool IsPopup()
    {
        var hadNews = HasNews;
        HasNews = false;
        return hadNews;
    }

    public void DoPopup() => IWindowHost.Current?.Open(window);

    public bool IsPopupEnd() => IWindowHost.Current?.IsOpen(window) != true;
}
