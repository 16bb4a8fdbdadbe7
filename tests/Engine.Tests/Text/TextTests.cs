/*
 * Checks how text is broken into lines, styled, placed, fitted to a rectangle and painted. The
 * layout tests call TextLayout directly and compare its characters, grouped by line, with strings
 * in which a bar marks a break. Tests of the Text component need a World, which they make and
 * dispose of themselves, and some replace the painter's glyphs with Letters to record what is
 * drawn. The small font makes widths easy to count: most characters are half the size wide.
 */
using System.Numerics;
using Tavi.Engine;

namespace Tavi.Tests.Text;

public class TextTests
{
    static readonly Font Font = TinyFont.Make();

    /// <summary>
    /// Spaces and line ends have records of their own, so they show up in the result, before the
    /// bar of the line they close.
    /// </summary>
    static string Lines(TextLayout layout) =>
        string.Join("|", layout.Characters.GroupBy(c => c.Line).Select(line => string.Concat(line.Select(c => c.Character))));

    /// <summary>At size 10 each character is 5 wide, so 50 holds ten of them.</summary>
    [Theory]
    [InlineData("one two three", "one two |three")]
    [InlineData("one two    three", "one two    |three")]
    [InlineData("one\ntwo", "one\n|two")]
    [InlineData("abcdefghijklm", "abcdefghij|klm")]
    [InlineData("ab <b>cdefghij</b>", "ab |cdefghij")]
    [InlineData("one two\u00A0three", "one |two\u00A0three")]
    [InlineData("こんにちは、これは本。です", "こんにちは、これは|本。です")]
    [InlineData("あいうえおかきくけこ。", "あいうえおかきくけ|こ。")]
    [InlineData("あいうえおかきくけ<size=50%>こ</size>。", "あいうえおかきくけこ。")]
    [InlineData("これはとコンピューター", "これはと|コンピューター")]
    [InlineData("あいうえおかきくけこ♪", "あいうえおかきくけ|こ♪")]
    [InlineData("花には、水をもう一度やる", "花には、水を|もう一度やる")]
    [InlineData("庭の花をもう一度見に行く", "庭の花をもう一度見に|行く")]
    [InlineData("花には水をやるが20本", "花には水をやるが|20本")]
    [InlineData("今日は「クラッカー」と言う", "今日は|「クラッカー」と言う")]
    [InlineData("花が動いたわ。…まさかね", "花が動いたわ。|…まさかね")]
    [InlineData("この花が動いたわ？…」", "この花が|動いたわ？…」")]
    [InlineData("we lost: -5", "we lost: |-5")]
    [InlineData("a well-known", "a well-|known")]
    [InlineData("aa bb ccc d", "aa bb |ccc d")]
    [InlineData("aaa bbb cc ddd ee\naa bb ccc d", "aaa bbb cc |ddd ee\n|aa bb |ccc d")]
    [InlineData("oh wait ——", "oh wait ——")]
    [InlineData("oh, wait ——", "oh, wait |——")]
    [InlineData("", "")]
    public void Lines_break_where_they_may(string text, string expected)
    {
        var layout = new TextLayout();
        // Breaks aren't simply made at the last fit. "aa bb ccc d" has 11 characters and could
        // leave "d" alone, but "ccc" goes down with it. Spaces at the end may hang over the edge,
        // a no-break space holds its neighbours together, and "。" doesn't begin a line but pulls
        // the character before it along.
        layout.Lay(text, Font, 10, 50);
        Assert.Equal(expected, Lines(layout));
    }

    /// <summary>
    /// "aa bb cc dd" is one character too long and splits 5 to 5 instead of 8 to 2. "ab. cd efgh"
    /// breaks after its sentence, but "ab. cd efgh ij kl" doesn't: the 13 characters after the full
    /// stop would need two more lines, where two in all are enough.
    /// </summary>
    [Theory]
    [InlineData("aa bb cc d", "aa bb cc d")]
    [InlineData("aa bb cc dd", "aa bb |cc dd")]
    [InlineData("aaaaaaaa b c d", "aaaaaaaa |b c d")]
    [InlineData("a b\nc d e f g h i", "a b\n|c d e f |g h i")]
    [InlineData("abcdefghijklm", "abcdefghij|klm")]
    [InlineData("ab. cd efgh", "ab. |cd efgh")]
    [InlineData("庭です。今すぐ始めます", "庭です。|今すぐ始めます")]
    [InlineData("ab. cd efgh ij kl", "ab. cd |efgh ij kl")]
    public void Centred_lines_end_with_a_sentence_or_are_about_equally_long(string text, string expected)
    {
        var layout = new TextLayout();
        layout.Lay(text, Font, 10, 50, align: TextAlign.Center);
        Assert.Equal(expected, Lines(layout));
    }

    /// <summary>There is room for three lines.</summary>
    [Theory]
    [InlineData("花が咲く庭で、誰かが眠る。夜だ。", "花が咲く庭で、|誰かが眠る。夜だ。")]
    [InlineData("庭は夜。花も咲いたので、歌う。", "庭は夜。|花も咲いたので、|歌う。")]
    [InlineData("でも、花が咲いた庭を見たので歌う。", "でも、花が咲いた庭を|見たので歌う。")]
    [InlineData("花が咲く庭で、誰かが眠る。花が咲く庭で、誰かが歌う。", "花が咲く庭で、誰かが|眠る。花が咲く庭で、|誰かが歌う。")]
    [InlineData("ab cd, ef gh ij. kl", "ab cd, ef |gh ij. kl")]
    public void Japanese_lines_end_where_one_pauses_if_there_is_room(string text, string expected)
    {
        var layout = new TextLayout();
        // The height of 30 holds three lines of size 10. "庭は夜。花も咲いたので、歌う。" would fit in two but
        // takes three, each ending at a pause. The fourth text would need four lines for that, so
        // its lines are filled instead.
        layout.Lay(text, Font, 10, 50, align: TextAlign.Center, height: 30);
        Assert.Equal(expected, Lines(layout));
    }

    /// <summary>
    /// Only known tags disappear. An unknown tag, a closing tag with nothing open and a lone "&lt;"
    /// remain as ordinary characters.
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b> c\nd", "ab c\nd")]
    [InlineData("a < b, 1 > 0", "a < b, 1 > 0")]
    [InlineData("<color=#ff0000ff>r<i>i</i></color>", "ri")]
    [InlineData("<what>?</what></b>", "<what>?</what></b>")]
    public void There_is_one_record_for_each_character_outside_tags(string text, string expected)
    {
        var layout = new TextLayout();
        layout.Lay(text, Font, 10);
        Assert.Equal(expected, string.Concat(layout.Characters.Select(c => c.Character)));
    }

    [Fact]
    public void Styles_nest_and_end_with_their_tag()
    {
        var read = new List<(char Character, CharacterStyle Style)>();
        RichText.Read("a<color=red>b<size=150%>c</size></color>d", read);
        var red = new Color(1, 0, 0);
        // The size tag leaves the red around it in force, and after both closing tags the style is
        // back to no colour and scale 1.
        Assert.Equal([(null, 1f), (red, 1f), (red, 1.5f), (null, 1f)], read.Select(c => (c.Style.Color, c.Style.Scale)));
    }

    [Fact]
    public void Characters_stand_side_by_side_on_their_base_line()
    {
        var layout = new TextLayout();
        layout.Lay("am\na", Font, 10, align: TextAlign.Right);
        // "m" is 10 wide and "a" 5, so the first line is 15 wide and the right-aligned "a" below
        // begins at 10. The third record is the line end. Base lines are 8 below the top of their
        // line, and lines are 10 apart.
        Assert.Equal([new(0, -8), new(5, -8), new(15, -8), new(10, -18)], layout.Characters.Select(c => c.Place));
        Assert.Equal(new Vector2(15, 20), layout.Size);
        Assert.Equal(2, layout.LineCount);
    }

    [Fact]
    public void A_text_shrinks_to_its_rectangle_but_no_further_than_it_may()
    {
        // The scene objects below need a world to live in; disposing of it keeps them out of the
        // next test.
        using var world = new World();
        var text = new SceneObject("text").Add<Tavi.Engine.Text>();
        text.Object.Add<LayoutRect>().SizeDelta = new Vector2(50, 10);
        (text.Font, text.Size, text.SmallestSize, text.Words) = (Font, 10, 5, "twelve chars");
        Assert.Equal(1, text.Layout.LineCount);
        // Twelve characters are 60 wide at size 10, and the height allows one line, so the size
        // must fall to about 8.3 or a little less.
        Assert.InRange(text.Layout.Size.X, 40, 50);
        text.Object.Get<LayoutRect>()!.SizeDelta = new Vector2(50, 100);
        text.Words = "Strawberries";
        // There is now height for many lines, but a single word is made smaller rather than cut in
        // two.
        Assert.Equal(1, text.Layout.LineCount);
        text.Words = new string('x', 100);
        // Even at size 5 the word is 250 wide, so shrinking stops at the smallest size allowed.
        Assert.Equal(5, text.Layout.Characters[0].Size, 1e-3);
    }

    /// <summary>At size 10 a line of 50 holds ten characters: "one two |three four |five".</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(5, "one@0,-8 t@20,-8")]
    [InlineData(11, "one@0,-8 two@20,-8 thr@0,-18")]
    [InlineData(20, "three@0,-8 four@30,-8 f@0,-18")]
    [InlineData(99, "three@0,-8 four@30,-8 five@0,-18")]
    public void What_is_written_of_a_text_stands_where_it_will_stand_in_the_end(int shown, string expected)
    {
        using var world = new World();
        var text = new SceneObject("text").Add<Tavi.Engine.Text>();
        text.Object.Add<LayoutRect>().SizeDelta = new Vector2(50, 20);
        (text.Font, text.Size, text.Align, text.Stand, text.MostLines) = (Font, 10, TextAlign.Left, TextStand.Top, 2);
        (text.Words, text.Shown) = ("one two <b>three</b> four five", shown);
        var (letters, sorted) = (new Letters(), new List<Renderer>());
        world.Renderers.Sort(uint.MaxValue, sorted);
        new Painter { Glyphs = letters }.Paint(sorted);
        // With 5 shown, the "t" already stands at 20, after four widths of 5. With 11 shown, "thr"
        // begins the second line, although it would still have fitted on the first.
        Assert.Equal(expected, letters.ToString());
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(0.25f, "abcd")]
    [InlineData(1, "abcdef")]
    public void Letters_drop_in_one_after_the_other(float arrived, string expected)
    {
        using var world = new World();
        var text = new SceneObject("text").Add<Tavi.Engine.Text>();
        (text.Font, text.Size, text.Words, text.Arrived) = (Font, 10, "abcdef", arrived);
        var (letters, sorted) = (new Letters(), new List<Renderer>());
        world.Renderers.Sort(uint.MaxValue, sorted);
        new Painter { Glyphs = letters }.Paint(sorted);
        // Letters that adjoin are noted as one word, so the part before the first "@" is the first
        // unbroken run. At a quarter of the way four of six letters are there, so their arrivals
        // overlap.
        Assert.Equal(expected, letters.ToString().Split('@')[0]);
    }

    /// <summary>Notes what is written, and where each word begins, seen from the top left of the field.</summary>
    sealed class Letters : IGlyphs
    {
        readonly List<(string Word, Vector2 Place)> words = [];
        /// <summary>
        /// Where a letter directly following the last one would stand. A letter at any other place,
        /// such as after a space or on a new line, begins a new word.
        /// </summary>
        Vector2 next;

        public void Paint(Painter painter, FontFace face, int character, float size, float outline,
            bool italic, in Matrix4x4 toWorld, Vector2 place, Color color)
        {
            if (words.Count > 0 && place == next)
                words[^1] = words[^1] with { Word = words[^1].Word + (char)character };
            else
                words.Add((((char)character).ToString(), place - new Vector2(-25, 10)));
            next = place + new Vector2(size / 2, 0);
        }

        public override string ToString() => string.Join(' ', words.Select(static word => $"{word.Word}@{word.Place.X},{word.Place.Y}"));
    }

    [Fact]
    public void While_a_face_is_missing_the_next_best_writes()
    {
        using var world = new World();
        var text = new SceneObject("text").Add<Tavi.Engine.Text>();
        // Has no face at all, so as a fallback it can't supply any character either.
        var none = new Font("none") { Regular = null! };
        (text.Words, text.Font) = ("a", new Font("part") { Regular = null!, Bold = none.Regular, Fallback = Font });
        // Neither face of "part" exists, so the letter has to come from its fallback.
        Assert.Equal(1, text.Layout.LineCount);
        (text.Words, text.Font) = ("\u3042", new Font("alone") { Regular = Font.Regular, Fallback = none });
        Assert.Equal(1, text.Layout.LineCount);
        text.Font = none;
        // A font without a usable face reads back as null, although it was assigned.
        Assert.Null(text.Font);
    }

    [Fact]
    public void A_damaged_font_file_is_refused()
    {
        var file = TinyFont.File();
        // Both a file cut off after 80 bytes and an empty one must end in InvalidDataException,
        // not in an index error from reading past the end.
        Assert.Throws<InvalidDataException>(() => new FontFace("Broken", file[..80]));
        Assert.Throws<InvalidDataException>(() => new FontFace("Broken", []));
    }
}
