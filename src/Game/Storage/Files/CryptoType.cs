namespace Tavi.Storage;

/// <summary>How the blocks of a file are encrypted; the numbers stand in the files.</summary>
public enum CryptoType
{
    None = 0, Twofish = 1, Aes = 2
}
