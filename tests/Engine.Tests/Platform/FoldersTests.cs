/*
 * Checks that a claim on the data folder excludes others: a second Claim returns null while the
 * first is held, and disposing the first lets the next succeed.
 */
using Tavi.Engine;

namespace Tavi.Tests;

public sealed class FoldersTests
{
    [Fact]
    public void Data_belong_to_one_program_at_a_time()
    {
        using var folder = new Folder();
        var folders = Folders.In(folder.Path);
        using (var first = folders.Claim())
        {
            Assert.NotNull(first);
            Assert.Null(folders.Claim());
        }
        using (var next = folders.Claim())
            Assert.NotNull(next);
    }
}
