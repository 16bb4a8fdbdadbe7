/*
 * Searches a text's Japanese and English words for spellings from two fixed lists and gives a
 * message for each one found, with the right spelling beside it.
 */
using Tavi.MasterData;

namespace Tavi.Content.Tables;

/// <summary>Where a word can be written in several ways, the game writes it in one: docs/voice.md has them all.</summary>
static class Spelling
{
    static readonly (string Slip, string Right)[] Japanese =
    [
        ("だれか", "誰か"), ("だれも", "誰も"), ("だれが", "誰が"), ("いっしょ", "一緒"), ("入れかえ", "入れ替え"), ("つづけ", "続け"),
        ("ともだち", "友だち"), ("友達", "友だち"), ("もういちど", "もう一度"), ("てつだ", "手伝"), ("難し", "むずかし"), ("下さい", "ください"),
        ("出来", "でき"), ("全て", "すべて"), ("一つ", "ひとつ"), ("分か", "わか"), ("後で", "あとで"), ("……", "…"), ("! ", "！"), ("? ", "？")
    ];

    /// <summary>
    /// Spaces belong to the slip: " color" finds " colorful" but not "Watercolor".
    /// </summary>
    static readonly (string Slip, string Right)[] English =
    [
        (" color", " colour"), ("favorite", "favourite"), ("neighbor", "neighbour"), ("gray", "grey"),
        ("....", "…"), (" !", "!"), (" ?", "?")
    ];

    public static IEnumerable<string> Check(Texts text) =>
        Find(text.JaJp, Japanese).Concat(Find(text.EnUs, English))
            .Select(slip => $"{text.TextID} has \"{slip.Slip}\"; write \"{slip.Right}\"");

    /// <summary>
    /// Finds parts of words in either case, and gives each slip once, however often it occurs.
    /// </summary>
    static IEnumerable<(string Slip, string Right)> Find(string words, (string Slip, string Right)[] slips) =>
        slips.Where(slip => words.Contains(slip.Slip, StringComparison.OrdinalIgnoreCase));
}
