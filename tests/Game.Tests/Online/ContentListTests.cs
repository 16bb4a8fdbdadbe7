/*
 * Checks how the list of downloadable files is read, trusted and compared. FromJson reads a
 * device's own list and falls back to an empty one, while FromServer demands the builder's
 * signature and a release that is not too old, and gives null otherwise. MakeDiffFileList then
 * compares the two lists and tells what to fetch and what to forget.
 */
using System.Security.Cryptography;
using Tavi.Download;
using Tavi.Storage;
using static Tavi.Download.AssetBundleFileList;

namespace Tavi.Tests.Online;

public sealed class ContentListTests : GameTest
{
    static FileData File(string name, string hash = "1", string chapter = "") =>
        new(name, hash, 10, false, AssetType.AssetBundle, "", chapter);

    [Fact]
    public void What_is_new_changed_and_needed_by_now_is_fetched_and_what_is_gone_is_forgotten()
    {
        var local = new AssetBundleFileList { FileList = { File("same"), File("changed"), File("gone") } };
        var server = new AssetBundleFileList
        {
            FileList = { File("same"), File("changed", "2"), File("new"), File("soon", chapter: "3"), File("later", chapter: "4") }
        };
        // "same" has an equal hash and is skipped, while "changed" goes from hash 1 to 2. Chapter
        // 3 is reached at scenario number 3 and chapter 4 is not, so "soon" is wanted and "later"
        // has to wait.
        var (wanted, gone) = MakeDiffFileList(local, server, nowScenarioNumber: 3);
        Assert.Equal(["changed", "new", "soon"], wanted.FileList.Select(static file => file.FileName));
        Assert.Equal(["gone"], gone);
    }

    /// <summary>
    /// Backslashes and drive prefixes are refused too: they are plain characters on some systems
    /// but lead elsewhere on Windows.
    /// </summary>
    [Theory]
    [InlineData("5f0f6a0e-6c3c.db", true)]
    [InlineData("../save", false)]
    [InlineData("..", false)]
    [InlineData("a/b", false)]
    [InlineData(@"a\b", false)]
    [InlineData("C:b", false)]
    [InlineData("", false)]
    public void No_name_leads_out_of_the_content_folder(string name, bool isTaken) =>
        Assert.Equal(isTaken ? 1 : 0, FromJson(new AssetBundleFileList { FileList = { File(name) } }.ToJson()).FileList.Count);

    /// <summary>
    /// The last cases are well-formed JSON with unusable content, and they must end in an empty
    /// list just like cut text.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("{\"fileList\":[{")]
    [InlineData("{\"fileList\":null}")]
    [InlineData("{\"fileList\":[null]}")]
    [InlineData("{\"fileList\":[{\"fileName\":\"a\",\"hash\":\"1\",\"check\":\"\",\"assetType\":7}]}")]
    public void A_damaged_list_is_an_empty_one(string? json) => Assert.Empty(FromJson(json).FileList);

    [Theory]
    [InlineData("signed", true)]
    [InlineData("of a later release", true)]
    [InlineData("of an earlier release")]
    [InlineData("signed by somebody else")]
    [InlineData("not signed")]
    [InlineData("with another file")]
    [InlineData("with another signature")]
    [InlineData("with half a signature")]
    [InlineData("with no signature")]
    [InlineData("with more behind it")]
    [InlineData("cut")]
    [InlineData("a page")]
    [InlineData("nothing")]
    public void A_servers_list_counts_only_as_the_games_builder_has_signed_it(string list, bool isTaken = false)
    {
        // Fresh keys for each case; the game is given just the public half of the builder's key.
        using var builder = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var other = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        BuildKeys.Use(new BuildKeys { Publisher = builder.ExportSubjectPublicKeyInfo() });
        // The installed version is 3, which sets the lowest release taken: 3 and 4 pass, 2 does
        // not.
        World.Assets.Mount(new WrittenContent(("version.json", """{"AppVersion": 3}""")));
        var signed = Sign(3, builder);
        // The signature is the last member: 14 characters of name and punctuation, 88 of Base64
        // for the 64 signature bytes, then 2 that close the text. So the last 104 characters carry
        // a whole signature, here a genuine one made for release 4, and cutting 40 leaves 50 of
        // its 88 characters.
        var text = list switch
        {
            "signed" => signed,
            "of a later release" => Sign(4, builder),
            "of an earlier release" => Sign(2, builder),
            "signed by somebody else" => Sign(3, other),
            "not signed" => signed[..signed.IndexOf(",\"signature", StringComparison.Ordinal)] + "}",
            "with another file" => signed.Replace("rose", "thorn"),
            "with another signature" => signed[..signed.IndexOf(",\"signature", StringComparison.Ordinal)] + Sign(4, builder)[^104..],
            "with half a signature" => signed[..^40] + "\"}",
            "with no signature" => signed[..^90] + "}",
            "with more behind it" => signed + "\"}",
            "cut" => signed[..^1],
            "a page" => "<html>Log in to use this network</html>",
            _ => ""
        };
        Assert.Equal(isTaken ? "rose" : null, FromServer(text)?.FileList.Single().FileName);

        static string Sign(int release, ECDsa key) =>
            SignedJson.Sign(new AssetBundleFileList { Release = release, FileList = { File("rose") } }.ToJson(), key);
    }

    [Fact]
    public void What_a_device_has_from_the_release_before_needs_not_come_again()
    {
        // The device's entry has no SHA-256 and another check value, yet name and hash agree, so
        // nothing is fetched again.
        var device = FromJson("""
            {"version":4,"fileList":[{
              "fileName":"rose","hash":"1","size":10,"uncompressd":true,"assetType":0,"check":"5","scenarioNumber":"","delete":false
            }]}
            """);
        var server = new AssetBundleFileList { Release = 4, FileList = { File("rose") with { Check = "6", Sha256 = "7" } } };
        Assert.Empty(MakeDiffFileList(device, server, nowScenarioNumber: 0).Wanted.FileList);
    }
}
