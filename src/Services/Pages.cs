/*
 * Serves two web pages, the help at /help and the terms of use at /terms. Help builds its body
 * from the groups below, while the terms come from the game's texts, which Word looks up in an
 * embedded resource. Both end in Show, which puts title, heading and body into the same styled
 * frame. The language string is passed all the way down, since Word and Show each choose by it.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Tavi.Services;

/// <summary>What players can read in their browser: the questions that are asked most, and the terms of use.</summary>
static class Pages
{
    /// <summary>
    /// Both kinds of Id become element ids, so /help#lives jumps to that question and the :target
    /// style marks it. They must differ from each other within a page, groups and entries together,
    /// and have no spaces, because Help writes them without quotes.
    /// </summary>
    sealed record Group(string Id, string Heading, (string Id, string Question, string Answer)[] Entries);

    /// <summary>
    /// Help puts these texts into the page without encoding them, so a character such as &lt; or
    /// &amp; has to be written here as HTML.
    /// </summary>
    static readonly Group[] English =
    [
        new("playing", "Playing",
        [
            ("rules", "How do I play?",
                "Swap two neighbouring pieces so that three or more of a kind stand in a row. Larger groups make special pieces. "
                    + "Reach the stage’s goals before your moves are used up."),
            ("lives", "How do I get new lives?", "A life comes back every twenty minutes. A stage that you win costs none."),
            ("money", "Does anything cost real money?", "No. The coin shop shows prices, but no money is ever taken.")
        ]),
        new("device", "Your game and this device",
        [
            ("version", "Where do I get the newest version?",
                "From where you got the game: download it again and start it. Your progress stays."),
            ("progress", "Where is my progress kept?",
                "On this device, with a copy in the cloud each time you come back to the garden. "
                    + "If the save is ever lost, press Start and it comes back."),
            ("download", "A download stopped in the middle.", "Press Start again. What has arrived is kept, and the rest follows.")
        ])
    ];

    /// <summary>
    /// Uses the same ids as the English groups, so that a link to a question works in either
    /// language.
    /// </summary>
    static readonly Group[] Japanese =
    [
        new("playing", "遊び方",
        [
            ("rules", "遊び方を教えてください", "となり合う2つのピースを入れ替えて、同じものを3つ以上並べます。たくさんそろえると特別なピースができます。手数がなくなる前に、ステージの目標を達成しましょう。"),
            ("lives", "ライフはどうすれば増えますか？", "20分ごとに1つ回復します。ステージをクリアすれば、ライフは減りません。"),
            ("money", "お金はかかりますか？", "かかりません。コインショップには値段が出ますが、お金をいただくことはありません。")
        ]),
        new("device", "ゲームと端末",
        [
            ("version", "最新版はどこで手に入りますか？", "ゲームを手に入れたところから、もう一度ダウンロードして起動してください。データはそのまま残ります。"),
            ("progress", "データはどこに保存されますか？", "この端末に保存され、庭に戻るたびにクラウドにもコピーされます。セーブデータがなくなっても、「はじめる」を押せば元に戻ります。"),
            ("download", "ダウンロードが途中で止まりました", "もう一度「はじめる」を押してください。届いた分は残っていて、続きから始まります。")
        ])
    ];

    public static void Map(WebApplication app)
    {
        app.MapGet("/help", static (string? language) =>
            IsJapanese(language) ? Help("ヘルプ", "お困りですか？", Japanese, language) : Help("Help", "How can we help?", English, language));
        // BT9401 serves as title and heading, BT9402 as the text. The verbatim string splits at a
        // written-out backslash and n, twice in a row, not at real line breaks: Word returns a
        // single line, so paragraphs can only be marked that way. A text with one such mark gives
        // two paragraphs.
        app.MapGet("/terms", static (string? language) => Show(Word("BT9401", language), Word("BT9401", language),
            "<section>" + string.Concat(Word("BT9402", language).Split(@"\n\n")
                .Select(static part => $"<p>{WebUtility.HtmlEncode(part)}</p>")) + "</section>",
            language));
    }

    /// <summary>
    /// An exact comparison: null, "ja" and "JA_JP" all count as English.
    /// </summary>
    static bool IsJapanese(string? language) => language == "ja_jp";

    static IResult Help(string title, string heading, Group[] groups, string? language) =>
        Show(title, heading, string.Concat(groups.Select(static group => $"<section id={group.Id}><h2>{group.Heading}</h2>"
            + string.Concat(group.Entries.Select(static entry => $"<h3 id={entry.Id}>{entry.Question}</h3><p>{entry.Answer}</p>"))
            + "</section>")), language);

    /// <summary>
    /// The body is inserted as finished markup and not encoded here. Double braces hold values; the
    /// single ones belong to the style sheet.
    /// </summary>
    static IResult Show(string title, string heading, string body, string? language) => Results.Content($$"""
        <!DOCTYPE html>
        <html lang="{{(IsJapanese(language) ? "ja" : "en")}}">
        <meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{{title}}</title>
        <style>
        body { max-width: 42rem; margin: 0 auto; padding: 2.5rem 1rem; color: #5b3a2a; background: #fff6e4;
          font: 1.05rem/1.65 ui-rounded, "Hiragino Maru Gothic ProN", "Segoe UI", "Yu Gothic UI", system-ui, sans-serif }
        h1 { margin: 0 0 2rem; padding: .8rem; border-radius: 1rem; text-align: center; font-size: 1.5rem;
          color: #fffdf7; background: #8a4a75; border-bottom: .3rem solid #5f2f52 }
        section { margin: 1.2rem 0; padding: 1.2rem 1.6rem; border: 2px solid #f3c585; border-radius: 1rem; background: #fffdf7 }
        h2 { margin: 0; font-size: 1.25rem; color: #8a4a75 } h3 { margin: 1.1rem 0 0; font-size: 1.05rem }
        p { margin: .8rem 0 } h3 + p { margin: .2rem 0 } :target { background: #ffd88a }
        </style>
        <h1>{{heading}}</h1>
        {{body}}
        </html>
        """, "text/html; charset=utf-8");

    /// <summary>One of the game's own texts: a line with its id, and under it the Japanese one.</summary>
    static string Word(string id, string? language)
    {
        // The resource has to be embedded under exactly this name, or the reader's constructor
        // throws. It is opened and read anew at each call, three times for one view of the terms.
        using var file = new StreamReader(typeof(Pages).Assembly.GetManifestResourceStream("Words")!);
        // Multiline lets ^ and $ match at each line. Group 1 is what follows the id and a space,
        // and group 2 is the next line without its two leading spaces. The id goes into the
        // pattern unescaped, so it must hold no regex characters.
        var words = Regex.Match(file.ReadToEnd(), $@"^{id} (.*)\n  (.*)$", RegexOptions.Multiline);
        // An id that is not found gives an empty string and no exception, since the groups of a
        // failed match are empty.
        return words.Groups[IsJapanese(language) ? 2 : 1].Value;
    }
}
