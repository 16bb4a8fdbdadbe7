using Tavi.MasterData;
using Tavi.Storage;

namespace Tavi.Tests.MasterData;

public class DatabaseFileTests : MasterDataTest
{
    IDataRepository Parameters => Files.ParametersRepository;

    string? Value(string key) => new VariableDataBase().SearchVariableData(key, out var value) == VariableDataBase.Result.OK ? value : null;

    [Fact]
    public void Reading_leaves_a_file_as_it_is()
    {
        Open(new VariableData("A", "1"));
        var before = File.ReadAllBytes(Parameters.FilePath);
        Assert.Equal("1", Value("A"));
        Assert.ThrowsAny<Exception>(() => Parameters.Driver!.Execute($"DELETE FROM VariableData"));
        Parameters.UnloadDatabase();
        Assert.Equal(before, File.ReadAllBytes(Parameters.FilePath));
        Assert.DoesNotContain("VariableData", File.ReadAllText(Parameters.FilePath));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("damaged")]
    [InlineData("other password")]
    [InlineData("older")]
    [InlineData("older, though installed later")]
    [InlineData("without tables")]
    [InlineData("without room")]
    public void A_file_that_cannot_serve_is_replaced_by_the_packaged_copy(string fault)
    {
        Write(Parameters, MasterTables.Parameters, 1, new VariableData("A", "old"));
        Parameters.LoadDatabase();
        Parameters.UnloadDatabase();
        Write(Parameters, MasterTables.Parameters, fault.StartsWith("older") ? 2 : 1, new VariableData("A", "new"));
        switch (fault)
        {
            case "without room":
                File.Delete(Parameters.FilePath);
                SafeFile.IsDiskFull = true;
                break;
            case "missing":
                File.Delete(Parameters.FilePath);
                break;
            case "damaged":
                File.WriteAllBytes(Parameters.FilePath, new byte[5000]);
                break;
            case "other password" or "without tables":
                File.Delete(Parameters.FilePath);
                using (var file = SqliteFile.Open(
                    Parameters.FilePath, fault == "without tables" ? Files.Password : new string('2', 64), isWritable: true))
                    file.Create(TableLayout.Of(typeof(VariableData)));
                break;
        }
        File.SetLastWriteTimeUtc(Parameters.StreamAssetsFilePath, DateTime.UtcNow.AddMinutes(fault.EndsWith("later") ? -1 : 1));
        Parameters.LoadDatabase();
        Assert.Equal("new", Value("A"));
    }

    [Fact]
    public void A_newer_installed_file_stays()
    {
        Write(Parameters, MasterTables.Parameters, 5, new VariableData("A", "downloaded"));
        Parameters.LoadDatabase();
        Parameters.UnloadDatabase();
        Write(Parameters, MasterTables.Parameters, 4, new VariableData("A", "packaged"));
        File.SetLastWriteTimeUtc(Parameters.StreamAssetsFilePath, DateTime.UtcNow.AddMinutes(1));
        Parameters.LoadDatabase();
        Assert.Equal("downloaded", Value("A"));
    }

    [Fact]
    public void Without_any_good_copy_the_error_names_the_file()
    {
        Assert.Contains(Parameters.FilePath, Assert.Throws<InvalidDataException>(Parameters.LoadDatabase).Message);
        Assert.False(Parameters.IsLoaded);
        Assert.Throws<InvalidOperationException>(() => Value("A"));
    }

    [Fact]
    public void Values_are_bound_and_never_part_of_a_statement()
    {
        Files.LogsRepository.Migration();
        Files.LogsRepository.LoadDatabase();
        var log = Files.LogsRepository.Driver!;
        log.Insert([new LogCoin(0, "a'); DROP TABLE LogCoin; --", 5, "Hammer", ""), new LogCoin(0, "b", 7, "Head", "")]);
        Assert.Equal(5, Assert.Single(log.Query<LogCoin>($"WHERE SequenceID = {"a'); DROP TABLE LogCoin; --"}")).ConsumeMoney);
        Assert.Equal(1, log.Execute($"DELETE FROM LogCoin WHERE ID <= {1}"));
        Assert.Equal([2], log.Query<LogCoin>($"").Select(static row => row.ID));
    }

    [Fact]
    public void A_text_id_leads_to_the_numbers_that_the_files_hold()
    {
        Assert.Equal((5880884682847407115, -4300538849561875810), Texts.StringToUperAndLower("ABC"));
        Assert.Equal(Texts.StringToGuid("abc"), Texts.UperAndLowerToGuid(5880884682847407115, -4300538849561875810));
    }
}
