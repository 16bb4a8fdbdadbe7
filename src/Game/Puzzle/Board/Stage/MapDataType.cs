namespace Tavi.Puzzle;

/// <summary>What a layer of a stage describes, a byte for each cell.</summary>
public enum MapDataType
{
    None = 0, BlockType = 1, PlaceType = 2, FixPiece = 3, Lawn = 4, Gnome = 5, Box = 6, Ice = 7, Chain = 8, Lily = 9, Soil = 10, Warp = 11,
    PlaceProhibit = 12, Stone = 13, BottleCap = 14, FireFly = 15, Wall = 16, Honey = 17, Fireworks = 18, Butterfly = 19, Butterfly2 = 20,
    ColorBox = 21, LawnMower = 22, PaperBag = 23, HoneyPot = 24, Ivy = 25, Mushroom = 26, StageLight = 27, HoneyNest = 28, Sheet = 29,
    Statue = 30, Frog = 31, JamJar = 32, LeafBag = 33, Grass = 34
}
