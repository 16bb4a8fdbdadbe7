/*
 * Writes an event into the player's save data as if it were under way, the schedule before the
 * event's own data, and then lets the game's own controllers show it. The data stays there
 * afterwards.
 */
using Tavi.Events;
using Tavi.Framework;
using Tavi.Storage;

namespace Tavi.Debugging;

/// <summary>Events that are under way, to be looked at on any day.</summary>
static class EventSamples
{
    static EventDataSaveParameter Events => ParameterManager.Instance.GameParameter.EventDataSaveParameter;

    public static PancakeRun BeginPancakes(int count)
    {
        var now = TimeManager.Instance.ServerUTCTime();
        Events.SetEventScheduleData("EVENT_PANCAKE_1", now, now.AddDays(3));
        // The last number lies count stages before the player's: at stage 12 with a count of 4 it
        // is 8.
        Events.SetPancakeEventData("PEDI_BRUNCH", "EVENT_PANCAKE_1", ParameterManager.Instance.GetPuzzleStageNo() - count);
        return PancakeEventController.Run!;
    }

    public static void ShowPancakes()
    {
        BeginPancakes(4);
        EventController.Instance.Pancakes.DoPopup();
    }

    /// <param name="days">Since it was put there.</param>
    /// <param name="isSeen">The lid has jumped off before.</param>
    public static void ShowJar(int days, bool isSeen = false)
    {
        Events.SetEventScheduleData("EVENT_BANK", TimeManager.Instance.ServerUTCTime().AddDays(-days), DateTime.MaxValue);
        // Grows with the days and stops at 900: day 0 gives 280, day 1 gives 560, and day 3 would
        // give 1120.
        Events.SetBankEventData("FBED_ORMAND", "EVENT_BANK", days, "", Math.Min(900, 280 * (days + 1)), isGetCoinLimit: false);
        EventController.Instance.Bank.RecoveryEvent();
        if (isSeen)
            EventController.Instance.Bank.TakeOpening();
        EventController.Instance.Bank.DoPopup();
    }
}
