using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The display around the board: moves or time, goals, the skill gauge, the hammer and the way out.</summary>
[Template("Puzzle/Prefabs/UI/uiPuzzle")]
public sealed class UIPuzzle : PuzzleScreenBehaviour
{
    const int FewMoves = 5, LastMoves = 3, MostShownHammers = 999;
    const float MOVE_COUNT_FONT_SIZE = 90, LIMIT_TIME_FONT_SIZE = 52, LittleTime = 15, LastSeconds = 5;
    const float GaugeSpeed = 0.8f, FullWaitTime = 1, CountUpTime = 0.2f, ExitDistance = 320, BeatTime = 1.1f;

    static readonly Color Warning = new(1, 0.2f, 0.2f);

    [Part("Image_ScoreBoard")] readonly PuzzleScreenBehaviourSub score = null!;
    [Part("Image_Gauge")] readonly PuzzleScreenBehaviourSub gauge = null!;
    [Part("Option")] readonly PuzzleScreenBehaviourSub option = null!;
    [Part("Option")] readonly UIOption menu = null!;
    [Part("Text_StageNo")] readonly Text stageNoText = null!;

    /// <summary>What takes on the colour of a hard stage.</summary>
    [Part("Image_ScoreBoard")] readonly SpriteVariationControl panel = null!;
    [Part("Image_ScoreBoard/Name")] readonly SpriteVariationControl ribbon = null!;
    [Part("Image_ScoreBoard/Moves")] readonly SpriteVariationControl movesField = null!;
    [Part("Text_MoveCount")] readonly Text moveCountText = null!;
    [Part("Text_MoveCount")] readonly Animator moveCountAnimator = null!;
    [Part("FewMoves")] readonly Animator fewMoves = null!;
    [Part("FewMoves/Words")] readonly Text fewMovesText = null!;
    [Part("Image_Arrow")] readonly SceneObject movesSign = null!;
    [Part("Image_Clock")] readonly SceneObject timeSign = null!;
    [Part("Image_GaugePower")] readonly Image gaugePowerImage = null!;
    [Part("Text_SpoonCount")] readonly Text hammerText = null!;
    [Part("Goal_0..1")] readonly GoalCounter[] goals = [];

    GaugeChar gaugeChar = null!;
    Color moveCountColor;
    float skillGauge, fullWait, countUp, beat;
    decimal skillPower;
    int shownMoves, shownSeconds = -1, hammers;

    protected override Priority Priority => Priority.MAIN_UI;

    /// <summary>The skill gauge can be filled.</summary>
    public bool IsEnableGauge { get; private set; } = true;

    public bool IsGaugeMaxSkillPower => skillPower >= 1;

    /// <summary>Energy on its way to the gauge, counted exactly: with a trace left over a stage would wait for it for ever.</summary>
    public decimal ComingSkillPower { get; set; }

    /// <summary>The gauge is full, or what is on its way will fill it.</summary>
    public bool IsGaugeAboutToFill => skillPower + ComingSkillPower >= 1;

    [Part("Image_Spoon")] public UIHelpItem HelpItemButton { get; } = null!;

    // What lessons point at.

    [Part("Goals")] public Transform TransformScore { get; } = null!;

    [Part("Image_Gauge")] public Transform TransformGauge { get; } = null!;

    [Part("Moves")] public Transform TransformMoves { get; } = null!;

    /// <summary>What is seen around the board now.</summary>
    public IEnumerable<Transform> Surroundings =>
        ((Component[])[score, gauge, option, HelpItemButton]).Where(static part => part.Object.IsActiveInScene)
            .Select(static part => part.Transform);

    public static UIPuzzle Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIPuzzle>();

    protected override void OnCreate()
    {
        base.OnCreate();
        // The gauge fills in the board's time: what it throws lands in its turn.
        FollowsTempo = true;
        moveCountColor = moveCountText.Color;
        HelpItemButton.Toggled = isOn => PuzzleController.IsRequestUseHelpItem = isOn;
        // New players learn the board before they meet the hammer.
        HelpItemButton.Object.SetActive(PuzzleManager is not { StageType: StageType.Normal or StageType.Normal_B, StageNo: <= 6 });
        ShowHammers(UIHelpItem.Owned);
    }

    /// <summary>Shows the stage as it begins.</summary>
    public void Initialize(PuzzleController board)
    {
        gaugeChar = GaugeChar.Instantiate(this);
        gaugeChar.SetCharImage(board.PuzzleSkillItemManager.SkillType);
        var isTime = board.LimitType == LimitType.Time;
        movesSign.SetActive(!isTime);
        timeSign.SetActive(isTime);
        moveCountText.Size = isTime ? LIMIT_TIME_FONT_SIZE : MOVE_COUNT_FONT_SIZE;
        foreach (var target in board.PuzzleTargetManager.TargetInformations)
        {
            goals[target.Index].SetTargetType(target.TargetType);
            SetTargetCount(target, SeID.None);
        }
        board.UpdateLimitDisplay();
    }

    public void SetStageName(string stageName) => stageNoText.Words = stageName;

    public void ShowDifficulty(DifficultyType difficulty)
    {
        foreach (var part in (ReadOnlySpan<SpriteVariationControl>)[panel, ribbon, movesField])
            part.Select((int)difficulty);
    }

    public void SetMoveCount(int moveCount, bool isClearBonus)
    {
        var before = shownMoves;
        shownMoves = moveCount;
        moveCountText.Words = moveCount.ToString(CultureInfo.InvariantCulture);
        if (isClearBonus)
            moveCountAnimator.SetTrigger("Calm");
        else if (moveCount > before)
            moveCountAnimator.SetTrigger("shine");
        else if (moveCount <= FewMoves && moveCount < before)
        {
            moveCountAnimator.SetTrigger("Action");
            beat = 0;
            if (moveCount == FewMoves && !fewMoves.Object.IsActive)
            {
                fewMovesText.Words = TextManager.Instance.GetText("UT9242", moveCount);
                fewMoves.Object.SetActive(true);
                PlaySE(SeID.Start_ClearConditions, 0.6f);
            }
        }
    }

    /// <summary>The last moves can be felt: the number beats, and for the very last a heart is heard.</summary>
    void Beat()
    {
        var isShort = PuzzleController.LimitType == LimitType.Move ? shownMoves <= FewMoves : shownSeconds < LittleTime;
        gaugeChar.Worry(isShort && !PuzzleController.PuzzleTargetManager.IsAllClear());
        if (!isShort || shownMoves == 0 || !PuzzleController.PuzzleSequenceManager.IsSequence<NormalSequence>()
            || (beat += World.Clock.PlainDelta) < BeatTime)
            return;
        beat = 0;
        moveCountAnimator.SetTrigger("Tick");
        if (shownMoves <= LastMoves)
            PlaySE(SeID.Heartbeat);
    }

    /// <summary>The player has made a great move.</summary>
    public void Cheer() => gaugeChar.Cheer();

    /// <summary>A long chain is over.</summary>
    public void Praise() => gaugeChar.Jump();

    public static string ClockText(int seconds) => $"{seconds / 60}:{seconds % 60:D2}";

    public void SetLimitTimer(float timer)
    {
        var seconds = (int)timer;
        if (seconds == shownSeconds)
            return;
        if (shownSeconds >= 0 && seconds > shownSeconds)
            moveCountAnimator.SetTrigger("shine");
        else if (seconds < LastSeconds && !PuzzleController.IsStageClear)
        {
            moveCountAnimator.SetTrigger("Tick");
            PlaySE(SeID.PieceTap);
        }
        shownSeconds = seconds;
        moveCountText.Words = ClockText(seconds);
        moveCountText.Color = seconds < LittleTime ? Warning : moveCountColor;
    }

    public void SetTargetCount(TargetInfo target, SeID collectSeID)
    {
        if (target.TargetType == TargetType.None || PuzzleController.IsStageClear)
            return;
        var left = target.Max - target.Count;
        var isRare = target.TargetType is TargetType.Gnome or TargetType.Lemonade or TargetType.FireFly or TargetType.Honey
            or TargetType.Butterfly;
        if (goals[target.Index].Show(left, isRare))
            PlaySE(left <= 0 ? SeID.MissionGaugeCheck : collectSeID);
    }

    // ---- the skill gauge

    public void AddSkillPower(float power, bool isEnableAnime)
    {
        skillPower += (decimal)power;
        if (!isEnableAnime)
            return;
        if (skillGauge < 1)
            gaugeChar.RequestCharge();
        PlaySE(SeID.RB_GaugeCharge);
    }

    /// <summary>A full gauge was used; what was gathered beyond it stays.</summary>
    public void ResetSkillGauge()
    {
        (skillPower, skillGauge, fullWait) = (skillPower - 1, 0, 0);
        gaugeChar.RequestIdle();
    }

    void FillGauge()
    {
        if (fullWait > 0 && (fullWait -= Global.DeltaTime) <= 0)
            PuzzleController.PuzzleSkillItemManager.Charged();
        var target = (float)Math.Min(skillPower, 1);
        if (skillGauge < target)
        {
            skillGauge = Math.Min(target, skillGauge + Global.DeltaTime * GaugeSpeed);
            if (skillGauge >= 1)
            {
                gaugeChar.RequestFullCharge();
                fullWait = FullWaitTime;
            }
        }
        else
            skillGauge = target;
        gaugePowerImage.FillAmount = skillGauge;
    }

    /// <summary>Shows the gauge or hides it; what is hidden is not filled.</summary>
    public void SetEnableGauge(bool enable)
    {
        IsEnableGauge = enable;
        ShowGauge(enable);
    }

    /// <summary>Whoever stands there comes near for a while, and nobody is seen twice.</summary>
    public void LeaveGauge(bool isAway) => ShowGauge(IsEnableGauge && !isAway);

    void ShowGauge(bool isShown)
    {
        gauge.Object.SetActive(isShown);
        gaugeChar.SetActiveSelf(isShown);
    }

    // ---- places to which things fly

    public Vector2 GetSkillGaugePosition() => PlaceOf(gaugePowerImage.Transform);

    public Vector2 GetMoveCountPosition() => PlaceOf(moveCountText.Transform);

    // ---- the hammer

    void ShowHammers(int count)
    {
        hammers = count;
        HelpItemButton.ChangeStatus(HelpItemButton.OnAndOff);
        hammerText.Words = count < 1 ? "+"
            : count > MostShownHammers ? $"{MostShownHammers}+" : count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnFrame()
    {
        FillGauge();
        if (PuzzleController.IsInitialized)
        {
            Beat();
            // Where the goals stand in the world changes with the window's shape and with the camera.
            foreach (var target in PuzzleController.PuzzleTargetManager.TargetInformations)
                target.SamplePosition = PlaceOf(goals[target.Index].Destination);
        }
        if (UIHelpItem.Owned < hammers)
            ShowHammers(UIHelpItem.Owned);
        else if (UIHelpItem.Owned > hammers && (countUp += World.Clock.PlainDelta) >= CountUpTime)
        {
            countUp = 0;
            ShowHammers(hammers + 1);
        }
    }

    /// <summary>Lets the player use the buttons or not.</summary>
    public void SetTouchEnable(bool enable)
    {
        HelpItemButton.Enabled = enable;
        menu.SetAllButtonEnable(enable);
    }

    /// <summary>False when the menu is not open.</summary>
    public bool FoldMenu()
    {
        if (!menu.IsOpen)
            return false;
        menu.OnOptionEvent();
        return true;
    }

    // ---- the way out

    public void ExitScore() => Exit(score, -1);

    /// <summary>Whoever stands beside it goes along.</summary>
    public void ExitGauge() => Exit(gauge, -1);

    public void ExitOptionButton() => Exit(option, 1);

    void Exit(PuzzleScreenBehaviourSub panel, int side)
    {
        var width = Object.Rect?.Size.X ?? 1920;
        panel.RequestMove(new Vector2(side * (width / 2 + ExitDistance), panel.Transform.LocalPosition.Y), 0.5f, SinusoidalEasingIn);
    }
}
