/*
 * Taps a button in the middle of the screen and checks that exactly one sound is heard: the tap
 * for a button that can be used, the refusal for one that cannot. The constructor writes and
 * mounts both sound files.
 */
using System.Numerics;
using Tavi.Engine;
using Tavi.Presentation;
using Tavi.Tests.Storage;

namespace Tavi.Tests.Presentation;

public sealed class ButtonTapSeComponentTests : StorageTest
{
    const string Tap = "SE_S_C002_N001_V001", Refusal = "SE_S_C003_N001_V001";

    public ButtonTapSeComponentTests()
    {
        var folder = Directory.CreateDirectory(Path.Combine(World.Folders.Content, "BuildIn/Sound/SE")).FullName;
        foreach (var name in (string[])[Tap, Refusal])
            File.WriteAllBytes(Path.Combine(folder, name + ".wav"), Wave.File());
        World.Assets.Mount(new FolderSource(World.Folders.Content));
    }

    [Theory]
    [InlineData(true, Tap)]
    [InlineData(false, Refusal)]
    public void A_click_sounds_once_also_when_it_closes_the_window(bool isInteractable, string expected)
    {
        new SceneObject("camera") { Tag = Camera.MainTag }.Add<Camera>();
        var canvas = new SceneObject("canvas");
        canvas.Add<LayoutRect>();
        canvas.Add<Canvas>();
        var thing = new SceneObject("button", canvas.Transform);
        thing.Add<LayoutRect>();
        thing.Add<Image>();
        var button = thing.Add<Button>();
        button.IsInteractable = isInteractable;
        // Added before the sound component, so the click has already disabled the button and
        // hidden its canvas when the sound is due. It must still be the tap, not the refusal or
        // silence.
        button.Clicked.Add(() =>
        {
            button.IsInteractable = false;
            canvas.SetActive(false);
        });
        thing.Add<ButtonTapSeComponent>();
        var heard = new List<string>();
        World.Sounds.Started += voice => heard.Add(Path.GetFileName(voice.Sound.Name));
        Run();

        World.Input.Point(new Vector2(960, 540), pressed: true);
        // The press and the release each need frames of their own to be noticed.
        Run(3);
        World.Input.Point(new Vector2(960, 540), pressed: false);
        Run(3);

        Assert.Equal([expected], heard, StringComparer.OrdinalIgnoreCase);
    }
}
