/*
 * Plays SyncSaveDataManager against Cloud and checks which side wins, and when the player has to
 * be asked. Three numbers matter: the save count in the header of the state, the count of the copy
 * known to be in the cloud, and that of an upload under way; the latter two are kept in
 * LocalParameter. Upload and Download start a request and let frames run until its result is in
 * the list. Another device is played either by a document put into the cloud or by PlayElsewhere,
 * which borrows the same global state and gives it back.
 */
using System.Text.Json.Nodes;
using Tavi.Framework;
using Tavi.Presentation;
using Tavi.Storage;
using static Tavi.Storage.SyncSaveDataManager.Result;

namespace Tavi.Tests.Storage.Saves;

public class CloudSaveTests : StorageTest
{
    readonly Cloud cloud = new();
    readonly List<SyncSaveDataManager.Result> results = [];

    public CloudSaveTests() => Sync.Cloud = cloud;

    static SyncSaveDataManager Sync => SyncSaveDataManager.Instance;

    static LocalParameter Device => Player.LocalParameter;

    static SaveHeader Header => Player.GameParameter.SaveHeader;

    /// <summary>Another device's document.</summary>
    static string Document(int saveCount, int sparkles)
    {
        // A new game's header has only version and count, so nothing in such a document ties it to
        // a save made here.
        var document = JsonNode.Parse(new GameParameter().GetJson())!;
        document["saveHeader"]!["saveCount"] = saveCount;
        document["statusParameter"]!["sparkleNum"] = sparkles;
        return document.ToJsonString();
    }

    static int SparklesIn(string? copy) =>
        copy is null ? 0 : JsonNode.Parse(copy)!["statusParameter"]!["sparkleNum"]!.GetValue<int>();

    SyncSaveDataManager.Result Ended()
    {
        for (var frame = 0; results.Count == 0 && frame < 200; frame++)
            Run();
        // Fails both when no answer has come within 200 frames and when a request has answered
        // twice. The list is then emptied for the next request.
        var result = Assert.Single(results);
        results.Clear();
        return result;
    }

    SyncSaveDataManager.Result Upload()
    {
        Sync.UploadSaveData(results.Add);
        return Ended();
    }

    SyncSaveDataManager.Result Download()
    {
        Sync.DownloadSaveData("lily", 1, results.Add);
        return Ended();
    }

    [Fact]
    public void A_save_is_copied_and_confirmed_and_comes_back_on_another_device()
    {
        // Nothing has been saved yet, so there is nothing to send, and that counts as a success.
        Assert.Equal(Success, Upload());
        Assert.Null(cloud.Copy);

        Player.SetSparkleNum(7);
        Player.GameParameter.OptionParameter.MuteBGM = true;
        SaveDataManager.Instance.Save();
        SaveDataManager.Instance.Save();
        Assert.Equal(Success, Upload());
        Assert.Equal((2, 2, 2), (Header.SaveCount, Device.ServerSaveCount, Device.SyncingSaveCount));

        // With an empty state and no known copy, this is now like a device that has never been in
        // touch with the cloud.
        Player.GameParameter.Reset();
        (Device.ServerSaveCount, Device.SyncingSaveCount) = (0, 0);
        Assert.Equal(Success, Download());
        // The copy had count 2. It is saved here once it is taken over, which makes 3, while the
        // cloud's count is still 2.
        Assert.Equal((7, 3), (Player.GetSparkleNum(), Header.SaveCount));
        Assert.Equal((2, 2), (Device.ServerSaveCount, Device.SyncingSaveCount));
        Assert.Equal(SaveLoader.ResultType.Success, SaveDataManager.Instance.Load());
        Assert.Equal((7, 3, true), (Player.GetSparkleNum(), Header.SaveCount, Player.GameParameter.OptionParameter.MuteBGM));
    }

    /// <summary>It was played without a network, and nothing has been saved since the start.</summary>
    [Fact]
    public void A_save_that_was_only_loaded_reaches_the_cloud()
    {
        SaveDataManager.Instance.Save();
        Upload();
        Player.SetSparkleNum(7);
        SaveDataManager.Instance.Save();
        Sync.RequestUploadSaveData([], 0);
        SaveDataManager.Instance.Load();
        // Nothing is saved between loading and sending, so the upload has to take what came from
        // the disk.
        Assert.Equal(Success, Upload());
        Assert.Equal((2, 7), (Device.ServerSaveCount, SparklesIn(cloud.Copy)));
    }

    [Fact]
    public void A_copy_that_someone_else_has_changed_is_not_written_over()
    {
        SaveDataManager.Instance.Save();
        Upload();
        // This device knows of count 1, but 6 is there, so someone else must have written.
        cloud.Copy = Document(6, sparkles: 30);
        SaveDataManager.Instance.Save();
        Assert.Equal(NotSyncd, Upload());
        Assert.True(Sync.IsSyncSaveCountError);
        Assert.Equal(new SyncSaveCountErrorLogData(1, 6, "CheckSaveData"), Player.TempParameter.SyncSaveCountErrorLogData);
        Assert.Contains("30", cloud.Copy);

        Assert.Equal(Success, Download());
        Assert.False(Sync.IsSyncSaveCountError);
        Assert.Equal(Success, Upload());

        // Nothing new is here, but something is there.
        cloud.Copy = Document(9, sparkles: 40);
        // The counts are compared even when there is nothing to send, so a change in the cloud is
        // not missed.
        Assert.Equal(NotSyncd, Upload());
    }

    /// <summary>On another device the player has gone on, and has other lives now.</summary>
    [Fact]
    public void What_reminds_of_lives_follows_the_copy_and_waits_until_the_game_has_begun()
    {
        const string Reminder = "notification 4";
        // The manager exists from its first use, and it has to be there before the life is used.
        _ = PushNotificationManager.Instance;
        GameSceneManager.Instance.CurrentSceneType = GameSceneType.TITLE;
        Player.GameParameter.HeartParameter.HeartMaxCount = 5;
        Assert.True(Player.GameParameter.HeartParameter.UseHeart(1));
        Time.Advance(TimeSpan.FromDays(400));
        // The life came back long ago, but in the title scene the reminder has to stay, even after
        // 600 frames. It goes only when the copy arrives.
        Run(600);
        Assert.True(World.Preferences.Has(Reminder));
        cloud.Copy = Document(6, sparkles: 30);
        Download();
        Assert.False(World.Preferences.Has(Reminder));
    }

    [Fact]
    public void A_copy_that_is_newer_than_the_save_that_is_left_here_is_fetched()
    {
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        SafeFile.IsDiskFull = true;
        Player.SetSparkleNum(2);
        SaveDataManager.Instance.Save();
        // The save fails on disk, and still the upload sends the state with two sparkles. The
        // cloud is then ahead of the disk, which loading proves by giving one.
        Assert.Equal((true, Success), (SaveDataManager.Instance.HasFailed, Upload()));
        SafeFile.IsDiskFull = false;
        SaveDataManager.Instance.Load();
        Assert.Equal(1, Player.GetSparkleNum());
        Sync.CheckSaveData(results.Add);
        // The parts are evaluated from left to right: Ended takes the answer to the check before
        // Download asks for its own.
        Assert.Equal((NotSyncd, Success, 2), (Ended(), Download(), Player.GetSparkleNum()));
    }

    [Fact]
    public void What_is_played_after_the_disk_was_full_is_known_to_be_newer_than_the_copy()
    {
        SaveDataManager.Instance.Save();
        Upload();
        SafeFile.IsDiskFull = true;
        SaveDataManager.Instance.Save();
        Assert.Equal(Success, Upload());
        SafeFile.IsDiskFull = false;
        SaveDataManager.Instance.Save();
        // The counts now come from the disk. They must include the upload made while it was full,
        // or this device would take its own copy for a stranger's.
        Device.Load();
        Sync.CheckSaveData(results.Add);
        Assert.Equal(Success, Ended());
    }

    /// <summary>
    /// Having no copy is a result of its own. An empty text, an old version, broken JSON and a
    /// server's error message are failures, and none of them may touch the state or the known
    /// count.
    /// </summary>
    [Theory]
    [InlineData(null, NoCopy)]
    [InlineData("", Failure)]
    [InlineData("{\"saveHeader\":{\"version\":2}}", Failure)]
    [InlineData("{\"saveHeader\":", Failure)]
    [InlineData("{\"status\":403,\"message\":\"Later\"}", Failure)]
    public void A_copy_that_cannot_be_read_changes_nothing(string? copy, SyncSaveDataManager.Result expected)
    {
        Player.SetSparkleNum(5);
        cloud.Copy = copy;
        Device.ServerSaveCount = 4;
        Assert.Equal(expected, Download());
        Assert.Equal((5, 0, 4), (Player.GetSparkleNum(), Header.SaveCount, Device.ServerSaveCount));
    }

    [Fact]
    public void Every_request_ends()
    {
        SaveDataManager.Instance.Save();
        cloud.IsSilent = true;
        // The game's time stands still, so the timeout must not depend on it.
        World.Clock.Scale = 0;
        Assert.Equal(SyncSaveDataManager.Result.Timeout, Upload());
        // The request that was given up is also cancelled, or it would go on in the background.
        Assert.True(cloud.Stop.IsCancellationRequested);
        cloud.IsSilent = false;
        cloud.Fails = true;
        Assert.Equal(Failure, Upload());
        Assert.Equal(Failure, Download());
        cloud.IsOffline = true;
        Assert.Equal(Offline, Upload());
        // Without a cloud the answer is the same as without a network.
        Sync.Cloud = null;
        Assert.Equal(Offline, Download());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_upload_of_which_only_the_answer_was_lost_is_nobody_elses(bool isNewerNext)
    {
        SaveDataManager.Instance.Save();
        Upload();
        SaveDataManager.Instance.Save();
        cloud.LosesAnswers = true;
        Assert.Equal(Failure, Upload());
        // The count of what was sent remains noted. With it, the next upload sees that the
        // unexpected copy in the cloud is this device's own, and goes on from there, with or
        // without a newer save.
        Assert.True(Device.IsSyncingSaveData);
        cloud.LosesAnswers = false;
        if (isNewerNext)
            SaveDataManager.Instance.Save();
        Assert.Equal(Success, Upload());
        Assert.False(Device.IsSyncingSaveData);
    }

    [Fact]
    public void An_older_save_that_is_still_on_its_way_does_not_arrive_last()
    {
        SaveDataManager.Instance.Save();
        var traffic = cloud.Traffic = new TaskCompletionSource();
        Sync.UploadSaveData(results.Add);
        Run(3);
        // Cloud looks at Traffic when a request arrives, so the first one goes on waiting for its
        // task, and only those after it pass freely.
        cloud.Traffic = null;
        SaveDataManager.Instance.Save();
        Sync.UploadSaveData(results.Add);
        Run(3);
        traffic.SetResult();
        Run(10);
        Sync.CheckSaveData(results.Add);
        Run(3);
        Assert.Equal([Success, Success, Success], results);
        // The second save is the one known in the end, and the check before has found the cloud in
        // agreement.
        Assert.Equal(2, Device.ServerSaveCount);
    }

    /// <summary>Were the game to end right after, it would otherwise take its own copy for somebody else's.</summary>
    [Fact]
    public void The_disk_knows_of_an_upload_before_the_cloud_has_it()
    {
        World.UsesThreads = true;
        // Stays at -1 if the cloud is never asked, while 0 means that no file was there yet.
        var known = -1;
        // Looks at the device's file at the moment the upload arrives, before Cloud stores it. The
        // count under way must be on disk by then.
        cloud.Receiving = () =>
        {
            var device = Directory.GetFiles(World.Folders.Data, "8ec139a0*")
                .Select(file => CryptoFileReadWriter.SyncFileRead(file, BuildKeys.Current.LocalFile)).FirstOrDefault();
            known = device is null ? 0 : JsonNode.Parse(device)!["SyncingSaveCount"]!.GetValue<int>();
        };
        SaveDataManager.Instance.SaveInPlay();
        Sync.UploadSaveData(results.Add);
        // Real threads write the files here, so no number of frames can be given in advance.
        while (results.Count == 0)
            Run();
        Assert.Equal(1, known);
    }

    [Fact]
    public void What_is_played_while_the_copy_is_fetched_stays()
    {
        SaveDataManager.Instance.Save();
        Upload();
        var traffic = cloud.Traffic = new TaskCompletionSource();
        Sync.DownloadSaveData("lily", 1, results.Add);
        Run(3);
        // Changes the state while the request waits, so the copy that arrives is older than what
        // is played.
        Player.SetSparkleNum(9);
        cloud.Traffic = null;
        traffic.SetResult();
        Assert.Equal((Success, 9), (Ended(), Player.GetSparkleNum()));
        // The cloud had count 1. A 2 can only be a newer save that was sent from here, so the
        // state in play has gone up instead of being replaced.
        Assert.Equal(2, Device.ServerSaveCount);
    }

    /// <summary>The newest save is damaged. Were the game to go on offline, it would later be sent over what that save held.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void A_save_that_only_the_cloud_still_has_must_come_from_there(bool isFirstKnown, bool isAnswerLost)
    {
        SaveDataManager.Instance.Save();
        if (isFirstKnown)
            Upload();
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        cloud.LosesAnswers = isAnswerLost;
        Upload();
        // The newest save is the file whose name ends in 0. Once it is damaged, loading falls back
        // to the one before it.
        Damage(Directory.GetFiles(World.Folders.Data, "cb7999f4*0").Single(), 100);
        SaveDataManager.Instance.Load();
        // Holds in each row, even where the upload was answered: what was loaded is older than
        // what was sent.
        Assert.True(Device.IsSyncingSaveData);
        SaveDataManager.Instance.Save();
        Assert.Equal(NotSyncd, Upload());
    }

    /// <summary>
    /// A player whose disk is full now and then, whose cloud refuses or does not answer, and who loses the newest save at times.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_latest_state_that_was_kept_anywhere_comes_back(int seed)
    {
        // A fixed seed gives the same course each time, so a failure can be repeated.
        var chance = new Random(seed);
        // The states on disk, with the newest on top. The sparkle number is the step in which it
        // was set, so of two states the higher one is the later.
        var kept = new Stack<int>([0]);
        SaveDataManager.Instance.Save();
        Device.Save();
        for (var step = 1; step <= 200; step++)
        {
            (SafeFile.IsDiskFull, cloud.Fails, cloud.LosesAnswers) = (Perhaps(4), Perhaps(4), Perhaps(4));
            Player.SetSparkleNum(step);
            if (SaveDataManager.Instance.Save() == SaveLoader.ResultType.Success)
                kept.Push(step);
            if (Perhaps(2))
                Upload();
            // In one step of four the game is started again and checked. The troubles end first,
            // so that only their consequences are tested.
            if (!Perhaps(4))
                continue;
            (SafeFile.IsDiskFull, cloud.Fails, cloud.LosesAnswers) = (false, false, false);
            // At least one save must have been made since the last check, so that an older one is
            // left when the newest is damaged.
            if (kept.Count > 2 && Perhaps(3))
            {
                kept.Pop();
                Damage(Directory.GetFiles(World.Folders.Data, "cb7999f4*0").Single(), 100);
            }
            // An upload may have arrived although its answer was lost or the disk was full, so the
            // cloud can be ahead of the disk.
            var latest = Math.Max(kept.Peek(), SparklesIn(cloud.Copy));
            // Loading the counts and the state again stands for a restart; what was only in memory
            // is gone.
            Device.Load();
            SaveDataManager.Instance.Load();
            Sync.CheckSaveData(results.Add);
            if (Ended() == NotSyncd)
                Assert.Equal(Success, Download());
            // The step is compared with itself just to appear in the message when the sparkles
            // differ.
            Assert.Equal((step, latest), (step, Player.GetSparkleNum()));
            SaveDataManager.Instance.Save();
            // Saving twice puts the same state into the newest save and the one before, which the
            // new stack repeats.
            SaveDataManager.Instance.Save();
            kept = new Stack<int>([latest, latest]);
        }

        // True once in so many times on average: Perhaps(4) in a quarter of the calls.
        bool Perhaps(int times) => chance.Next(times) == 0;
    }

    /// <summary>Somebody takes the cloud's copy to another device, does something there, and sends it.</summary>
    void PlayElsewhere(Action play)
    {
        // Gives the state here its own number before it is set aside. A copy must already be in
        // the cloud. The counts in LocalParameter are not exchanged, so they still belong to this
        // device while play runs.
        SaveDataManager.Instance.Save();
        var here = Player.GameParameter.GetJson();
        Player.GameParameter.SetJson(cloud.Copy!);
        play();
        SaveDataManager.Instance.Save();
        cloud.Copy = Player.GameParameter.GetJson();
        Player.GameParameter.SetJson(here);
        // The other device's save has overwritten this one's on disk, so the state that was put
        // back has to be saved again.
        SaveDataManager.Instance.Save();
    }

    /// <summary>The player has won something here, or not, and the same on another device since.</summary>
    [Theory]
    [InlineData(0, 0, Success, Success, 1)]
    [InlineData(5, 0, Success, Success, 6)]
    [InlineData(0, 7, NotSyncd, Success, 8)]
    [InlineData(5, 7, NotSyncd, NotSyncd, 6)]
    public void Only_progress_that_would_be_lost_is_asked_about(
        int won, int wonElsewhere, SyncSaveDataManager.Result sent, SyncSaveDataManager.Result fetched, int sparkles)
    {
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        Upload();
        Player.AddSparkleNum(won);
        PlayElsewhere(() => Player.AddSparkleNum(wonElsewhere));
        // Sending comes before fetching. From 1 sparkle, 5 won here and none there go on as 6
        // without a question; 7 won only there are fetched and make 8. When both have won, neither
        // request may decide, and the state here stays at 6.
        Assert.Equal((sent, fetched, sparkles), (Upload(), Download(), Player.GetSparkleNum()));
        Assert.Equal(fetched == NotSyncd, Sync.OtherProgress is not null);
    }

    /// <summary>The same gift was fetched on both devices, and the first one's save never got away.</summary>
    [Fact]
    public void What_was_done_again_elsewhere_is_noted_there_alone()
    {
        var books = new Notes();
        ParameterManager.Books = books;
        SaveDataManager.Instance.Save();
        Upload();
        Player.AddSparkleNum(3);
        PlayElsewhere(static () => Player.AddSparkleNum(3));
        // Save 1 is the last that both sides have in common. The three sparkles are not added up,
        // and the notes made here after that save are to be forgotten, because the copy brings its
        // own.
        Assert.Equal((Success, 3, 1), (Download(), Player.GetSparkleNum(), books.Last));
    }

    /// <summary>
    /// Remembers only the count after which notes are to be dropped; this test needs nothing of the
    /// rest.
    /// </summary>
    sealed class Notes : IPlayerBooks
    {
        public int Last { get; private set; }

        public void ForgetAfter(int saveCount) => Last = saveCount;

        public void NotePaidCoins(int paid, UseCoinType use) { }

        public void NoteUsedCoins(int all, int free, long freeLeft, UseCoinType use, FluctuationType reason, string[] words) { }

        public void NoteBoosters(int bombs, int rainbows, int dynamites, int hammers, BoosterGetType from) { }

        public void NoteDay() { }
    }

    /// <summary>On one of two devices is an earlier version of the game, whose saves carry no marks.</summary>
    [Theory]
    [InlineData(0, 0, Success, 1)]
    [InlineData(5, 0, Success, 6)]
    [InlineData(0, 7, Success, 8)]
    [InlineData(5, 7, NotSyncd, 6)]
    public void An_earlier_version_goes_on_with_what_the_cloud_has(int won, int wonElsewhere,
        SyncSaveDataManager.Result fetched, int sparkles)
    {
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        Upload();
        Player.AddSparkleNum(won);
        PlayElsewhere(() => Player.AddSparkleNum(wonElsewhere));
        // Without marks the copy does not tell which save it goes back to, yet the same four cases
        // must end as they do with them.
        RemoveMarks();
        Assert.Equal((fetched, sparkles), (Download(), Player.GetSparkleNum()));
    }

    void RemoveMarks()
    {
        // Count and content stay as they were; only the list of marks is taken out.
        var copy = JsonNode.Parse(cloud.Copy!)!;
        copy["saveHeader"]!.AsObject().Remove("history");
        cloud.Copy = copy.ToJsonString();
    }

    /// <summary>There are more steps than a save remembers: without the cloud, while this device stands still, and on both sides.</summary>
    [Fact]
    public void Whoever_has_played_for_long_is_asked_about_nothing_else()
    {
        PlayLong();
        Assert.Equal(Success, Upload());
        PlayLong();
        Assert.Equal(Success, Upload());
        PlayElsewhere(() =>
        {
            // That device knows nothing of this one's step.
            var known = Device.ServerStep;
            // LocalParameter is shared by both devices of this test, so the value is hidden while
            // the other one plays, and put back afterwards.
            Device.ServerStep = 0;
            PlayLong();
            Device.ServerStep = known;
        });
        // Three times 600 steps, the last 600 of them elsewhere. Nothing was won here in between,
        // so the copy is taken without a question.
        Assert.Equal((Success, 1800), (Download(), Player.GetSparkleNum()));
        Player.AddSparkleNum(5);
        PlayElsewhere(PlayLong);
        var other = cloud.Copy!;
        // Now five sparkles were won here and 600 there, so the player has to choose. The copy is
        // kept aside first, as KeepOwn replaces it in the cloud.
        Assert.Equal(NotSyncd, Download());
        Sync.KeepOwn(results.Add);
        Assert.Equal((Success, 1805), (Ended(), Player.GetSparkleNum()));

        // The device that was decided against comes back some time later.
        Player.AddSparkleNum(1);
        SaveDataManager.Instance.Save();
        Upload();
        Player.GameParameter.SetJson(other);
        // The state that lost has 2400 sparkles, more than the 1806 in the cloud, and still gives
        // way, because the choice was made before.
        Assert.Equal((Success, 1806), (Download(), Player.GetSparkleNum()));
    }

    /// <summary>
    /// The servers have come back from a backup, and another device has gone on with what that held, or an earlier version had sent it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_the_cloud_has_lost_is_not_replaced_unasked(bool isFromEarlierVersion)
    {
        PlayLong();
        Upload();
        var backup = cloud.Copy;
        PlayLong();
        Upload();
        // The cloud is back at 600 sparkles, although this device knows that 1200 had arrived.
        // Half of them now exist only here, so the copy must not simply be taken.
        cloud.Copy = backup;
        if (isFromEarlierVersion)
            RemoveMarks();
        else
            PlayElsewhere(static () => Player.AddSparkleNum(1));
        Assert.Equal((NotSyncd, 1200), (Download(), Player.GetSparkleNum()));
    }

    /// <summary>
    /// One sparkle for each save, so that the number also tells how many steps were made.
    /// </summary>
    static void PlayLong()
    {
        for (var step = 0; step < 600; step++)
        {
            Player.AddSparkleNum(1);
            SaveDataManager.Instance.Save();
        }
    }

    /// <summary>The first device never heard that its last save had arrived, and was left standing.</summary>
    [Fact]
    public void What_another_device_has_taken_and_gone_on_with_for_long_is_not_asked_about()
    {
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        Upload();
        Player.SetSparkleNum(5);
        SaveDataManager.Instance.Save();
        cloud.LosesAnswers = true;
        Assert.Equal(Failure, Upload());
        cloud.LosesAnswers = false;
        // Keeps the first device as it stands: five sparkles, and an upload that arrived without
        // its knowing.
        var (here, counts) = (Player.GameParameter.GetJson(), (Device.ServerSaveCount, Device.SyncingSaveCount, Device.ServerStep));

        Player.GameParameter.Reset();
        // The other device starts without any knowledge of the cloud and fetches the five
        // sparkles.
        Device.KnowNoCloudCopy();
        Assert.Equal(Success, Download());
        for (var time = 0; time < 2; time++)
        {
            PlayLong();
            Assert.Equal(Success, Upload());
        }

        Player.GameParameter.SetJson(here);
        (Device.ServerSaveCount, Device.SyncingSaveCount, Device.ServerStep) = counts;
        // The five sparkles and twice 600 steps. The copy contains what this device had sent, so
        // nothing of it is lost, even though far more steps lie between than a save remembers.
        Assert.Equal((Success, 1205), (Download(), Player.GetSparkleNum()));
    }

    /// <summary>What was not chosen lies beside the saves, and is not asked about again, wherever it comes from.</summary>
    [Theory]
    [InlineData(true, 6)]
    [InlineData(false, 8)]
    public void The_player_decides_once_between_two_devices(bool isOwnKept, int sparkles)
    {
        Player.SetSparkleNum(1);
        SaveDataManager.Instance.Save();
        Upload();
        Player.AddSparkleNum(5);
        PlayElsewhere(() => Player.AddSparkleNum(7));
        // The two states between which the player decides: 6 sparkles here and 8 elsewhere.
        var copies = new[] { Player.GameParameter.GetJson(), cloud.Copy! };
        Download();
        if (isOwnKept)
            Sync.KeepOwn(results.Add);
        else
            Sync.DownloadSaveData("lily", 1, results.Add, isChosen: true);
        Assert.Equal((Success, sparkles), (Ended(), Player.GetSparkleNum()));
        Assert.Equal((Success, sparkles), (Upload(), SparklesIn(cloud.Copy)));

        // Whichever of the two a device still has, fetching must lead to the chosen state and
        // raise no question.
        foreach (var copy in copies)
        {
            Player.GameParameter.SetJson(copy);
            Assert.Equal((Success, sparkles), (Download(), Player.GetSparkleNum()));
        }
        var aside = Directory.GetFiles(World.Folders.Data, "cb7999f4*-*-*-0").Single();
        // The save set aside has the time of the test clock in its name. Cutting that off and
        // adding 0 gives the name of the newest save, which it replaces.
        File.Move(aside, aside[..^"-20260510-070000-000-0".Length] + "0", overwrite: true);
        SaveDataManager.Instance.Load();
        // 6 and 8 make 14, so this is the number that was not chosen. Loaded from the newest save,
        // it counts as progress of its own again and is asked about.
        Assert.Equal((14 - sparkles, NotSyncd), (Player.GetSparkleNum(), Download()));
    }

    /// <summary>Both devices have saved as often, and the answer to this one's upload was never heard.</summary>
    [Fact]
    public void A_copy_is_told_by_more_than_its_number()
    {
        SaveDataManager.Instance.Save();
        Upload();
        SaveDataManager.Instance.Save();
        // Unlike with LosesAnswers, nothing is stored: the copy stays at count 1, while this
        // device has noted that 2 was on its way.
        cloud.Receiving = static () => throw new IOException("Cut off before it arrives");
        Assert.Equal(Failure, Upload());
        cloud.Receiving = null;
        // The stranger's copy has the very number this device tried to send, so the number alone
        // would make it look like its own.
        cloud.Copy = Document(2, sparkles: 7);
        SaveDataManager.Instance.Save();
        Assert.Equal(NotSyncd, Upload());
    }

    [Fact]
    public void What_another_device_sends_at_the_same_moment_is_not_written_over()
    {
        SaveDataManager.Instance.Save();
        Upload();
        // Comes between this device's own look at the cloud and the writing. Only the comparison
        // in Cloud can notice the change, and its refusal has to arrive as NotSyncd. It clears
        // itself so that it happens once.
        cloud.Receiving = () =>
        {
            cloud.Receiving = null;
            cloud.Copy = Document(9, sparkles: 7);
        };
        Player.SetSparkleNum(2);
        SaveDataManager.Instance.Save();
        Assert.Equal((NotSyncd, 7), (Upload(), SparklesIn(cloud.Copy)));
    }

    [Fact]
    public void The_latest_save_leaves_with_the_program()
    {
        SaveDataManager.Instance.Save();
        Upload();
        Player.SetSparkleNum(3);
        SaveDataManager.Instance.Save();
        World.Quit();
        // No frame runs after Quit, so the save must have been sent by the time it returns.
        Assert.Equal(3, SparklesIn(cloud.Copy));
    }

    /// <summary>
    /// What is given comes back with each copy that does not hold it yet: the game is told of it, and fetches it at the same time.
    /// </summary>
    [Fact]
    public void A_gift_arrives_although_the_game_saves_meanwhile()
    {
        Sync.EnableHandleValueChanged = true;
        SaveDataManager.Instance.Save();
        Upload();
        // Saves once while the first upload is under way, so that what was sent is already out of
        // date when the gift comes.
        cloud.Receiving = () =>
        {
            cloud.Receiving = null;
            SaveDataManager.Instance.SaveInPlay();
        };
        cloud.Received = copy =>
        {
            // A copy that holds the gift is left alone; otherwise each upload would set off
            // another change without end.
            if (SparklesIn(copy) >= 50)
                return;
            var document = JsonNode.Parse(copy)!;
            document["statusParameter"]!["sparkleNum"] = 50;
            cloud.Copy = document.ToJsonString();
            // The game is told in a later step, not from inside the upload that is just being
            // answered. The count in the copy stays the same, as the server only adds to it.
            RoutineManager.Instance.DoAfterTime(0, () => cloud.Change(cloud.Copy));
        };
        Player.SetSparkleNum(1);
        cloud.Frames = 2;
        Assert.Equal(Success, Download());
        Run(20);
        Assert.Equal(50, Player.GetSparkleNum());
    }

    /// <summary>
    /// Saved and known count are both 3. A change with that number builds on the known copy; 4
    /// comes from another device and 2 is out of date, so neither is taken. The last row shows that
    /// nothing happens while changes are switched off.
    /// </summary>
    [Theory]
    [InlineData(3, true, 50)]
    [InlineData(4, true, 1)]
    [InlineData(2, true, 1)]
    [InlineData(3, false, 1)]
    public void Changes_by_the_server_are_taken_over_when_they_build_on_the_known_copy(int saveCount, bool isEnabled, int sparkles)
    {
        Player.SetSparkleNum(1);
        // Saving adds one, so the state here gets count 3 and agrees with the known copy.
        Header.SaveCount = 2;
        SaveDataManager.Instance.Save();
        Device.ServerSaveCount = 3;
        Sync.EnableHandleValueChanged = isEnabled;
        cloud.Change(Document(saveCount, sparkles: 50));
        Run();
        Assert.Equal(sparkles, Player.GetSparkleNum());
    }
}
