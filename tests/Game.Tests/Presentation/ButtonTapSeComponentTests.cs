using System.Numerics;
using System.Text;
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
            File.WriteAllBytes(Path.Combine(folder, name + ".wav"), Silence());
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
        Run(3);
        World.Input.Point(new Vector2(960, 540), pressed: false);
        Run(3);

        Assert.Equal([expected], heard, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>A tenth of a second, 16 bits, 8000 samples a second.</summary>
    static byte[] Silence()
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(36 + 1600);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(8000);
        writer.Write(16000);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(1600);
        writer.Write(new byte[1600]);
        return file.ToArray();
    }
}
