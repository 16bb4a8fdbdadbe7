namespace Tavi.Puzzle;

/// <summary>The layers of a cell, bottom first. Each holds one object, and the topmost answers for the cell.</summary>
public enum GimmickObjectType
{
    Piece, BottleCap, FireFly, Honey, Ivy, Ice, Chain, Box, ColorBox, Soil, Stone, Frog, Cargo, FlowerBed, LawnMower,
    Mushroom, Statue, LeafBag, StageLight, HoneyNest, Sheet, Number
}
