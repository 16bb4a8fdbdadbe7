using System.Numerics;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>What is seen of a lesson: the dark with its lights, who speaks, and the hand. All lessons of a stage share it.</summary>
public sealed class TutorialScreen
{
    const string MaskFolder = "Other/Tutorial/TutorialMaskSprite/";
    const float FadeTime = 0.1f, Darkness = 0.42f, MaskSize = 1.28f;

    /// <summary>Round corners and the bars between them, of which lights are made.</summary>
    const int Corners = 36, Bars = 12;

    /// <summary>The window with the words: its distances, and how much larger it gets where the picture is high.</summary>
    const float Gap = 0.35f, Margin = 0.25f, LargestWindow = 1.7f, WidestWindow = 10;

    /// <summary>Near what is lit: its greatest width, which most sentences fill twice, and what the face takes beside it.</summary>
    const float WidestNear = 10.6f, Face = 0.5f;

    /// <summary>Beside the board: the room that it needs there, its greatest width, and what the button above takes.</summary>
    const float LeastRoom = 3.1f, WidestBeside = 4.2f, ButtonHeight = 2;

    const float UsualHeight = 10.8f;

    readonly PuzzleController board;
    readonly TutorialGimmick overlay;
    readonly TutorialHand hand;
    readonly Transform parent;
    readonly List<SceneObject> pieces = [];
    PuzzleTutorialDefine.FaceIconType? speaker;

    /// <summary>What is lit, in a picture of which height; where the words stand; and what the hand taps at in the display.</summary>
    Spot[] lit = [];
    float height;
    string said = "";
    Spot message;
    Spot? tapped;
    GnomePeep? gnome;

    /// <summary>The words are to go as soon as they have come.</summary>
    bool mustClose;

    public TutorialScreen(PuzzleController board, Transform parent)
    {
        (this.board, this.parent) = (board, parent);
        overlay = TutorialGimmick.Instantiate() ?? throw new InvalidOperationException("The template of lessons is missing.");
        overlay.Transform.SetParent(parent);
        overlay.AddMask(Corners + Bars);
        overlay.SetMaskSprite(MaskFolder + "TMS_0003", [.. Enumerable.Range(0, Corners)]);
        overlay.SetMaskSprite(MaskFolder + "TMS_0002", [.. Enumerable.Range(Corners, Bars)]);
        hand = new TutorialHand(parent);
        Clear();
    }

    static float PictureHeight => Camera.Main?.ViewSize.Y ?? UsualHeight;

    /// <summary>The words can be read, or have gone.</summary>
    public bool IsAtRest => !mustClose && overlay.IsWindowAnimDone;

    /// <summary>Says something where it covers none of the lights.</summary>
    public void Say(PuzzleTutorialDefine.FaceIconType who, string words, params IReadOnlyList<Spot> lights)
    {
        if (speaker != who)
            overlay.SetCharaIcon(PuzzleTutorialDefine.FaceIconPath[who]);
        speaker = who;
        overlay.SetBlackoutAlpha(FadeTime, Darkness);
        (lit, said, mustClose) = ([.. lights], words, false);
        if (gnome is not null && !lit.Any(light => light.Holds(board.CalcBlockWorldPosition(gnome.Cell))))
            HideGnome();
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
        var view = (Camera.Main?.ViewSize ?? new Vector2(UsualHeight * 16 / 9, UsualHeight)) / 2;
        var edge = PuzzleController.BoardCenterX + board.BlockInfoMapWidth * PuzzleController.CellPitch / 2;
        var room = (view.X - edge) / scale - 2 * Margin;
        var isWide = room >= LeastRoom;
        var half = overlay.FitMessage(said, isWide ? WidestNear : Math.Min(view.X * 2 / scale - 1, WidestWindow)) * scale / 2;
        Vector2 place;
        if (!isWide)
            place = FindPlace(lit, half, view.Y, scale);
        else if (FindNear(half, view, edge, scale) is { } near)
            place = near;
        else
        {
            half = overlay.FitMessage(said, Math.Min(room, WidestBeside)) * scale / 2;
            place = new Vector2((edge + view.X) / 2, FindHeight(half, view.Y, edge, scale));
        }
        overlay.SetMessageWindowScale(scale);
        overlay.SetMessageWindowPos(0, new Vector3(place, 0));
        message = new Spot(place - half, place + half);
    }

    /// <summary>As near as it can be to what is lit, over what is dark; none where too much is lit.</summary>
    Vector2? FindNear(Vector2 half, Vector2 view, float edge, float scale)
    {
        // What it is worth to stand level with the lights, and to leave the counters free.
        const float Step = 0.2f, Centred = 0.2f, Free = 3;
        var left = 2 * PuzzleController.BoardCenterX - edge;
        var middle = lit.Length == 0
            ? new Vector2(PuzzleController.BoardCenterX, 0)
            : lit.Aggregate(Vector2.Zero, static (sum, light) => sum + light.Middle) / lit.Length;
        half += new Vector2(Face * scale, 0);
        var room = view - half - new Vector2(Margin * scale);
        var (best, least) = ((Vector2?)null, float.MaxValue);
        for (var y = -room.Y; y <= room.Y; y += Step)
            for (var x = -room.X; x <= room.X; x += Step)
            {
                var place = new Vector2(x, y);
                var (min, max) = (place - half, place + half);
                var distance = Vector2.Distance(middle, Vector2.Clamp(middle, min, max)) + Centred * Vector2.Distance(middle, place)
                    + (min.X < left && middle.X > left ? Free : 0);
                if (distance < least && !(max.X > edge && max.Y > view.Y - ButtonHeight * scale)
                    && !Array.Exists(lit, light => light.Min.X - Gap < max.X && light.Max.X + Gap > min.X
                        && light.Min.Y - Gap < max.Y && light.Max.Y + Gap > min.Y))
                    (best, least) = (place, distance);
            }
        return best;
    }

    /// <summary>Beside the board, level with what is lit there and above what is lit below.</summary>
    float FindHeight(Vector2 half, float top, float edge, float scale)
    {
        var most = top - ButtonHeight * scale - half.Y;
        var least = half.Y + Margin * scale - top;
        foreach (var light in lit)
            if (light.Max.X > edge)
                least = light.Max.Y + half.Y + Gap;
        var wanted = lit.Length == 0 ? 0 : lit.Average(static light => light.Middle.Y);
        return least > most ? least : Math.Clamp(wanted, least, most);
    }

    /// <summary>Below the board where the picture is high, else above or below what is lit.</summary>
    Vector2 FindPlace(IReadOnlyList<Spot> lights, Vector2 half, float top, float scale)
    {
        if (lights.Count == 0)
            return new Vector2(PuzzleController.BoardCenterX, 0);
        var most = top - half.Y - Margin * scale;
        var below = -board.BlockInfoMapHeight * PuzzleController.CellPitch / 2 - Gap - half.Y;
        if (below > -most && lights.All(light => light.Min.Y > below + half.Y))
            return new Vector2(PuzzleController.BoardCenterX, below);
        // The hand moves below the lights.
        var (lowest, highest) = (lights.Min(static light => light.Min.Y) - PuzzleController.CellPitch, lights.Max(static light => light.Max.Y));
        var y = lowest + highest > 0 ? lowest - Gap - half.Y : highest + Gap + half.Y;
        return new Vector2(PuzzleController.BoardCenterX, Math.Clamp(y, -most, most));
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
            var picture = new SceneObject("Piece", parent).Add<SpriteRenderer>();
            (picture.Sprite, picture.SortingLayer) = (board.PuzzleManager.GetPieceSprite(piece), "FrontUI_3");
            picture.Transform.Position = new Vector3(PuzzleController.BoardCenterX + Distance * (piece - PieceType.Dynamite), Height, 0);
            picture.Transform.LocalScale = new Vector3(Scale, Scale, 1);
            pieces.Add(picture.Object);
        }
    }

    // ---- the gnome

    /// <summary>Lets a gnome look out of its cell before anybody speaks of it. True once it can be seen.</summary>
    public bool ShowGnome(BlockPosition cell)
    {
        if (gnome?.Cell != cell)
        {
            HideGnome();
            gnome = GnomePeep.Instantiate(board, cell);
        }
        return gnome is not { IsOut: false };
    }

    void HideGnome()
    {
        gnome.OrNull()?.Duck();
        gnome = null;
    }

    // ---- the hand

    IReadOnlyList<Spot> Kept => [.. lit, message];

    /// <summary>Shows a swap, again and again.</summary>
    public void ShowSwap(BlockPosition cell, FlickDir direction) => hand.Swap(
        board.GetBlockInfo(cell) is { } pressed ? board.PuzzleManager.GetPieceFlyingSprite(pressed.PieceType) : null,
        board.CalcBlockWorldPosition(cell), board.CalcBlockWorldPosition(cell + direction.Step()), Kept);

    /// <summary>Taps twice at a cell, again and again.</summary>
    public void ShowTap(BlockPosition cell) => hand.Tap(board.CalcBlockWorldPosition(cell), Kept);

    /// <summary>Points at a place of the board that has nothing to be touched.</summary>
    public void Point(Vector2 place) => hand.Point(place, Kept);

    /// <summary>Taps at something in the display.</summary>
    public void ShowTap(Spot light)
    {
        hand.Tap(light, Kept);
        tapped = light;
    }

    public void HideHand()
    {
        tapped = null;
        hand.Hide();
    }

    // ----

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        hand.Update();
        FollowDisplay();
        // A window that still opens cannot be closed.
        if (!mustClose || !overlay.IsWindowAnimDone)
            return;
        overlay.SetMessageActive(false);
        mustClose = false;
    }

    /// <summary>
    /// The player may change the size of the window while something is said. What only grows, as a button that is pressed, stays lit as it
    /// is.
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
        mustClose = true;
        HideHand();
        HideGnome();
        pieces.ForEach(static piece => piece.Destroy());
        pieces.Clear();
    }
}
