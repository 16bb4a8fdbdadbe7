/*
 * Checks the save manager against real files: saves queued with threads in use, and single flipped
 * bits in the newest file. Both tests give each save a sparkle number equal to its save count, so
 * the pair read back tells which save was loaded.
 */
using Tavi.Storage;

namespace Tavi.Tests.Storage.Saves;

public class SaveDataManagerTests : StorageTest
{
    [Fact]
    public void Saves_in_play_are_written_in_order_and_before_any_load()
    {
        World.UsesThreads = true;
        for (var sparkles = 1; sparkles <= 20; sparkles++)
        {
            Player.SetSparkleNum(sparkles);
            SaveDataManager.Instance.SaveInPlay();
        }
        // With zero in memory, the 20 below can only come from the file.
        Player.SetSparkleNum(0);
        Assert.Equal(SaveLoader.ResultType.Success, SaveDataManager.Instance.Load());
        Assert.Equal((20, 20), (Player.GetSparkleNum(), Player.GameParameter.SaveHeader.SaveCount));
    }

    /// <summary>The initialisation vector is the only part of a save that its seal does not cover.</summary>
    [Fact]
    public void A_damaged_bit_never_makes_another_document_of_a_save()
    {
        foreach (var sparkles in (int[])[1, 2])
        {
            Player.SetSparkleNum(sparkles);
            SaveDataManager.Instance.Save();
        }
        var newest = Directory.GetFiles(World.Folders.Data, "cb7999f4*0").Single();
        var sound = File.ReadAllBytes(newest);
        for (var bit = 36 * 8; bit < 76 * 8; bit++)
        {
            var damaged = sound.ToArray();
            // Bit 300, for example, is byte 37 with mask 1 << 4, as % binds before <<.
            damaged[bit / 8] ^= (byte)(1 << bit % 8);
            File.WriteAllBytes(newest, damaged);
            Assert.Equal(SaveLoader.ResultType.Success, SaveDataManager.Instance.Load());
            var state = (Player.GetSparkleNum(), Player.GameParameter.SaveHeader.SaveCount);
            // Either the newest save or the one before it may come back; a mixed pair such as (1,
            // 2) fails.
            Assert.True(state is (2, 2) or (1, 1), $"bit {bit}: {state}");
        }
    }
}
