/*
 * Makes the newspaper's entry for a week out of a fixed list of issues in two languages. Current
 * goes back from a moment to its Monday, Find reads a date out of an id, and both leave the rest
 * to Of, which picks the issue by counting weeks and builds the entry. Nothing is stored: the date
 * in the id is enough to make an old entry again, as long as the list stays as it is.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Tavi.Services.Game;

/// <summary>
/// The village's newspaper: a new issue each Monday, for those who have found their way about. After some weeks it repeats itself.
/// </summary>
static partial class Gazette
{
    /// <summary>
    /// Neither Current nor Find looks at a player's stage, so this limit holds only where a caller
    /// applies it.
    /// </summary>
    public const int FirstStage = 15;

    /// <summary>
    /// An id is the name followed by the date. Of writes it and Find takes it apart with the same
    /// two constants; if either changes, Find returns null for ids that were given out before. Find
    /// tests the name first, because cutting it off an id that is shorter would throw.
    /// </summary>
    const string Name = "leaf-", DateFormat = "yyyy-MM-dd";

    /// <summary>
    /// The place in this list decides the week in which an issue appears. Adding, removing or
    /// moving one changes what most weeks show, and with them what Find returns for ids already
    /// given out. English pages may be wrapped within a paragraph, since Of joins those lines with
    /// a space. Japanese pages are not joined, so each of their paragraphs stands on one line.
    /// </summary>
    static readonly ((string Title, string Summary, string Page) Japanese, (string Title, string Summary, string Page) English)[] Issues =
    [
        (("ぬれたスリッパ、見つかる", "火曜日、門のそばで。もう片方が探しています。", """
            火曜日の朝、オーマンドの門のそばで、ぬれたスリッパが片方見つかりました。どこへ行っていたのかは、話そうとしません。

            【ジャックの天気予報】だいたい明日と同じ。

            【広告】パンあります。声でわかります。（カルロス）

            【ステージのこつ】特別なピースが二つとなりに並んだら、入れ替えてみましょう。1手で、両方とも爆発します。
            """),
        ("A wet slipper", "It was found at the gate on Tuesday. The other one is looking for it.", """
            On Tuesday morning a wet slipper was found at Ormand’s gate. It won’t say where it has been.

            The weather, by Jack: much the same as tomorrow.

            For sale: rolls. You will hear me. – Carlos

            A hint for your stages: when two special pieces lie side by side, swap them.
            Both go off, and it costs you only one move.
            """)),
        (("何も起こらず", "木曜日、記者は最初から最後まで見ていました。", """
            木曜日、村では何も起こりませんでした。記者は朝からその場にいて、終わりまで見届けました。

            サスケさんは「見た」と話しています。何を見たのかは、話していません。

            【ジャックの天気予報】まだ上を見てない。

            【ステージのこつ】下の方で並べると、上のピースが動きます。そのまま、ひとりでにそろうことも。
            """),
        ("Nothing has happened", "It was on Thursday, and our reporter saw all of it.", """
            On Thursday nothing happened in the village. Our reporter was there from the beginning, and stayed to the end.

            Sasuke says that he saw it, too. He won’t say what.

            The weather, by Jack: I haven’t looked up yet.

            A hint for your stages: match low down. Whatever lies above moves, and now and then it matches by itself.
            """)),
        (("バター、消える", "容疑者は、のどを鳴らしています。", """
            パン屋さんから、バターがひと皿なくなりました。現場には小さな足あとが四つずつ。容疑者は黙秘し、のどを鳴らしています。

            カルロスさんは「気に入ってもらえてうれしい」と話しています。

            【落としもの】えんぴつ。耳にはさんでいました。見つかりました。（ロザリンド）

            【ステージのこつ】クリアしたときに残った手は、はじけてコインになります。早く終わるほど、お得です。
            """),
        ("Butter is missing", "The suspect is purring.", """
            A dish of butter has gone from the bakery. There were small footprints, always four at a time.
            The suspect says nothing, and purrs.

            “I’m so glad that she liked it!” says the baker.

            Lost: a pencil. It was behind my ear. Found. Thank you. – Rosalind

            A hint for your stages: moves that are left when you win go off and bring coins. The sooner you win, the more you get.
            """)),
        (("かけっこ、まもなく開始", "オーマンド対ジャック。あとは、どちらかが走るだけ。", """
            オーマンドさんとジャックさんが、庭でかけっこをすることになりました。どちらかが走り出したら、開始です。

            現在、両者とも落ちついています。

            【お知らせ】応援席のパンは売り切れました。試合は、まだ始まっていません。

            【ステージのこつ】まっすぐ5つ並べると、運がよければレインボースター。二つ並べて入れ替えると、盤面のすべてに当たります。
            """),
        ("The great race", "Ormand runs against Jack, as soon as one of them starts.", """
            Ormand and Jack have agreed on a race round the garden. It begins as soon as one of them starts.

            At the time of printing both looked very relaxed.

            A notice: the rolls for the spectators are sold out. The race has not begun.

            A hint for your stages: with luck, five in a line make a rainbow star.
            Swap two of them with each other, and they hit the whole board.
            """)),
        (("今年も「静かな隣人賞」", "受賞は30回目。本人は、ひとこともなし。", """
            今年の「静かな隣人賞」は、庭のノームさんに決まりました。30年連続です。受賞の感想を聞きましたが、ひとこともありませんでした。

            写真を撮ろうとしたところ、少し左にいました。たぶん、記者の思い違いです。

            【ジャックの天気予報】寝るのにちょうどいい。

            【ステージのこつ】迷ったら、少し待ってみましょう。動かせるピースが光ります。
            """),
        ("The quietest neighbour", "The gnome wins for the thirtieth time, and has no comment.", """
            The prize for the quietest neighbour goes to the gnome in Ormand’s garden, for the thirtieth time.
            He accepted it without a word.

            When we came back with the camera, he stood a little further to the left. Our reporter must have been mistaken.

            The weather, by Jack: good for sleeping.

            A hint for your stages: if you don’t see a move, wait a moment. One will light up.
            """)),
        (("50年ぶりの返却", "書斎に本が戻りました。題名は『時間を守る方法』。", """
            オーマンドさんの書斎に、50年前に貸した本が戻りました。題名は『時間を守る方法』。少し海のにおいがします。

            「大変ためになりました」とロザリンドさん。

            【広告】長ぐつの左足、貸します。先客のカエルと相談してください。（ジャック）

            【ステージのこつ】ゲージがたまると、特別なピースが出てきます。たまる直前に、使いたい場所を空けておきましょう。
            """),
        ("Fifty years late", "A book has come back to the library. It is called “How to Be on Time”.", """
            A book that was lent fifty years ago has come back to Ormand’s library.
            It is called “How to Be on Time”, and smells a little of the sea.

            “I found it most useful,” says Rosalind.

            To let: a left boot. Please speak to the frog first. – Jack

            A hint for your stages: a full gauge puts a special piece on the board. Keep something worth hitting for it.
            """)),
        (("かくれんぼ大会", "優勝はサスケさん。日曜日のことです。", """
            村のかくれんぼ大会で、サスケさんが優勝しました。日曜日のことです。まだ見つかっていません。

            表彰式は、本人が出てきしだい行います。

            【カルロスの新曲】「パンが焼けたよ」。40番まであります。耳せんはパン屋さんで。

            【ステージのこつ】目標のとなりにあるものから片づけましょう。遠くの大きな爆発より、近くの三つが役に立つこともあります。
            """),
        ("Hide and seek", "Sasuke has won. That was on Sunday.", """
            Sasuke has won the village’s game of hide and seek. That was on Sunday. He hasn’t been found yet.

            The prize will be handed over as soon as he comes out.

            New: “The Rolls Are Ready”, a song by Carlos, in forty verses. Cotton wool can be had at the bakery.

            A hint for your stages: look at what lies beside your goals first.
            Three in the right place often do more than a great bang elsewhere.
            """)),
        (("時計、正確だった", "水曜日、オーマンドの時計が合いました。二度も。", """
            水曜日、オーマンドさんの懐中時計がぴったり合っているところが目撃されました。しかも、一日に二度です。

            「前から、いい時計だと思っておったよ」とのこと。

            【探しもの】眼鏡。見かけたら教えてください。見えないので、大きな声で。（オーマンド）

            【ステージのこつ】むずかしいステージには、アイテムを。始まる前の画面で選ぶと、最初から盤面にあります。
            """),
        ("The watch was right", "It happened on Wednesday. Twice.", """
            On Wednesday Ormand’s watch was seen to be exactly right. It happened twice on the same day.

            “I have always thought highly of it,” he says.

            Wanted: a pair of spectacles. If you see them, please say so loudly. I cannot. – Ormand

            A hint for your stages: bring a booster to the hard ones. Choose it before you play, and it is there from the first move.
            """))
    ];

    /// <summary>This week's.</summary>
    public static News.Entry Current(DateTimeOffset now)
    {
        // The day is taken in UTC, whatever offset the time comes with, so a new issue appears at
        // the same moment everywhere. It is also the midnight that Of writes into the entry.
        var today = DateOnly.FromDateTime(now.UtcDateTime);
        // DayOfWeek counts from Sunday as 0, and adding 6 modulo 7 turns that into days since
        // Monday. Monday gives 7 % 7 = 0 and stays, Wednesday gives 9 % 7 = 2, and Sunday gives 6,
        // so it still belongs to the week that began before it.
        return Of(today.AddDays(-(((int)today.DayOfWeek + 6) % 7)));
    }

    /// <summary>An issue by its id, however old.</summary>
    public static News.Entry? Find(string id) =>
        id.StartsWith(Name, StringComparison.Ordinal)
            && DateOnly.TryParseExact(id.AsSpan(Name.Length), DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var monday)
            ? Of(monday) : null;

    /// <summary>
    /// Find hands on the date as it stands in the id, so it need not be a Monday. Any other day
    /// gets the issue of its week, but the entry keeps the day that was asked for in its id and
    /// time.
    /// </summary>
    static News.Entry Of(DateOnly monday)
    {
        // Day number 0 is a Monday, so the whole division by 7 goes up by one on each Monday. Day
        // 70 is in week 10, and with eight issues 10 % 8 = 2 picks the third; after 56 days the
        // same one returns.
        var (japanese, english) = Issues[monday.DayNumber / 7 % Issues.Length];
        // Tuples are values, so this changes a local copy and not the list. A raw string takes its
        // line ends from the source, and the pattern knows only \n: saved with \r\n, the breaks
        // between paragraphs would be replaced, too.
        english.Page = LineBreak().Replace(english.Page, " ");
        // The invariant culture keeps the Gregorian year and plain digits on any machine, which
        // Find needs to read the date back.
        var date = monday.ToString(DateFormat, CultureInfo.InvariantCulture);
        return new News.Entry(Name + date, "NEWS_0004", $"{date}T00:00:00Z", japanese, english);
    }

    /// <summary>One within a paragraph; an empty line parts two.</summary>
    [GeneratedRegex(@"(?<!\n)\n(?!\n)")]
    private static partial Regex LineBreak();
}
