namespace Tavi.Puzzle;

/// <summary>The layers of a cell, bottom first. Each holds one object, and the topmost answers for the cell.</summary>
public enum GimmickObjectType
{
    Piece = 0, BottleCap = 1, FireFly = 2, Honey = 3, Ivy = 4, Ice = 5, Chain = 6, Box = 7, ColorBox = 8, Soil = 9, Stone = 10, Frog = 11,
    Cargo = 12, FlowerBed = 13, LawnMower = 14, Mushroom = 15, Statue = 16, LeafBag = 17, StageLight = 18, HoneyNest = 19, Sheet = 20,
    Number = 21
}
