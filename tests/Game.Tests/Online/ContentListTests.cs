using Tavi.Download;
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
        var (wanted, gone) = MakeDiffFileList(local, server, nowScenarioNumber: 3);
        Assert.Equal(["changed", "new", "soon"], wanted.FileList.Select(static file => file.FileName));
        Assert.Equal(["gone"], gone);
    }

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

    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("{\"fileList\":[{")]
    [InlineData("{\"fileList\":null}")]
    [InlineData("{\"fileList\":[null]}")]
    [InlineData("{\"fileList\":[{\"fileName\":\"a\",\"hash\":\"1\",\"check\":\"\",\"assetType\":7}]}")]
    public void A_damaged_list_is_an_empty_one(string? json) => Assert.Empty(FromJson(json).FileList);
}
