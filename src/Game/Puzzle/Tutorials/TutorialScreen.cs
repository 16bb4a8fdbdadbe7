using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>What is seen of a lesson: the dark with its lights, who speaks, and the hand. All lessons of a stage share it.</summary>
public sealed class TutorialScreen
{
    const string HandSprite = "Other/Tutorial/TutorialFingerSprite/TFS_0001", MaskFolder = "Other/Tutorial/TutorialMaskSprite/";
    const float FadeTime = 0.1f, Darkness = 0.8f, MaskSize = 1.28f;
    const float HandMoveTime = 0.5f, HandInterval = 1.5f;

    /// <summary>Round corners and the bars between them, of which lights are made.</summary>
    const int Corners = 24, Bars = 12;

    /// <summary>The window with the words: half its height, its distances, and how much larger it gets where the picture is high.</summary>
    const float HalfWindow = 1.25f, Gap = 0.35f, Margin = 0.25f, LargestWindow = 1.45f;

    const float BoardMiddle = 0.5f, DisplayEdge = -4.4f, BesideDisplay = 2.3f, UsualHeight = 10.8f;

    readonly PuzzleController board;
    readonly TutorialGimmick overlay;
    readonly SpriteRenderer hand;
    readonly LineMover way = new();
    readonly IntervalTimer runs = new();
    readonly List<SceneObject> pieces = [];
    PuzzleTutorialDefine.FaceIconType? speaker;

    /// <summary>What is lit, in a picture of which height; and what the hand taps at in the display.</summary>
    Spot[] lit = [];
    float height;
    Spot? tapped;

    public TutorialScreen(PuzzleController board, Transform parent)
    {
        this.board = board;
        overlay = TutorialGimmick.Instantiate() ?? throw new InvalidOperationException("The template of lessons is missing.");
        overlay.Transform.SetParent(parent);
        overlay.AddMask(Corners + Bars);
        overlay.SetMaskSprite(MaskFolder + "TMS_0003", [.. Enumerable.Range(0, Corners)]);
        overlay.SetMaskSprite(MaskFolder + "TMS_0002", [.. Enumerable.Range(Corners, Bars)]);
        hand = new SceneObject("handObject", parent).Add<SpriteRenderer>();
        hand.SortingLayer = "FrontUI_3";
        hand.Object.SetActive(false);
        // One that comes late is shown late, and nobody waits for it.
        ResourceManager.Instance.LoadResourceRequest<Sprite>(HandSprite, LoadCategory.PUZZLE, LoadType.SPRITE, sprite => hand.Sprite = sprite);
        runs.SetAction(() => way.Start(HandMoveTime));
        Clear();
    }

    static float PictureHeight => Camera.Main?.ViewSize.Y ?? UsualHeight;

    /// <summary>The words can be read, or have gone.</summary>
    public bool IsAtRest => overlay.IsWindowAnimDone;

    /// <summary>Says something where it covers none of the lights.</summary>
    public void Say(PuzzleTutorialDefine.FaceIconType who, string words, params IReadOnlyList<Spot> lights)
    {
        if (speaker != who)
            overlay.SetCharaIcon(PuzzleTutorialDefine.FaceIconPath[who]);
        speaker = who;
        overlay.SetBlackoutAlpha(FadeTime, Darkness);
        lit = [.. lights];
        Arrange();
        overlay.SetMessage(words);
        board.PuzzleManager.PuzzleSoundManager?.PlaySE(SeID.Tutorial_Popup);
    }

    void Arrange()
    {
        height = PictureHeight;
        Light(lit);
        var unit = 1 / (Camera.Main?.Zoom ?? 1);
        var scale = Math.Clamp(PictureHeight / UsualHeight / unit, 1, LargestWindow) * unit;
        overlay.SetMessageWindowScale(scale);
        overlay.SetMessageWindowPos(0, new Vector3(FindPlace(lit, scale, unit), 0));
    }

    /// <param name="unit">What is as large in the picture as a world unit is usually: less where the camera is near.</param>
    static Vector2 FindPlace(IReadOnlyList<Spot> lights, float scale, float unit)
    {
        if (lights.Count == 0)
            return new Vector2(BoardMiddle, 0);
        var (half, most) = (HalfWindow * scale, PictureHeight / 2 - (HalfWindow + Margin) * scale);
        // The display stands at the left, and a window of the usual size fits in beside it.
        if (scale == unit && lights.All(light => light.Max.X < DisplayEdge * unit))
            return new Vector2(BesideDisplay * unit, Math.Clamp(lights[0].Middle.Y, -most, most));
        // The hand moves below the lights.
        var (lowest, highest) = (lights.Min(static light => light.Min.Y) - PuzzleController.CellPitch, lights.Max(static light => light.Max.Y));
        var y = lowest + highest > 0 ? lowest - Gap - half : highest + Gap + half;
        return new Vector2(BoardMiddle, Math.Clamp(y, -most, most));
    }

    /// <summary>Each light is a rectangle with round corners, as large as those of a cell.</summary>
    void Light(IReadOnlyList<Spot> lights)
    {
        overlay.SetMaskActive(false, [.. Enumerable.Range(0, Corners + Bars)]);
        var (corner, bar) = (0, Corners);
        foreach (var light in lights)
        {
            var round = Vector2.Min(light.Size, new Vector2(PuzzleController.CellPitch));
            var inner = (light.Size - round) / 2;
            foreach (var x in inner.X > 0.01f ? (float[])[-1, 1] : [0])
                foreach (var y in inner.Y > 0.01f ? (float[])[-1, 1] : [0])
                    Cut(corner++, light.Middle + inner * new Vector2(x, y), round);
            if (inner.X > 0.01f)
                Cut(bar++, light.Middle, new Vector2(inner.X * 2, light.Size.Y));
            if (inner.Y > 0.01f)
                Cut(bar++, light.Middle, new Vector2(light.Size.X, inner.Y * 2));
        }

        void Cut(int mask, Vector2 middle, Vector2 size)
        {
            overlay.SetMaskActive(true, mask);
            overlay.SetMaskPosition(0, new Vector3(middle, 0), mask);
            overlay.SetMaskLocalScale(0, new Vector3(size / MaskSize, 1), mask);
        }
    }

    /// <summary>Lays the five special pieces out in a row.</summary>
    public void ShowPieces()
    {
        const float Distance = 2.2f, Height = -2.5f, Scale = 1.7f;
        for (var piece = PieceType.Cracker; piece <= PieceType.RainbowBlast; piece++)
        {
            var picture = new SceneObject("Piece", hand.Transform.Parent).Add<SpriteRenderer>();
            (picture.Sprite, picture.SortingLayer) = (board.PuzzleManager.GetPieceSprite(piece), "FrontUI_3");
            picture.Transform.Position = new Vector3(BoardMiddle + Distance * (piece - PieceType.Dynamite), Height, 0);
            picture.Transform.LocalScale = new Vector3(Scale, Scale, 1);
            pieces.Add(picture.Object);
        }
    }

    // ---- the hand: always beside what it points at, and it never covers it

    /// <summary>Shows a swap, again and again.</summary>
    public void ShowSwap(BlockPosition cell, FlickDir direction)
    {
        var (beside, angle) = direction is FlickDir.Up or FlickDir.Down ? (new BlockPosition(1, 0), 270) : SideOf(cell);
        Lead(angle, PlaceOf(cell + beside), PlaceOf(cell + beside + direction.Step()));
        runs.Start(HandInterval);
    }

    /// <summary>Taps at a cell, again and again.</summary>
    public void ShowTap(BlockPosition cell)
    {
        var (beside, angle) = SideOf(cell);
        // The fingertip touches the cell and leaves most of it to be seen.
        Tap(Vector3.Lerp(PlaceOf(cell), PlaceOf(cell + beside), 1.25f), angle);
    }

    /// <summary>Taps from above at something in the display.</summary>
    public void ShowTap(Spot light)
    {
        Tap(new Vector3(light.Middle.X, light.Max.Y + 0.6f, 0), 0);
        tapped = light;
    }

    void Tap(Vector3 at, float angle)
    {
        var up = at + new Vector3(0, 0.2f, 0);
        Lead(angle, at, up, at, up, at);
        runs.StartOnCall(HandInterval);
    }

    /// <summary>Below a cell, or above it where the picture ends.</summary>
    (BlockPosition Beside, float Angle) SideOf(BlockPosition cell) =>
        PlaceOf(cell).Y > 1.5f - PictureHeight / 2 ? (new BlockPosition(0, 1), 180) : (new BlockPosition(0, -1), 0);

    Vector3 PlaceOf(BlockPosition cell) => new(board.CalcBlockWorldPosition(cell), 0);

    void Lead(float angle, params ReadOnlySpan<Vector3> points)
    {
        tapped = null;
        way.ClearPoint();
        foreach (var point in points)
            way.AddPoint(point);
        (hand.Transform.Position, hand.Transform.LocalAngles) = (points[0], new Vector3(0, 0, angle));
        hand.Object.SetActive(true);
    }

    public void HideHand()
    {
        tapped = null;
        runs.Stop();
        way.ClearPoint();
        hand.Object.SetActive(false);
    }

    // ----

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        runs.Update();
        way.Update();
        if (way.IsEnable)
            hand.Transform.Position = way.Position;
        FollowDisplay();
    }

    /// <summary>
    /// The player may change the size of the window while something is said. What only grows, as a button that is pressed, stays lit as it is.
    /// </summary>
    void FollowDisplay()
    {
        const float Least = 0.1f;
        var hasMoved = lit.Length > 0 && height != PictureHeight;
        for (var i = 0; i < lit.Length; i++)
            if (lit[i].Current is var now && Vector2.Distance(now.Middle, lit[i].Middle) > Least)
                (lit[i], hasMoved) = (now, true);
        if (!hasMoved)
            return;
        Arrange();
        if (tapped is { } light)
            ShowTap(light.Current);
    }

    /// <summary>Gives the picture back to the stage.</summary>
    public void Clear()
    {
        overlay.SetBlackoutAlpha(FadeTime, 0);
        lit = [];
        Light(lit);
        overlay.SetMessageActive(false);
        HideHand();
        pieces.ForEach(static piece => piece.Destroy());
        pieces.Clear();
    }
}
