/*
 * Tests how a build comes by its keys and what they do to the packs. A "home" folder keeps the
 * signing key, while each content folder gets a keys.json. Build makes a new OwnKeys each time, so
 * whatever two builds have in common must have come from the disk.
 */
using System.Security.Cryptography;
using Tavi.Content;
using Tavi.Download;
using Tavi.Engine;
using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Tests;

public sealed class OwnKeysTests : IDisposable
{
    readonly Folder folder = new();

    [Fact]
    public void Another_checkout_has_the_same_keys_and_none_holds_the_one_that_signs()
    {
        var (first, second) = (Build("first"), Build("second"));
        Assert.Equivalent(first, second);
        using var signer = new OwnKeys(folder["home"]).FindSigner();
        // Only the public half is in the build's keys; the next line shows that the checkout holds
        // no second file with the private one.
        Assert.Equal(signer.ExportSubjectPublicKeyInfo(), first.Publisher);
        Assert.Equal(["keys.json"], Directory.GetFiles(folder["first"]).Select(Path.GetFileName));
        if (!OperatingSystem.IsWindows())
            // Others who play what is published read it too.
            Assert.Equal(File.GetUnixFileMode(folder["first/keys.json"]), File.GetUnixFileMode(folder["second/keys.json"]));
    }

    [Fact]
    public void Without_the_home_folder_of_before_a_build_still_reads_its_saves_and_trusts_what_it_signs()
    {
        var before = Build("content");
        // The signing key goes with it, so the save keys must come from the content's keys.json,
        // while Publisher has to follow the new signer.
        Directory.Delete(folder["home"], recursive: true);
        var now = Build("content");
        Assert.Equal(before.Save, now.Save);
        using var signer = new OwnKeys(folder["home"]).FindSigner();
        Assert.Equal(signer.ExportSubjectPublicKeyInfo(), BuildKeys.ForContent(folder["content"]).Publisher);
    }

    [Fact]
    public void Where_nothing_can_be_kept_the_content_has_keys_all_the_same()
    {
        // A file where the folder should be keeps anything from being stored there.
        File.WriteAllText(folder["home"], "This is no folder");
        Assert.NotEmpty(Build("content").Publisher);
    }

    [Fact]
    public void Other_keys_make_other_packs_of_the_same_files()
    {
        folder.Write("content/version.json", """{"AppVersion": 1}""");
        foreach (var file in (string[])[SpriteIndex.File, MasterTables.TextFile.Packaged, MasterTables.ParameterFile.Packaged])
            folder.Write($"content/{file}", "");
        // One signer serves all three packs, so that only the build keys can make a difference.
        using var signer = ECDsa.Create();
        var keys = new BuildKeys();
        var (packs, same, others) = (Pack(keys), Pack(keys), Pack(new BuildKeys()));
        Assert.Equal(packs, same);
        Assert.Empty(packs.Intersect(others));

        string[] Pack(BuildKeys with)
        {
            // Build is not handed the keys, so they have to be set before it.
            BuildKeys.Use(with);
            PackBuilder.Build(folder["content"], folder["packs"], signer, static _ => { });
            // Hashed at once, because the next Pack writes to the same folder.
            return [.. Directory.GetFiles(folder["packs"], "5f0f6a0e*").Select(AssetBundleFileList.CreateHash)];
        }
    }

    BuildKeys Build(string content)
    {
        var own = new OwnKeys(folder["home"]);
        Directory.CreateDirectory(folder[content]);
        using var signer = own.FindSigner();
        return own.Bring(folder[content], signer, static _ => { });
    }

    public void Dispose() => folder.Dispose();
}
