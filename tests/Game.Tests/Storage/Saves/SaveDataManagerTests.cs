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
        Player.SetSparkleNum(0);
        Assert.Equal(SaveLoader.ResultType.Success, SaveDataManager.Instance.Load());
        Assert.Equal((20, 20), (Player.GetSparkleNum(), Player.GameParameter.SaveHeader.SaveCount));
    }
}
