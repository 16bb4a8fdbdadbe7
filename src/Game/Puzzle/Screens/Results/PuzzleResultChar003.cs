/*
 * Stands a character on the lower edge of the view and turns the marks of its animation into flags
 * that the owner can poll. Instantiate picks the words and the animation by the number of ideas;
 * OnCreate ties marks 0 to 3 to sounds and flags. The flags are never taken back, so a late look
 * still finds them set.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The character whose snapping fingers pace the result.</summary>
[Template("Puzzle/Prefabs/PuzzleResult/PuzzleResult_Char_003")]
public sealed class PuzzleResultChar003 : LeavingBehaviour
{
    /// <summary>"Aha!", as she says it in the story.</summary>
    const string Voice = "VO_CHR0001_0010";

    [Part] readonly AnimationEvent marks = null!;

    [Part("Words")] readonly SceneObject words = null!;
    [Part("Words/Text")] readonly UITextControl text = null!;

    [Setting] public Vector2 Place { get; set; }

    public bool IsPacchin { get; private set; }

    public bool IsPacchin2 { get; private set; }

    public bool IsBikun { get; private set; }

    /// <param name="ideas">She snaps for each of them; in the endless stages for something else.</param>
    public static PuzzleResultChar003 Instantiate(PuzzleController board, int ideas)
    {
        var character = board.PuzzleManager.Make<PuzzleResultChar003>();
        // With 0 ideas the words are hidden, with 1 they keep the text of the template, and from 2
        // on they get another text and the Start2 animation.
        character.words.SetActive(ideas > 0);
        if (ideas > 1)
        {
            character.text.textID = "UT9245";
            character.FirstAnimator?.SetTrigger("Start2");
        }
        return character;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SortingOrderControl.SetSortingGroupSortingOrder(Priority.SUB_UI_OBJECT.Order());
        Begin(OnLowerEdge(Place));
        // Loaded at creation, because mark 1 plays it later, in time with the first snap.
        VoiceManager.Instance.LoadVoice(PuzzleVoiceDefine.GetCharacterID(1), Voice, LoadCategory.PUZZLE);
        marks.AddActions(0, () => PlaySE(SeID.Clear_LilyGlad));
        marks.AddActions(1, () =>
        {
            Snap(() => IsPacchin = true);
            VoiceManager.Instance.PlayVoiceOneShot(Voice, SoundPriority.High);
        });
        marks.AddActions(2, () => Snap(() => IsPacchin2 = true));
        marks.AddActions(3, () => IsBikun = true);
    }

    /// <summary>The window may have changed its shape.</summary>
    protected override void OnFrame()
    {
        SetPosition(OnLowerEdge(Place));
        base.OnFrame();
    }

    /// <summary>
    /// Shared by both snaps: sets the flag it is given and plays the sound in the same moment, so
    /// whatever follows the flag keeps time with the sound.
    /// </summary>
    void Snap(Action mark)
    {
        mark();
        PlaySE(SeID.Clear_Pachin);
    }
}
