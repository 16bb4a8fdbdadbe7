using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>What is seen of a lesson: the dark with its lights, who speaks, and the hand. All lessons of a stage share it.</summary>
public sealed class TutorialScreen
{
    const string HandSprite = "Other/Tutorial/TutorialFingerSprite/TFS_0002", MaskFolder = "Other/Tutorial/TutorialMaskSprite/";
    const float FadeTime = 0.1f, Darkness = 0.42f, MaskSize = 1.28f;

    /// <summary>The hand comes, presses, pulls the piece along and lets it go; or taps twice. Then it rests for a while.</summary>
    const float ComeTime = 0.2f, PressTime = 0.14f, PullTime = 0.42f, GoTime = 0.2f, PauseTime = 0.6f;

    /// <summary>Its size, how much it shrinks in pressing, where on a piece its fingertip lies, and how it is turned below and above.</summary>
    const float HandSize = 0.72f, Pressed = 0.86f, Touch = 0.2f, Below = 24, Above = 156;

    /// <summary>How clear the piece is that comes along.</summary>
    const float PulledAlpha = 0.6f;

    /// <summary>Round corners and the bars between them, of which lights are made.</summary>
    const int Corners = 36, Bars = 12;

    /// <summary>The window with the words: its distances, and how much larger it gets where the picture is high.</summary>
    const float Gap = 0.35f, Margin = 0.25f, LargestWindow = 1.45f, WidestWindow = 10;

    /// <summary>Beside the board: the room that it needs there, its greatest width, and what the button above takes.</summary>
    const float LeastRoom = 3.1f, WidestBeside = 4.2f, ButtonHeight = 2;

    const float UsualHeight = 10.8f;

    readonly PuzzleController board;
    readonly TutorialGimmick overlay;
    readonly SpriteRenderer hand, pulled;
    readonly List<SceneObject> pieces = [];
    PuzzleTutorialDefine.FaceIconType? speaker;

    /// <summary>What is lit, in a picture of which height; and what the hand taps at in the display.</summary>
    Spot[] lit = [];
    float height;
    string said = "";
    Spot? tapped;
    GnomePeep? gnome;

    /// <summary>Where the fingertip presses and lets go, and how long ago the hand has set out.</summary>
    Vector2 from, to;
    float handTime;

    public TutorialScreen(PuzzleController board, Transform parent)
    {
        this.board = board;
        overlay = TutorialGimmick.Instantiate() ?? throw new InvalidOperationException("The template of lessons is missing.");
        overlay.Transform.SetParent(parent);
        overlay.AddMask(Corners + Bars);
        overlay.SetMaskSprite(MaskFolder + "TMS_0003", [.. Enumerable.Range(0, Corners)]);
        overlay.SetMaskSprite(MaskFolder + "TMS_0002", [.. Enumerable.Range(Corners, Bars)]);
        pulled = new SceneObject("pulledObject", parent).Add<SpriteRenderer>();
        hand = new SceneObject("handObject", parent).Add<SpriteRenderer>();
        (pulled.SortingLayer, hand.SortingLayer, hand.Order) = ("FrontUI_3", "FrontUI_3", 1);
        // One that comes late is shown late, and nobody waits for it.
        ResourceManager.Instance.LoadResourceRequest<Sprite>(HandSprite, LoadCategory.PUZZLE, LoadType.SPRITE, sprite => hand.Sprite = sprite);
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
        (lit, said) = ([.. lights], words);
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
        var isBeside = room >= LeastRoom;
        var half = overlay.FitMessage(said, isBeside ? Math.Min(room, WidestBeside) : Math.Min(view.X * 2 / scale - 1, WidestWindow)) * scale / 2;
        overlay.SetMessageWindowScale(scale);
        overlay.SetMessageWindowPos(0, new Vector3(
            isBeside ? new Vector2((edge + view.X) / 2, FindHeight(half, view.Y, edge, scale)) : FindPlace(lit, half, view.Y, scale), 0));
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
            var picture = new SceneObject("Piece", hand.Transform.Parent).Add<SpriteRenderer>();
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

    // ---- the hand: only its fingertip touches what it points at

    /// <summary>Shows a swap, again and again.</summary>
    public void ShowSwap(BlockPosition cell, FlickDir direction)
    {
        pulled.Sprite = board.GetBlockInfo(cell) is { } pressed ? board.PuzzleManager.GetPieceFlyingSprite(pressed.PieceType) : null;
        Lead(PlaceOf(cell), PlaceOf(cell + direction.Step()));
    }

    /// <summary>Taps twice at a cell, again and again.</summary>
    public void ShowTap(BlockPosition cell) => Lead(PlaceOf(cell), PlaceOf(cell));

    /// <summary>The same at something in the display.</summary>
    public void ShowTap(Spot light)
    {
        Lead(light.Middle, light.Middle);
        tapped = light;
    }

    Vector2 PlaceOf(BlockPosition cell) => board.CalcBlockWorldPosition(cell);

    void Lead(Vector2 first, Vector2 last)
    {
        (from, to, tapped, handTime) = (first, last, null, 0);
        hand.Object.SetActive(true);
        MoveHand();
    }

    public void HideHand()
    {
        tapped = null;
        hand.Object.SetActive(false);
        pulled.Object.SetActive(false);
    }

    void MoveHand()
    {
        const float Pull = ComeTime + PressTime, Release = Pull + PullTime, Leave = Release + PressTime, Rest = Leave + GoTime;
        var time = handTime % (Rest + PauseTime);
        var isSwap = from != to;
        // A swap is pressed once and held, a tap is made twice in the same time.
        var press = isSwap
            ? Math.Min(Part(ComeTime, Pull), 1 - Part(Release, Leave))
            : MathF.Abs(MathF.Sin(Part(ComeTime, Leave) * 2 * MathF.PI));
        var way = Part(Pull, Release);
        way = way * way * (3 - 2 * way);
        var isLow = from.Y < 1.5f - PictureHeight / 2;
        var tip = Vector2.Lerp(from, to, way) + new Vector2(0, isLow ? Touch : -Touch);
        var away = new Vector2(0.2f, isLow ? 0.3f : -0.3f) * (1 - Part(0, ComeTime) + Part(Leave, Rest));
        hand.Transform.Position = new Vector3(tip + away, 0);
        hand.Transform.LocalAngles = new Vector3(0, 0, isLow ? Above : Below);
        hand.Transform.LocalScale = new Vector3(HandSize * (1 - (1 - Pressed) * press));
        hand.Color = Color.White.WithAlpha(Math.Min(Part(0, ComeTime), 1 - Part(Leave, Rest)));
        pulled.Object.SetActive(isSwap && way > 0 && time < Leave);
        pulled.Transform.Position = new Vector3(Vector2.Lerp(from, to, way), 0);
        pulled.Color = Color.White.WithAlpha(PulledAlpha * (1 - Part(Release, Leave)));

        float Part(float begin, float end) => Math.Clamp((time - begin) / (end - begin), 0, 1);
    }

    // ----

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (hand.Object.IsActive)
        {
            handTime += Framework.Global.DeltaTime;
            MoveHand();
        }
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
        HideGnome();
        pieces.ForEach(static piece => piece.Destroy());
        pieces.Clear();
    }
}
