namespace Tavi;

/// <summary>The languages of the game. Where a language may be left out, <see cref="Max"/> stands for the player's own.</summary>
public enum LanguageType
{
    ja_jp = 0, en_us = 1, Max = 2
}
