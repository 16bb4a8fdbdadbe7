namespace Tavi;

/// <summary>Special pieces that the player can bring into a stage.</summary>
public enum BoosterType
{
    None = 0, Bomb = 1, RainbowBlast = 2,

    /// <summary>With a rainbow star.</summary>
    Dynamite = 3
}
