using Tavi.Adventure;
using Tavi.MasterData;

namespace Tavi.Drive;

/// <summary>
/// Comes into the adventure as somebody who looks at everything: takes a picture of each window that shows itself, and of the place.
/// </summary>
sealed class Arrival(Journey journey, StoryReader reader, string name)
{
    /// <summary>Seconds in which nothing more has come.</summary>
    const float Quiet = 2;

    float rest;

    public int Windows { get; private set; }

    /// <summary>Once a frame.</summary>
    public bool IsOver()
    {
        if (journey.Sees(Words("RESULT_HINT")))
        {
            See();
            journey.Take("tap", "960", "540");
        }
        if (StoryReader.IsPlaying)
            reader.Read();
        else if (AdventureManager.GetInstance() is { UI: { } screen } hub
            && hub.Gate.GetNotUserActionType() == NotUserActionType.ActivePopup
            && screen.PopupUI.IsActionDone())
        {
            See();                  // a lesson has led there
            journey.Take("back");
            journey.Step(60);
        }
        rest = journey.CanAct(See) ? rest + 1 / 60f : 0;
        if (rest < Quiet)
            return false;
        journey.Take("picture", $"{name}-place");
        return true;
    }

    void See()
    {
        journey.Take("wait", "1.5");        // what moves in it has come to rest
        journey.Take("picture", $"{name}-{++Windows}");
        if (journey.TryTap(Words("BANK_TAKE")))
            journey.Take("wait", "3");
    }

    /// <summary>In the language that the player reads.</summary>
    static string Words(string textID) => TextManager.Instance.TryGetText(textID, out var words) ? words : textID;
}
