using System.Numerics;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// The stage's character says what the player has done: one of three words for a long chain of explosions, and others for great deeds.
/// Beside the gauge somebody jumps for joy.
/// </summary>
[Template("Puzzle/Prefabs/PraiseWord/PraiseWord")]
public sealed class EffectPraiseword : PuzzleBehaviour
{
    const int PRAIS_WORD_KIND_NUMBER = 3;

    /// <summary>Between the word and whoever says it.</summary>
    const float Gap = 0.55f;

    /// <summary>The part of the board's height that lies between its middle and the word.</summary>
    const float Height = 0.2f;

    /// <summary>How wide each word is, in cells, but no larger than so many times its own size.</summary>
    const float Cells = 4, Largest = 1.5f;

    static readonly string[] ChainWords = ["UT9205", "UT9206", "UT9207"];

    [Part("PraiseWord_000..002")] readonly Animator[] words = [];
    [Part("PraiseWord_000..002")] readonly AnimationEvent[] marks = [];
    [Part("PraiseWord_000..002/Words")] readonly Text[] texts = [];
    [Part("PraiseWord_000..002/Words")] readonly UITextControl[] controls = [];
    [Part("PraiseWord_000..002/Character")] readonly Transform[] speakers = [];
    [Part("PraiseWord_000..002/Character/Root")] readonly Transform[] places = [];
    Animator? current;
    int deeds;

    public bool IsActive => current is not null;

    /// <summary>Play has stopped: a win has more to say, and a window would lie below the words.</summary>
    bool IsInTheWay => !PuzzleController.IsActiveLimitTimer;

    public static EffectPraiseword Instantiate(PuzzleController board)
    {
        var effect = board.PuzzleManager.Make<EffectPraiseword>();
        effect.Initialize(board.PuzzleSkillItemManager.SkillType);
        return effect;
    }

    void Initialize(SkillType skillType)
    {
        Transform.SetParent(PuzzleController.PuzzleObjectParents.UIParent);
        for (var i = 0; i < PRAIS_WORD_KIND_NUMBER; i++)
        {
            var isGreat = i == PRAIS_WORD_KIND_NUMBER - 1;
            marks[i].AddActions(0, () => PlaySounds(isGreat));
            PuzzleManager.Make(TemplateID.PRAISEWORD_CHAR_001_001 + PRAIS_WORD_KIND_NUMBER * (int)skillType + i, places[i]);
            words[i].Object.SetActive(false);
        }
        SortingOrderControl.Initialize();
        SortingOrderControl.SetSortingOrder(Priority.OVERLAY.Order());
    }

    void PlaySounds(bool isGreat)
    {
        PlaySE(isGreat ? SeID.RewardBoxOpen : SeID.NormalWinning);
        if (isGreat)
            PlaySE(SeID.PieceComplete);
    }

    /// <param name="level">Explosions of the chain, from 3.</param>
    public void Show(int level)
    {
        var word = Math.Clamp(level - 3, 0, PRAIS_WORD_KIND_NUMBER - 1);
        Show(word, TextManager.Instance.GetText(ChainWords[word]), (PuzzleVoiceDefine.VoiceType)(word + 1));
    }

    /// <summary>Says what the player has done, each time in another voice.</summary>
    public void Tell(string deed) =>
        Show(PRAIS_WORD_KIND_NUMBER - 1, deed, (PuzzleVoiceDefine.VoiceType)(deeds++ % (int)PuzzleVoiceDefine.VoiceType.Deed + 1));

    void Show(int word, string said, PuzzleVoiceDefine.VoiceType voice)
    {
        if (IsInTheWay)
            return;
        current?.Object.SetActive(false);
        current = words[word];
        Transform.Position = new Vector3(
            PuzzleController.BoardCenterX, PuzzleController.BlockInfoMapHeight * PuzzleController.CellPitch * Height, 0);
        current.Object.SetActive(true);
        controls[word].SetText(said);
        var width = texts[word].Layout.Size.X / Canvas.UnitsPerWorldUnit;
        speakers[word].LocalPosition = new Vector3(-width / 2 - Gap, 0, 0);
        Transform.LocalScale = new Vector3(
            Math.Min(Largest, Cells * PuzzleController.CellPitch / (width * current.Transform.LocalScale.X)));
        PuzzleController.MainUI.Praise();
        PuzzleSoundManager?.PlayVoice(voice);
    }

    protected override void OnFrame()
    {
        if (current is null || current.NormalizedTime < 1 && !IsInTheWay)
            return;
        current.Object.SetActive(false);
        current = null;
    }
}
