/*
 * Checks how database files are chosen, opened and guarded. A repository has a downloaded file at
 * FilePath and a packaged copy at StreamAssetsFilePath; the tests spoil or age the first and see
 * which one answers. Download has to come before Write, because it makes its file by moving the
 * packaged copy away. Further tests cover the writable log, the binding of values in statements
 * and the numbers made from text ids.
 */
using Tavi.MasterData;

namespace Tavi.Tests.MasterData;

public class DatabaseFileTests : MasterDataTest
{
    IDataRepository Parameters => Files.ParametersRepository;

    /// <summary>
    /// Gives null for each result other than OK. With no database loaded the search throws instead.
    /// </summary>
    string? Value(string key) => new VariableDataBase().SearchVariableData(key, out var value) == VariableDataBase.Result.OK ? value : null;

    /// <summary>Makes a downloaded file, beside which there is no packaged copy yet.</summary>
    void Download(int version, string value)
    {
        // Write knows how to make packaged copies, so the file is made there and then moved.
        Write(Parameters, MasterTables.Parameters, version, new VariableData("A", value));
        Directory.CreateDirectory(Path.GetDirectoryName(Parameters.FilePath)!);
        File.Move(Parameters.StreamAssetsFilePath, Parameters.FilePath, overwrite: true);
    }

    [Fact]
    public void Reading_leaves_a_file_as_it_is()
    {
        Download(1, "1");
        var before = File.ReadAllBytes(Parameters.FilePath);
        Parameters.LoadDatabase();
        Assert.Equal("1", Value("A"));
        // A loaded parameter file refuses changes. The kind of exception is left open.
        Assert.ThrowsAny<Exception>(() => Parameters.Driver!.Execute($"DELETE FROM VariableData"));
        // Unloading first means that a write made on closing would show in the comparison as well.
        Parameters.UnloadDatabase();
        Assert.Equal(before, File.ReadAllBytes(Parameters.FilePath));
        // SQLite keeps table names as plain text in its schema, so their absence shows that the
        // file is encrypted.
        Assert.DoesNotContain("VariableData", File.ReadAllText(Parameters.FilePath));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("damaged")]
    [InlineData("damaged in one bit")]
    [InlineData("other password")]
    [InlineData("older")]
    [InlineData("without tables")]
    public void In_place_of_a_file_that_cannot_serve_the_packaged_copy_does(string fault)
    {
        // The packaged copy gets version 1 below, so 0 makes the download older. In the other
        // cases the versions are equal and the fault alone decides.
        Download(fault == "older" ? 0 : 1, "old");
        // Kept for the case that changes one bit and writes the rest back.
        var downloaded = File.ReadAllBytes(Parameters.FilePath);
        Write(Parameters, MasterTables.Parameters, 1, new VariableData("A", "new"));
        switch (fault)
        {
            case "missing":
                File.Delete(Parameters.FilePath);
                break;
            case "damaged":
                File.WriteAllBytes(Parameters.FilePath, new byte[5000]);
                break;
            case "damaged in one bit":
                // Flips the lowest bit of one byte, 2000 bytes before the end, so the start of the
                // file stays intact.
                downloaded[^2000] ^= 1;
                File.WriteAllBytes(Parameters.FilePath, downloaded);
                break;
            // One file cannot be opened with the game's password. The other can, but it holds a
            // single empty table.
            case "other password" or "without tables":
                File.Delete(Parameters.FilePath);
                using (var file = SqliteFile.Open(
                    Parameters.FilePath, fault == "without tables" ? Files.Password : new string('2', 64), isWritable: true))
                    file.Create(TableLayout.Of(typeof(VariableData)));
                break;
        }
        Parameters.LoadDatabase();
        Assert.Equal("new", Value("A"));
    }

    [Fact]
    public void A_newer_downloaded_file_serves_and_stays_readable_whatever_happens_to_it()
    {
        Download(5, "downloaded");
        Write(Parameters, MasterTables.Parameters, 4, new VariableData("A", "packaged"));
        Parameters.LoadDatabase();
        // Fills the file with zeros after loading. The value is still found, so queries do not go
        // back to the file on disk.
        File.WriteAllBytes(Parameters.FilePath, new byte[new FileInfo(Parameters.FilePath).Length]);
        Assert.Equal("downloaded", Value("A"));
    }

    [Fact]
    public void A_damaged_log_makes_way_for_a_new_one()
    {
        var logs = Files.LogsRepository;
        // Makes the log file, which has no packaged copy here to fall back on.
        logs.Migration();
        var bytes = File.ReadAllBytes(logs.FilePath);
        bytes[^2000] ^= 1;
        File.WriteAllBytes(logs.FilePath, bytes);
        logs.LoadDatabase();
        // The new log starts without this table, so it must be made before a row can go in.
        logs.Driver!.Create(TableLayout.Of(typeof(LogCoin)));
        logs.Driver.Insert([new LogCoin(0, "a", 5, "Hammer", "", 0)]);
        // The spoiled file is kept beside the new one, byte for byte.
        Assert.Equal(bytes, File.ReadAllBytes(logs.FilePath + ".damaged"));
    }

    [Fact]
    public void Without_any_good_copy_the_error_names_the_file()
    {
        // Nothing was written in this test, so neither the download nor the packaged copy exists.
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
        // The first text would end the statement and drop the table if it were pasted in. Both
        // rows carry ID 0 and get 1 and 2 from the database, as the lines below show.
        log.Insert([new LogCoin(0, "a'); DROP TABLE LogCoin; --", 5, "Hammer", "", 0), new LogCoin(0, "b", 7, "Head", "", 0)]);
        // The interpolated value is passed as a parameter, so the whole text is compared and one
        // row matches.
        Assert.Equal(5, Assert.Single(log.Query<LogCoin>($"WHERE SequenceID = {"a'); DROP TABLE LogCoin; --"}")).ConsumeMoney);
        Assert.Equal(1, log.Execute($"DELETE FROM LogCoin WHERE ID <= {1}"));
        Assert.Equal([2], log.Query<LogCoin>($"").Select(static row => row.ID));
    }

    [Fact]
    public void A_text_id_leads_to_the_numbers_that_the_files_hold()
    {
        // These numbers are stored in files, so a change in how they are made would cut rows off
        // from their ids. Upper and lower case lead to the same id.
        Assert.Equal((5880884682847407115, -4300538849561875810), Texts.StringToUperAndLower("ABC"));
        Assert.Equal(Texts.StringToGuid("abc"), Texts.UperAndLowerToGuid(5880884682847407115, -4300538849561875810));
    }
}
