using System.Numerics;

namespace Tavi.Puzzle;

/// <summary>The frame around the board, made of corner pieces and edges that follow its outline.</summary>
public static class FrameBehaviour
{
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
    /// What stands at a grid corner, by which of the cells around it exist: 8 for the one at the lower right, 4 at the upper right, 2 at
    /// the upper left, 1 at the lower left.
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

    public static void BuildFrame(PuzzleController board)
    {
        for (var y = 0; y <= board.BlockInfoMapHeight; y++)
            for (var x = 0; x <= board.BlockInfoMapWidth; x++)
            {
                var around = Exists(x, y) * 8 + Exists(x, y - 1) * 4 + Exists(x - 1, y - 1) * 2 + Exists(x - 1, y);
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

        int Exists(int x, int y) => board.GetBlockInfo(x, y) is { BlockType: not BlockType.None } ? 1 : 0;
    }
}
