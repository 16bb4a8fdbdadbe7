/*
 * Tests the way from a scene, as a writer types it, to the script, texts and cut-in rows made of
 * it, and the check that reads scripts before they run. Read writes the small vocabulary below to
 * a folder and reads a scene with it. Mistakes from both land in one list, so a test that expects
 * none vouches for the vocabulary too. The identifiers expected in the scripts are put together
 * from that vocabulary, from People and from the scene's file name.
 */
using Tavi.Content.Scenes;
using Tavi.Engine;
using Tavi.MasterData;

namespace Tavi.Tests.Scenes;

public sealed class SceneTests : IDisposable
{
    /// <summary>
    /// A word on the left is what writers type, the value on the right what the script gets. The
    /// star stands for any word: in casefile S001_F000, tulips becomes CF_S001_F000_TULIPS.
    /// </summary>
    const string Words = """
        direct
          show  thing size?
          wait  number?
          phone  person
          "hang up"
        do
          enters
        write
          caption
          memo
        name stand
          left         1
          "far right"  4
        name face
          neutral   0
          happy     1
          thinking  24
        name pose
          lively  10
        name voice
          "let's go"  0012
          asks  0004
          aha   0010
        name thing
          *  CF_{casefile}_*
        name size
          small  Small
        """;

    /// <summary>
    /// "Lily Wren" begins with another person's whole name, which a test below depends on.
    /// </summary>
    static readonly Dictionary<string, CharacterDataBase.CharacterItem> People = new()
    {
        ["Lily"] = Person("CHR0001"), ["Jack"] = Person("CHR0005"), ["Lily Wren"] = Person("CHR0007")
    };

    readonly Folder folder = new();
    readonly List<Mistake> mistakes = [];

    /// <summary>
    /// The two filled fields come back in the scripts: the name's text as CHR0001_NAME, and the
    /// beginning of a picture's name as CHR0001_CD0001, to which the drawing's number is added.
    /// </summary>
    static CharacterDataBase.CharacterItem Person(string id) =>
        new(id, "", "", "", "", "", id + "_NAME", "", "", "", "", 0, 0, 0, "", id + "_CD0001");

    SceneScript Read(string scene)
    {
        folder.Write("content/" + SceneWords.File, Words);
        // The file's name matters: it gives the casefile for things and the beginning of every
        // text's identifier.
        return SceneReader.Read("S001_F000_E001_C010.scene", scene, new SceneWords(folder["content"], mistakes), People, mistakes);
    }

    [Fact]
    public void A_scene_becomes_a_script_whose_lines_stand_where_the_writer_has_them()
    {
        var scene = Read("""
            // Morning.
            Lily enters left, happy, show tulips small
            Lily let's go: Hello: here I am…
              やあ。
            Jack far right
            ask
              Yes?
                はい？
                Jack thinks: Hm.
                  うむ。
              No?
                いいえ？
            caption: Later.
              あとで。
            """);
        Assert.Empty(mistakes);
        // Line n of the script belongs to line n of the scene. The Japanese words leave an empty
        // line or one with just an "end", and the comment at the top makes room for the function's
        // head.
        var lines = scene.Write("", "").Split('\n').Select(static line => line.Trim()).ToArray();
        // Lily is the one who asks, with her happy face as 0001: she spoke last, while Jack has
        // only moved. Both answers are numbered, 02 and 03, before Jack's thought inside the first
        // one gets 04.
        Assert.Equal(
            [
                "local function scene()",
                """look("CHR0001", 1) enters("CHR0001", 1) show("CF_S001_F000_TULIPS", "Small")""",
                """voice("CHR0001", "VO_CHR0001_0012") say("CHR0001", 1, "S001_F000_E001_C010_01_LILY", "CHR0001_NAME")""",
                "",
                """look("CHR0005", 0) go("CHR0005", 4)""",
                """local answer = ask("CHR0001_CD0001_0001", "", "S001_F000_E001_C010_02_ANSWER", "S001_F000_E001_C010_03_ANSWER")""",
                "if answer == 1 then",
                "",
                """think("CHR0005", 24, "S001_F000_E001_C010_04_JACK", "CHR0005_NAME")""",
                "",
                "elseif answer == 2 then",
                "end",
                """caption("S001_F000_E001_C010_05_CAPTION")""",
                "end"
            ], lines[..14]);
        // Only the first colon ends the directions, the second belongs to the words. The single
        // character for an ellipsis becomes three dots.
        Assert.Equal(("Hello: here I am...", "やあ。"), (scene.Texts[0].Record as Texts) is { } text ? (text.EnUs, text.JaJp) : default);
        // The fourth text is Jack's thought: it is put into brackets and loses its full stop.
        Assert.Equal("（うむ）", (scene.Texts[3].Record as Texts)?.JaJp);
        // Each drawing of a person that the scene uses is listed, so Jack stands there twice.
        Assert.Contains("""person = { { "CHR0001", 1 }, { "CHR0005", 0 }, { "CHR0005", 24 } }""", scene.Write("", ""));
    }

    [Fact]
    public void Great_moments_bring_what_they_need()
    {
        var scene = Read("""
            cut in Lily asks: Who?
              誰？
            memo: One
              一つ
            memo: Two
              二つ
            cut in Jack: Me.
              おれ。
            ask Which?
              どっち？
              show tulips: These
                これ
              show gate: That
                あれ
            """);
        Assert.Empty(mistakes);
        var script = scene.Write("", "");
        // Both memos of the scene are gathered into one list.
        Assert.Contains("""memo = { "S001_F000_E001_C010_02_MEMO", "S001_F000_E001_C010_03_MEMO" }""", script);
        Assert.Contains(
            """ask_pictures("CHR0005_CD0001_0000", "S001_F000_E001_C010_05_ASK", "CF_S001_F000_TULIPS", "CF_S001_F000_GATE", """, script);
        // Lily's row fills the Challenge columns and Jack's the Solve columns, hence the second
        // choice after each "??". Jack's line names no voice and still gets 0010, the number of
        // "aha".
        Assert.Equal(
            [("CHR0001", "CCSI_0001_0000", "VO_CHR0001_0004"), ("CHR0005", "CCSI_0005_0001", "VO_CHR0005_0010")],
            scene.CutIns.Select(static row => row.Words).Select(static row =>
                (row["CharacterID"], row.GetValueOrDefault("ChallengeSpriteID") ?? row["SolveSpriteID"],
                    row.GetValueOrDefault("ChallengeVoiceID") ?? row["SolveVoiceID"])));
        Assert.All(scene.CutIns, row => Assert.Contains($"cut_in(\"{row.Words["ID"]}\", ", script));
    }

    [Theory]
    [InlineData("Lilly: Hi.\n  やあ。", "nobody and nothing is called \"Lilly\"; did you mean \"Lily\"?")]
    [InlineData("Lily hapy: Hi.\n  やあ。", "people cannot be \"hapy\"; did you mean \"happy\"?")]
    [InlineData("Lily enters lefft", "people cannot do \"lefft\"; did you mean \"left\"?")]
    [InlineData("Lily: Hi.", "the Japanese words are missing: they stand on the next line, further in")]
    [InlineData("Lily: Hi.\n  やあ。\n  Jack: Hi.", "only the Japanese words stand below what is said")]
    [InlineData("Lily\n  やあ。", "nothing can stand below this line; were words to be said? Then they follow a colon")]
    [InlineData("show", "\"show\" needs a thing, such as tulips")]
    [InlineData("show tulips tiny", "there is no size \"tiny\"")]
    [InlineData("wait long", "\"wait\" needs a number, not \"long\"")]
    [InlineData("wait 1 2", "\"wait\" has no use for \"2\"")]
    [InlineData("ask\n  Yes?\n    はい？", "a question has two to 3 answers, which stand below it, further in")]
    [InlineData("cut in Lily happy: Hi.\n  やあ。", "people cannot cut in and be \"happy\"")]
    [InlineData("Jack: Hi.\n  やあ。\nask\n  show tulips: A\n    あ\n  B\n    い", "only two answers can be pictures, and then both are")]
    public void Every_wrong_word_is_named(string scene, string mistake)
    {
        Read(scene);
        // Exactly one mistake may come of each scene: the Japanese line below a misspelt name, for
        // instance, must not be complained of as well.
        Assert.Equal(mistake, Assert.Single(mistakes).Text);
    }

    /// <summary>
    /// The tens are the pose, the ones the face. "thinking" is 24 and brings pose 20; with
    /// "lively", which is 10, only its 4 remains, which makes 14. Of two faces the later one
    /// counts, with its own pose: "thinking, happy" is 1, not 21.
    /// </summary>
    [Theory]
    [InlineData("Lily thinking", "24")]
    [InlineData("Lily lively thinking", "14")]
    [InlineData("Lily happy, lively", "11")]
    [InlineData("Lily thinking, happy", "1")]
    public void A_face_brings_its_pose_unless_another_is_named(string line, string drawing) =>
        Assert.Contains($"look(\"CHR0001\", {drawing})", Read(line).Write("", ""));

    [Fact]
    public void Who_has_two_names_is_not_taken_for_who_has_one()
    {
        var script = Read("Lily left\nLily Wren happy, left\nLily Wren happy: Yes?\n  はい？").Write("", "");
        Assert.Empty(mistakes);
        Assert.Contains("look(\"CHR0007\", 1)", script);
        // Lily only moves and keeps the neutral 0. A 1 would mean that Lily Wren's "happy" had
        // gone to her.
        Assert.DoesNotContain("look(\"CHR0001\", 1)", script);
    }

    [Fact]
    public void Whoever_is_on_the_telephone_is_drawn_for_it()
    {
        var scene = Read("phone Jack\nJack happy: Hi.\n  やあ。\nhang up\nJack left");
        Assert.Empty(mistakes);
        // Jack is needed as a caller with both faces, neutral when the call begins and happy when
        // he speaks. After hanging up he is an ordinary person again and still happy, so drawing 1
        // is needed in both kinds.
        Assert.Equal(
            [("caller", "CHR0005 0"), ("caller", "CHR0005 1"), ("person", "CHR0005 1")], scene.Needs.Keys);
    }

    /// <summary>
    /// The first three scripts are right. AddItemNum(f()) passes with one argument in place of
    /// four, since in Lua a call in the last place can bring several values. Numbers and strings
    /// written out are compared with the declared types, and a variable such as "name" is let
    /// through.
    /// </summary>
    [Theory]
    [InlineData("AddScenario 'x' AddCoinNum(5) AddItemNum(1, 2, 3, 4) local x = GetScenarioFlag(name)", null)]
    [InlineData("function Setting_1() end Setting_1()", null)]
    [InlineData("AddItemNum(f())", null)]
    [InlineData("x = 1\nAddCoinNumm(5)", "2 there is no command \"AddCoinNumm\"; did you mean \"AddCoinNum\"?")]
    [InlineData("AddCoinNum('5')", "1 '5' cannot be argument 1 of AddCoinNum: AddCoinNum(int)")]
    [InlineData("AddCoinNum(1.5)", "1 1.5 cannot be argument 1 of AddCoinNum: AddCoinNum(int)")]
    [InlineData("AddCoinNum()", "1 AddCoinNum gets 0 of its 1 arguments: AddCoinNum(int)")]
    [InlineData("AddItemNum(1, 2, 3, 4, 5)", "1 AddItemNum gets 5 of its 4 arguments: AddItemNum(int, int, int, int)")]
    [InlineData("x = \n\n if", "3 unexpected symbol near 'if'")]
    public void A_script_is_read_before_it_runs(string script, string? mistake) =>
        Assert.Equal(mistake, LuaCheck.Run(script).Select(static found => $"{found.Line} {found.Text}").SingleOrDefault());

    public void Dispose() => folder.Dispose();
}
