/*
 * Keeps a jar's count of fireflies and lets them out one by one. The hit callbacks only raise
 * throwBuffer; OnFrame works it off through Release, which lowers FireFlyNumber and sends a
 * firefly to the goal if one is wanted. Once the jar is empty and its last animation is over,
 * OnFrame removes it. Place lays the jars from the map, and they share SoundNumber, so that their
 * sounds form one scale.
 */
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>A jar of fireflies. Every hit lets one out; it flies to the goal as long as more are wanted there.</summary>
[Template(FireFlyObject.Template)]
public sealed class FireFlyObject : GimmickObject
{
    public const int EFFECT_MAX = 4;

    const string Template = "Puzzle/Prefabs/Objects/FireFly/FireFly_0";

    /// <summary>C D E G A and on: the steps of a chain of matches.</summary>
    static readonly float[] Pitches = [1, 9 / 8f, 5 / 4f, 3 / 2f, 5 / 3f, 2, 9 / 4f, 5 / 2f];

    static readonly int Wait = Animator.Hash("Wait"), Open = Animator.Hash("Open"), Lost = Animator.Hash("Lost");

    /// <summary>Each firefly of the stage sounds a little higher than the one before.</summary>
    static readonly WorldLocal<int> SoundNumber = new();

    [Part("FireFly_Sprite")] readonly Animator sprite = null!;
    [Part] readonly AnimationEvent marks = null!;
    [Part("FireFly1..4")] readonly SceneObject[] fireFlies = null!;
    PuzzleAnimator animator = null!;
    int throwBuffer;
    bool isOpen;

    public override GimmickObjectType Type => GimmickObjectType.FireFly;

    /// <summary>How many are still inside.</summary>
    public int FireFlyNumber { get; private set; }

    public static GimmickInitializer Initializer { get; } = new(MapDataType.FireFly, Place);

    static IEnumerator<Wait> Place(PuzzleController board, byte[,] map)
    {
        yield return GimmickInitializer.Load(Template, FireFlyBehaviour.Template);
        // The map is read row first, and 0 means no jar.
        foreach (var cell in board.BlockInfoMap)
            if (map[cell.Position.Y, cell.Position.X] is var number and not 0)
            {
                var jar = PuzzleManager.Make<FireFlyObject>(Template);
                board.PuzzleGimmickObjectManager.GetContainer(cell).AddGimmickObject(jar);
                jar.Initialize(number);
                cell.IsDontArrange = true;
            }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        animator = new PuzzleAnimator(sprite);
        marks.AddActions(0, () => PlaySE(SeID.Match_FireFly2));
        // Each new jar sets the shared scale back to its first step.
        SoundNumber.Value = 0;
    }

    void Initialize(int number)
    {
        // A larger number in the map is cut to 4, as many as the jar has parts to show.
        SetFireFlyNumber(Math.Min(number, EFFECT_MAX));
        SetJudgeFlag(JudgeFlag.AffectExplosion | JudgeFlag.AffectBlastDouble | JudgeFlag.AffectAdjacentMatch
            | JudgeFlag.AffectAdjacentBlastSingle | JudgeFlag.TargetFireworks
            | JudgeFlag.InfluenceGround | JudgeFlag.CannotErodeHoney, true);
        SortingOrderControl.SetSortingOrder(RelativePriority.PIECE.Order());
    }

    void SetFireFlyNumber(int number)
    {
        FireFlyNumber = number;
        // The highest go dark first: with 3 left, FireFly4 is off.
        for (var i = 0; i < fireFlies.Length; i++)
            fireFlies[i].SetActive(i < number);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Hits go before the end of an animation. With 2 inside and 3 hits, two frames let out
        // both; the third hit stays in throwBuffer and does nothing, as the jar is empty.
        if (throwBuffer > 0 && FireFlyNumber > 0)
            Release();
        else if (isOpen && animator.IsFinished)
        {
            isOpen = false;
            if (FireFlyNumber == 0)
                RemoveAndDestroySelf(isCheckMatch: true, isCheckDisappear: true);
        }
    }

    /// <summary>One a frame, however many hits there were.</summary>
    void Release()
    {
        throwBuffer--;
        // A firefly that the goal does not want leaves the jar too, but without flight or sound.
        if (PuzzleController.IsCollectTarget(TargetType.FireFly, 1))
        {
            // Comes before the count is lowered: number 3 takes sprite 2, and fireFlies[2] goes
            // dark below.
            FireFlyBehaviour.Instantiate(Container.Position, FireFlyNumber);
            PlaySE(SeID.Match_FireFly, 1, Pitches[SoundNumber.Value]);
            // After the eighth step the scale starts again at 1.
            SoundNumber.Value = (SoundNumber.Value + 1) % Pitches.Length;
        }
        SetFireFlyNumber(FireFlyNumber - 1);
        animator.Play(FireFlyNumber > 0 ? Open : Lost);
        isOpen = true;
        if (FireFlyNumber > 0)
            return;
        SortingOrderControl.SetSortingOrder(Priority.EFFECT.Order());
        // The stage must not end before the last one is away.
        SetMoving(true);
    }

    public override void DestroySelf()
    {
        // Takes back the mark that Release set for the last firefly.
        SetMoving(false);
        base.DestroySelf();
    }

    public override void Exploded(GimmickObjectCallbackParameter hit) => throwBuffer++;

    public override void BlastDouble(GimmickObjectCallbackParameter hit) => throwBuffer++;

    public override void AdjacentMatch(GimmickObjectCallbackParameter hit) => throwBuffer++;

    public override void AdjacentBlastSingle(GimmickObjectCallbackParameter hit) => throwBuffer++;

    public override void FullBreak(GimmickObjectCallbackParameter hit) => throwBuffer++;

    /// <summary>Its rest begins with a wobble.</summary>
    public override SeID Tap()
    {
        // An open jar keeps its animation: OnFrame waits for its end, and the wobble would take
        // its place.
        if (!isOpen)
            animator.Play(Wait);
        return SeID.Tap_FireFly;
    }
}
