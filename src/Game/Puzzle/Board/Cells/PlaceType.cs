namespace Tavi.Puzzle;

/// <summary>What happens at a cell, whatever lies on it.</summary>
public enum PlaceType
{
    None = 0,

    /// <summary>New pieces enter the board here.</summary>
    NewPiece = 1,

    NewPieceWithLemonade = 2, LemonadeGoal = 3, Kadan = 4
}
