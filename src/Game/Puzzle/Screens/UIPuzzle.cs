using System.Globalization;
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;
using static Tavi.Utilities.Easing.Type;

namespace Tavi.Puzzle;

/// <summary>The display around the board: moves or time, goals, the skill gauge, the hammer and the way out.</summary>
public sealed class UIPuzzle : PuzzleScreenBehaviour
{
    const int TARGET_NUM = 2, FewMoves = 5, MostShownHammers = 999;
    const float MOVE_COUNT_FONT_SIZE = 90, LIMIT_TIME_FONT_SIZE = 52, LittleTime = 15, LastSeconds = 5;
    const float GaugeSpeed = 0.8f, FullWaitTime = 1, CountUpTime = 0.2f, ExitDistance = 320;

    static readonly Color Warning = new(1, 0.2f, 0.2f);

    readonly TargetSlot[] targets = new TargetSlot[TARGET_NUM];
    PuzzleScreenBehaviourSub score = null!, gauge = null!, option = null!;
    Text moveCountText = null!, stageNoText = null!, hammerText = null!;
    Image gaugePowerImage = null!;
    UIOption menu = null!;
    Animator moveCountAnimator = null!;
    GaugeChar gaugeChar = null!;
    Color moveCountColor;
    float skillPower, skillGauge, fullWait, countUp;
    int shownMoves, shownSeconds = -1, hammers;

    protected override Priority Priority => Priority.MAIN_UI;

    /// <summary>The skill gauge can be filled.</summary>
    public bool IsEnableGauge { get; private set; } = true;

    public bool IsGaugeMaxSkillPower => skillPower >= 1;

    /// <summary>Energy on its way to the gauge.</summary>
    public float ComingSkillPower { get; set; }

    /// <summary>The gauge is full, or what is on its way will fill it.</summary>
    public bool IsGaugeAboutToFill => skillPower + ComingSkillPower >= 1;

    public UIHelpItem HelpItemButton { get; private set; } = null!;

    public static UIPuzzle Instantiate(PuzzleController board) => board.PuzzleManager.Make<UIPuzzle>(TemplateID.UI_PUZZLE);

    /// <summary>What stands for one goal.</summary>
    sealed class TargetSlot
    {
        public required Text Count { get; init; }
        public required UITargetImage Picture { get; init; }
        public required Transform Check { get; init; }
        public required Animator Animator { get; init; }
        public int Shown = -1;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (score, gauge, option) = (Mover("Image_ScoreBoard"), Mover("Image_Gauge"), Mover("Option"));
        stageNoText = Part<Text>("Text_StageNo");
        moveCountText = Part<Text>("Text_MoveCount");
        moveCountAnimator = Part<Animator>("Text_MoveCount");
        moveCountColor = moveCountText.Color;
        gaugePowerImage = Part<Image>("Image_GaugePower");
        for (var i = 0; i < TARGET_NUM; i++)
            targets[i] = new TargetSlot
            {
                Count = Part<Text>($"Text_TargetCount_{i}"),
                Picture = Child($"Image_Shadow_{i}").Object.Add<UITargetImage>(),
                Check = Child($"Image_Check_{i}"),
                Animator = Part<Animator>($"Image_Shadow_{i}")
            };
        HelpItemButton = Child("Image_Spoon").Object.Add<UIHelpItem>();
        HelpItemButton.Toggled = isOn => PuzzleController.IsRequestUseHelpItem = isOn;
        hammerText = Part<Text>("Text_SpoonCount");
        // New players learn the board before they meet the hammer.
        Child("Image_Spoon").Object.SetActive(PuzzleManager is not { StageType: StageType.Normal or StageType.Normal_B, StageNo: <= 6 });
        ShowHammers(UIHelpItem.Owned);
        menu = Part<UIOption>("Option");

        PuzzleScreenBehaviourSub Mover(string name) => Child(name).Object.Add<PuzzleScreenBehaviourSub>();
    }

    /// <summary>Shows the stage as it begins.</summary>
    public void Initialize(PuzzleController board)
    {
        gaugeChar = GaugeChar.Instantiate(this);
        gaugeChar.SetCharImage(board.PuzzleSkillItemManager.SkillType);
        var isTime = board.LimitType == LimitType.Time;
        Child("Image_Arrow").Object.SetActive(!isTime);
        Child("Image_Clock").Object.SetActive(isTime);
        moveCountText.Size = isTime ? LIMIT_TIME_FONT_SIZE : MOVE_COUNT_FONT_SIZE;
        foreach (var target in board.PuzzleTargetManager.TargetInformations)
        {
            var slot = targets[target.Index];
            slot.Picture.SetTargetType(target.TargetType);
            Child($"Goal_{target.Index}").Object.SetActive(target.TargetType != TargetType.None);
            slot.Count.Object.SetActive(target.TargetType != TargetType.None);
            slot.Check.Object.SetActive(false);
            SetTargetCount(target, SeID.None);
        }
        board.UpdateLimitDisplay();
    }

    public void SetStageName(string stageName) => stageNoText.Words = stageName;

    public void SetMoveCount(int moveCount, bool isClearBonus)
    {
        var before = shownMoves;
        shownMoves = moveCount;
        moveCountText.Words = moveCount.ToString(CultureInfo.InvariantCulture);
        if (moveCount <= FewMoves && moveCount < before && !isClearBonus)
            moveCountAnimator.SetTrigger("Action");
        else if (moveCount > before)
            moveCountAnimator.SetTrigger("shine");
    }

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
        moveCountText.Words = $"{seconds / 60}:{seconds % 60:D2}";
        moveCountText.Color = seconds < LittleTime ? Warning : moveCountColor;
    }

    public void SetTargetCount(TargetInfo target, SeID collectSeID)
    {
        if (target.TargetType == TargetType.None || PuzzleController.IsStageClear)
            return;
        var slot = targets[target.Index];
        var left = target.Max - target.Count;
        if (left == slot.Shown)
            return;
        var isFirst = slot.Shown < 0;
        slot.Shown = left;
        slot.Count.Object.SetActive(left > 0);
        slot.Check.Object.SetActive(left <= 0);
        slot.Count.Words = left.ToString(CultureInfo.InvariantCulture);
        if (!isFirst)
        {
            slot.Animator.SetTrigger("Play");
            if (target.TargetType is TargetType.Gnome or TargetType.Lemonade or TargetType.FireFly or TargetType.Honey
                or TargetType.Butterfly)
                slot.Count.Object.Get<Animator>()?.SetTrigger("shine");
        }
        PlaySE(left <= 0 ? SeID.MissionGaugeCheck : collectSeID);
    }

    // ---- the skill gauge

    public void AddSkillPower(float power, bool isEnableAnime)
    {
        skillPower += power;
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
        var target = Math.Min(skillPower, 1);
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
        gauge.Object.SetActive(enable);
        gaugeChar.SetActiveSelf(enable);
    }

    // ---- places to which things fly

    public Vector2 GetTargetImagePosition(int targetIndex) => PlaceOf(targets[targetIndex].Picture.Transform);

    public Vector2 GetSkillGaugePosition() => PlaceOf(gaugePowerImage.Transform);

    public Vector2 GetMoveCountPosition() => PlaceOf(moveCountText.Transform);

    // ---- the hammer

    void ShowHammers(int count)
    {
        hammers = count;
        HelpItemButton.ChangeStatus(HelpItemButton.OnAndOff);
        hammerText.Words = count > MostShownHammers ? $"{MostShownHammers}+" : count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnFrame()
    {
        FillGauge();
        if (UIHelpItem.Owned < hammers)
            ShowHammers(UIHelpItem.Owned);
        else if (UIHelpItem.Owned > hammers && (countUp += Global.DeltaTime) >= CountUpTime)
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

    // ---- the way out

    public void ExitScore() => Exit(score, -1);

    public void ExitGauge()
    {
        Exit(gauge, -1);
        gaugeChar.SetActiveSelf(false);
    }

    public void ExitOptionButton() => Exit(option, 1);

    void Exit(PuzzleScreenBehaviourSub panel, int side)
    {
        var width = Object.Rect?.Size.X ?? 1920;
        panel.RequestMove(new Vector2(side * (width / 2 + ExitDistance), panel.Transform.LocalPosition.Y), 0.5f, SinusoidalEasingIn);
    }
}
