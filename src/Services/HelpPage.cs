/*
 * Builds a help page of questions and answers in one of two languages. Map chooses the language,
 * title and list from the query, and Page turns them into a complete HTML document with its style
 * inside, so the browser needs no second request.
 */
using System.Net;

namespace Tavi.Services;

/// <summary>The questions that players ask most, as a plain web page.</summary>
static class HelpPage
{
    /// <summary>
    /// Each pair becomes a heading and a paragraph, in this order. Page encodes both, so they are
    /// written as plain text, and a tag in them would show as letters.
    /// </summary>
    static readonly (string Question, string Answer)[] English =
    [
        ("How do I play?", "Swap two neighbouring pieces so that three or more of a kind stand in a row. Larger groups make special pieces. Reach the goals at the top before your moves are used up."),
        ("How do I get new lives?", "A life comes back every twenty minutes. Clearing a stage costs none."),
        ("Does anything cost real money?", "No. The coin shop shows prices, but no money is ever taken."),
        ("Where do I get the newest version?", "From where you got the game: fetch it anew and start it. Your progress stays."),
        ("Where is my progress kept?", "On this device, with a copy in the cloud each time you come back to the garden. If the save is ever lost, press Start and it comes back."),
        ("A download stopped in the middle.", "Press Start again. What has arrived is kept, and the rest follows.")
    ];

    /// <summary>
    /// Holds the same questions in the same order as the English list. Nothing checks that, so a
    /// change to one list has to be made in the other as well.
    /// </summary>
    static readonly (string Question, string Answer)[] Japanese =
    [
        ("遊び方を教えてください", "となり合う2つのピースを入れかえて、同じものを3つ以上ならべます。たくさんそろえると特別なピースができます。手数がなくなる前に、画面の上にある目標を達成しましょう。"),
        ("ライフはどうすれば増えますか？", "20分ごとに1つ回復します。ステージをクリアすれば、ライフは減りません。"),
        ("お金はかかりますか？", "かかりません。コインショップには値段が出ますが、お金をいただくことはありません。"),
        ("最新版はどこで手に入りますか？", "ゲームを入手した場所から、もう一度入手して起動してください。進行状況はそのまま残ります。"),
        ("進行状況はどこに保存されますか？", "この端末に保存され、庭にもどるたびにクラウドにもコピーされます。セーブデータがなくなっても、「はじめる」を押せば元にもどります。"),
        ("ダウンロードが途中で止まりました", "もう一度「はじめる」を押してください。届いた分は残っていて、続きから始まります。")
    ];

    /// <summary>
    /// Only the exact value ja_jp gives Japanese. The parameter is nullable, so a request without
    /// it is accepted and gets English, as does "ja".
    /// </summary>
    public static void Map(WebApplication app) => app.MapGet("/help", static (string? language) => Results.Content(
        language == "ja_jp" ? Page("ja", "ヘルプ", "お困りですか？", Japanese) : Page("en", "Help", "How can we help?", English), "text/html; charset=utf-8"));

    /// <summary>
    /// The two dollar signs make single braces plain text, which the style rules need, and double
    /// braces mark the values. Language, title and heading go in as they are, from the literals in
    /// Map; only questions and answers are encoded.
    /// </summary>
    static string Page(string language, string title, string heading, (string Question, string Answer)[] entries) => $$"""
        <!DOCTYPE html>
        <html lang="{{language}}">
        <meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>{{title}}</title>
        <style>body { max-width: 40rem; margin: 3rem auto; padding: 0 1rem; font: 1.1rem/1.6 Georgia, serif; color: #4a3b32; background: #fff8ec } h1, h2 { color: #5c7f4f } h2 { margin: 2rem 0 0; font-size: 1.2rem } p { margin: .3rem 0 }</style>
        <h1>{{heading}}</h1>
        {{string.Concat(entries.Select(static entry => $"<h2>{WebUtility.HtmlEncode(entry.Question)}</h2><p>{WebUtility.HtmlEncode(entry.Answer)}</p>"))}}
        </html>
        """;
}
