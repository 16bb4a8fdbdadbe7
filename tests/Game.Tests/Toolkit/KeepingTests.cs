/*
 * Checks small helpers that hold on to something: the ring buffer, the title's scroll, the Kalman
 * filter, the sound library and the loader of screen scenes, and lastly the developers' debug
 * calls. The tests share nothing but the world of their base class. Those that need files mount a
 * source first, since the libraries look names up in the world's assets.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Tests.Storage;
using Tavi.Toolkit;

namespace Tavi.Tests.Toolkit;

public sealed class KeepingTests : StorageTest
{
    [Theory]
    [InlineData("ab", "ab")]
    [InlineData("abcd", "bcd")]
    [InlineData("abcdefgh", "fgh")]
    public void A_ring_keeps_what_came_last(string added, string expected)
    {
        // The ring holds three, and index 0 is the oldest it still has: the fourth letter of
        // "abcd" pushes out the "a", which leaves "bcd".
        var ring = new RingBuffer<char>();
        ring.Initialize(3);
        foreach (var letter in added)
            ring.Add(letter);
        Assert.Equal(expected, string.Concat(Enumerable.Range(0, ring.DataCount).Select(i => ring[i])));
    }

    [Fact]
    public void A_picture_rises_to_where_it_stood()
    {
        var picture = new SceneObject("Title").Add<TitleAnimation>();
        picture.Transform.LocalPosition = new Vector3(1, 2, 3);
        picture.StartScroll(0.5f);
        Run();
        // After one frame the picture is more than 13 below its place at y = 2. It must then end
        // exactly where it stood, not merely near it.
        Assert.True(picture.Transform.LocalPosition.Y < -11);
        Run(60);
        Assert.Equal(new Vector3(1, 2, 3), picture.Transform.LocalPosition);
    }

    [Fact]
    public void A_noisy_measurement_comes_to_rest_at_its_middle()
    {
        var filter = new Kalman(1);
        var estimates = Enumerable.Range(0, 200).Select(i => filter.Update(i % 2 == 0 ? 4 : 6)).ToArray();
        // The first estimate lies at the first measurement, 4, so the filter does not have to
        // climb up from zero. The measurements then swing between 4 and 6, and only the last ten
        // estimates have to be near 5.
        Assert.Equal(4, estimates[0], 0.1f);
        Assert.All(estimates[^10..], static estimate => Assert.Equal(5, estimate, 0.1f));
    }

    [Fact]
    public void A_sound_is_loaded_once_however_it_is_called()
    {
        File.WriteAllBytes(Path.Combine(World.Folders.Content, "Bell.wav"), Wave.File());
        World.Assets.Mount(new FolderSource(World.Folders.Content));
        var bell = SoundLibrary.Instance.GetAudioClip("Bell");
        Assert.NotNull(bell);
        // The same instance comes back although the case differs, so the name is compared without
        // it and the file is not loaded again.
        Assert.Same(bell, SoundLibrary.Instance.GetAudioClip("BELL"));
        Assert.Null(SoundLibrary.Instance.GetAudioClip("Gong"));
    }

    [Fact]
    public void Scenes_of_the_screen_are_loaded_beside_the_running_one()
    {
        World.Assets.Mount(new WrittenContent(("Scenes/Frame.tpl", "/Border"), ("Scenes/Map.tpl", "/Road")));
        var loader = UISceneLoader.Instance;
        // "Nowhere" has no file and must not keep "Map" behind it from loading. "Map" is asked for
        // twice but may bring only one "Road".
        foreach (var name in (string[])["Frame", "Nowhere", "Map", "Map"])
            loader.AddScene(name);
        Run(10);
        Assert.Equal((true, false, true), (loader.IsSceneLoaded("Frame"), loader.IsSceneLoaded("Nowhere"), loader.IsSceneLoaded("Map")));
        Assert.Single(World.Scenes().SelectMany(static scene => scene.Roots), static root => root.Name == "Road");
    }

    [Fact]
    public void Notes_for_developers_cost_players_nothing()
    {
        // None of these calls may throw or leave an error in the log, not even the failed
        // assertion.
        Debug.Assert(false, "never");
        Debug.LogError("nothing");
        Debug.Break();
        ForceErrorClass.ForceError();
        Assert.Empty(Errors);
        Assert.Equal(InputName.names.Length, InputName.names.Distinct().Count());
    }
}
