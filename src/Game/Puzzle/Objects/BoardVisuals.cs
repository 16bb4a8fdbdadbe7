/*
 * Builds what is seen of the board besides its pieces: tiles, frame, walls, cursor and background.
 * Tiles and frame are still pictures that go through BoardPicture.Place, which is given a
 * template, a place and a variation number. Walls, cursor and background are behaviours made by
 * their own Instantiate, since they answer touches, move or fade later. They take their parents
 * from the PuzzleController, and all but the background their places too, so it must exist first.
 */
using System.Numerics;
using Tavi.Framework;
using Tavi.Presentation;

namespace Tavi.Puzzle;

/// <summary>The tile of a cell.</summary>
public static class BlockBehaviour
{
    /// <summary>
    /// The cast in Instantiate needs the four plain tiles first, as 0 to 3. The values are also
    /// variation numbers of the BLOCK template, so the order must match it.
    /// </summary>
    enum BlockSprite
    {
        Block1, Block2, Block3, Block4, Shoal, Marsh, River_H, River_V
    }

    public static void Instantiate(BlockType blockType, BlockPosition blockPosition)
    {
        // Plain neighbours never share a picture: even rows run 0, 1, 2, 3 and odd rows 1, 2, 3,
        // 0. A river needs only its axis, so up and down look the same.
        var sprite = blockType switch
        {
            BlockType.Shoal => BlockSprite.Shoal,
            BlockType.Marsh => BlockSprite.Marsh,
            _ when blockType.IsRiver() => blockType.GetFlowDirection() is FlickDir.Up or FlickDir.Down ? BlockSprite.River_V : BlockSprite.River_H,
            _ => (BlockSprite)((blockPosition.X + blockPosition.Y % 2) % 4)
        };
        var board = PuzzleController.Instance!;
        BoardPicture.Place(TemplateID.BLOCK, board.PuzzleObjectParents.BlockParent, board.CalcBlockWorldPosition(blockPosition), (int)sprite, Priority.BLOCK);
    }
}

/// <summary>A picture of the board that only stands there.</summary>
static class BoardPicture
{
    /// <summary>
    /// Variation and order are set only where the template has a part for them, inactive ones
    /// included; a template without them is placed as it is.
    /// </summary>
    public static void Place(TemplateID template, Transform parent, Vector2 position, int variation, Priority priority)
    {
        var thing = PuzzleManager.Instance.Make(template, parent);
        thing.Transform.Position = new Vector3(position, 0);
        thing.GetInChildren<SpriteVariationControl>(withInactive: true)?.Select(variation);
        thing.GetInChildren<SpriteRenderer>(withInactive: true)?.Order = priority.Order();
    }
}

/// <summary>The frame around the board, made of corner pieces and edges that follow its outline.</summary>
public static class FrameBehaviour
{
    /// <summary>
    /// The values are variation numbers of the FRAME template, so a new piece must not shift the
    /// others.
    /// </summary>
    enum FrameType
    {
        Top_L, Top_C, Top_CL, Top_R, Mid_L, Mid_LL, Mid_R, Mid_RL, Btm_L, Btm_C, Btm_CL, Btm_R, Cross
    }

    /// <summary>Where an edge or corner stands, seen from the cell at the lower right of a grid corner.</summary>
    enum Spot
    {
        Corner, Top, Left
    }

    /// <summary>
    /// What stands at a grid corner, by which of the cells around it exist: 8 for the one at the lower right, 4 at the upper right, 2 at the
    /// upper left, 1 at the lower left.
    /// </summary>
    static readonly (FrameType Type, Spot Spot)[][] Pieces =
    [
        [],
        [(FrameType.Top_R, Spot.Corner), (FrameType.Mid_R, Spot.Left)],
        [(FrameType.Btm_R, Spot.Corner)],
        [(FrameType.Mid_RL, Spot.Corner), (FrameType.Mid_R, Spot.Left)],
        [(FrameType.Btm_C, Spot.Top), (FrameType.Btm_L, Spot.Corner)],
        [(FrameType.Btm_C, Spot.Top), (FrameType.Cross, Spot.Corner), (FrameType.Mid_R, Spot.Left)],
        [(FrameType.Btm_C, Spot.Top), (FrameType.Btm_CL, Spot.Corner)],
        [(FrameType.Btm_C, Spot.Top), (FrameType.Top_L, Spot.Corner), (FrameType.Mid_R, Spot.Left)],
        [(FrameType.Top_C, Spot.Top), (FrameType.Top_L, Spot.Corner), (FrameType.Mid_L, Spot.Left)],
        [(FrameType.Top_C, Spot.Top), (FrameType.Top_CL, Spot.Corner)],
        [(FrameType.Top_C, Spot.Top), (FrameType.Cross, Spot.Corner), (FrameType.Mid_L, Spot.Left)],
        [(FrameType.Top_C, Spot.Top), (FrameType.Btm_L, Spot.Corner)],
        [(FrameType.Mid_LL, Spot.Corner), (FrameType.Mid_L, Spot.Left)],
        [(FrameType.Btm_R, Spot.Corner)],
        [(FrameType.Top_R, Spot.Corner), (FrameType.Mid_L, Spot.Left)],
        []
    ];

    /// <summary>
    /// Goes over grid corners, not cells, hence one more each way than the map has. Each corner
    /// draws itself and at most the top and left edge of the cell at its lower right, so no edge is
    /// drawn twice. A board of one cell gives 8, 1, 4 and 2 at its four corners, which makes 3 + 2
    /// + 2 + 1 = 8 pieces: four corners and four edges.
    /// </summary>
    public static void BuildFrame(PuzzleController board)
    {
        for (var y = 0; y <= board.BlockInfoMapHeight; y++)
            for (var x = 0; x <= board.BlockInfoMapWidth; x++)
            {
                var around = Exists(x, y) * 8 + Exists(x, y - 1) * 4 + Exists(x - 1, y - 1) * 2 + Exists(x - 1, y);
                // In the last row and column this cell lies outside the map, so the position must
                // be computable there too.
                var center = board.CalcBlockWorldPosition(new BlockPosition(x, y));
                const float Half = PuzzleController.CellPitch / 2;
                foreach (var (type, spot) in Pieces[around])
                    BoardPicture.Place(TemplateID.FRAME, board.PuzzleObjectParents.FrameParent, center + spot switch
                    {
                        Spot.Top => new Vector2(0, Half),
                        Spot.Left => new Vector2(-Half, 0),
                        _ => new Vector2(-Half, Half)
                    }, (int)type, Priority.FRAME);
            }

        // Cells outside the map and cells of type None both count as missing, so holes within the
        // board get a frame as well.
        int Exists(int x, int y) => board.GetBlockInfo(x, y) is { BlockType: not BlockType.None } ? 1 : 0;
    }
}

/// <summary>A wall between two cells. It answers touches with a knock.</summary>
public sealed class WallBehaviour : PuzzleBehaviour
{
    const float TOUCH_RADIUS = 0.3f;

    /// <summary>
    /// Expects a single side: whatever is not exactly Top, Under or Left is put on the right. If
    /// the resource is not found, no wall is shown and nothing is thrown.
    /// </summary>
    public static void Instantiate(BlockInfo blockInfo, WallBit wallBit, string resource)
    {
        if (ResourceManager.Instance.GetResource<SceneObject>(resource) is not { } template)
            return;
        // Works on a copy, so that the loaded resource can serve for further walls.
        var wall = template.Copy().Add<WallBehaviour>();
        const float Half = PuzzleController.CellPitch / 2;
        var place = wall.PuzzleController.CalcBlockWorldPosition(blockInfo.Position) + wallBit switch
        {
            WallBit.Top => new Vector2(0, Half),
            WallBit.Under => new Vector2(0, -Half),
            WallBit.Left => new Vector2(-Half, 0),
            _ => new Vector2(Half, 0)
        };
        wall.Transform.SetParent(wall.PuzzleController.PuzzleObjectParents.OtherParent);
        wall.SetPosition(place);
        wall.SortingOrderControl.SetSortingOrder(Priority.WALL.Order());
        // The touch spot is fixed at this place; moving the wall later would not take it along.
        wall.PuzzleController.TouchChecker.AddTouchAction(place, TOUCH_RADIUS, () => wall.PlaySE(SeID.Tap_Wall));
    }
}

/// <summary>Shows which cell the player has chosen.</summary>
public sealed class CursorBehaviour : PuzzleBehaviour
{
    /// <summary>
    /// The cursor starts hidden and is meant to be kept: Show moves the same object to another
    /// cell.
    /// </summary>
    public static CursorBehaviour Instantiate()
    {
        var cursor = PuzzleManager.Instance.Make<CursorBehaviour>(TemplateID.CURSOR);
        cursor.Transform.SetParent(cursor.PuzzleController.PuzzleObjectParents.UIParent);
        cursor.SortingOrderControl.SetSortingOrder(Priority.CURSOR.Order());
        cursor.Hide();
        return cursor;
    }

    public void Show(BlockPosition blockPosition)
    {
        SetPosition(PuzzleController.CalcBlockWorldPosition(blockPosition));
        Object.SetActive(true);
    }

    public void Hide() => Object.SetActive(false);
}

/// <summary>The picture behind the board.</summary>
public sealed class BackgroundBehaviour : PuzzleBehaviour
{
    readonly Utilities.EasingFloat alpha = new();
    /// <summary>
    /// front stays null until RequestFadeIn; OnFrame does not reach it before, because IsFinished
    /// starts out true.
    /// </summary>
    SpriteRenderer picture = null!, front = null!;

    /// <summary>The picture has come in front of the board.</summary>
    public bool IsFinished { get; private set; } = true;

    public static BackgroundBehaviour Instantiate() => PuzzleManager.Instance.Make<BackgroundBehaviour>(TemplateID.BG);

    protected override void OnCreate()
    {
        base.OnCreate();
        Transform.SetParent(PuzzleController.PuzzleObjectParents.BackgroundParent);
        picture = Object.GetInChildren<SpriteRenderer>(withInactive: true)!;
        picture.Sprite = PuzzleManager.BgSprite;
        picture.Order = Priority.BACKGROUND.Order();
        picture.Object.Add<CoverView>();
    }

    /// <summary>Lets the same picture come in front of the board.</summary>
    public void RequestFadeIn()
    {
        // IsFinished is also true before any request, so it tells of the fade only after this
        // call.
        IsFinished = false;
        front = new SceneObject("Front", picture.Transform).Add<SpriteRenderer>();
        (front.Sprite, front.Order, front.Color) = (picture.Sprite, Priority.BACKGROUND2.Order(), picture.Color.WithAlpha(0));
        alpha.Initialize(0, 1, 1, Utilities.Easing.Type.QuadraticEasingInOut);
    }

    protected override void OnFrame()
    {
        if (IsFinished)
            return;
        // The colour is set after the step even in the frame that ends the fade, so the last value
        // is shown too.
        IsFinished = alpha.Run();
        front.Color = picture.Color.WithAlpha(alpha.NowValue);
    }
}
