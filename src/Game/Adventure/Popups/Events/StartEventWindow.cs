/*
 * Presents the running pancake event with its words, picture, countdown and boxes, and leads to
 * the puzzle window. Each activation fills it anew from the current run and from tuning values,
 * and Describe picks the sentence by progress and by the time since the start. The person hidden
 * on activation is shown again on deactivation.
 */
using Tavi.Events;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using Tavi.Storage;

namespace Tavi.Adventure;

/// <summary>Carlos invites to his pancake days: what the boxes hold, how long there is, and the way into the next stage.</summary>
[Template("Resident/Event/StartEventWindow")]
public sealed class StartEventWindow : BasePopupUI
{
    /// <summary>Carlos, who stands in the window.</summary>
    const string Cook = "CHR0002";

    [Part("Title")] readonly Text title = null!;
    [Part("Sentence")] readonly Text sentence = null!;
    [Part("Picture")] readonly SpriteVariationControl picture = null!;
    [Part("Box_0..2")] readonly PancakeEventSmallBoxObject[] boxes = [];
    [Part("Button_Play")] readonly Button play = null!;
    [Part] readonly CountdownText countdown = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        play.Clicked.Add(static () => Hub.SetPuzzleWindowActive(true, true));
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        MainPartInfoHolderManager.ShowPerson(Cook, this, false);
        // Stands after the hiding of the person, which OnDeactivate undoes with or without a run.
        if (PancakeEventController.Run is not { } run)
            return;
        var tuning = ParameterManager.Instance.VariableDataBase;
        title.Words = TextManager.Instance.GetText(tuning.GetText("VARIABLE_PANCAKE_TITLE_ID"));
        // With a count of 5 and boxes at 3 and 10, the "_PILE" text is given 5 and 10. With a
        // count of 0, or every box reached, the plain sentence serves for the first twelve hours
        // and "_EMPTY" after them.
        sentence.Words = Describe(run, tuning.GetText("VARIABLE_PANCAKE_SENTENCE_ID"));
        picture.Select(tuning.GetNumber("VARIABLE_PANCAKE_SPRITE_INDEX"));
        countdown.End = run.Schedule.EndDateTime;
        // The window has three places: with two boxes in the run the third is switched off, and
        // its parameters are left alone.
        for (var i = 0; i < boxes.Length; i++)
        {
            boxes[i].Object.SetActive(i < run.Boxes.Count);
            if (i < run.Boxes.Count)
                boxes[i].SetParameter(run.Boxes[i], run.Count);
        }
    }

    /// <summary>He calls on each day. Once the pile grows, he speaks of that.</summary>
    static string Describe(PancakeRun run, string sentenceID) =>
        run.Count > 0 && run.Boxes.FirstOrDefault(box => box.MeterNum > run.Count) is { } next
            ? TextManager.Instance.GetText(sentenceID + "_PILE", run.Count, next.MeterNum)
            : TextManager.Instance.GetText(
                TimeManager.Instance.ServerUTCTime() - run.Schedule.StartDateTime < TimeSpan.FromHours(12)
                    ? sentenceID : sentenceID + "_EMPTY");

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        if (!World.IsQuitting)
            MainPartInfoHolderManager.ShowPerson(Cook, this, true);
    }
}
