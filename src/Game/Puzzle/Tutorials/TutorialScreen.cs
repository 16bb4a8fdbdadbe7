using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>What is seen of a lesson: the dark with its lights, who speaks, and the hand. All lessons of a stage share it.</summary>
public sealed class TutorialScreen
{
    const string MaskFolder = "Other/Tutorial/TutorialMaskSprite/";
    const float FadeTime = 0.1f, Darkness = 0.42f, MaskSize = 1.28f;

    /// <summary>Round corners and the bars between them, of which lights are made.</summary>
    const int Corners = 36, Bars = 12;

    /// <summary>Parts of the display that are lit at once, and how far the soft edge of their light reaches.</summary>
    const int Edges = 3;
    const float Softness = 0.1f;

    /// <summary>How much larger the words get where the picture is high, and how far the board's frame reaches.</summary>
    const float LargestWindow = 1.7f, Frame = 0.2f;

    readonly PuzzleController board;
    readonly TutorialGimmick overlay;
    readonly TutorialHand hand;
    readonly Transform parent;
    readonly List<SceneObject> pieces = [];
    readonly SpriteRenderer[] edges = new SpriteRenderer[Edges];
    PuzzleTutorialDefine.FaceIconType? speaker;

    /// <summary>What is lit, in a picture of which size, and what the hand taps at in the display.</summary>
    Spot[] lit = [];
    Vector2 view, latest;
    string said = "";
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
        for (var i = 0; i < Edges; i++)
        {
            var edge = edges[i] = new SceneObject("Edge", parent).Add<SpriteRenderer>();
            (edge.SortingLayer, edge.Order) = (overlay.Blackout.SortingLayer, overlay.Blackout.Order + 1);
            ResourceManager.Instance.LoadResourceRequest<Sprite>(
                MaskFolder + "Edge", LoadCategory.PUZZLE, LoadType.SPRITE, sprite => edge.Sprite = sprite);
        }
        hand = new TutorialHand(parent);
        Clear();
    }

    static Vector2 Picture => Camera.Main?.ViewSize ?? new Vector2(Camera.UsualWidth, Camera.UsualHeight);

    /// <summary>The words can be read, or have gone.</summary>
    public bool IsAtRest => !mustClose && overlay.IsWindowAnimDone;

    /// <summary>A tap anywhere goes on, and nothing points at anything.</summary>
    public bool AsksForTap { get; set; }

    /// <summary>What the words leave free besides, such as a window of which they speak.</summary>
    public Transform? Kept { get; set; }

    /// <summary>Says something where it covers none of the lights. Whoever shows the hand as well does so afterwards.</summary>
    public void Say(PuzzleTutorialDefine.FaceIconType who, string words, params IReadOnlyList<Spot> lights)
    {
        if (speaker != who)
            overlay.SetCharaIcon(PuzzleTutorialDefine.FaceIconPath[who]);
        speaker = who;
        overlay.SetBlackoutAlpha(FadeTime, Darkness);
        (lit, said, mustClose, AsksForTap) = ([.. lights], words, false, false);
        HideHand();
        if (gnome is not null && !lit.Any(light => light.Holds(board.CalcBlockWorldPosition(gnome.Cell))))
            HideGnome();
        Arrange();
        overlay.SetMessage(words);
        board.PuzzleManager.PuzzleSoundManager?.PlaySE(SeID.Tutorial_Popup);
    }

    void Arrange()
    {
        view = Picture;
        Light(lit);
        var unit = 1 / (Camera.Main?.Zoom ?? 1);
        var half = new Vector2(board.BlockInfoMapWidth, board.BlockInfoMapHeight) * PuzzleController.CellPitch / 2 + new Vector2(Frame);
        var middle = new Vector2(PuzzleController.BoardCenterX, 0);
        new WordsPlace(new Spot(middle - half, middle + half), lit, [.. FindKept()])
            .Put(overlay, said, Math.Clamp(view.Y / Camera.UsualHeight / unit, 1, LargestWindow) * unit);
    }

    /// <summary>What the words leave free beside the lights.</summary>
    IEnumerable<Spot> FindKept()
    {
        if (hand.Area is { } way)
            yield return way;
        foreach (var thing in Kept is { } kept ? board.MainUI.Surroundings.Append(kept) : board.MainUI.Surroundings)
            yield return Spot.Around(thing);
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
        Spot[] parts = [.. lights.Where(static light => light.Element is not null)];
        for (var i = 0; i < Edges; i++)
        {
            edges[i].Object.SetActive(i < parts.Length);
            if (i >= parts.Length)
                continue;
            edges[i].Transform.Position = new Vector3(parts[i].Middle, 0);
            edges[i].Stretched = parts[i].Size + new Vector2(2 * Softness);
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

    /// <summary>Shows a swap, again and again.</summary>
    public void ShowSwap(BlockPosition cell, FlickDir direction)
    {
        hand.Swap(
            board.GetBlockInfo(cell) is { } pressed ? board.PuzzleManager.GetPieceFlyingSprite(pressed.PieceType) : null,
            board.CalcBlockWorldPosition(cell), board.CalcBlockWorldPosition(cell + direction.Step()), lit);
        Arrange();
    }

    /// <summary>Taps twice at a cell, again and again.</summary>
    public void ShowTap(BlockPosition cell)
    {
        hand.Tap(board.CalcBlockWorldPosition(cell), lit);
        Arrange();
    }

    /// <summary>Points at a place of the board that has nothing to be touched.</summary>
    public void Point(Vector2 place)
    {
        hand.Point(place, lit);
        Arrange();
    }

    /// <summary>Taps at something in the display.</summary>
    public void ShowTap(Spot light)
    {
        hand.Tap(light, lit);
        tapped = light;
        Arrange();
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
        overlay.AsksForTap = AsksForTap && hand.Area is null;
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
        // What stands beside the board finds its own place first.
        if (latest != Picture)
        {
            latest = Picture;
            return;
        }
        var hasMoved = lit.Length > 0 && view != Picture;
        for (var i = 0; i < lit.Length; i++)
            if (lit[i].Current is var now && Vector2.Distance(now.Middle, lit[i].Middle) > Least)
                (lit[i], hasMoved) = (now, true);
        if (!hasMoved)
            return;
        if (tapped is { } light)
            ShowTap(light.Current);
        else
            Arrange();
    }

    /// <summary>Gives the picture back to the stage.</summary>
    public void Clear()
    {
        overlay.SetBlackoutAlpha(FadeTime, 0);
        (lit, Kept, AsksForTap) = ([], null, false);
        Light(lit);
        mustClose = true;
        HideHand();
        HideGnome();
        pieces.ForEach(static piece => piece.Destroy());
        pieces.Clear();
    }
}
