/*
 * Plays the scene in which pieces fly into a casefile's picture. Initialize starts loading the
 * picture and the clues; once IsLoaded is true, RegisterPuzzlePiece can start Perform, which runs
 * the clues, one flight for each piece and the closing as routines one after another. The
 * AdventurePieceController owns the pieces, and a second set of renderers under Flying stands for
 * one of them on its way. Skip only sets a flag that the running loops read, and IsEndPerformance
 * turns true after the last motion.
 */
using System.Numerics;
using Tavi.Common;
using Tavi.Framework;
using Tavi.MasterData;
using Tavi.Presentation;

namespace Tavi.Adventure;

/// <summary>
/// What a scene has brought to light turns into pieces of the casefile's picture, which fly to their places there, and click.
/// </summary>
[Template("Adventure/Prefabs/Popup/AdventurePiece/PiecePerformanceCollector")]
public sealed class PiecePerformanceCollector : Component
{
    const int TurnSound = 0, ClickSound = 1, DoneSound = 2;
    const float ClueDistance = 3.6f, Large = 1.5f, LongestLook = 6;

    [Part] readonly Animator motion = null!;
    [Part] readonly SeComponent sounds = null!;
    [Part] readonly AdventurePieceController picture = null!;
    [Part("Title_Text")] readonly Text title = null!;
    [Part("Clue1..3")] readonly SpriteRenderer[] clues = [];
    [Part("Flying")] readonly Transform flying = null!;
    [Part("Flying/Form")] readonly SpriteMask form = null!;
    [Part("Flying/Form")] readonly SpriteRenderer edge = null!;
    [Part("Flying/Still")] readonly SpriteRenderer still = null!;
    [Part("Sparks")] readonly ParticleSystem sparks = null!;
    [Part("SkipButton")] readonly SceneObject skip = null!;
    [Part("Next")] readonly SceneObject next = null!;

    readonly LoadedAssets loads = new();
    int clueCount;
    bool isSkipped;

    /// <summary>
    /// Looked up at each use, since the manager or its UI may be gone, for instance while this is
    /// being destroyed.
    /// </summary>
    static UIScenarioOptionMenu? Menu => AdventureManager.GetInstance()?.UI.OrNull()?.ScenarioPartUI.OptionMenu;

    /// <summary>All pictures are there.</summary>
    public bool IsLoaded => loads.IsDone && picture.IsSetParamDone;

    public bool IsEndPerformance { get; private set; }

    /// <param name="keys">The keywords that go with the piece.</param>
    public void Initialize(AdventurePieceDataBase.SummaryData panel, IEnumerable<int> earned, IEnumerable<MainMenuKeyDataBase.KeyData> keys)
    {
        picture.SetParameter(panel, earned);
        // Keys beyond the clue slots are dropped. clueCount is raised here and never reset, so
        // this is meant to run once.
        foreach (var key in keys.Take(clues.Length))
        {
            var clue = clues[clueCount++];
            loads.Load<Sprite>(AdventureTexturePathGetter.GetPath(key.SpriteID), sprite => clue.Sprite = sprite);
        }
    }

    /// <summary>Called by the button: the pieces are in their places at once.</summary>
    public void Skip()
    {
        // Ends the loops of ShowClues and Fly at their next test, and later flights do not begin;
        // the animator's motions still play through.
        isSkipped = true;
        skip.SetActive(false);
    }

    public void RegisterPuzzlePiece(IReadOnlyList<int> indexes) => StartRoutine(Perform(indexes));

    IEnumerator<Wait> Perform(IReadOnlyList<int> indexes)
    {
        Menu?.AddStopFastModeSwitch(nameof(PiecePerformanceCollector));
        title.Words = TextManager.Instance.GetText("JIGSAW_PIECE");
        skip.SetActive(true);
        yield return Do(motion.PlayThrough("Open"));
        if (clueCount > 0)
            yield return Do(ShowClues());
        // Pieces exist only once the picture has been cut. If it could not be loaded there are
        // none, so nothing flies, but the rest still runs and the performance ends.
        foreach (var index in indexes.Where(index => index < picture.PieceParts.Count))
        {
            sounds.PlaySe(TurnSound);
            sparks.Play();
            yield return Do(Fly(picture.PieceParts[index]));
            // Uncovered only after the flight, or the piece would be seen in its place before it
            // lands.
            picture.ActivePiece([index]);
            flying.Object.SetActive(false);
            sounds.PlaySe(ClickSound);
            yield return Do(motion.PlayThrough("Click"));
        }
        skip.SetActive(false);
        if (picture.IsComplete)
        {
            title.Words = TextManager.Instance.GetText("JIGSAW_DONE");
            sounds.PlaySe(DoneSound);
            yield return Do(motion.PlayThrough("Complete"));
        }
        next.SetActive(true);
        var sight = Sight.Begin();
        // Who lets the story go on by itself is not held up; everybody else may look for as long as they like.
        for (var left = LongestLook; left > 0 && !sight.IsTapped; left -= Menu?.IsAutoMode == true ? Global.DeltaTime : 0)
            yield return Wait.Frame;
        yield return Do(motion.PlayThrough("Close"));
        IsEndPerformance = true;

        Wait Do(IEnumerator<Wait> steps) => Wait.For(StartRoutine(steps));
    }

    /// <summary>The clues appear beside one another, and whirl together.</summary>
    IEnumerator<Wait> ShowClues()
    {
        for (var i = 0; i < clueCount; i++)
            clues[i].Object.SetActive(true);
        for (var time = 0f; time < 1.8f && !isSkipped; time += Global.DeltaTime)
        {
            for (var i = 0; i < clueCount; i++)
            {
                // Each clue starts 0.15 seconds after the one before. All leave together at 1.4
                // seconds and take the 0.4 that remain until 1.8.
                var (appears, leaves) = (time - i * 0.15f, time - 1.4f);
                var place = clues[i].Transform;
                var apart = leaves < 0 ? 1 : Easing.InQuad(leaves, 0.4f, 1, 0);
                // Three clues stand at -3.6, 0 and 3.6, two at -1.8 and 1.8. While they leave,
                // apart falls from 1 to 0 and draws them to the middle.
                place.LocalPosition = new Vector3((i - (clueCount - 1) / 2f) * ClueDistance * apart, 0, 0);
                place.LocalScale = new Vector3(
                    appears < 0 ? 0 : leaves < 0 ? Easing.Get(Ease.OutBack, appears, 0.35f, 0, 1, 1)
                        : Easing.InQuad(leaves, 0.4f, 1, 0.2f));
                place.LocalAngles = new Vector3(0, 0, leaves < 0 ? 0 : Easing.InQuad(leaves, 0.4f, 0, 300));
            }
            yield return Wait.Frame;
        }
        foreach (var clue in clues)
            clue.Object.SetActive(false);
    }

    /// <summary>The piece shows itself large, and goes to its place.</summary>
    IEnumerator<Wait> Fly(AdventurePieceController.Piece piece)
    {
        var cell = piece.Mask.Transform;
        (form.Sprite, edge.Sprite, still.Sprite) = (piece.Mask.Sprite, piece.Frame.Sprite, picture.Picture);
        (form.Transform.LocalAngles, form.Transform.LocalScale) = (cell.LocalAngles, cell.LocalScale);
        // Moving the picture back by the cell's place brings the piece's own part of it to the
        // origin of Flying, so the form shows that part.
        still.Transform.LocalPosition = -cell.LocalPosition;
        flying.Object.SetActive(true);
        // The flight ends at the cell's world position and the picture's own scale, so the copy
        // matches the piece it gives way to. X is used for all axes.
        var (from, to, size) = (sparks.Transform.Position, cell.Position, picture.Transform.LocalScale.X);
        for (var time = 0f; time < 1.6f && !isSkipped; time += Global.DeltaTime)
        {
            // It rests for 0.9 seconds and travels for 0.7. At 1.25 seconds way is 0.5: half the
            // distance, at 1.25 times the final size.
            var way = time < 0.9f ? 0 : Easing.InOutCubic(time - 0.9f, 0.7f, 0, 1);
            flying.Position = Vector3.Lerp(from, to, way);
            flying.LocalScale =
                new Vector3(size * (time < 0.4f ? Easing.Get(Ease.OutBack, time, 0.4f, 0, Large, 1) : float.Lerp(Large, 1, way)));
            yield return Wait.Frame;
        }
    }

    protected override void OnDestroyed()
    {
        loads.Release();
        // Perform added the switch under this name; it stays until the object is destroyed, not
        // just until the performance ends.
        Menu?.RemoveStopFastModeSwitch(nameof(PiecePerformanceCollector));
    }
}
