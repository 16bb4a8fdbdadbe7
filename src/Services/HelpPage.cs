using System.Net;

namespace Tavi.Services;

/// <summary>The questions that players ask most, as a plain web page.</summary>
static class HelpPage
{
    static readonly (string Question, string Answer)[] Entries =
    [
        ("How do I play?", "Swap two neighbouring pieces so that three or more of a kind stand in a row. Larger groups make special pieces. Reach the goals at the top before your moves are used up."),
        ("How do I get new lives?", "A life comes back every twenty minutes. Clearing a stage costs none."),
        ("Does anything cost real money?", "No. The coin shop shows prices, but no money is ever taken."),
        ("Where do I get the newest version?", "From where you got the game: fetch it anew and start it. Your progress stays."),
        ("Where is my progress kept?", "On this device, with a copy in the cloud each time you come back to the garden. If the save is ever lost, press Start and it comes back."),
        ("A download stopped in the middle.", "Press Start again. What has arrived is kept, and the rest follows.")
    ];

    public static void Map(WebApplication app) => app.MapGet("/help", static () => Results.Content(Page, "text/html; charset=utf-8"));

    static string Page => $$"""
        <!DOCTYPE html>
        <html lang="en">
        <meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Help</title>
        <style>body { max-width: 40rem; margin: 3rem auto; padding: 0 1rem; font: 1.1rem/1.6 Georgia, serif; color: #4a3b32; background: #fff8ec } h1, h2 { color: #5c7f4f } h2 { margin: 2rem 0 0; font-size: 1.2rem } p { margin: .3rem 0 }</style>
        <h1>How can we help?</h1>
        {{string.Concat(Entries.Select(static entry => $"<h2>{WebUtility.HtmlEncode(entry.Question)}</h2><p>{WebUtility.HtmlEncode(entry.Answer)}</p>"))}}
        </html>
        """;
}
