/*
 * Names the one activity that occupies a cell at a time. BlockInfo allows a swap or a change into
 * a special piece only in Normal, so a state that is not set back keeps the cell out of play.
 */
namespace Tavi.Puzzle;

/// <summary>What a cell is busy with. Whoever begins sets it and sets it back.</summary>
public enum BlockState
{
    /// <summary>
    /// Being 0, Normal is also the state of a newly made cell.
    /// </summary>
    Normal = 0, PieceFlick = 1, PieceWait = 2, PieceDropStart = 3, PieceDropping = 4, GimmickDestroyWait = 5, PieceChanging = 6,
    PieceDisappear_NormalMatch = 7, PieceDisappear_CreateBomb = 8, PieceDisappear_Explosion = 9, BlastSingleTargetReady = 10,
    PieceDisappear_BlastSingle = 11, PieceDisappear_BlastDouble = 12, PieceDisappear_HelpSmash = 13, PieceDisappear_FullBreak = 14,
    PieceDisappear_StageLight = 15, PieceDisappear_Acorn = 16, GnomeAppear = 17, RiverFlow = 18, Warp = 19, FlowerTargetReady = 20,
    BoxOpen = 21, ColorBoxOpen = 22, BottleCapOpen = 23, SoilCrack = 24, FireworksReady = 25, FireworksTargetReady = 26,
    PieceDisappear_Fireworks = 27, ButterflyAppear = 28, ButterflyMove = 29, PaperBagOpen = 30, LawnMowerReserve = 31,
    HoneyPotCollapse = 32, FrogDisappear = 33
}
