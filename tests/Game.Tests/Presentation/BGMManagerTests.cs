/*
 * Checks which music starts, where in the piece it starts and how loud it is, by listening to the
 * world's Started event. The constructor writes short sound files and mounts them, so that the
 * manager finds them by name. The tests then make wishes and run frames, since a wish takes effect
 * only as frames pass.
 */
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Presentation;

public sealed class BGMManagerTests : StorageTest
{
    readonly List<string> heard = [];

    public BGMManagerTests()
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.Content, "Sound/BGM")).FullName;
        foreach (var name in (string[])["Day", "Night"])
            File.WriteAllBytes(Path.Combine(folder, name + ".wav"), Wave.File());
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        World.Sounds.Started += voice => heard.Add(Path.GetFileName(voice.Sound.Name));
    }

    /// <summary>
    /// Wishes without "2s" between them fall into the same frame, so "Day Night" starts only Night.
    /// Day goes on without a new start if it is wished for again before Night has begun, but starts
    /// anew after a stop. A missing piece starts nothing and does not block the next.
    /// </summary>
    [Theory]
    [InlineData("Day", "Day")]
    [InlineData("Day Night", "Night")]
    [InlineData("Day Night Day", "Day")]
    [InlineData("Day -", "")]
    [InlineData("Day 2s Night Day", "Day")]
    [InlineData("Day 2s Missing 2s Night", "Day Night")]
    [InlineData("Day 2s - Day", "Day Day")]
    public void The_last_wish_for_music_is_heard(string wishes, string expected)
    {
        foreach (var wish in wishes.Split(' '))
            if (wish == "2s")
                Run(120);
            else if (wish == "-")
                BGMManager.Instance.Stop(0);
            else
                BGMManager.Instance.Play(wish, 1);
        Run(240);

        Assert.Equal(expected, string.Join(' ', heard));
        Assert.Equal(heard.LastOrDefault() ?? "", BGMManager.Instance.BGMName);
    }

    /// <summary>The puzzle's piece has fourteen sections, the last three in minor.</summary>
    [Theory]
    [InlineData("easy easy", "0 1")]
    [InlineData("easy hard", "0 11")]
    [InlineData("hard hard easy", "11 12 0")]
    public void Music_goes_on_with_the_next_section_and_is_in_minor_where_it_is_hard(string stages, string expected)
    {
        const string Piece = "BGM_C001_N001_V001";
        // Fourteen equal sections, long enough that the rounded starting point of a voice is the
        // number of its section.
        File.WriteAllBytes(Path.Combine(World.Folders.Content, "Sound/BGM", Piece + ".wav"), Wave.File(14 * 8000));
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        var sections = new List<double>();
        World.Sounds.Started += voice => sections.Add(Math.Round(voice.From));
        foreach (var stage in stages.Split(' '))
        {
            // Tuned before it is played, because the section is chosen at the start. Easy stages
            // begin at 0 and hard ones at 11, each going on from its own last section.
            BGMManager.Instance.Tune(Piece, stage == "hard");
            BGMManager.Instance.Play(Piece, 1);
            Run(30);
            BGMManager.Instance.Stop(0);
            Run(90);
        }
        Assert.Equal(expected, string.Join(' ', sections));
    }

    [Fact]
    public void Music_that_the_player_has_turned_off_is_silent_in_the_next_game_too()
    {
        var gains = new List<Func<float>>();
        // Keeps a way to read the gain, not its value at the start, so later changes are seen.
        World.Sounds.Started += voice => gains.Add(() => voice.Gain);
        BGMManager.Instance.Play("Day", 1);
        Run(10);
        Player.SetBGMMute(true);
        var saved = Player.GameParameter.GetJson();
        Assert.Equal(0, Gain());
        // The reset makes the same voice audible again, and loading the saved data silences it.
        // Single also proves that the music was never started a second time.
        Player.GameParameter.Reset();
        Assert.Equal(1, Gain());
        Assert.True(Player.GameParameter.SetJson(saved));
        Assert.Equal(0, Gain());

        float Gain()
        {
            Run(2);
            return gains.Single()();
        }
    }
}
