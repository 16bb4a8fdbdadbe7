using Tavi.Presentation;
using Timer = Tavi.Framework.Timer;

namespace Tavi.Adventure;

/// <summary>Types a text out on its object, character by character. Whoever waits for it asks whether it is done.</summary>
public sealed class AdventureScenarioWriter : Component
{
    const float ShortestTime = 0.01f, LongestTime = 1, SoundVolume = 0.4f;

    readonly Timer timer = new();
    bool isDone = true;
    float splitSpeed = 1;
    int heard;

    public AdventureScenarioWriter() => timer.SetAction(ForceWritingDone);

    /// <summary>Seconds for each character.</summary>
    [Setting] public float addSpeed { get; set => field = Math.Clamp(value, ShortestTime, LongestTime); } = 0.02f;

    /// <summary>Heard while it types; none for a silent one.</summary>
    [Setting] public Sound? Sound { get; set; }

    /// <summary>Characters from one sound to the next.</summary>
    [Setting] public int SoundEvery { get; set; } = 5;

    /// <summary>The whole text, tags included.</summary>
    public string InputText { get; private set; } = "";

    /// <summary>More of the text is to come.</summary>
    public bool IsAppendMode { get; private set; }

    /// <summary>Nobody waits for what cannot be seen.</summary>
    public bool IsWritingDone => isDone || !Object.IsActiveInScene;

    Text Words => field ??= Object.GetInChildren<Text>(withInactive: true) ?? Object.Add<Text>();

    float TimePerCharacter => addSpeed / splitSpeed;

    int Length => Words.Layout.Characters.Count;

    /// <summary>Divides the time of the texts to come; the one that is being typed keeps its pace.</summary>
    public void SetSplitSpeed(float setValue) => splitSpeed = setValue;

    public void TextInput(string inputText, bool isAppendMode = false)
    {
        (InputText, IsAppendMode) = (inputText, isAppendMode);
        Begin(0);
    }

    /// <summary>Types on after what stands there already.</summary>
    public void AppendText(string appendText, bool isEnd)
    {
        var before = Length;
        InputText += appendText;
        IsAppendMode &= !isEnd;
        Begin(before);
    }

    void Begin(int written)
    {
        (Words.Words, heard, isDone) = (InputText, written, false);
        timer.Start(Length * TimePerCharacter, written * TimePerCharacter);
        Write(written);
    }

    public void ForceWritingDone()
    {
        timer.Stop();
        isDone = true;
        Write(Length);
    }

    public void SetPause(bool isPause)
    {
        if (isPause)
            timer.Pause();
        else
            timer.RePause();
    }

    protected override void OnFrame()
    {
        if (isDone)
            return;
        timer.Update();
        if (isDone)
            return;
        var written = (int)MathF.Round(Length * timer.Progress + 0.5f);
        Write(written);
        if (Sound is null || written < heard + SoundEvery)
            return;
        heard = written;
        SoundResourcesController.Instance.PlayOneShotSE(Sound, SoundPriority.Low, SoundVolume, 0.92f + 0.16f * Random.Shared.NextSingle());
    }

    void Write(int characters) => Words.Shown = characters;
}
