namespace Tavi.Engine;

/// <summary>
/// Where a line may end: at spaces, and between Japanese characters, which have none. Words from abroad are written in katakana, and in
/// one piece; other words mostly begin with a character that is no hiragana.
/// </summary>
static class LineBreaks
{
    // Never first in a line; never last in one.
    const string NotFirst = "、。，．・：；？！ー」』）】〉》’”…‥ゃゅょっぁぃぅぇぉゎャュョッァィゥェォヮヵヶ々ゝゞヽヾ〜～♪),.!?:;%";
    const string NotLast = "「『（【〈《‘“([";
    const string Pauses = "、。！？…", Closing = "」』）";
    // They lead from one part of a word to the next, as in 読み込む, もう一度 and お名前.
    const string WithinWords = "いうえきけしせちべみめりれげおご";

    public const char Pause = '…';

    /// <summary>A full stop of Japanese, which has no space behind it.</summary>
    public static bool EndsSentence(char character) => character is '。' or '！' or '？';

    public static bool IsSeenInItsFirstHalf(char character) => character is '、' or '。' or '」' or '』' or '）';

    /// <summary>Whether the rules of both scripts allow it.</summary>
    public static bool MayCome(char before, char after)
    {
        if (after is ' ' or '\u3000' || before == '\u00A0' || after == '\u00A0' || char.IsLowSurrogate(after))
            return false;
        if (before is ' ' or '\u3000')
            return true;
        // A number stays with what it counts, as in 2枚.
        if (char.IsAsciiDigit(before))
            return false;
        // Not within "-5" or a longer dash.
        if (before is '-' or '–' or '—')
            return char.IsLetter(after);
        return (IsJapanese(before) || IsJapanese(after)) && !NotFirst.Contains(after)
            && !NotLast.Contains(before) && !(IsKatakana(before) && IsKatakana(after));
    }

    /// <summary>Whether it tears no word, of two characters between which a line may end.</summary>
    public static bool IsBetweenWords(char before, char after) =>
        !IsJapanese(before) || Pauses.Contains(before) || NotLast.Contains(after) || before == 'を'
            || (IsHiragana(before) || Closing.Contains(before)) && !IsHiragana(after) && !WithinWords.Contains(before);

    static bool IsHiragana(char character) => character is >= '\u3041' and <= '\u3096';

    static bool IsKatakana(char character) => character is >= '\u30A1' and <= '\u30FA' or 'ー';

    static bool IsJapanese(char character) =>
        character is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF';
}
