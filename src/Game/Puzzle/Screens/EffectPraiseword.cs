using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The stage's character praises a long chain of explosions with one of three words, and jumps for joy beside the gauge.</summary>
[Template("Puzzle/Prefabs/PraiseWord/PraiseWord")]
public sealed class EffectPraiseword : PuzzleBehaviour
{
    const int PRAIS_WORD_KIND_NUMBER = 3;

    /// <summary>Between the word and whoever says it.</summary>
    const float Gap = 0.55f;

    [Part("PraiseWord_000..002")] readonly Animator[] words = [];
    [Part("PraiseWord_000..002")] readonly AnimationEvent[] marks = [];
    [Part("PraiseWord_000..002/Words")] readonly Text[] texts = [];
    [Part("PraiseWord_000..002/Character")] readonly Transform[] speakers = [];
    [Part("PraiseWord_000..002/Character/Root")] readonly Transform[] places = [];
    Animator? current;

    /// <summary>A word is shown.</summary>
    public bool IsActive => current is not null;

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
        current = words[word];
        Transform.Position = new Vector3(PuzzleController.BoardCenterX, PuzzleController.CalcBlockWorldPosition(new BlockPosition(0, 1)).Y, 0);
        current.Object.SetActive(true);
        speakers[word].LocalPosition = new Vector3(-texts[word].Layout.Size.X / 2 / Canvas.UnitsPerWorldUnit - Gap, 0, 0);
        PuzzleController.MainUI.Praise();
        PuzzleSoundManager?.PlayVoice((PuzzleVoiceDefine.VoiceType)(word + 1));
    }

    protected override void OnFrame()
    {
        if (current is not { NormalizedTime: >= 1 })
            return;
        current.Object.SetActive(false);
        current = null;
    }
}
