/*
 * Runs a two by two obstacle whose lamps must each be lit by a match of their own colour.
 * Initialize lists the lamps as dark and takes the cells; AdjacentMatch strikes lamps off that
 * list. Once it is empty, the container is asked for the function registered in OnCreate, which
 * pauses, plays the vanishing clip, hands a match to the board and then clears the cells.
 */
using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>
/// Coloured lamps: a match of its colour beside them switches each on, and with the last one they burst over the whole board.
/// </summary>
[Template("Puzzle/Prefabs/Objects/StageLight/StageLight_001", "Puzzle/Prefabs/Objects/StageLight/StageLight_002")]
public sealed class StageLightObject : SquareObject
{
    /// <summary>By the number of the light's kind: one with four lamps, one with five.</summary>
    public static readonly string[] Templates =
        ["Puzzle/Prefabs/Objects/StageLight/StageLight_001", "Puzzle/Prefabs/Objects/StageLight/StageLight_002"];

    const float PauseTime = 0.5f;

    [Part("Root")] readonly Animator root = null!;
    [Part("Root")] readonly AnimationEvent marks = null!;
    [Part("Sprite_Base")] readonly Transform lamps = null!;
    readonly List<(Animator Lamp, MatchColor Color)> dark = [];
    PuzzleAnimator animator = null!;
    bool isExploded;

    public override GimmickObjectType Type => GimmickObjectType.StageLight;

    /// <summary>How many lamps are still off.</summary>
    public int DarkLamps => dark.Count;

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(root);
        // Animation event 0 of Root shows the burst, so the clip sets its moment, not
        // FuncStageLightExplosion.
        marks.AddActions(0, () => PuzzleManager.Make<EffectStageLightImpact>(EffectStageLightImpact.Template).Show(Middle));
        AddFunction(GimmickObjectFunction.StageLightExplosion, FuncStageLightExplosion);
    }

    /// <summary>
    /// Cover has moved the object half a cell right and down, so this is where its four cells meet.
    /// </summary>
    Vector2 Middle => Transform.Position.AsVector2();

    public void Initialize(BlockInfo cell, StageLightData data)
    {
        for (var i = 0; i < lamps.ChildCount; i++)
        {
            // A lamp beyond the end of arrColor gets 0, which is Red. The same number picks the
            // picture and is added to Red, so variations and MatchColor must keep one order.
            var (lamp, color) = (lamps.Children[i].Object, data.arrColor.ElementAtOrDefault(i));
            foreach (var picture in lamp.GetAllInChildren<SpriteVariationControl>(withInactive: true))
                picture.Select(color);
            dark.Add((lamp.Get<Animator>()!, MatchColor.Red + color));
        }
        // Must come before Cover, which copies these flags, without TargetFireworks, to the other
        // three cells.
        SetJudgeFlag(
            JudgeFlag.AffectAdjacentMatch | JudgeFlag.TargetFireworks | JudgeFlag.CannotErodeHoney | JudgeFlag.InvalidHelpItem, true);
        Cover(cell, RelativePriority.STAGE_LIGHT.Order());
    }

    /// <summary>Nothing else touches it.</summary>
    public override void AdjacentMatch(GimmickObjectCallbackParameter hit)
    {
        // One hit lights one lamp: with Red, Red and Blue dark, a red match takes the first Red
        // and the second waits for another.
        var index = dark.FindIndex(lamp => lamp.Color == hit.MatchColor);
        if (isExploded || index < 0)
            return;
        PlaySE(SeID.Match_StageLight);
        dark[index].Lamp.Play("On");
        dark.RemoveAt(index);
        if (dark.Count > 0)
            return;
        isExploded = true;
        Container.RequestFunction(GimmickObjectFunction.StageLightExplosion);
    }

    /// <summary>Its rest begins with a wobble.</summary>
    public override SeID Tap()
    {
        // Once exploded, a tap must not replace the Disappear clip, whose end the explosion waits
        // for.
        if (!isExploded)
            animator.Play("Wait");
        return SeID.Tap_StageLight;
    }

    void FuncStageLightExplosion()
    {
        const int Bursts = 2;
        switch (State)
        {
            case Begins:
                SetMoving(true);
                SetTimer(PauseTime);
                State = Runs;
                break;
            case Runs when !DecTimer():
                animator.Play("Disappear");
                State = Bursts;
                break;
            // The match is reckoned from Middle while the object still stands; DeleteAll comes
            // last because it destroys this object too.
            case Bursts when animator.IsFinished:
                PuzzleController.MatchParamList.Add(PuzzleController.MatchChecker.CheckStageLight(Middle));
                FinishedFunction();
                DeleteAll();
                break;
        }
    }
}

/// <summary>The light that bursts out of the lamps.</summary>
[Template(EffectStageLightImpact.Template)]
public sealed class EffectStageLightImpact : ParticleEffect
{
    public const string Template = "Puzzle/Prefabs/Objects/StageLight/EffectStageLightImpact";

    protected override int Order => Priority.FLOAT_PIECE.Order();
}
