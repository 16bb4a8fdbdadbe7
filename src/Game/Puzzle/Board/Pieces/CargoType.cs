namespace Tavi.Puzzle;

/// <summary>What a butterfly carries.</summary>
public enum CargoType
{
    None = 0, Cargo1 = 1, Cargo2 = 2
}
