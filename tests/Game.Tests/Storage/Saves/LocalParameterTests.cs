/*
 * Checks what a device remembers between runs and when it wants to ask about newer content or
 * saves. The first test writes the state, reads it into a second object, then damages the file.
 * The second changes one input at a time on the player's own device state, so each assertion rests
 * on the lines before it and their order matters.
 */
using Tavi.Storage;

namespace Tavi.Tests.Storage.Saves;

public class LocalParameterTests : StorageTest
{
    [Fact]
    public void The_device_keeps_its_state_and_survives_a_damaged_file()
    {
        var device = new LocalParameter
        {
            SyncingSaveCount = 7, IsUpdate = true, LatestServerUTCTime = new DateTime(2026, 5, 1, 3, 4, 5, DateTimeKind.Utc)
        };
        device.Parameter.CampaignNotificationToday = true;
        Assert.True(device.Save());

        var next = new LocalParameter();
        next.Load();
        Assert.Equivalent(device.Parameter, next.Parameter, strict: true);
        Assert.Equal(DateTimeKind.Utc, next.LatestServerUTCTime.Kind);

        // Single also asserts that saving left exactly one file. The count becomes 8 before the
        // second load, so a failed load that reset or half filled the object would show.
        Damage(Directory.GetFiles(World.Folders.Data).Single(), 150);
        next.SyncingSaveCount = 8;
        next.Load();
        Assert.Equal(8, next.SyncingSaveCount);
        Assert.Single(Errors);
    }

    [Fact]
    public void Content_is_compared_when_anything_speaks_for_it()
    {
        var (device, cloud) = (Player.LocalParameter, new Cloud());
        SyncSaveDataManager.Instance.Cloud = cloud;
        device.LatestApplication = Player.MetaData.AppVersion;
        device.NextDateConfirmed = new DateTime(2026, 5, 11);
        Assert.False(device.CheckResourceUpdate());
        Assert.False(device.CheckOnline());

        // An upload that was not confirmed is this device's own; a copy that it does not know is somebody else's.
        device.SyncingSaveCount = 1;
        Assert.False(device.CheckOnline());
        device.ForgetCloudCopy();
        Assert.True(device.CheckOnline());

        Player.SetDownloadScenarioProgress(3);
        Assert.True(device.CheckResourceUpdate());
        device.SecurityLastestProgress = 3;
        Time.Advance(TimeSpan.FromDays(1));
        Assert.True(device.CheckResourceUpdate());
        cloud.IsOffline = true;
        Assert.False(device.CheckResourceUpdate());
        device.NextDateConfirmed = new DateTime(2026, 5, 20);
        Assert.False(device.CheckResourceUpdate());
        // The cloud is still offline here, so a changed application version is enough by itself.
        device.LatestApplication--;
        Assert.True(device.CheckResourceUpdate());
    }
}
