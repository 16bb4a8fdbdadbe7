/*
 * Supplies the list for the news window and the full text behind each entry. Get lists the fixed
 * entries, and from Gazette.FirstStage on puts the current Gazette entry before them. Each listed
 * entry carries a URL with its id and the language, and Map answers that URL by finding the id
 * again, first among the fixed entries and then in Gazette. An id that neither of them knows gives
 * a 404.
 */
namespace Tavi.Services.Game;

/// <summary>What is told in the news window, and the pages that say more.</summary>
static class News
{
    /// <summary>
    /// ID is both the key for the lookup and a piece of the URL, so changing one breaks links that
    /// a game has already been given. Start is handed on as a string, and Get does not compare it
    /// with the clock: an entry is listed whatever its date.
    /// </summary>
    public sealed record Entry(string ID, string Image, string Start, (string Title, string Summary, string Page) Japanese,
        (string Title, string Summary, string Page) English)
    {
        /// <summary>
        /// Language 0 is Japanese, and any other number falls back to English, so no number fails.
        /// </summary>
        public (string Title, string Summary, string Page) In(int language) => language == 0 ? Japanese : English;
    }

    /// <summary>
    /// Get keeps this order. In the raw strings the indentation of the closing quotes is cut from
    /// each line, so a text line may not start further left than they do; the blank lines stay as
    /// paragraph breaks.
    /// </summary>
    static readonly Entry[] Entries =
    [
        new("welcome", "NEWS_0001", "2026-01-01T00:00:00Z",
            ("庭へようこそ！", "真夜中の庭師の事件が始まりました。手がかりを集めましょう。", """
                真夜中、時計が12時を打つと、誰かがオーマンドのチューリップに水をやっています。でも、その姿を見た人はいません。

                ステージをクリアすると、ひらめきがひとつもらえます。ひらめきがたまると、リリーは次のミッションに進めます。

                見つけた手がかりは、すべてリリーの手帳に書いてあります。
                お話はいつでも読み返せます。
                """),
            ("Welcome to the garden!", "The case of the midnight gardener is open. Gather the clues together with Lily.", """
                Every night, when the clock strikes twelve, somebody waters Ormand’s tulips. Nobody has ever seen who.

                Each stage that you win brings an idea, and with enough ideas Lily can go on to her next mission.

                Everything she finds out is in her notebook. You can read every episode there again.
                """)),
        new("friends", "NEWS_0002", "2026-01-15T12:00:00Z",
            ("友だちとライフを送り合おう", "ライフの画面から、友だちにライフを送ったり、頼んだりできます。", """
                ライフのマークを押して、「ライフを送る」か「ライフを頼む」を選んでください。友だちひとりにつき、1日1回ずつできます。

                友だちから届いたライフは、プレゼントボックスに入ります。30日のあいだ受け取れます。

                はじめに、アカウントの連携が必要です。連携すると、端末をなくしてもデータは安心です。
                """),
            ("Lives between friends", "Send lives to your friends, or ask them for one. Click your lives to begin.", """
                Click your lives, then “Send lives” or “Ask for lives”. You can do both once a day for each friend.

                What your friends send arrives in the present box, and waits for you there for 30 days.

                Your account has to be linked first. That also keeps your progress safe, even if you lose this device.
                """)),
        new("feasts", "NEWS_0003", "2026-02-01T12:00:00Z",
            ("村の祭り", "毎月のお祭りに、みんなへプレゼントが届きます。", """
                村には、毎月なにかのお祭りがあります。誕生日、チューリップ、りんごの収穫、流れ星の夜…

                お祭りは1週間ほど続きます。そのあいだに庭へ来ると、プレゼントボックスに贈りものが入っています。

                いつ、何のお祭りか？それは、名探偵のあなたにおまかせします。
                """),
            ("The village’s feasts", "There is one every month, with a present for everyone.", """
                There is something to celebrate every month: birthdays, tulips, the apple harvest, a night of shooting stars…

                A feast lasts about a week. Come to the garden in that time, and look into the present box!

                When, and what for? You are the detective.
                """))
    ];

    /// <summary>
    /// Sends the page as plain text, so markup in it would show as written. For example,
    /// /news/welcome?language=0 gives the Japanese page. The language is a plain int and therefore
    /// required: a request without it is answered with 400.
    /// </summary>
    public static void Map(WebApplication app) => app.MapGet("/news/{id}", static (string id, int language) =>
        (Array.Find(Entries, entry => entry.ID == id) ?? Gazette.Find(id)) is { } found
            ? Results.Text(found.In(language).Page) : Results.NotFound());

    /// <param name="stage">How far the player is: whoever has only just come reads how things work here first.</param>
    public static object Get(int language, int stage, DateTimeOffset now) =>
        (stage < Gazette.FirstStage ? Entries : [Gazette.Current(now), .. Entries]).Select(entry => new
        {
            entry.ID,
            TitleText = entry.In(language).Title,
            SummaryText = entry.In(language).Summary,
            URL = $"/news/{entry.ID}?language={language}",
            ImageID = entry.Image,
            StartSchedule = entry.Start
        });
}
